/*
 * Adds the button kind "choice" in two halves that need each other: its name for the type checker,
 * and its look under the matching key.
 */
import { columns, Group, Label, Rectangle, Skin } from '#engine/skin/parts';
import { color } from '#widgets/look/index';

declare module '#engine/ui/Button' {
  interface ButtonKinds {
    /** One of a few, side by side. */
    choice: true;
  }
}

/**
 * Being selected changes colours only, so a row of these keeps its sizes when the choice moves.
 */
export const skins = {
  'ToggleButton.choice': (
    <Skin minWidth={72} height={40}>
      <Rectangle
        fill
        radius={8}
        color={0x1a242d}
        lineColor={0x4a5763}
        states={{ selected: { color: 0x1d4f47, lineColor: color.good } }}
      />
      <Group layout={columns({ padding: { left: 14, right: 14 } })} horizontalCenter={0} verticalCenter={0}>
        <Label
          id="labelDisplay"
          style="button"
          size={18}
          textColor={color.quiet}
          states={{ selected: { textColor: color.text } }}
        />
      </Group>
    </Skin>
  ),
};
