import type { DisplayObject } from '../display/index.ts';
import type { List, Scroller, ViewStack } from '../lists/index.ts';
import type { TextInput } from '../text/index.ts';
import type { Button } from './Button.ts';
import type { CheckBox } from './CheckBox.ts';
import type { Group } from './Group.ts';
import type { Image } from './Image.ts';
import type { Label } from './Label.ts';
import type { Panel } from './Panel.ts';
import type { Path } from './Path.ts';
import type { ProgressBar } from './ProgressBar.ts';
import type { Rectangle } from './Rectangle.ts';
import type { ToggleButton } from './ToggleButton.ts';

/**
 * The kinds of parts that a skin can name, with their classes. A class of the game joins by
 * `registerPart('GoodsCell', GoodsCell)` and
 * `declare module '#engine/ui/parts' { interface PartKinds { GoodsCell: GoodsCell } }`.
 */
export interface PartKinds {
  Button: Button;
  CheckBox: CheckBox;
  Group: Group;
  Image: Image;
  Label: Label;
  List: List;
  Panel: Panel;
  Path: Path;
  ProgressBar: ProgressBar;
  Rectangle: Rectangle;
  Scroller: Scroller;
  TextInput: TextInput;
  ToggleButton: ToggleButton;
  ViewStack: ViewStack;
}

export type PartClass = new () => DisplayObject;

const classes = new Map<string, PartClass>();

export function registerPart(name: string, type: PartClass): void {
  classes.set(name, type);
}

export function partClass(name: string): PartClass | undefined {
  return classes.get(name);
}
