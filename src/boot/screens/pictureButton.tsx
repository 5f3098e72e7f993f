import type { Button, Image as ImageView } from '#engine';
import { Group, Image, Label, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { plates } from '../look/index.ts';

interface PictureLook {
  width: number;
  height: number;
  /** A key or an address; without it code sets the source of `face`. */
  source?: string;
  /** What shows until the picture is there. */
  plate?: keyof typeof plates;
  size?: number;
  /** Of the plate. */
  radius?: number;
}

/** What such a button has besides. */
export type PictureButton = Button & { face: ImageView };

const PRESSED = { scaleX: 0.95, scaleY: 0.95 };

/** A button that is one picture with its label over it. It gives way under a finger. */
export function pictureButton({
  width,
  height,
  source,
  plate,
  size = 20,
  radius = 8,
}: PictureLook): SkinData {
  const colours = plate && { color: plates[plate].from, colorTo: plates[plate].to };
  return (
    <Skin width={width} height={height}>
      <Rectangle fill color={0} fillAlpha={0} />
      <Group
        width={width}
        height={height}
        horizontalCenter={0}
        verticalCenter={0}
        states={{ down: PRESSED, disabled: { alpha: 0.5 } }}
      >
        {colours && <Rectangle fill radius={radius} {...colours} />}
        <Image id="face" source={source} fill />
        <Label id="labelDisplay" style="button" size={size} horizontalCenter={0} verticalCenter={0} />
      </Group>
    </Skin>
  );
}
