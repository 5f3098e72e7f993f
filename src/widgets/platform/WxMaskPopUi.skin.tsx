/*
 * A dark sheet over everything, with one line of text.
 */
import { Label, Rectangle, Skin } from '#engine/skin/parts';

export default (
  <Skin>
    <Rectangle fill color={0x0a0f14} />
    <Label id="desc" textKey="turn_phone" style="title" />
  </Skin>
);
