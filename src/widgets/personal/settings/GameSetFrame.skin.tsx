import { Label } from '#engine/skin/parts';
import { Frame } from '#widgets/look/index';

export default (
  <Frame height={650}>
    <Label id="waiterLab" style="quiet" horizontalCenter={0} bottom={-8} />
  </Frame>
);
