/*
 * An empty clipped strip into which the bar puts its one label.
 */
import { Group, Skin } from '#engine/skin/parts';

export default (
  <Skin width={334} height={22}>
    <Group id="contentGroup" fill clip />
  </Skin>
);
