import { Label } from '#engine/skin/parts';
import { Frame } from '#widgets/look/index';

export default (
  <Frame titleKey="gameset19" height={650}>
    <Label id="waiterLab" textKey="gameset22" style="quiet" horizontalCenter={0} bottom={-8} />
  </Frame>
);
