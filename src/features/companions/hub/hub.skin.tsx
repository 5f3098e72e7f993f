/*
 * Lays out the hub, the four companion frames and the partners' gear page. The hub places its
 * figures by one list of stops, given in the coordinates of the whole frame; each part subtracts
 * LEFT and TOP, because its own position counts from the room below the scene. The ids are what
 * the frame and item classes find their parts by, so they must change together with those classes.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { LAND_HEIGHT } from '#widgets/growth/looks/index';
import { Chosen, Frame, familyColor, MainAction, RedDot, Ring } from '#widgets/look/index';

/** By page a day passes, which begins for each kind at another hour. */
const DAY = ['noon', 'dusk', 'mist', 'aurora', 'dawn', 'frost'] as const;
/**
 * Turns the day so that it begins at the given hour and loses none: 'dusk' gives dusk, mist,
 * aurora, dawn, frost, noon. The hour has to be one of DAY, which its type ensures; indexOf would
 * otherwise give -1 and cut the list wrongly.
 */
const dayFrom = (hour: (typeof DAY)[number]) => [
  ...DAY.slice(DAY.indexOf(hour)),
  ...DAY.slice(0, DAY.indexOf(hour)),
];

/**
 * The common shape of the four companion frames, which differ in title, scenery and first hour
 * only. The tabs themselves come from the features that own the pages.
 */
const frame = (
  titleKey: 'rank42' | 'rank45' | 'imm139' | 'imm158',
  view: string,
  begins: (typeof DAY)[number],
): SkinData => (
  <Frame
    family="companions"
    scene={{ view, hours: dayFrom(begins), height: LAND_HEIGHT }}
    titleKey={titleKey}
    height={776}
    tabs
  />
);

/** Where everybody stands on the road: the player in front, and then partner, pet, flame and zedling. */
const STOPS = [236, 548, 378, 450, 100, 402, 350, 262, 140, 236];
/**
 * The scene takes 600 of the hub's 620, so TOP becomes 616 and parts that stand in the scene get
 * negative tops.
 */
const [BAND, HEIGHT] = [600, 620];
/** From the corner of the frame to that of the room for its parts. */
const [LEFT, TOP] = [14, BAND + 16];

/**
 * The figure stands 144 below the button's top. The name plate starts 10 lower at 154 and is 30
 * high, so it ends at 184, within the 190.
 */
const BUTTON = { width: 150, height: 190, feet: 144 } as const;

/**
 * The first rectangle has no opacity and is never seen. It starts level with the figure's head: at
 * 144 − 140 = 4 for the partner, and at 144 − 96 = 48 for the flame and the zedling.
 */
const follower = (tall: number): SkinData => (
  <Skin width={BUTTON.width} height={BUTTON.height}>
    <Rectangle fill top={BUTTON.feet - tall} color={0} fillAlpha={0} />
    <Part
      is="SubjectView"
      id="figureView"
      x={BUTTON.width / 2}
      y={BUTTON.feet}
      tall={tall}
      broad={BUTTON.width}
    />
    <Group horizontalCenter={0} top={BUTTON.feet + 10} height={30} minWidth={84}>
      <Rectangle
        fill
        radius={15}
        color={familyColor.accentInk}
        fillAlpha={0.9}
        lineColor={familyColor.accentShade}
        lineWidth={1.5}
      />
      <Group
        fill
        layout={columns({ gap: 6, align: 'middle', justify: 'center', padding: { left: 13, right: 13 } })}
      >
        <Image id="lockImg" source="goods_json.cell_lock_png" width={18} height={18} />
        <Image id="goalImg" source="icons/sign/trophy.png" width={18} height={18} tint={familyColor.accent} />
        <Label id="labelDisplay" style="button" size={19} />
        <Label id="levelLab" style="button" size={16} textColor={familyColor.accent} />
      </Group>
      <Image id="iconDisplay" width={18} height={18} right={-3} top={-7} />
    </Group>
  </Skin>
);

/** Somebody at a stop of the road. */
function Follower({ id, stop, tall }: { id: string; stop: number; tall: number }) {
  // STOPS is a flat list of x and y in turn, so stop 2 starts at index 4 and reads 100 and 402.
  const [x, y] = STOPS.slice(2 * stop);
  // Puts the figure's feet on the stop instead of the button's corner. For the pet, left is 100 −
  // 75 − 14 = 11 and top is 402 − 144 − 616 = −358.
  return (
    <Button
      id={id}
      skinName={follower(tall)}
      left={x - BUTTON.width / 2 - LEFT}
      top={y - BUTTON.feet - TOP}
    />
  );
}

/**
 * The order of the parts is the order of drawing: the farthest stop comes first and the player
 * last, so whoever is nearer covers those behind.
 */
const hub = (
  <Frame
    family="companions"
    scene={{
      view: 'pavilion',
      height: BAND,
      road: { stops: STOPS, touchEnabled: false },
      nameKey: 'hub_together',
      noteKey: 'power_held',
    }}
    titleKey="bar_companions"
    height={HEIGHT}
  >
    <Follower id="celestialZedlingBtn" stop={4} tall={96} />
    <Follower id="celestialFireBtn" stop={3} tall={96} />
    <Follower id="celestialPetBtn" stop={2} tall={112} />
    <Follower id="celestialPartnerBtn" stop={1} tall={140} />
    <Part
      is="SubjectView"
      id="roleFigureView"
      x={STOPS[0] - LEFT}
      y={STOPS[1] - TOP}
      tall={164}
      broad={220}
    />
    <Group right={-4} top={HEIGHT - 104 - TOP} layout={columns({ gap: 2 })}>
      <Button id="godRankBtn" kind="entry" />
      <Button id="rankBtn" kind="entry" />
    </Group>
  </Frame>
);

/**
 * The ring creates its places by the registered name ImmortalSuitItemView, with the partner
 * standing in the middle. Both buttons for wearing and raising are laid out here; which of them
 * shows is left to the frame.
 */
const suit = (
  <Skin>
    <Ring id="slotList" itemRenderer="ImmortalSuitItemView" height={282} top={0} requireSelection>
      <Part is="SubjectView" id="partnerView" tall={160} broad={200} x={222} y={226} />
    </Ring>
    <Part is="NowNext" id="nowNext" left={0} right={0} bottom={74} height={80} />
    <Button id="wearBtn" kind="main" labelKey="godsuit1" left={136} right={0} bottom={4} />
    <MainAction is="RaiseButton" id="raiseBtn">
      <Part is="CostLine" id="costLine" />
    </MainAction>
  </Skin>
);

/**
 * The four ids are the fields that ImmortalSuitItemView.draw fills. The picture and the lock lie
 * above the item, so a closed place shows its lock over whatever is there. The item and the
 * picture take no touches, which leaves the tap to the place itself.
 */
const suitPart = (
  <Skin width={68} height={68}>
    <Part is="BaseItemView" id="item" left={3} right={3} top={3} bottom={3} touchEnabled={false} />
    <Part
      is="ImageIcon"
      id="bgImg"
      left={12}
      right={12}
      top={12}
      bottom={12}
      alpha={0.4}
      touchEnabled={false}
    />
    <Image
      id="lockImg"
      source="goods_json.cell_lock_png"
      width={24}
      height={24}
      horizontalCenter={0}
      verticalCenter={0}
    />
    <Chosen radius={11} />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * The keys are the names of the classes that wear the skins, so renaming a class means renaming
 * its key.
 */
export const skins: Record<string, SkinData> = {
  ImmortalSuitFrame: suit,
  ImmortalSuitItemView: suitPart,
  CelestialFrame: hub,
  ImmPetFrame: frame('rank42', 'willow-pond', 'noon'),
  ImmFereFrame: frame('rank45', 'pavilion-peony', 'dawn'),
  ImmFireFrame: frame('imm139', 'pagoda-embers', 'dusk'),
  ImmZedlingFrame: frame('imm158', 'pine-blades', 'aurora'),
};
