/*
 * Draws the badge: a fixed caption at the left and, at the right, the time that IndulgeTimeBtn
 * rewrites with each tick.
 */
import { Label, Rectangle, Skin } from '#engine/skin/parts';
import { color } from '#widgets/look/index';

export default (
  <Skin width={112} height={20}>
    <Rectangle fill radius={6} color={color.card} fillAlpha={0.75} />
    <Label id="titleTxt" textKey="indulge1" style="quiet" size={14} left={8} verticalCenter={0} />
    <Label id="timeTxt" style="text" size={14} right={8} verticalCenter={0} />
  </Skin>
);
