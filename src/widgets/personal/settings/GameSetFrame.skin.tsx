/*
 * Frames the settings with a scene 158 high and a row at the foot for the help label and the
 * tappable credits. The panel of settings is missing from the layout because GameSetFrame adds it
 * as a child.
 */
import { columns, Group, Label } from '#engine/skin/parts';
import { Frame } from '#widgets/look/index';

export default (
  <Frame
    family="realm"
    scene={{ view: 'pavilion-pine-lantern-home', height: 158 }}
    titleKey="gameset19"
    height={766}
  >
    <Group horizontalCenter={0} bottom={-16} layout={columns({ gap: 24, align: 'middle' })}>
      <Label id="waiterLab" textKey="gameset22" style="quiet" />
      <Label
        id="creditsLab"
        style="quiet"
        width={120}
        height={32}
        textAlign="center"
        verticalAlign="middle"
        touchEnabled
      />
    </Group>
  </Frame>
);
