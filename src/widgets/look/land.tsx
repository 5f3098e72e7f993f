import { color } from '#boot/look/index';
import {
  Group,
  Image,
  type PartChildren,
  type PartData,
  type PartProps,
  Rectangle,
} from '#engine/skin/parts';

/** Of the painted landscapes. */
const PICTURE = { width: 472, height: 260 } as const;

/**
 * A painted land under what is played or stands on it, as broad as a page. `ground` lies on the picture and is cut off with
 * it, `children` lie over both.
 */
export function Land({
  scene,
  width = 444,
  height,
  radius = 14,
  landId,
  ground,
  children,
  ...place
}: PartProps<'Group'> & {
  /** A landscape and what stands there: "moon-lantern-town". */
  scene: string;
  width?: number;
  height: number;
  radius?: number;
  /** Names the picture, for code that changes the land. */
  landId?: string;
  ground?: PartChildren;
  children?: PartChildren;
}): PartData {
  // High ones show less of the land's sides.
  const scale = Math.max(height / PICTURE.height, 1);
  const land = { width: PICTURE.width * scale, height: PICTURE.height * scale };
  return (
    <Group width={width} height={height} {...place}>
      <Group fill clipRadius={radius} touchEnabled={false}>
        <Image
          id={landId}
          source={`scene/${scene}.jpg`}
          {...land}
          x={(width - land.width) / 2}
          y={height - land.height}
          includeInLayout={false}
        />
        {ground}
      </Group>
      <Rectangle fill radius={radius} lineColor={color.edge} lineWidth={1.5} touchEnabled={false} />
      {children}
    </Group>
  );
}
