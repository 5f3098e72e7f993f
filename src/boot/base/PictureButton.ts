import { Button, type SkinData } from '#engine';
import { Group, Image, Label, Rectangle, Skin } from '#engine/skin/parts';
import { look } from './look.ts';

export interface PictureButtonLook {
  width: number;
  height: number;
  /** The picture's key; without one the button is a plain plate. */
  source?: string;
  label?: string;
  size?: number;
  /** What the plate under the picture looks like. The picture covers it once it is there. */
  plate?: 'jade' | 'slate' | 'none';
}

/** How much smaller the picture is while a finger is on it, and by how many pixels it gives way. */
const PRESSED = { scaleX: 0.96, scaleY: 0.96, x: 1, y: 1 };

/** A button that shows one picture and a text over it. */
export class PictureButton extends Button {
  constructor({ label = '', ...picture }: PictureButtonLook) {
    super();
    this.skinName = skinOf(picture);
    this.label = label;
  }
}

function skinOf({ width, height, source, size = 18, plate = 'none' }: PictureButtonLook): SkinData {
  const colours = {
    color: look[plate === 'jade' ? 'jade' : 'slate'],
    colorTo: look[plate === 'jade' ? 'jadeTo' : 'slateTo'],
  };
  return Skin({
    width,
    height,
    children: Group({
      width,
      height,
      states: { down: PRESSED, disabled: { alpha: 0.5 } },
      children: [
        plate !== 'none' && Rectangle({ fill: true, radius: 8, ...colours }),
        !!source && Image({ source, width, height }),
        Label({ id: 'labelDisplay', size, textColor: look.text, horizontalCenter: 0, verticalCenter: 0 }),
      ],
    }),
  });
}
