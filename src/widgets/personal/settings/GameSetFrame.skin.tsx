import { Label } from '#engine/skin/parts';
import { Frame } from '#widgets/look/index';

export default (
  <Frame
    family="realm"
    scene={{ view: 'pavilion-pine-lantern-home', height: 158 }}
    titleKey="gameset19"
    height={766}
  >
    <Label id="waiterLab" textKey="gameset22" style="quiet" horizontalCenter={0} bottom={-8} />
  </Frame>
);
