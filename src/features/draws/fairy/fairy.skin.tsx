/*
 * Lays out the mirror's window, its three popups and one line of the record. The views find their
 * parts by `id`, so each `id` has to match the field that the class declares under that name. The
 * map at the end ties each layout to its class, again by name. Within the window the scene lies
 * above the zero line, and the counts, boxes and buttons lie below it.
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
  tiles,
} from '#engine/skin/parts';
import { CardGround, Empty, Frame, Popup } from '#widgets/look/index';

/**
 * Height of the scene. Positions in it are measured from its top and then moved up by this much: a
 * piece at 84 ends up at 84 - 396 = -312.
 */
const BAND = 396;

/** A piece of the set, at the mirror's frame. */
const Piece = ({ id, x, y }: { id: string; x: number; y: number }) => (
  <Group x={x} y={y - BAND} width={72} height={72}>
    <Rectangle fill radius={36} color={0x1d2f4e} fillAlpha={0.8} lineColor={0xcfe4f4} lineWidth={2} />
    <Part is="GoodsItemView" id={id} width={54} height={54} horizontalCenter={0} verticalCenter={0} />
  </Group>
);

/**
 * The figure comes before the four pieces, two at each side. `preview1` to `preview4` show robe,
 * wings, weapon and companion in that order, as the view fills them.
 */
const mirror = (
  <Frame
    family="companions"
    titleKey="honour_title"
    scene={{ view: 'frost-willow-pavilion-mirror', height: BAND, nameKey: 'honour_name' }}
    height={700}
  >
    <Path
      d="M222 20 C330 20 352 140 344 230 C338 310 300 366 222 366 C144 366 106 310 100 230 C92 140 114 20 222 20 Z"
      color={0xd8f0ff}
      fillAlpha={0.14}
      lineColor={0xe6f2fa}
      lineWidth={5}
      lineAlpha={0.8}
      top={-BAND}
    />
    <Part is="SubjectView" id="figureView" tall={205} x={222} y={298 - BAND} />
    <Part is="SubjectView" id="birdView" tall={76} broad={120} x={362} y={372 - BAND} />
    <Piece id="preview1" x={8} y={84} />
    <Piece id="preview2" x={364} y={84} />
    <Piece id="preview3" x={8} y={184} />
    <Piece id="preview4" x={364} y={184} />
    <Group horizontalCenter={0} top={146} layout={columns({ gap: 6 })}>
      <Button id="rankBtn" kind="small" labelKey="teamcopy10" width={96} />
      <Button id="rewardBtn" kind="small" labelKey="lgp1" width={136} />
      <Button id="recordBtn" kind="small" labelKey="funny11" width={96} />
    </Group>
    <Group left={0} right={0} top={2} height={132}>
      <CardGround />
      <Label id="todayCountLab" style="quiet" left={14} top={8} />
      <Label id="mineLab" style="gold" horizontalCenter={0} top={6} />
      <Label id="allCountLab" style="quiet" right={14} top={8} />
      <Part is="StepBar" id="stepBar" left={14} top={26} width={416} />
      <Label
        textKey="honour_way"
        style="quiet"
        size={14}
        horizontalCenter={0}
        bottom={6}
        maxLines={1}
        maxWidth={420}
        shrinks
      />
    </Group>
    <DrawButtons />
  </Frame>
);

const rank = (
  <Popup titleKey="teamcopy10" width={472}>
    <Part is="RankBoard" id="board" width={444} height={600} />
  </Popup>
);

/**
 * With five columns, the ten sample prizes fill two rows.
 */
const rewards = (
  <Popup titleKey="22" width={430}>
    <List itemRenderer="GoodsItemRenderer" id="ptAwardGroup" layout={tiles({ columns: 5, gap: 12 })} />
  </Popup>
);

/**
 * The list names its row class as a string, so that class must be registered as a part under the
 * same name, which parts.ts does.
 */
const records = (
  <Popup titleKey="funny11" width={430}>
    <Group width={402} height={380}>
      <CardGround />
      <Scroller left={14} right={14} top={10} bottom={10} horizontal="off">
        <List id="itemGroup" itemRenderer="FairyHonourRecordItem" layout={rows({ gap: 4 })} />
      </Scroller>
      <Empty />
    </Group>
  </Popup>
);

/**
 * The width is what the scroller leaves for a row: 402 less 14 on either side is 374.
 */
const record = (
  <Skin width={374}>
    <Label id="msgTxt" style="text" width={374} />
  </Skin>
);

/**
 * The keys are class names; renaming a class means renaming its key here.
 */
export const skins: Record<string, SkinData> = {
  FairyHonourView: mirror,
  FairyHonourRankPopUi: rank,
  FairyHonourRewardPopUi: rewards,
  FairyHonourRecordPop: records,
  FairyHonourRecordItem: record,
};
