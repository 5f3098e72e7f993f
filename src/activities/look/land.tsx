import {
  Group,
  Image,
  type PartChildren,
  type PartData,
  type PartProps,
  Rectangle,
} from '#engine/skin/parts';
import { color } from '#widgets/look/index';

/** Of the painted landscapes. */
const PICTURE = { width: 472, height: 260 } as const;
const PAGE = 444;

/**
 * A painted land under what is played on it, as broad as a page. `ground` lies on the picture and is cut off with it,
 * `children` lie over both.
 */
export function Land({
  scene,
  height,
  ground,
  children,
  ...place
}: PartProps<'Group'> & {
  /** A landscape and what stands there: "moon-lantern-town". */
  scene: string;
  height: number;
  ground?: PartChildren;
  children?: PartChildren;
}): PartData {
  // High ones show less of the land's sides.
  const scale = Math.max(height / PICTURE.height, 1);
  const land = { width: PICTURE.width * scale, height: PICTURE.height * scale };
  return (
    <Group left={0} right={0} top={0} height={height} {...place}>
      <Group fill clipRadius={14} touchEnabled={false}>
        <Image
          source={`scene/${scene}.jpg`}
          {...land}
          x={(PAGE - land.width) / 2}
          y={height - land.height}
          includeInLayout={false}
        />
        {ground}
      </Group>
      <Rectangle fill radius={14} lineColor={color.edge} lineWidth={1.5} touchEnabled={false} />
      {children}
    </Group>
  );
}
