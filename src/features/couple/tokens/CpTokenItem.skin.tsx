/*
 * Lays out a token's cell, with the goods on top and the stars below.
 */
import { Label, Part, Skin } from '#engine/skin/parts';

export default (
  <Skin width={66} height={88}>
    <Part is="GoodsItemView" id="item" width={62} height={62} horizontalCenter={0} />
    <Label id="starLab" style="gold" size={16} horizontalCenter={0} bottom={0} />
  </Skin>
);
