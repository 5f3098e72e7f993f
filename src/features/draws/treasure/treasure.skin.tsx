/*
 * Draws the pages of the three seasonal draws and the popup with their rankings. Each page sets a
 * painted scene under a part with the id `machine`, which holds twelve prizes, with 0 and 6 as the
 * great ones. Autumn and spring use a ring with a running animal, and give its places as one list
 * of x and y in turn; the mill uses a wheel with sectors instead. The doors with the buttons come
 * after the scene.
 */
import { DrawDoors, DrawLook } from '#activities/draws/index';
import {
  Button,
  columns,
  Group,
  Label,
  Part,
  Path,
  Rectangle,
  rows,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { CardGround, Popup, Wheel } from '#widgets/look/index';
import { alongLine } from '#widgets/prizes/places';

/**
 * The ring covers this area on both pages, and the places are measured from its corner.
 */
const LAND = { width: 444, height: 280 };

/** Twelve leaves along a trail that winds through the wood. */
const TRAIL = [44, 40, 400, 40, 400, 124, 44, 124, 44, 208, 400, 208];

/**
 * Starts at 0, 0, so the x and y of a leaf are its stem and not its middle.
 */
const LEAF = 'M0 0 C14 -26 34 -26 46 -10 C58 6 44 26 22 24 C8 24 -4 14 0 0 Z';

/**
 * Position and tone of each loose leaf. They are scenery, half clear, and have nothing to do with
 * the twelve places of prizes.
 */
const leaves = [
  [120, 70, 0xd8702e],
  [300, 82, 0xb8402c],
  [214, 158, 0xe2a23a],
  [96, 160, 0xa8502a],
  [330, 168, 0xd98f3a],
  [180, 66, 0xb85a2c],
].map(([x, y, tone]) => <Path d={LEAF} color={tone} alpha={0.55} x={x} y={y} />);

/**
 * The pale trail is painted by hand and follows TRAIL, from which the places are worked out. Its
 * corners are rounded and swing out to 412 and 32, where TRAIL turns at 400 and 44. Move one, and
 * the prizes leave the path unless the other moves too. The doors need `ranked`, since the page
 * puts a listener on `rankBtn`.
 */
const autumn = (
  <DrawLook>
    <Rectangle
      fill
      top={0}
      radius={26}
      color={0x7c4a26}
      colorTo={0x3f2a20}
      lineColor={0xd9a441}
      lineWidth={3}
    />
    {leaves}
    <Path
      d="M44 40 L372 40 Q412 40 412 82 Q412 124 372 124 L72 124 Q32 124 32 166 Q32 208 72 208 L400 208"
      lineColor={0xe0bd84}
      lineWidth={34}
      lineAlpha={0.5}
    />
    <Part
      is="PrizeRing"
      id="machine"
      {...LAND}
      places={alongLine(12, TRAIL)}
      great="0,6"
      runner="deer_5"
      runnerTall={62}
      cell={52}
      loops={1}
      pace={45}
    />
    <DrawDoors ranked rated={false} horizontalCenter={0} top={242} />
  </DrawLook>
);

/** Prizes on the branches of a tree, around its crown and back through the middle. */
const BRANCHES = '54,202,38,138,80,84,148,56,222,50,296,58,364,86,406,140,390,204,308,172,222,128,136,172';

/**
 * Left edge, top and width of each cloud of blossom. The height follows from the width: 150 gives
 * 150 * 0.72 = 108.
 */
const CROWN = [
  [20, 86, 150],
  [96, 18, 170],
  [206, 8, 160],
  [290, 60, 146],
  [130, 84, 190],
] as const;

/**
 * The order builds the tree: trunk first, then the blossom, clear enough to let the branches
 * through, then the grass over the foot of the trunk, and the prizes on top. Blossom takes turns
 * between two pinks, the paler one at odd indexes. BRANCHES has twelve pairs, so the great prizes
 * 0 and 6 hang at 54, 202 and 364, 86.
 */
const spring = (
  <DrawLook>
    <Rectangle
      fill
      top={0}
      radius={26}
      color={0x9fd4e8}
      colorTo={0xcfe8c4}
      lineColor={0xe79ab4}
      lineWidth={3}
    />
    <Path
      d="M196 250 C206 200 204 176 190 150 L120 160 L186 134 L110 74 L200 122 L222 40 L236 122 L330 70 L256 136 L318 160 L252 152 C238 178 240 206 252 250 Z"
      color={0x7a5238}
      lineColor={0x4a3024}
      lineWidth={3}
    />
    {CROWN.map(([x, y, size], index) => (
      <Rectangle
        x={x}
        y={y}
        width={size}
        height={size * 0.72}
        radius={60}
        color={index % 2 ? 0xf6bfd2 : 0xf0a0bd}
        alpha={0.62}
      />
    ))}
    <Rectangle left={3} right={3} bottom={3} height={44} radius={22} color={0x7fb35e} />
    <Part
      is="PrizeRing"
      id="machine"
      {...LAND}
      places={BRANCHES}
      great="0,6"
      runner="crane_5"
      runnerTall={46}
      cell={50}
      loops={1}
      pace={45}
    />
    <DrawDoors ranked rated={false} horizontalCenter={0} top={240} />
  </DrawLook>
);

/**
 * The wheel ends at 6 + 276 = 282, which leaves the doors room at 322, one below the other. They
 * are not `ranked`, because the mill has no rankings and its page asks for no such button. The ox
 * is scenery.
 */
const mill = (
  <DrawLook>
    <Rectangle
      fill
      top={0}
      radius={26}
      color={0x6fae8c}
      colorTo={0x356a62}
      lineColor={0xd9c594}
      lineWidth={3}
    />
    <Rectangle left={3} right={3} bottom={3} height={64} radius={23} color={0x3f9fc4} colorTo={0x2a6f94} />
    <Wheel id="machine" size={276} sectors={12} great="0,6" colours={[0x8a5a34, 0xd9b072]} x={6} y={2} />
    <DrawDoors rated={false} left={322} top={14} layout={rows({ gap: 8 })} />
    <Part is="SubjectView" beast="ox_5" tall={112} x={366} y={244} />
  </DrawLook>
);

/**
 * The ids are the fields that FunnyTreasureRankFrame declares, so a new name has to go into both.
 * `getBtn` and `getedImg` lie in the same spot, and the frame shows one at a time. `viewGroup` is
 * empty here: the frame puts a ranking into it with no margin on any side, so its fixed size is
 * the size of the ranking.
 */
const ranks = (
  <Popup titleKey="teamcopy10" width={472}>
    <Group width={444} height={106}>
      <CardGround />
      <Label id="descTxt" style="text" left={14} top={8} width={300} maxLines={1} shrinks />
      <Part is="PreviewList" id="previewList" left={14} top={34} width={270} height={66} />
      <Button id="getBtn" kind="primary" labelKey="104" right={14} width={126} verticalCenter={6} />
      <Label id="getedImg" textKey="activity_claimed" style="quiet" right={30} verticalCenter={6} />
    </Group>
    <Group id="tabRow" layout={columns({ gap: 8 })}>
      <ToggleButton id="personalBtn" kind="choice" labelKey="funny13" minWidth={150} />
      <ToggleButton id="areaBtn" kind="choice" labelKey="funny14" minWidth={150} />
    </Group>
    <Group id="viewGroup" width={444} height={480} />
  </Popup>
);

/**
 * The keys are the names of the classes that these skins dress, and the ids inside must suit those
 * classes.
 */
export const skins: Record<string, SkinData> = {
  FunnyTreasureRankFrame: ranks,
  FunnyTreasureView: autumn,
  FunnyTreasureViewNew: mill,
  XianYuView: spring,
};
