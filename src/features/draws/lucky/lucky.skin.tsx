/*
 * Lays out the lucky draw's window, the popup with its records and one line of that popup. The ids
 * are the names by which the code reaches the parts, and the skins are exported under the names of
 * the classes they dress.
 */
import { DrawButtons } from '#activities/draws/index';
import {
  Button,
  columns,
  Group,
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
import { CardGround, Empty, Frame, Popup } from '#widgets/look/index';
import { onFrame } from '#widgets/prizes/places';

/**
 * Height of the scene. A negative top lifts a part into it: the board's -404 + 6 = -398 lets its
 * 330 end at -68, above the cards below.
 */
const BAND = 404;
/**
 * Shared by the board's group, the ring and the reckoning of the fields, so the three stay the
 * same size.
 */
const BOARD = { width: 444, height: 330 };
/** A board of 5 x 4 fields. The sixth one lies before the mimic's tongue. */
const FIELDS = onFrame(5, 4, BOARD.width, BOARD.height, 46);
/**
 * Counted from 0. The edge of 5 x 4 has 2 x 5 + 2 x 2 = 14 places, as many as sample.ts has
 * prizes.
 */
const TONGUE = 5;

const frame = (
  <Frame
    family="festival"
    titleKey="lucky_title"
    scene={{ view: 'dusk-pavilion-lantern-mimic', height: BAND }}
    height={606}
  >
    <Group left={0} {...BOARD} top={-BAND + 6}>
      <Rectangle
        fill
        radius={26}
        color={0x5a2f3f}
        colorTo={0x34182a}
        fillAlpha={0.9}
        lineColor={0xd9a441}
        lineWidth={4}
      />
      <Rectangle
        left={84}
        right={84}
        top={82}
        bottom={82}
        radius={18}
        color={0x2a1322}
        lineColor={0xd9a441}
        lineWidth={2}
      />
      <Path
        d="M0 0 C40 -26 70 -30 124 -22 L124 -2 C80 -8 52 2 20 26 Z"
        color={0xe0566a}
        lineColor={0x7c2336}
        lineWidth={3}
        x={248}
        y={150}
      />
      <Part is="SubjectView" id="mimicView" relic="mimic-chest" tall={150} x={206} y={238} />
      <Part
        is="PrizeRing"
        id="machine"
        {...BOARD}
        places={FIELDS}
        cell={64}
        stop={TONGUE}
        large={`${TONGUE}`}
      />
    </Group>
    <Group left={0} right={0} top={6} height={52}>
      <CardGround />
      <Part is="FunnyLuckyCrossView" id="records" left={14} top={6} width={300} height={40} />
      <Button id="recordBtn" kind="small" labelKey="funny11" right={8} width={104} verticalCenter={0} />
    </Group>
    <Group horizontalCenter={0} top={70} layout={columns({ gap: 8 })}>
      <Label textKey="luckyDraw03" style="quiet" />
      <Label textKey="publicProb" style="quiet" />
    </Group>
    <DrawButtons />
  </Frame>
);

const records = (
  <Popup titleKey="funny11" width={430}>
    <Group width={402} height={380}>
      <CardGround />
      <Scroller left={14} right={14} top={10} bottom={10} horizontal="off">
        <List id="itemGroup" itemRenderer="FunnyLuckyDrawItem" layout={rows({ gap: 4 })} />
      </Scroller>
      <Empty />
    </Group>
  </Popup>
);

/**
 * 374 is what the popup leaves for a line: 402 less 14 on either side. The scroller doesn't move
 * sideways, so a wider line couldn't be read to its end.
 */
const record = (
  <Skin width={374}>
    <Label id="msgTxt" style="text" width={374} />
  </Skin>
);

/**
 * The spelling of the keys counts, down to the small l in FunnyluckyRecordFrame.
 */
export const skins: Record<string, SkinData> = {
  FunnyLuckyDrawFrame: frame,
  FunnyluckyRecordFrame: records,
  FunnyLuckyDrawItem: record,
};
