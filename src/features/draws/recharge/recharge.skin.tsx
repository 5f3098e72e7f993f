/*
 * Paints the three carnival pages and the popup that asks for a count. Each page lays a PrizeRing
 * with the id machine over its own ground, gives it twelve places and marks 0 and 6 as great,
 * which matches the first and seventh prize in world.ts. The exported record ties each look to a
 * class by name.
 */
import { DrawDoors, DrawLook } from '#activities/draws/index';
import { Button, Label, Part, Path, Rectangle, type SkinData } from '#engine/skin/parts';
import { Popup } from '#widgets/look/index';
import { onEllipse } from '#widgets/prizes/places';

/**
 * The ring's size on the river and embers pages. STONES and SCALES are coordinates within it, so a
 * change here means moving them too.
 */
const GROUND = { width: 444, height: 280 };

/**
 * One index for each stripe of the carousel's roof. A stripe is 34.7 wide, so the first spans 14
 * to 48.7 and the last ends at about 430, which leaves 14 free on both sides of 444.
 */
const STRIPES = Array.from({ length: 12 }, (_, index) => index);

const carousel = (
  <DrawLook earned>
    <Rectangle
      fill
      top={0}
      radius={26}
      color={0x3b4a86}
      colorTo={0x241d4a}
      lineColor={0xd9a441}
      lineWidth={3}
    />
    <Rectangle
      left={14}
      right={14}
      top={56}
      bottom={8}
      radius={100}
      color={0x8a5a3c}
      colorTo={0x5c3524}
      lineColor={0xf6d583}
      lineWidth={4}
    />
    {STRIPES.map((index) => (
      <Path
        d={`M222 4 L${14 + index * 34.7} 62 Q${31 + index * 34.7} 80 ${48.7 + index * 34.7} 62 Z`}
        color={index % 2 ? 0xf6e3b8 : 0xc9503c}
        lineColor={0x7c2336}
        lineWidth={1}
        alpha={0.9}
      />
    ))}
    <Part
      is="PrizeRing"
      id="machine"
      width={444}
      height={200}
      y={72}
      places={onEllipse(12, 444, 196, 40)}
      great="0,6"
      runner="horse_5"
      runnerTall={58}
      cell={50}
    />
    <DrawDoors horizontalCenter={0} top={152} />
  </DrawLook>
);

/** Up and down from bank to bank. */
const STONES = Array.from(
  { length: 12 },
  (_, index) => `${38 + Math.round(index * 33.4)},${[56, 122, 188, 122][index % 4]}`,
).join();

/**
 * STONES is one flat string of x and y in turn. It starts 38,56, then 71,122, then 105,188, and
 * goes back up through 138,122 before the pattern of four heights starts again.
 */
const river = (
  <DrawLook earned>
    <Rectangle
      fill
      top={0}
      radius={26}
      color={0x5fa86a}
      colorTo={0x3a7a4c}
      lineColor={0xd9c594}
      lineWidth={3}
    />
    <Rectangle left={3} right={3} top={20} height={206} radius={90} color={0x58b8cf} colorTo={0x2f7fa6} />
    <Path
      d="M30 60 Q70 48 110 60 T190 60 M250 150 Q290 138 330 150 T410 150 M60 200 Q100 188 140 200 T220 200"
      lineColor={0xd8f4f4}
      lineWidth={3}
      lineAlpha={0.4}
    />
    <Part
      is="PrizeRing"
      id="machine"
      {...GROUND}
      places={STONES}
      great="0,6"
      runner="turtle_4"
      runnerTall={44}
      cell={50}
    />
    <DrawDoors horizontalCenter={0} top={236} />
  </DrawLook>
);

/** From the head in the middle outwards along its body. */
const SCALES = '222,122,302,92,222,184,142,92,151,32,293,32,394,86,394,160,293,212,151,212,50,160,50,86';

/**
 * The first pair of SCALES, 222,122, is the head and belongs to prize 0, which large names as
 * well; prize 6 lies at 394,86.
 */
const embers = (
  <DrawLook earned>
    <Rectangle
      fill
      top={0}
      radius={26}
      color={0x5a1f1a}
      colorTo={0x1e0f14}
      lineColor={0xf28a2e}
      lineWidth={3}
    />
    <Rectangle
      left={24}
      right={24}
      top={10}
      height={232}
      radius={116}
      color={0xe0622a}
      colorTo={0x7c2336}
      alpha={0.75}
    />
    <Rectangle
      left={92}
      right={92}
      top={56}
      height={140}
      radius={70}
      color={0xf6b04a}
      colorTo={0xd9532e}
      alpha={0.8}
    />
    <Part
      is="PrizeRing"
      id="machine"
      {...GROUND}
      places={SCALES}
      great="0,6"
      runner="dragon_5"
      runnerTall={60}
      large="0"
      cell={48}
    />
    <DrawDoors horizontalCenter={0} top={240} />
  </DrawLook>
);

/**
 * The three ids are the members that RechargeMuiltFrame declares and fills, so they have to be
 * renamed together.
 */
const many = (
  <Popup titleKey="funny30" width={400}>
    <Label id="maxCountTxt" style="gold" size={20} />
    <Label textKey="funny31" style="quiet" />
    <Part is="CountPicker" id="sizeSelector" />
    <Button id="okBtn" kind="gold" labelKey="funny30" width={200} />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  RealRechargeTurntableView: embers,
  RechargeMuiltFrame: many,
  RechargeTreasureView: river,
  RechargeTurntableView: carousel,
};
