/*
 * Sets an icon above a one-line name in an 84 by 96 cell; the transparent rectangle spans all of
 * it, gaps included.
 */
import { Label, Part, Rectangle, Skin } from '#engine/skin/parts';

export default (
  <Skin width={84} height={96}>
    <Rectangle fill fillAlpha={0} />
    <Part is="ImageIcon" id="iconImg" width={66} height={66} horizontalCenter={0} top={0} />
    <Label
      id="nameLab"
      style="text"
      size={17}
      horizontalCenter={0}
      bottom={2}
      maxLines={1}
      shrinks
      maxWidth={84}
    />
  </Skin>
);
