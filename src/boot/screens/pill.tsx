import { Image, type PartData, Rectangle } from '#engine/skin/parts';
import { color } from '../look/index.ts';

/** The dark ground of a strip that lies on the painting, round at both ends, with a picture over it. */
export function pill({ height, ...picture }: { height: number; id?: string; source: string }): PartData[] {
  return [
    <Rectangle
      fill
      radius={height / 2}
      color={color.panel[1]}
      fillAlpha={0.84}
      lineColor={color.panelLine}
      lineWidth={1.5}
    />,
    <Image {...picture} fill />,
  ];
}
