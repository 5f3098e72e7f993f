/*
 * Describes the screens of the encounters as data: the frame with the waiting encounters above and
 * the envoy below, the popups for a talk, a game, the awards and a preview, and the rows of the
 * lists. The frame names its two views by `is`, and lists name their rows by `itemRenderer`; both
 * are keys of the map at the end. The ids are what code and tests reach the parts by, so renaming
 * one here breaks its users. Texts without a key here are set while the game runs.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Frame, familyColor, Popup, ThingButton } from '#widgets/look/index';

/**
 * As high as a card of MEETING, so that the row of encounters covers the scene exactly. Change
 * both together.
 */
const SCENE = 196;
/**
 * Three cards wait at most, with gaps of 10 between them: 3 * 141 + 2 * 10 = 443, which just fits
 * into the view's width of 444.
 */
const MEETING = { width: 141, height: 196 } as const;
/**
 * Shared by the frame's part and the envoy's own skin, so that the two heights can't drift apart.
 */
const ENVOY = 176;

/**
 * The button and the time stand below the cards, at 202 and 209, since both tops are reckoned from
 * MEETING.height. The envoy hangs on the bottom edge instead.
 */
const frame = (
  <Frame
    family="companions"
    height={SCENE + 456}
    scene={{ view: 'mist-willow-pavilion-fairy', height: SCENE }}
    titleKey="meet_title"
  >
    <Button id="previewBtn" kind="pill" labelKey="askfairy28" left={0} top={MEETING.height + 6} />
    <Part is="AskFairyView" width={444} height={MEETING.height} top={0} />
    <Label id="timeLab" style="quiet" right={2} top={MEETING.height + 13} />
    <Part is="AskFairyEnvoyView" width={444} height={ENVOY} bottom={0} />
  </Frame>
);

/**
 * The list and the label for an empty list have the same centre, so they overlap unless one of
 * them is hidden.
 */
const list = (
  <Skin>
    <List
      id="itemList"
      itemRenderer="AskFairyItem"
      layout={columns({ gap: 10, justify: 'center' })}
      horizontalCenter={0}
    />
    <Label
      id="noneLab"
      style="quiet"
      size={20}
      textKey="askfairy24"
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Skin>
);

/** Somebody stands on a path that leads on. */
const meeting = (
  <Skin {...MEETING}>
    <Group fill clipRadius={12}>
      <Part is="ImageIcon" id="bgImg" width={356} height={MEETING.height} x={-150} y={0} />
      <Path d="M-20 196 C20 150 60 150 70 128 C76 150 130 160 170 196 Z" color={0xf4e2b8} fillAlpha={0.55} />
    </Group>
    <Rectangle fill radius={12} lineColor={familyColor.accent} lineWidth={1.5} />
    <Part is="SubjectView" id="subjectView" x={MEETING.width / 2} y={140} tall={92} broad={122} />
    <Button id="doBtn" kind="smallPrimary" left={10} right={10} bottom={8} />
  </Skin>
);

/**
 * The view is 444 wide. The goods end at 108 + 216 = 324, and the column of buttons begins at 444
 * - 8 - 104 = 332, which leaves 8 between them. Widening either one makes them collide.
 */
const envoy = (
  <Skin height={ENVOY}>
    <Card fill />
    <Part is="ImageIcon" id="envoyImg" width={98} height={143} left={6} top={16} />
    <Label id="nameLab" style="gold" left={112} top={10} />
    <Label style="quiet" textKey="askfairy7" width={320} left={112} top={34} maxLines={1} shrinks />
    <Label id="timeLab" style="text" size={16} width={320} left={112} top={56} maxLines={1} shrinks />
    <Part is="PreviewList" id="goodsGroup" left={108} width={216} top={92} />
    <Group right={8} bottom={10} width={104} layout={rows({ gap: 8, align: 'justify' })}>
      <Button id="awardBtn" kind="small" labelKey="107" />
      <Button id="buyBtn" kind="gold" />
      <Label id="boughtLab" style="gold" textKey="funny40" textAlign="center" />
    </Group>
  </Skin>
);

/**
 * The button to leave has no label here, because its text carries a countdown of seconds. The
 * picture is one unit higher than its group, and the clipped group cuts that off.
 */
const talk = (
  <Popup family="companions" titleKey="askfairy25" width={420}>
    <Group width={390} height={214}>
      <Group fill clipRadius={10}>
        <Part is="ImageIcon" id="bgImg" width={390} height={215} />
      </Group>
      <Rectangle fill radius={10} lineColor={familyColor.accent} lineWidth={1.5} />
      <Part is="SubjectView" id="subjectView" x={195} y={196} tall={150} broad={240} />
    </Group>
    <Label id="descLab" style="text" width={370} textAlign="center" />
    <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 12 })} />
    <Button id="leaveBtn" kind="primary" />
  </Popup>
);

/**
 * Three of these with two gaps of 10 take 3 * 122 + 20 = 386, within the 400 of the group above
 * them.
 */
const HAND = { width: 122, height: 96 } as const;

/**
 * The number in each hand's id is its index in HANDS, so the order fist, scissors, cloth must be
 * the same in both places. The rival's hand is mirrored by a negative scale and therefore extends
 * to the left of its x: it covers 304 to 400.
 */
const game = (
  <Popup family="companions" titleKey="meet_title" width={440}>
    <Group width={400} height={190}>
      <Part is="SubjectView" id="subjectView" x={200} y={170} tall={130} broad={170} />
      <Image id="ownImg" source="relic/hand-fist.png" width={96} height={96} left={0} top={50} />
      <Image id="rivalImg" source="relic/hand-fist.png" width={96} height={96} scaleX={-1} x={400} top={50} />
    </Group>
    <Label id="wordLab" style="heading" size={21} width={400} textAlign="center" />
    <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 12 })} />
    <Group id="handGroup" layout={columns({ gap: 10 })}>
      <ThingButton {...HAND} id="handBtn_0" relic="hand-fist" labelKey="mora_fist" />
      <ThingButton {...HAND} id="handBtn_1" relic="hand-scissors" labelKey="mora_scissors" />
      <ThingButton {...HAND} id="handBtn_2" relic="hand-cloth" labelKey="mora_cloth" />
    </Group>
  </Popup>
);

/**
 * The label for an empty list lies outside the scroller, so it stays centred and doesn't move with
 * the rows.
 */
const awards = (
  <Popup family="companions" titleKey="fairysland2" width={470}>
    <Group width={440} height={400}>
      <Scroller fill horizontal="off">
        <List id="itemList" itemRenderer="AskFairyExpAwardItem" layout={rows({ gap: 8 })} />
      </Scroller>
      <Label
        id="noneLab"
        style="quiet"
        size={20}
        textKey="askfairy29"
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
  </Popup>
);

/**
 * At 434 a row fits into the 440 of the scroller's group. The button and the word for a claimed
 * award share the lower right corner, so only one of them may be visible. `gotImg` is a label in
 * spite of its id.
 */
const award = (
  <Skin width={434} height={112}>
    <Card fill padding={[12, 8]}>
      <Label id="titleLab" style="text" left={0} top={0} />
      <Part is="PreviewList" id="goodsGroup" left={-2} width={280} top={28} />
      <Button id="getBtn" kind="smallPrimary" labelKey="104" right={0} bottom={4} />
      <Label id="gotImg" style="gold" textColor={color.good} textKey="turnup_claimed" right={6} bottom={10} />
    </Card>
  </Skin>
);

const preview = (
  <Popup family="companions" titleKey="askfairy28">
    <Label id="chapterLab" style="heading" size={21} />
    <Part is="PreviewList" id="goodsGroup" maxWidth={370} />
  </Popup>
);

/**
 * The keys are looked up as they are spelled, odd spellings included. A key that changes here has
 * to change in the frame, the lists and the registered parts as well.
 */
export const skins: Record<string, SkinData> = {
  AskFairyFrame: frame,
  AskFairyView: list,
  AskFairyItem: meeting,
  AskFairyEnvoyView: envoy,
  AskFairyNonePop: talk,
  AskFairyGuessingPopui: game,
  AskFairyExpAwardPop: awards,
  AskFairyExpAwardItem: award,
  AskFairyPrePop: preview,
};
