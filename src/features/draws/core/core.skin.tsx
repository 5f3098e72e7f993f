/*
 * Lays out the pond page and the popup with its ranking. Leaves and prizes take their places from
 * the same `LEAVES`, so they stay together when the pond's size changes.
 */
import { DrawDoors, DrawLook } from '#activities/draws/index';
import { Part, Path, Rectangle, type SkinData } from '#engine/skin/parts';
import { Popup } from '#widgets/look/index';
import { onEllipse } from '#widgets/prizes/places';

const POND = { width: 444, height: 280 };
/**
 * Twelve places in one string, x and y by turns, all parted by commas.
 */
const LEAVES = onEllipse(12, POND.width, POND.height, 42);

/** Leaves float under the prizes. */
function Leaves() {
  // Even indexes hold x, odd ones y. From "100,50,200,80" come leaves at 100, 58 and 200, 88: 8
  // lower than the prizes they carry.
  const at = LEAVES.split(',').map(Number);
  return at.flatMap((x, i) =>
    i % 2
      ? []
      : [
          <Path
            d="M0 0 L38 -26 A46 40 0 1 0 45 -8 Z"
            color={0x4f9a5c}
            lineColor={0x2f6d42}
            lineWidth={2}
            x={x}
            y={at[i + 1] + 8}
          />,
        ],
  );
}

const pond = (
  <DrawLook>
    <Rectangle
      left={2}
      right={2}
      top={2}
      height={POND.height - 4}
      radius={138}
      color={0x3f9fb4}
      colorTo={0x1f5f7c}
      lineColor={0xd9c594}
      lineWidth={5}
    />
    <Path
      d="M0 0 Q40 -12 80 0 M26 14 Q66 2 106 14"
      lineColor={0xd8f4f4}
      lineWidth={2}
      lineAlpha={0.4}
      x={120}
      y={96}
    />
    <Path d="M0 0 Q34 -10 68 0" lineColor={0xd8f4f4} lineWidth={2} lineAlpha={0.4} x={258} y={190} />
    {Leaves()}
    <Part
      is="PrizeRing"
      id="machine"
      {...POND}
      places={LEAVES}
      great="0,6"
      runner="koi_5"
      runnerTall={70}
      cell={52}
    />
    <Part is="SubjectView" relic="lotus" tall={70} horizontalCenter={0} top={126} />
    <DrawDoors ranked horizontalCenter={0} top={130} />
  </DrawLook>
);

/**
 * The id `rankView` is the field that `LuckyDrawRankFrame` fills in `draw`; the two names must
 * match.
 */
const rank = (
  <Popup titleKey="teamcopy10" width={472}>
    <Part is="DrawRankView" id="rankView" width={444} height={600} />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  LuckyDrawView: pond,
  LuckyDrawRankFrame: rank,
};
