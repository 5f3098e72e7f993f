import { color, type FamilyName, families } from '#boot/look/index';
import {
  Group,
  Image,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  Rectangle,
} from '#engine/skin/parts';

/** Of the painted landscapes. */
const PICTURE = { width: 472, height: 260 } as const;

/**
 * Somebody or something in large, in a land of its own, for views whose frame has none. What stands there says
 * `setScene(this, { name, note, value, figure })`; `children` lie over it.
 */
export function Showcase({
  family,
  view,
  width = 444,
  height = 240,
  landId,
  children,
  ...place
}: PartProps<'Group'> & {
  family: FamilyName;
  view: string;
  width?: number;
  height?: number;
  /** Names the picture, for code that changes the land. */
  landId?: string;
  children?: PartChildren;
}): PartData {
  // High ones show less of the land's sides.
  const scale = Math.max(height / PICTURE.height, 1);
  const land = { width: PICTURE.width * scale, height: PICTURE.height * scale };
  return (
    <Group width={width} height={height} {...place}>
      <Group fill clipRadius={10} touchEnabled={false}>
        <Image
          id={landId}
          source={`scene/${families[family].land}-${view}.jpg`}
          {...land}
          x={(width - land.width) / 2}
          y={height - land.height}
        />
      </Group>
      <Rectangle fill radius={10} lineColor={color.edge} lineWidth={1.5} touchEnabled={false} />
      <Part is="SceneView" id="sceneView" width={width} height={height} />
      {children}
    </Group>
  );
}
