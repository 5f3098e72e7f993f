/*
 * Lays out a theme's card. The mask's insets of 5 and 7 leave 204 by 116, exactly the picture's
 * size, so a change to one needs the other changed; lock and marks lie above it.
 */
import { Part, Rectangle, Skin } from '#engine/skin/parts';
import { Card, Chosen, RedDot } from '#widgets/look/index';
import { InUse, Lock } from './marks.tsx';

export default (
  <Skin width={214} height={130}>
    <Card fill />
    <Chosen />
    <Part is="ImageIcon" id="themIcon" width={204} height={116} horizontalCenter={0} top={7} />
    <Rectangle
      id="maskImg"
      left={5}
      right={5}
      top={7}
      bottom={7}
      radius={8}
      color={0x0a0f14}
      fillAlpha={0.55}
      touchEnabled={false}
    />
    <Lock id="lock" size={36} />
    <InUse id="useIng" right={10} bottom={10} />
    <RedDot id="redPointImg" right={6} top={6} />
  </Skin>
);
