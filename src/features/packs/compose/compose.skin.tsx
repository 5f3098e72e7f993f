/*
 * Describes how the smithy's window, its four pages, their rows and the two popups look. The table
 * at the end ties each look to the class of that name. The ids are the names of the fields that
 * those classes declare, such as `ironLab` or `howBtn`, and each `itemRenderer` is the name of a
 * registered part. A new name therefore has to be changed in both places.
 */
import { WonOnceLook } from '#activities/draws/index';
import { BagParts } from '#activities/look/index';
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
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Frame, Popup, RowList } from '#widgets/look/index';

/**
 * The button has a negative `top`, which lifts it out of the content, so it stays in view
 * whichever tab is open.
 */
const frame = (
  <Frame
    family="forge"
    scene={{
      view: 'aurora-rock-house-iron',
      hours: ['aurora', 'dusk', 'noon', 'mist'],
      relic: 'anvil',
    }}
    titleKey="compose_title"
    height={760}
    tabs
  >
    <Button id="noticeBtn" kind="small" label="?" left={2} top={-222} width={44} />
  </Frame>
);

/**
 * Nothing but the list: the day's label and progress belong to the row.
 */
const days = (
  <Skin>
    <RowList id="bagList" itemRenderer="ComposeSignFunnyItem" />
  </Skin>
);

/** A bar of iron, stamped with its day. */
const day = (
  <Skin width={444} height={88}>
    <Path d="M14 0 H430 L444 80 H0 Z" color={0x4a5663} lineColor={0x8fa2b2} lineWidth={2} />
    <Path d="M20 8 H424" lineColor={0xd5e2ea} lineWidth={2} lineAlpha={0.5} />
    <Rectangle
      left={18}
      top={16}
      width={92}
      height={48}
      radius={6}
      color={0x2b333c}
      lineColor={0x1a1f25}
      lineWidth={2}
    />
    <Label id="dayLab" style="title" size={23} left={18} top={26} width={92} textAlign="center" />
    <BagParts
      bar={{ right: 18, bottom: 16, width: 110 }}
      progress={{ right: 18, top: 16 }}
      goods={{ x: 128, y: 9 }}
      cost={{ right: 150, top: 27 }}
      button={{ right: 18, top: 20, width: 116 }}
    />
  </Skin>
);

/** Four above, one at each side of the cauldron, four below. */
const PLACES = '69,48,171,48,273,48,375,48,78,168,366,168,69,288,171,288,273,288,375,288';

/**
 * The ring's places are ten pairs of x and y, in the order of the server's prizes: 0 to 3 above, 4
 * and 5 at the sides, 6 to 9 below. `great` names the indexes 8 and 9, the two prizes that the
 * server marks as great, so a new order there needs a new value here. The id `machine` is what the
 * view fills with prizes and gaps.
 */
const luck = (
  <WonOnceLook>
    <Rectangle fill radius={26} color={0x2f3b47} colorTo={0x171d24} lineColor={0x8fa2b2} lineWidth={3} />
    <Rectangle
      x={132}
      y={190}
      width={180}
      height={56}
      radius={28}
      color={0xf28a2e}
      colorTo={0x6b2f1c}
      gradient="out"
      lineColor={0x151a20}
      lineWidth={5}
    />
    <Part is="SubjectView" relic="cauldron" tall={136} x={222} y={228} />
    <Part
      is="PrizeRing"
      id="machine"
      width={444}
      height={344}
      places={PLACES}
      great="8,9"
      cell={64}
      loops={2}
      pace={100}
      still
    />
  </WonOnceLook>
);

/**
 * The list starts at 32 to leave a strip for the label with the iron, which the view fills.
 */
const forge = (
  <Skin>
    <Label id="ironLab" style="heading" size={21} horizontalCenter={0} />
    <RowList id="bagList" itemRenderer="ComposeTargetItem" top={32} />
  </Skin>
);

/** What comes off the anvil, on a leather apron. */
const work = (
  <Skin width={444} height={96}>
    <Rectangle
      left={0}
      right={0}
      top={0}
      bottom={8}
      radius={10}
      color={0x6b4630}
      colorTo={0x452c1e}
      lineColor={0xc98a54}
    />
    <Rectangle left={5} right={5} top={5} bottom={13} radius={7} lineColor={0xe0b184} lineAlpha={0.35} />
    <BagParts
      title={{ left: 166, top: 10, width: 140, maxLines: 2 }}
      bar={{ left: 166, bottom: 22, width: 84 }}
      progress={{ size: 15, left: 258, bottom: 17 }}
      goods={{ x: 14, y: 12 }}
      cost={{ right: 16, top: 12 }}
      button={{ right: 12, bottom: 16, width: 110 }}
    />
  </Skin>
);

/**
 * The list ends 56 above the lower edge, and the button sits in that strip. The rows are plain
 * `BagRow`s, so the cart has no row of its own in the table below.
 */
const cart = (
  <Skin>
    <RowList id="bagList" itemRenderer="BagRow" bottom={56} />
    <Button id="howBtn" kind="small" labelKey="compose_how" horizontalCenter={0} bottom={4} width={200} />
  </Skin>
);

/**
 * The smith's words are set by the popup's class at each opening, and the list gets the numbers 1
 * to 6, which two columns lay out in three rows.
 */
const notice = (
  <Popup titleKey="compose_notice" width={440}>
    <Label id="descLab" style="text" width={396} />
    <List id="pairList" itemRenderer="ComposeNoticeItem" layout={tiles({ columns: 2, gap: 10 })} />
  </Popup>
);

/**
 * Two cards of 194 and the gap of 10 make 398, which fits into the popup's width of 440.
 */
const pair = (
  <Skin width={194} height={84}>
    <Card fill>
      <Group horizontalCenter={0} verticalCenter={0} layout={columns({ gap: 8, align: 'middle' })}>
        <Image id="btnImg" width={60} height={60} />
        <Label text="›" style="title" size={30} />
        <Image id="tipImg" width={60} height={60} />
      </Group>
    </Card>
  </Skin>
);

/**
 * The class behind this popup is empty, so no label needs an id and each text comes straight from
 * its key.
 */
const how = (
  <Popup titleKey="composefunnyshow6" width={420}>
    <Label textKey="composefunnyshow7" style="gold" width={372} textAlign="center" />
    <Group layout={rows({ gap: 10 })}>
      <Label textKey="composefunnyshow2" style="text" width={372} />
      <Label textKey="composefunnyshow3" style="text" width={372} />
      <Label textKey="composefunnyshow4" style="text" width={372} />
      <Label textKey="composefunnyshow5" style="text" width={372} />
    </Group>
  </Popup>
);

/**
 * The keys have to be the exact class names. For the rows these are also the names under which
 * they are registered as parts.
 */
export const skins: Record<string, SkinData> = {
  ComposeFunnyFrame: frame,
  ComposeSignFunnyView: days,
  ComposeSignFunnyItem: day,
  ComposeLuckFunnyView: luck,
  ComposeTargetView: forge,
  ComposeTargetItem: work,
  ComposeDirectBuyView: cart,
  ComposeNoticePopuiView: notice,
  ComposeNoticeItem: pair,
  ComposeBuyAwardPopui: how,
};
