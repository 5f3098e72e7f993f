import { Group } from '#engine/skin/parts';
import { Frame } from '#widgets/look/index';

export default (
  <Frame height={760} tabs>
    <Group id="viewGroup" fill />
  </Frame>
);
