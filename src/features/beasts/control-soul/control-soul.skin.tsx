/*
 * Lays out the frame, its two tabs, the popup for a piece and the cells, and exports them by class
 * name. The ids tie the looks to the code: ControlUpgradeView declares bigIcon, autoUpgBtn and the
 * labels, ControlUpgradeItem declares starGroup and starLab, and the tests press buttons by id.
 * Sizes that several elements depend on are constants, so they change together.
 */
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
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { PartSetLook, StarCardLook } from '#widgets/growth/sets/index';
import { CardGround, color, Frame, Laurels, Ring, Showcase } from '#widgets/look/index';

/**
 * The showcase starts this far down and ends at 80 + 444 = 524.
 */
const SIGNS = 80;
const GAINS = 34;
/**
 * Half of it is also the corner radius, which keeps the ends of the plate round at another height.
 */
const PLATE = 22;

/**
 * The big kite sits in the centre of the ring that holds its pieces. The gain labels have no text
 * of their own: showGroup fills them and may leave either one empty.
 */
const kites = PartSetLook({
  gains: GAINS,
  body: (
    <Showcase family="festival" view="pine-kites" height={444} top={SIGNS}>
      <Ring id="partList" itemRenderer="ControlUpgradeItem" requireSelection={false} top={8}>
        <Part is="KiteView" id="bigIcon" horizontalCenter={0} verticalCenter={0} />
      </Ring>
      <Part is="RaiseAllButton" id="autoUpgBtn" kind="small" labelKey="public051" right={10} bottom={12} />
    </Showcase>
  ),
  instead: (
    <Group fill layout={columns({ gap: 22, align: 'middle', justify: 'center' })}>
      <Label id="attrLab0" style="text" size={17} />
      <Label id="attrLab1" style="text" size={17} />
    </Group>
  ),
  children: <Laurels id="maxGradeLab" textKey="soul68" horizontalCenter={0} bottom={20} />,
});

const CELL = { width: 104, height: 88 } as const;
const GAP = 8;
/**
 * Four cells and the three gaps between them: 4 * 88 + 3 * 8 = 376.
 */
const HEIGHT = 4 * CELL.height + 3 * GAP;
/**
 * The height of the picture is also where the strings begin, so they hang from its lower edge.
 */
const LAND = 150;

/**
 * Each of the four strings has its own list, dataGroup1 to dataGroup4, at x 0, 113, 226 and 339.
 * The lists start 12 below the top, hence the 12 added to HEIGHT. blackMask comes after the
 * strings so that it covers them, and it starts hidden.
 */
const wind = (
  <Skin>
    <Showcase family="festival" view="mist-willow-wind" height={LAND}>
      <Group left={10} top={10} layout={columns({ gap: 8, align: 'middle' })}>
        <Button id="refreshBtn" kind="small" labelKey="cs_9" />
        <Part is="CostLine" id="refreshCost" />
      </Group>
    </Showcase>
    <Group left={0} right={0} top={LAND} height={HEIGHT + 12}>
      {[1, 2, 3, 4].map((string) => (
        <Group x={(string - 1) * (CELL.width + 9)} y={0} width={CELL.width} height={HEIGHT + 12}>
          <Path d={`M${CELL.width / 2} 0 v${HEIGHT}`} lineColor={0xefd9ac} lineWidth={2} lineAlpha={0.6} />
          <List
            id={`dataGroup${string}`}
            top={12}
            itemRenderer="ControlDrawItem"
            layout={rows({ gap: GAP })}
          />
        </Group>
      ))}
      <Group id="blackMask" fill top={8} visible={false}>
        <Rectangle fill radius={10} color={0x10171e} fillAlpha={0.86} lineColor={color.edge} />
        <Group fill layout={rows({ gap: 18, align: 'center', justify: 'middle' })}>
          <Label style="heading" size={21} width={330} textAlign="center" textKey="kites_turned" />
          <Button id="refreshHandBtn" kind="main" width={240} labelKey="kites_look" />
        </Group>
      </Group>
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={92}
      layout={columns({ gap: 40, justify: 'center', align: 'bottom' })}
    >
      <Part is="DrawButton" id="oneBtn" />
      <Part is="DrawButton" id="tenBtn" />
    </Group>
  </Skin>
);

/**
 * The order is the depth: bigImg lies over the ground but under the goods, and goneImg lies over
 * everything. goneImg takes no touches, so it doesn't keep them from the goods below.
 */
const item = (
  <Skin {...CELL}>
    <CardGround fillAlpha={0.9} />
    <Rectangle
      id="bigImg"
      fill
      radius={8}
      color={0x6d4716}
      colorTo={0x2a1c12}
      lineColor={color.title}
      lineWidth={2}
    />
    <Part
      is="GoodsItemView"
      id="item"
      width={58}
      height={58}
      horizontalCenter={0}
      top={6}
      showEffect={false}
    />
    <Label id="countLab" style="quiet" size={15} horizontalCenter={0} top={66} />
    <Rectangle id="goneImg" fill radius={8} color={0x0b1015} fillAlpha={0.78} touchEnabled={false} />
  </Skin>
);

const piece = (
  <Skin width={68} height={68}>
    <Part is="GrowthCell" id="cell" left={3} top={3} />
    <Group id="starGroup" horizontalCenter={0} bottom={-10} height={PLATE} touchEnabled={false}>
      <Rectangle fill radius={PLATE / 2} color={0x1e1822} fillAlpha={0.92} lineColor={color.edge} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 8, right: 8 } })}>
        <Label id="starLab" style="gold" size={14} />
      </Group>
    </Group>
  </Skin>
);

/**
 * Some keys are named above as well: ControlUpgradeItem by the ring, ControlDrawItem by the four
 * lists.
 */
export const skins: Record<string, SkinData> = {
  ControlSoulFrame: <Frame family="festival" titleKey="kites_title" height={748} tabs />,
  ControlUpgradeView: kites,
  ControlItemPopui: StarCardLook({
    titleKey: 'kites_piece',
    family: 'festival',
    view: 'dawn-pine-piece',
    points: true,
    places: 5,
  }),
  ControlUpgradeItem: piece,
  ControlDrawView: wind,
  ControlDrawItem: item,
};
