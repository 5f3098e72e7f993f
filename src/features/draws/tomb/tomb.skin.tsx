/*
 * Builds the skin data of the tomb draw: the page with its hill, the popup of records, the popup
 * of chances and the row which that list repeats. NICHES is what the page hangs on: the same
 * fifteen middles place the painted plus signs and, flattened into one string, the cells of the
 * FlashBoard, so the two stay in line. The hill, floors, niches and torches come before the board,
 * so that it lies over them. All of it is built once, when the module loads, and handed out
 * through `skins`.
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
import { CardGround, color, Empty, Frame, Popup } from '#widgets/look/index';

/** The middles of the niches: the burial chamber first, the gate last. */
const NICHES: readonly [x: number, y: number][] = [
  [222, 50],
  [139, 50],
  [305, 50],
  [126, 138],
  [222, 138],
  [318, 138],
  [96, 220],
  [180, 220],
  [264, 220],
  [348, 220],
  [62, 298],
  [142, 298],
  [222, 298],
  [302, 298],
  [382, 298],
];
/**
 * One size for each tier, from the burial chamber down to the gate. `tierAt` gives the index, so
 * another tier there needs another size here.
 */
const SIZES = [72, 65, 58, 50];
/**
 * Rows of three, three, four and five niches, as NICHES lists them. Index 9 fails the first two
 * tests, passes `< 10` and gets tier 2, so its size is 58. Tiers count from zero here, but from
 * one on the server.
 */
const tierAt = (index: number) => (index < 3 ? 0 : index < 6 ? 1 : index < 10 ? 2 : 3);

/**
 * Left edge, width and top of each floor, from the highest down; the heights stand where the
 * floors are drawn. Each is centred on x 222: 84 + 276 / 2 and 10 + 424 / 2 both give it. The
 * first ends at 4 + 88 = 92, just above the second at 94.
 */
const FLOORS = [
  [84, 276, 4],
  [66, 312, 94],
  [40, 364, 179],
  [10, 424, 258],
] as const;

/** A cut through the hill: floor over floor, and a torch at each side. */
const view = (
  <Skin>
    <Group left={0} right={0} top={0} height={342}>
      <Path
        d="M222 -16 L392 16 L440 262 L440 342 L4 342 L4 262 L52 16 Z"
        color={0x5b4632}
        lineColor={0xc79a54}
        lineWidth={3}
      />
      {FLOORS.map(([x, width, y], floor) => (
        <Rectangle
          x={x}
          y={y}
          width={width}
          height={[88, 84, 77, 78][floor]}
          radius={7}
          color={0x33261d}
          colorTo={0x1c1511}
          lineColor={0xa67c42}
          lineWidth={2}
        />
      ))}
      {NICHES.map(([x, y], index) => {
        // Four less than the tier's size leaves a margin of two on each side: 68, 61, 54 and 46
        // from top to bottom.
        const size = SIZES[tierAt(index)] - 4;
        // NICHES holds middles, while a group is placed by its corner, so half the size comes off:
        // niche 0 starts at 222 - 34 = 188 and 50 - 34 = 16. Without touch, the plus sign takes no
        // taps; those belong to the board.
        return (
          <Group x={x - size / 2} y={y - size / 2} width={size} height={size} touchEnabled={false}>
            <Rectangle
              fill
              radius={9}
              color={0x0e0a08}
              lineColor={0xd9a441}
              lineWidth={1.5}
              lineAlpha={0.7}
            />
            <Label text="+" style="title" size={28} horizontalCenter={0} verticalCenter={-2} />
          </Group>
        );
      })}
      {[32, 412].map((x) => (
        <Part is="SubjectView" relic="torch" tall={60} x={x} y={86} />
      ))}
      <Part
        is="FlashBoard"
        id="machine"
        width={444}
        height={342}
        places={NICHES.flat().join()}
        order="2,6,12,3,0,1,7,4,9,5,8,14,10,11,13"
        times={1}
        great="0,1,2"
        cell={72}
      />
    </Group>
    <Part is="StepBox" id="stepBox" horizontalCenter={0} top={390} />
    <Group horizontalCenter={0} top={348} layout={columns({ gap: 6, align: 'middle' })}>
      <Button id="changeBtn" kind="small" labelKey="tomb_choose" width={140} />
      <Button id="rateBtn" kind="small" labelKey="draw_chances" width={96} />
      <Button id="recordBtn" kind="small" labelKey="optional_grand1" width={96} />
      <Button id="rulesBtn" kind="small" label="?" width={40} />
    </Group>
    <DrawButtons />
  </Skin>
);

/**
 * The text and the note for an empty list share one card, and the skin itself does not choose
 * between them. The text is as wide as the scroller leaves room for: 402 - 14 - 14 = 374.
 */
const records = (
  <Popup titleKey="optional_grand1" width={430}>
    <Group width={402} height={360}>
      <CardGround />
      <Scroller left={14} right={14} top={10} bottom={10} horizontal="off">
        <Label id="descLab" style="text" width={374} lineSpacing={6} />
      </Scroller>
      <Label
        id="emptyLab"
        textKey="tomb_empty"
        style="quiet"
        width={300}
        textAlign="center"
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
  </Popup>
);

/**
 * The headings stand outside the scroller, so they stay while the list moves. Their offsets repeat
 * those of the row below: 12 from the left, 226 with a width of 70, and 12 from the right. Move a
 * column in both places.
 */
const rates = (
  <Popup titleKey="optional_grand2" width={430}>
    <Group width={402} height={22}>
      <Label textKey="optional_grand11" style="quiet" left={12} />
      <Label textKey="optional_grand12" style="quiet" left={226} width={70} textAlign="right" />
      <Label textKey="optional_grand13" style="quiet" right={12} />
    </Group>
    <Group width={402} height={440}>
      <Scroller fill horizontal="off">
        <List id="itemList" itemRenderer="TreasureTombRatioItem" layout={rows({ gap: 4, virtual: true })} />
      </Scroller>
      <Empty />
    </Group>
  </Popup>
);

/**
 * The name ends at 12 + 210 = 222, four short of the next column, and shrinks on its one line
 * rather than run into it.
 */
const rate = (
  <Skin width={402} height={36}>
    <Rectangle fill radius={8} color={color.card} fillAlpha={0.6} />
    <Label id="nameLab" style="text" left={12} width={210} verticalCenter={0} maxLines={1} shrinks />
    <Label id="perLab" style="text" left={226} width={70} textAlign="right" verticalCenter={0} />
    <Label id="numLab" style="gold" right={12} verticalCenter={0} />
  </Skin>
);

/**
 * The row's name stands here, in the list's `itemRenderer` and in `registerPart`; a new name has
 * to go into all three.
 */
export const skins: Record<string, SkinData> = {
  TreasureTombFrame: <Frame family="festival" scene={{ view: 'dusk-gate-pine' }} height={750} tabs />,
  TreasureTombRatioItem: rate,
  TreasureTombRatioPopUi: rates,
  TreasureTombRecordPopUi: records,
  TreasureTombView: view,
};
