import { type FamilyName, families } from '#boot/look/index';
import { Part, type PartChildren, type PartData, type PartProps } from '#engine/skin/parts';
import { Land } from './land.tsx';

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
  const scene = `${families[family].land}-${view}`;
  return (
    <Land scene={scene} width={width} height={height} radius={10} landId={landId} {...place}>
      <Part is="SceneView" id="sceneView" width={width} height={height} />
      {children}
    </Land>
  );
}
