/*
 * A list row of 62 by 62 that its `item` fills.
 */
import { Part, Skin } from '#engine/skin/parts';

export default (
  <Skin width={62} height={62}>
    <Part is="GoodsItemView" id="item" fill />
  </Skin>
);
