/*
 * Serves as the single entry to the UI kit and, as a side effect of being loaded, registers the
 * part classes it lists, so that skins can be built from their names.
 */
import { TextInput } from '../text/index.ts';
import { Button } from './Button.ts';
import { CheckBox } from './CheckBox.ts';
import { Group } from './Group.ts';
import { Image } from './Image.ts';
import { Label } from './Label.ts';
import { Panel } from './Panel.ts';
import { Path } from './Path.ts';
import { ProgressBar } from './ProgressBar.ts';
import { registerPart } from './parts.ts';
import { Rectangle } from './Rectangle.ts';
import { ToggleButton } from './ToggleButton.ts';

export type { PartData, SkinData } from '../skin/data.ts';
export * from '../skin/layouts.ts';
export * from './Button.ts';
export * from './CheckBox.ts';
export * from './Component.ts';
export * from './Control.ts';
export * from './Group.ts';
export * from './Image.ts';
export * from './Label.ts';
export * from './Panel.ts';
export * from './Path.ts';
export * from './ProgressBar.ts';
export * from './parts.ts';
export * from './Rectangle.ts';
export * from './ToggleButton.ts';
export * from './ToggleButtonGroup.ts';
export * from './theme.ts';
export { VirtualGrid } from './VirtualGrid.ts';

const parts = {
  Button,
  CheckBox,
  Group,
  Image,
  Label,
  Panel,
  Path,
  ProgressBar,
  Rectangle,
  TextInput,
  ToggleButton,
};
// The key is the name that a skin writes as its kind. After renaming one, partClass finds nothing
// for the old name, and the skin gets an empty Container and a warning instead.
for (const [name, type] of Object.entries(parts)) registerPart(name, type);
