/*
 * Lays out a tile of 84 by 108: the icon above, and the name in at most two lines from 64 down to
 * 102, with the red dot in the corner.
 */
import { Image, Label, Skin } from '#engine/skin/parts';
import { Card, RedDot } from '#widgets/look/index';

export default (
  <Skin width={84} height={108}>
    <Card fill />
    <Image id="iconImg" width={52} height={52} top={8} horizontalCenter={0} />
    <Label
      id="nameLab"
      style="count"
      left={2}
      right={2}
      top={64}
      height={38}
      textAlign="center"
      verticalAlign="middle"
      maxLines={2}
    />
    <RedDot id="redPointImg" right={2} top={2} />
  </Skin>
);
