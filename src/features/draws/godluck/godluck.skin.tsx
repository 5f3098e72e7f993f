/*
 * Lays out the four views of the pyramid. The ids given here are the names under which the view
 * classes declare their parts, so an id and its field must be renamed together.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Land, Popup } from '#widgets/look/index';

/** One, two, three and four prizes, from the top to the foot. */
const STEPS: readonly [x: number, y: number][] = [
  [174, 18],
  [114, 105],
  [233, 105],
  [54, 193],
  [174, 193],
  [292, 193],
  [16, 280],
  [121, 280],
  [226, 280],
  [331, 280],
];
/**
 * Moves each point by 48 and 36 and joins all of them into one row of numbers. The first, 174 and
 * 18, becomes "222,54", and 222 is the middle of the board's 444.
 */
const places = STEPS.map(([x, y]) => `${x + 48},${y + 36}`).join();

/**
 * Left edge, width and top of each terrace, from the top down. Each is centred on 222, as 150 +
 * 144 / 2 shows, and at a height of 90 each reaches a little below the top of the next, so no gap
 * opens.
 */
const TERRACES = [
  [150, 144, 12],
  [92, 260, 98],
  [36, 372, 186],
  [12, 420, 271],
] as const;

/**
 * The board numbers its places from 0 in the order of STEPS, which is also the order of the prizes
 * in world.ts. Hence great names 0, 1 and 2, the three prizes marked great there. The order has
 * each of the ten places exactly once.
 */
const pyramid = (
  <Skin>
    <Land
      scene="canyon-dusk-rock-pyramid"
      height={358}
      ground={TERRACES.map(([x, width, y]) => (
        <Image source="prop/plinth_1.png" x={x} y={y} width={width} height={90} />
      ))}
    >
      <Part is="SubjectView" beast="lion_5" tall={66} x={64} y={194} />
      <Part
        is="FlashBoard"
        id="machine"
        width={444}
        height={358}
        places={places}
        order="2,6,3,0,1,7,4,9,5,8"
        great="0,1,2"
        cell={62}
      />
      <Label id="countLab" style="gold" size={20} stroke={3} strokeColor={0x2a1430} right={18} top={8} />
      <Button id="previewBtn" kind="small" labelKey="107" right={10} top={38} width={104} />
      <Button id="countBtn" kind="small" labelKey="godluck_steps" right={10} top={82} width={76} />
      <Button id="rulesBtn" kind="small" label="?" left={10} top={10} width={40} />
    </Land>
    <Group left={0} right={0} top={366} height={32}>
      <Card fill />
      <Part is="WonRecords" id="records" left={14} top={4} width={416} height={24} />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={84}
      layout={columns({ gap: 12, justify: 'center', align: 'bottom' })}
    >
      <Part is="DrawButton" id="oneBtn" broad={136} />
      <Part is="DrawButton" id="tenBtn" broad={136} />
      <Part is="DrawButton" id="fiftyBtn" broad={136} />
    </Group>
  </Skin>
);

/**
 * GodLuckRankView fills this board on its first draw.
 */
const rank = (
  <Skin>
    <Part is="RankBoard" id="board" fill />
  </Skin>
);

/**
 * The upper list takes its goods from the preview row 1226_1; the lower one, group1, is filled by
 * GodLuckPreviewPopUi.
 */
const preview = (
  <Popup titleKey="22" width={430}>
    <Label textKey="godluck_3" style="gold" />
    <Part is="PreviewList" id="group2" previewKey="1226_1" width={390} height={66} />
    <Label textKey="godluck_4" style="gold" />
    <Part is="PreviewList" id="group1" width={390} height={66} rolling />
    <Label textKey="godluck_5" style="quiet" width={390} textAlign="center" />
  </Popup>
);

/**
 * The renderer is given by name, so parts.ts must have registered it before this list builds a
 * row.
 */
const count = (
  <Popup titleKey="harry43" width={472}>
    <Scroller width={444} maxHeight={520} horizontal="off">
      <List id="itemList" itemRenderer="GodLuckScoreItem" layout={rows({ virtual: true })} />
    </Scroller>
  </Popup>
);

/**
 * Each key is the name of the class that wears the skin.
 */
export const skins: Record<string, SkinData> = {
  GodLuckCountPopUi: count,
  GodLuckPreviewPopUi: preview,
  GodLuckRankView: rank,
  GodLuckView: pyramid,
};
