/*
 * Lays out one cell of the bubble list; its ids must match the fields that ChatBubbleItem fills,
 * so rename both together.
 */
import { Part, Skin } from '#engine/skin/parts';
import { Card, Chosen, RedDot } from '#widgets/look/index';
import { InUse, Lock } from './marks.tsx';

export default (
  <Skin width={214} height={72}>
    <Card fill />
    <Chosen />
    <Part is="ImageIcon" id="bubbleImg" width={189} height={42} horizontalCenter={0} verticalCenter={0} />
    <Lock id="lockedImg" size={30} />
    <InUse id="useImg" right={6} bottom={4} />
    <RedDot id="redPointImg" right={4} top={4} />
  </Skin>
);
