/*
 * Lays out seven screens around recharging and VIP care as plain part data, from the three-day
 * gift of the first recharge to the form for super VIPs. Each layout is a constant, and the record
 * at the end ties it to the name of its view. No handler stands here: parts carry ids by which
 * other code finds them, and several labels, images and buttons start without content. Small
 * helper parts build what repeats and derive ids or widths from their props.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  type PartProps,
  Rectangle,
  rows,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import {
  Card,
  color,
  Frame,
  familyColor,
  InputField,
  Laurels,
  MainAction,
  Popup,
  Showcase,
} from '#widgets/look/index';

const WIDTH = 444;
/**
 * Used twice: the frame makes its scene this high, and the first group is lifted by it. With 16
 * more for the gap, that group runs from -316 to -16, just above the content.
 */
const SCENE = 300;
const SUBJECT = { width: 210, height: 190 };

/**
 * Three tabs at 143 with two gaps of 7 take 3 × 143 + 2 × 7 = 443, one less than WIDTH. A wider
 * minimum or gap no longer fits the column.
 */
const Day = ({ id, labelKey }: { id: string; labelKey: PartProps<'Button'>['labelKey'] }): PartData => (
  <ToggleButton id={id} kind="festivalTab" labelKey={labelKey} minWidth={143} />
);

/**
 * payGroup, getBtn and getImg all belong to the layout, but the tests expect one of them at a
 * time: first the ways to pay, then the claim, then the laurels. The card ends at 56 + 92 = 148,
 * so payGroup at 156 leaves 8 between them.
 */
const firstCharge = (
  <Frame
    family="festival"
    scene={{ view: 'dawn-lantern-gate-willow-first', beast: 'rabbit', height: SCENE }}
    titleKey="charge_title"
    height={662}
  >
    <Group top={-SCENE - 16} width={WIDTH} height={SCENE}>
      <Button id="figureBtn" kind="bare" right={10} bottom={30} {...SUBJECT} />
      <Group top={34} layout={rows({ gap: 8 })}>
        <Button id="discountBtn" kind="small" labelKey="charge_more" width={166} />
        <Button id="playBtn" kind="small" labelKey="charge_skill" width={166} />
        <Button id="nextLevel" kind="small" labelKey="charge_next" width={166} />
      </Group>
    </Group>
    <Group id="btnGroup" layout={columns({ gap: 7 })}>
      <Day id="oneDayBtn" labelKey="charge_day1" />
      <Day id="twoDayBtn" labelKey="charge_day2" />
      <Day id="threeDayBtn" labelKey="charge_day3" />
    </Group>
    <Card top={56} width={WIDTH} height={92} padding={[14, 0]}>
      <List
        id="itemList"
        itemRenderer="GoodsItemRenderer"
        layout={columns({ gap: 14 })}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Card>
    <Group id="payGroup" top={156} width={WIDTH}>
      <Label textKey="charge_any" style="text" horizontalCenter={0} />
      <List id="moneyBtnGroup" top={28} itemRenderer="RechargeItem" layout={columns({ gap: 8 })} />
    </Group>
    <MainAction id="getBtn" />
    <Laurels id="getImg" textKey="gift_taken" horizontalCenter={0} bottom={24} />
  </Frame>
);

/**
 * numView shares its row with a fixed text, so it takes just the figure with its sign, such as
 * 110%.
 */
const nextLevel = (
  <Popup titleKey="charge_next_title">
    <Showcase family="companions" view="dawn-willow-bush-star" width={392} height={220} />
    <Label id="nameLab" style="heading" />
    <Part is="PowerView" id="fightView" />
    <Group layout={columns({ gap: 8, align: 'middle' })}>
      <Label id="numView" style="number" textColor={familyColor.accent} />
      <Label textKey="charge_of_now" style="quiet" />
    </Group>
  </Popup>
);

/**
 * The picture is larger than its window of 392 × 240: shifted by -40 and -20, it hangs over by 40
 * on both sides and by 20 at the top, and ends level at the bottom. The id playBtn also occurs in
 * the layout of the first recharge, so it is unique within one view alone.
 */
const godSkill = (
  <Popup family="battle" titleKey="charge_god">
    <Card width={392} padding={[14, 12]} layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="ImageIcon" id="skillIcon" width={72} height={72} />
      <Group width={270} layout={rows({ gap: 4 })}>
        <Label id="descTitleLab" style="quiet" />
        <Label id="skillName" style="heading" />
        <Label id="descLab" style="text" width={270} />
      </Group>
    </Card>
    <Label id="previewTitleLab" style="quiet" />
    <Group width={392} height={240}>
      <Group fill clipRadius={10}>
        <Image source="scene/canyon-dusk-rock-skill.jpg" width={472} height={260} x={-40} y={-20} />
      </Group>
      <Button
        id="playBtn"
        kind="primary"
        labelKey="charge_play"
        horizontalCenter={0}
        bottom={40}
        minWidth={160}
      />
    </Group>
  </Popup>
);

/**
 * Both record labels lie in one clipped group. Thirty lines, as the test finds them in the first,
 * need 29 × 8 = 232 for their spacing alone, so without the clip they would run over the 150 of
 * the group and across the button.
 */
const discount = (
  <Popup titleKey="charge_yours" width={400}>
    <Image id="descImg" source="relic/open-treasure-chest.png" width={150} height={150} />
    <Group id="overGroup" width={372} height={150} clip>
      <Rectangle fill radius={8} color={color.card} fillAlpha={0.6} />
      <Label id="recordView_1" style="text" width={372} textAlign="center" lineSpacing={8} />
      <Label id="recordView_2" style="text" width={372} textAlign="center" lineSpacing={8} />
    </Group>
    <Button id="showBtn" kind="main" width={260} labelKey="charge_show" />
  </Popup>
);

const FIGURE = 176;

/**
 * The group has no size, so x and y name a point and not a box. The cap image is 44 wide and
 * starts at -22, which centres it on that point. The place becomes part of both ids and has the
 * same range as the keys of vipSuits.
 */
const Suit = ({ place, ...at }: { place: 1 | 2 | 3 } & PartProps<'Group'>): PartData => (
  <Group width={0} height={0} {...at}>
    <Part is="SubjectView" id={`figure${place}`} tall={FIGURE} broad={150} />
    <Image id={`capImg${place}`} width={44} height={44} x={-22} y={4} />
  </Group>
);

/**
 * The upper suit stands at 222, the others 114 to either side, at 108 and 336. Below, a text of
 * 340 centred in 444 leaves 52 at each end, enough for an image of 40. The button has no label
 * key, so its caption has to be set from outside.
 */
const suits = (
  <Popup family="realm" titleKey="vip_suits_title" width={472}>
    <Showcase family="realm" view="aurora-pagoda-crystal-suits" height={470}>
      <Suit place={3} x={222} y={316} />
      <Suit place={1} x={108} y={418} />
      <Suit place={2} x={336} y={418} />
    </Showcase>
    <Group width={WIDTH} height={44}>
      <Image id="tipImg1" width={40} height={40} left={0} verticalCenter={0} />
      <Label
        id="tipTxt"
        style="text"
        width={340}
        textAlign="center"
        horizontalCenter={0}
        verticalCenter={0}
        maxLines={2}
      />
      <Image id="tipImg2" width={40} height={40} right={0} verticalCenter={0} />
    </Group>
    <Button id="getVipBtn" kind="main" minWidth={260} />
  </Popup>
);

const Field = ({
  id,
  prompt,
  width,
  most,
}: {
  id: string;
  prompt: PartProps<'TextInput'>['promptKey'];
  width: number;
  /**
   * Limits the length and nothing else: 1234 fits into qqTxt, though a number needs at least five
   * digits to be accepted.
   */
  most: number;
}): PartData => <InputField id={id} promptKey={prompt} maxChars={most} place={{ width }} />;

/**
 * The three parts of the date with their gaps take 160 + 116 + 116 + 2 × 10 = 412, the width of
 * the number field above them.
 */
const form = (
  <Frame
    family="clan"
    scene={{ view: 'dusk-pavilion-lantern-friends', relic: 'cups', nameKey: 'super_care' }}
    titleKey="super_title"
    layout={rows({ gap: 14, align: 'center' })}
  >
    <Label id="descLab" style="text" width={400} textAlign="center" />
    <Card width={WIDTH} padding={[16, 14]} layout={rows({ gap: 8 })}>
      <Label textKey="super_qq" style="quiet" />
      <Field id="qqTxt" prompt="super_qq" width={412} most={12} />
      <Label textKey="super_birthday" style="quiet" />
      <Group layout={columns({ gap: 10 })}>
        <Field id="yearTxt" prompt="super_year" width={160} most={4} />
        <Field id="mouthTxt" prompt="super_month" width={116} most={2} />
        <Field id="dayTxt" prompt="super_day" width={116} most={2} />
      </Group>
    </Card>
    <Button id="submitBtn" kind="main" minWidth={260} />
    <Image id="banner" source="relic/cups.png" width={96} height={96} />
  </Frame>
);

const contacts = (
  <Popup family="clan" titleKey="super_title">
    <Image source="relic/cups.png" width={110} height={110} />
    <Label id="descLab" style="text" width={380} textAlign="center" />
    <Button id="gotoBtn" kind="gold" labelKey="super_go" minWidth={240} />
    <Label id="haveImg" textKey="super_care" style="heading" />
    <Label id="lineLab" style="gold" />
    <Label id="wechatLab" style="gold" />
  </Popup>
);

/**
 * Keys are plain strings to the compiler, so a misspelt view name raises no type error here.
 */
export const skins: Record<string, SkinData> = {
  FirstChargeView: firstCharge,
  FirstChargeNextLevelPreView: nextLevel,
  GodSkillPreviewPopUI: godSkill,
  FirstDiscountPopUi: discount,
  VippreView: suits,
  SuperVipFrame2: form,
  SuperVipXMPopUi: contacts,
};
