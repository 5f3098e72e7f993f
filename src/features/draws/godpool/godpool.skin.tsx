/*
 * Draws the spring as nested rounded shapes with steam above, and sets a ring of prizes around it.
 */
import { DrawDoors, DrawLook } from '#activities/draws/index';
import { Part, Path, Rectangle, type SkinData } from '#engine/skin/parts';
import { onEllipse } from '#widgets/prizes/places';

/**
 * Shared by the ring and its ellipse, so that the places fit the part's size.
 */
const SPRING = { width: 444, height: 280 };

/**
 * Where each wisp of steam starts; its curve runs from 60 below that point to 34 above.
 */
const STEAM = [
  [150, 150],
  [206, 116],
  [268, 146],
] as const;

/**
 * The ring has 11 places for the 11 prizes in world.ts. Places 0 and 6 are the great ones there,
 * so both lists have to change together.
 */
const pool = (
  <DrawLook>
    <Rectangle
      fill
      top={0}
      radius={26}
      color={0xe8f0f6}
      colorTo={0xb4c8d8}
      lineColor={0x8fb4cc}
      lineWidth={3}
    />
    <Rectangle left={30} right={30} top={26} bottom={26} radius={114} color={0x7c8a94} colorTo={0x56646e} />
    <Rectangle left={44} right={44} top={40} bottom={40} radius={100} color={0x5fd0c8} colorTo={0x2f8fa0} />
    {STEAM.map(([x, y]) => (
      <Path
        d="M0 60 C-18 40 18 26 0 6 C-12 -8 8 -20 2 -34"
        lineColor={0xffffff}
        lineWidth={7}
        lineAlpha={0.4}
        x={x}
        y={y}
      />
    ))}
    <Part
      is="PrizeRing"
      id="machine"
      {...SPRING}
      places={onEllipse(11, SPRING.width, SPRING.height, 36)}
      great="0,6"
      runner="lotusling_5"
      runnerTall={58}
      cell={54}
    />
    <DrawDoors horizontalCenter={0} top={124} />
  </DrawLook>
);

export const skins: Record<string, SkinData> = { GodPoolView: pool };
