/*
 * Draws a painted sky with rounded corners, a scene and an edge, on which the caller puts its own
 * parts.
 */
import {
  Group,
  Image,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  Rectangle,
} from '#engine/skin/parts';
import { color } from '#widgets/look/index';

const WIDTH = 444;
/** Of the painted skies. */
const PICTURE = { width: 472, height: 380 } as const;

/** High above all land, with the ship that `setScene` names. `children` lie over it. */
export function Sky({
  hour,
  height,
  children,
  ...place
}: PartProps<'Group'> & {
  hour: 'dawn' | 'noon' | 'dusk';
  /**
   * The picture is larger than the frame and gets clipped: at a height of 296 it starts at (296 -
   * 380) * 0.6 = -50.4, so more is cut at the top than at the bottom.
   */
  height: number;
  children?: PartChildren;
}): PartData {
  return (
    <Group width={WIDTH} height={height} {...place}>
      <Group fill clipRadius={10} touchEnabled={false}>
        <Image
          source={`sky/${hour}.jpg`}
          {...PICTURE}
          x={(WIDTH - PICTURE.width) / 2}
          y={(height - PICTURE.height) * 0.6}
          includeInLayout={false}
        />
      </Group>
      <Rectangle fill radius={10} lineColor={color.edge} lineWidth={1.5} touchEnabled={false} />
      <Part is="SceneView" id="sceneView" width={WIDTH} height={height} />
      {children}
    </Group>
  );
}
