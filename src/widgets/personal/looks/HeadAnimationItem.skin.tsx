/*
 * Centres a 128 picture in a 98 cell, 15 over each edge.
 */
import { Part, Skin } from '#engine/skin/parts';

export default (
  <Skin width={98} height={98}>
    <Part is="ImageIcon" id="icon" left={-15} top={-15} width={128} height={128} />
  </Skin>
);
