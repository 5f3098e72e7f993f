/*
 * Lays out the hall's frame, its three pages and the rows inside them as skin data, listed at the
 * end under the names that other skins and the views use. The ids are the link to the classes,
 * which declare fields of the same name, so renaming one means changing both sides. The supreme
 * cards and the time cards share one layout, and the peak page has its own. Many parts lie on top
 * of each other on purpose, and the view has to show the right one.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartProps,
  ProgressBar,
  Skin,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import { Card, Frame, GoodsGround, Laurels, MainAction, RowList } from '#widgets/look/index';

/**
 * The width inside the frame that the pages share. The perk list starts at 182 and keeps 262 of
 * it; the two bags of the peak page fill it as 216, a gap of 12 and 216.
 */
const WIDTH = 444;

const hall = (
  <Frame
    family="shop"
    scene={{ view: 'pagoda-maple', hours: ['noon', 'dusk', 'dawn'], relic: 'sands-of-time' }}
    height={764}
    titleKey="privilege_title"
    tabs
  />
);

/**
 * Its size is repeated in FACE, by which the page places it, so the two must change together.
 */
const face = (
  <Skin width={168} height={232}>
    <GoodsGround radius={16} />
    <Label id="nameLab" style="title" size={24} horizontalCenter={0} top={12} />
    <Image id="relicImg" width={144} height={144} horizontalCenter={0} top={56} touchEnabled={false} />
  </Skin>
);

/**
 * Everything below the card buttons hangs on this: the face and the list run from 50 to 282, and
 * after a gap of 12 the goods stand from 294 to 372.
 */
const TOP = 50;
const FACE = { width: 168, height: 232 };

/** One card with all that it allows. */
const cards = (
  goods: PartProps<'Label'>['textKey'],
  taken: PartProps<'Label'>['textKey'],
  more?: 'trial',
) => (
  <Skin>
    <Group horizontalCenter={0} layout={columns({ gap: 8 })}>
      <ToggleButton id="btn_0" kind="choice" minWidth={126} />
      <ToggleButton id="btn_1" kind="choice" minWidth={126} />
      <ToggleButton id="btn_2" kind="choice" minWidth={126} />
    </Group>
    <Part is="CardFace" id="face" {...FACE} top={TOP} />
    <Button id="leftBtn" kind="round" label="‹" left={-8} top={TOP + 94} />
    <Button id="rightBtn" kind="round" label="›" left={132} top={TOP + 94} />
    <RowList
      id="itemList"
      itemRenderer="PrivilegeItemView"
      gap={6}
      left={182}
      width={WIDTH - 182}
      top={TOP}
      height={FACE.height}
    />
    <Card top={TOP + FACE.height + 12} width={WIDTH} height={78} padding={[14, 0]}>
      <Label textKey={goods} style="quiet" verticalCenter={0} />
      <List
        id="rewardGroup"
        itemRenderer="GoodsItemRenderer"
        layout={columns({ gap: 10 })}
        right={0}
        verticalCenter={0}
      />
    </Card>
    <Label id="descLabel" textKey="public125" style="quiet" horizontalCenter={0} bottom={70} />
    {more && <Part is="TimeLabel" id="timeLabel" style="gold" horizontalCenter={0} bottom={70} />}
    <MainAction id="buyBtn" kind="gold" height={54} />
    {more && <MainAction id="goBtn" kind="gold" height={54} />}
    {more && <MainAction id="expBtn" height={54} labelKey="privilege107" />}
    <Laurels id="gotImg" textKey={taken} horizontalCenter={0} bottom={24} />
  </Skin>
);

/**
 * The text starts at 42, clear of the sign that is 34 wide, and ends at 208, which leaves the rest
 * of the 262 for the check box. Longer perks wrap, to two lines at the most.
 */
const perk = (
  <Skin width={WIDTH - 182} height={53}>
    <Card fill padding={[8, 4]}>
      <Part is="PrivilegeVoView" id="signView" width={34} height={34} verticalCenter={0} />
      <Label
        id="descLab"
        style="text"
        size={17}
        left={42}
        width={166}
        verticalCenter={0}
        maxLines={2}
        lineSpacing={1}
      />
      <CheckBox id="checkBox" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * Its picture is set by PrivilegeVoView from the key in its data.
 */
const sign = (
  <Skin width={34} height={34}>
    <Image id="descImg" width={34} height={34} />
  </Skin>
);

/**
 * The id of the list is passed in because both bags stand on one page, and its view must tell them
 * apart.
 */
const bag = (title: PartProps<'Label'>['textKey'], list: string, left: number) => (
  <Card left={left} width={216} height={130} top={218} padding={[12, 8]}>
    <Label textKey={title} style="quiet" horizontalCenter={0} />
    <List
      id={list}
      itemRenderer="GoodsItemRenderer"
      layout={columns({ gap: 10 })}
      horizontalCenter={0}
      bottom={4}
    />
  </Card>
);

/**
 * The bags run from 218 to 348. descLab1 lies over the right one at 248, and getBtn and gotImg
 * share one group below it, so the view must show the button or the laurels, not both.
 */
const peak = (
  <Skin width={WIDTH}>
    <Group horizontalCenter={0} top={0} layout={columns({ gap: 12, align: 'middle' })}>
      <Label id="level" style="heading" />
      <ProgressBar id="culPro" kind="family" width={230} />
      <Label id="culTxt" style="text" />
    </Group>
    <Label id="descLab2" textKey="peakPrivilege4" style="quiet" horizontalCenter={0} top={40} />
    <List id="itemList" top={70} itemRenderer="PeakPrivilegeItem" layout={tiles({ columns: 3, gap: 9 })} />
    {bag('peak_once', 'buyRewardGroup', 0)}
    {bag('time_goods', 'getRewardGroup', 228)}
    <Label id="descLab1" style="quiet" size={15} left={228} width={216} textAlign="center" top={248} />
    <Group left={228} width={216} top={354} height={44}>
      <Button id="getBtn" kind="primary" fill />
      <Laurels id="gotImg" textKey="gift_taken" horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Part is="TimeLabel" id="lastTimeLab" style="gold" horizontalCenter={0} bottom={70} />
    <MainAction id="buyBtn" kind="gold" height={54} />
  </Skin>
);

/**
 * The percent sign is a label of its own, so numView holds the bare number.
 */
const peakPerk = (
  <Skin width={142} height={138}>
    <GoodsGround quality={5} radius={12} />
    <Image id="itemImg" width={56} height={56} horizontalCenter={0} top={10} />
    <Group horizontalCenter={0} top={70} layout={columns({ gap: 2, align: 'middle' })}>
      <Label id="numView" style="number" />
      <Label id="rateImg" text="%" style="number" size={20} />
    </Group>
    <Label id="descLab" style="text" horizontalCenter={0} bottom={12} />
  </Skin>
);

/**
 * The word 'trial' adds goBtn, expBtn and timeLabel, which PrivilegeView touches whenever it sets
 * its buttons. They share their places with buyBtn and descLabel.
 */
const supreme = cards('privilege_goods', 'privilege_yours', 'trial');
/**
 * Built without the trial parts, so its view cannot count on goBtn, expBtn or timeLabel.
 */
const time = cards('time_goods', 'time_taken');

/**
 * Names used by "is" and "itemRenderer" in the layouts above have to match these keys, as with
 * CardFace and PrivilegeItemView.
 */
export const skins: Record<string, SkinData> = {
  PrivilegeHallFrame: hall,
  CardFace: face,
  PrivilegeView: supreme,
  FairyJadeView: time,
  PrivilegeItemView: perk,
  PrivilegeVoView: sign,
  PeakPrivilegeView: peak,
  PeakPrivilegeItem: peakPerk,
};
