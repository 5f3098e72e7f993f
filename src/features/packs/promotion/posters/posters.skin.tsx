/*
 * Lays out six of the posters as plain data, built once when the module is loaded. Small helpers
 * draw what recurs: a large picture, a centred line, a card for a root. The ids tie the layouts to
 * the code, since a frame reaches its buttons and labels through fields of the same name. Lines
 * with a textKey are complete here, while those without one wait for the frame to fill them.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartProps,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, familyColor, MainAction, Popup } from '#widgets/look/index';
import { MICRO_GIFT } from './gifts.ts';

/**
 * Taken from the label's own property, so that the two cannot drift apart.
 */
type TextKey = PartProps<'Label'>['textKey'];

/** One thing in large, and what there is to say of it. */
const Poster = ({ relic, size = 150 }: { relic: string; size?: number }) => (
  <Image source={`relic/${relic}.png`} width={size} height={size} />
);

/**
 * The given properties come last and win over the defaults: a line with style="heading" is drawn
 * as a heading, and keeps the width of 370 and the centring.
 */
const Line = (label: PartProps<'Label'>) => <Label style="text" width={370} textAlign="center" {...label} />;

const winter = (
  <Popup family="festival" titleKey="poster_winter_title" width={430}>
    <Poster relic="snowman" size={190} />
    <Line textKey="poster_winter_desc" />
    <Button id="goBtn" labelKey="103" kind="primary" width={240} height={52} />
  </Popup>
);

/**
 * The line desc and the time have no text here, as DoublePosterFrame writes both once it finds the
 * activity.
 */
const merits = (
  <Popup family="shop" titleKey="poster_double_title" width={430}>
    <Group width={380} height={150}>
      <Image source="relic/abacus.png" width={140} height={140} x={40} />
      <Label text="×2" style="title" size={72} x={210} y={36} />
    </Group>
    <Line id="desc" />
    <Part is="TimeLabel" id="timeTxt" style="gold" />
    <Group layout={columns({ gap: 12 })}>
      <Button id="gotoBtn" labelKey="martialart6" kind="primary" width={180} height={50} />
      <Button id="rechargeBtn" labelKey="funny3" kind="gold" width={180} height={50} />
    </Group>
  </Popup>
);

/**
 * The goods are named by MICRO_GIFT alone, and the popup's code touches nothing but gotoBtn.
 */
const micro = (
  <Popup family="shop" titleKey="poster_micro" width={400}>
    <Poster relic="gift" />
    <Line id="descLab" textKey="micro_gift1" />
    <Part is="PreviewList" id="goodsList" previewKey={MICRO_GIFT} maxWidth={340} />
    <Button id="gotoBtn" labelKey="funny3" kind="gold" width={220} height={52} />
  </Popup>
);

/** A root, with what it is worth. */
const Root = ({
  id,
  when,
  relic,
  isBetter,
}: {
  /**
   * Goes to the lower label and not to the card, because LingGenFrame writes its text into
   * leftDesc and rightDesc.
   */
  id: string;
  when: TextKey;
  relic: string;
  /**
   * Left out, it counts as no: a picture of 72 instead of 96, a quiet heading instead of a gold
   * one, and no colour of its own for the text.
   */
  isBetter?: boolean;
}) => (
  <Card width={194} height={236} layout={rows({ gap: 8, align: 'center', padding: 12 })}>
    <Label textKey={when} style={isBetter ? 'gold' : 'quiet'} width={174} textAlign="center" />
    <Image source={`relic/${relic}.png`} width={isBetter ? 96 : 72} height={isBetter ? 96 : 72} />
    <Label
      id={id}
      style="text"
      textColor={isBetter ? familyColor.accent : undefined}
      width={174}
      textAlign="center"
    />
  </Card>
);

const root = (
  <Popup family="realm" titleKey="poster_root" width={440}>
    <Group layout={columns({ gap: 12 })}>
      <Root id="leftDesc" when="poster_root_now" relic="tree-branch" />
      <Root id="rightDesc" when="poster_root_then" relic="lotus" isBetter />
    </Group>
    <Part is="TimeLabel" id="countLab" style="number" size={22} />
    <Button id="rechargeBtn" labelKey="funny3" kind="gold" width={240} height={52} />
  </Popup>
);

const welfare = (
  <Popup family="clan" titleKey="poster_welfare_title" width={420}>
    <Poster relic="tea" size={130} />
    <Line id="desc1Lab" textKey="more01" style="heading" />
    <Line id="desc2Lab" textKey="more02" />
    <Line id="desc3Lab" textKey="more03" style="gold" />
  </Popup>
);

/**
 * A bare skin without a popup's frame and title, since this view is shown as a tab within the
 * carnival. The card keeps 36 free above for the countdown and 76 below for the button.
 */
const god = (
  <Skin>
    <Part is="TimeLabel" id="countDownTxt" style="text" horizontalCenter={0} top={0} />
    <Card left={0} right={0} top={36} bottom={76} />
    <Part is="SubjectView" id="figureView" x={222} y={262} tall={200} />
    <Group horizontalCenter={0} bottom={92} layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="GoodsItemView" id="goodsItem" width={62} height={62} />
      <Label id="descTxt" textKey="funny70" style="text" width={280} />
    </Group>
    <MainAction id="lookRankBtn" labelKey="poster_climb" />
  </Skin>
);

/**
 * Each key is the name of the class that wears the skin, so renaming a class means renaming its
 * key.
 */
export const skins: Record<string, SkinData> = {
  ChristmasFrame: winter,
  DoublePosterFrame: merits,
  MicroGiftPopUi: micro,
  LingGenFrame: root,
  MoreWelfareFrame: welfare,
  FunnyGodView: god,
};
