/*
 * Lays out the four screens of the ancestors as data: the hall with its grid of portraits, a
 * single portrait, the frame of one ancestor with the road of his trials, and the popup that sells
 * a tablet. Nothing here decides what is seen. Parts that exclude each other share one place, and
 * code reaches them by id, such as `cardList.0.maskImg`, so ids have to keep their spelling.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  Scroller,
  Skin,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import { color, Frame, MainAction, Popup, RedDot } from '#widgets/look/index';

/** Two rows of them have room, with their names. */
const SCROLL = { width: 126, height: 143 } as const;
/**
 * Height of the strip under the scroll that holds the name. A portrait is 143 + 22 = 165 high, so
 * two rows and the gap of 8 between them take 338.
 */
const NAME = 22;
/**
 * Where the first row of cards begins. The scroller starts 4 higher, at 42, and the list pads 4 at
 * its top, which comes to 46 again.
 */
const TABS = 46;

/**
 * Three columns of 126 and two gaps of 20 take 418 in width. The scroller ends 70 above the
 * bottom, so that cards don't run under `waitLab`.
 */
const hall = (
  <Skin>
    <Group left={0} top={0} layout={columns({ gap: 6 })}>
      <ToggleButton id="godBtn" kind="choice" width={102} />
      <ToggleButton id="demonBtn" kind="choice" width={102} />
    </Group>
    <Part is="PowerView" id="capView" right={0} top={0} width={200} height={36} />
    <Scroller left={-6} right={-6} top={TABS - 4} bottom={70} horizontal="off">
      <List
        id="cardList"
        itemRenderer="AncestorCollectionItem"
        layout={tiles({ columns: 3, columnGap: 20, rowGap: 8, padding: { top: 4, left: 19 } })}
      />
    </Scroller>
    <Label
      id="waitLab"
      style="quiet"
      size={17}
      left={20}
      right={20}
      bottom={14}
      textAlign="center"
      maxLines={2}
    />
    <MainAction id="mopBtn" labelKey="arena13">
      <Label id="sweepLab" style="text" size={16} width={124} maxLines={3} />
    </MainAction>
  </Skin>
);

/** A portrait on its scroll. */
const portrait = (
  <Skin width={SCROLL.width} height={SCROLL.height + NAME}>
    <Image id="iconView" {...SCROLL} />
    <Image id="maskImg" width={SCROLL.width - 16} height={SCROLL.height - 14} x={8} y={7} />
    <Image id="actImg" width={42} height={42} horizontalCenter={0} top={SCROLL.height - 44} />
    <Group id="stageGroup" left={13} right={13} top={SCROLL.height - 38} height={24}>
      <Rectangle fill color={0x2a1f16} fillAlpha={0.82} />
      <Label
        id="stageLab"
        style="button"
        size={15}
        horizontalCenter={0}
        verticalCenter={0}
        maxLines={1}
        shrinks
        maxWidth={SCROLL.width - 32}
      />
    </Group>
    <Label id="nameLab" style="text" size={16} bold horizontalCenter={0} bottom={0} />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * Sets the height of the scene and, with 206 more, that of the whole frame: 766. The stops are
 * fixed numbers of up to 508 and don't shrink along with it.
 */
const SCENE = 560;
/** Ten trials, and at the end whoever sent them. */
const STOPS = [
  ...[80, 508, 186, 498, 292, 508, 394, 470, 322, 394],
  ...[216, 404, 106, 388, 62, 302, 168, 286, 318, 240],
];

/**
 * `sleepGroup` and `trialGroup` both fill the same space, so only one of them may be visible at a
 * time. The same goes for the three buttons at the bottom of `trialGroup`, and for `doneLab`,
 * which lies over `powerGroup`.
 */
const frame = (
  <Frame
    family="clan"
    titleKey="ancestors_title"
    scene={{ view: 'stupa-pine-trials', height: SCENE, road: { id: 'stageList', stops: STOPS } }}
    height={SCENE + 206}
  >
    <Group id="sleepGroup" fill>
      <Label id="descLab" style="text" size={17} left={0} right={0} top={0} textAlign="center" maxLines={2} />
      <Group horizontalCenter={0} top={54} height={56} layout={columns({ gap: 26, align: 'middle' })}>
        <Part is="CostLine" id="costLine" />
        <Label id="starLab" style="text" size={17} />
      </Group>
      <Group left={0} right={0} bottom={0} height={62} layout={columns({ gap: 12 })}>
        <Button id="buyBtn" kind="gold" width={140} height={58} labelKey="ancestors_buy" />
        <Part is="RaiseButton" id="actBtn" kind="main" percentWidth={100} labelKey="public012" />
      </Group>
    </Group>
    <Group id="trialGroup" fill>
      <Part is="PreviewList" id="itemGroup" left={0} width={240} top={16} />
      <Group id="powerGroup" right={0} width={190} top={6}>
        <Label style="quiet" textKey="ancestors_power" right={0} />
        <Label id="powerLab" style="number" size={28} textColor={color.text} right={0} top={18} />
        <Label id="ownLab" style="quiet" right={0} top={52} />
      </Group>
      <Label id="doneLab" style="gold" size={17} width={180} right={0} top={16} maxLines={4} />
      <Button id="challengeBtn" kind="main" left={52} right={52} bottom={4} />
      <Button id="grindBtn" kind="main" left={52} right={52} bottom={4} labelKey="demonsuptower25" />
      <Button id="hallBtn" kind="main" left={52} right={52} bottom={4} labelKey="ancestors_hall" />
    </Group>
  </Frame>
);

/**
 * One width for picture, texts and list, so that the popup stays a single even column.
 */
const OFFER = 392;

/**
 * The picture is 216 high and moved up by 20 in a window of 170, so 20 are cut off at its top and
 * 26 at its bottom.
 */
const offer = (
  <Popup family="shop" titleKey="ancestors_buy">
    <Group width={OFFER} height={170} clipRadius={9}>
      <Image id="bgImg" width={OFFER} height={216} y={-20} />
      <Image id="iconView" {...SCROLL} horizontalCenter={0} top={10} />
    </Group>
    <Label id="descLabel" style="text" width={OFFER} textAlign="center" />
    <Label id="waitLab" style="quiet" width={OFFER} textAlign="center" maxLines={2} />
    <List
      id="itemGroup"
      itemRenderer="GoodsItemRenderer"
      layout={columns({ gap: 16, justify: 'center' })}
      width={OFFER}
    />
    <Group layout={columns({ gap: 12, align: 'middle' })}>
      <Image id="pointImg" width={44} height={44} />
      <Button id="buyBtn" kind="gold" width={240} />
    </Group>
    <Label id="actImg" style="gold" size={22} textKey="goal_claimed" />
  </Popup>
);

/**
 * The keys are the names by which skins are found. `AncestorCollectionItem` has to equal the
 * `itemRenderer` of `cardList` in the hall.
 */
export const skins: Record<string, SkinData> = {
  AncestorCollectionView: hall,
  AncestorCollectionItem: portrait,
  AncestorFrame: frame,
  AncestorBuyPopUi: offer,
};
