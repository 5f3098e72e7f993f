/*
 * Stacks one row. The 78 mask and the 68 cell share a centre at 49 from the top, and the mask
 * ignores touches so that taps reach the cell.
 */
import { Image, Part, Skin } from '#engine/skin/parts';
import { Chosen, NameStrip, OnShow, RedDot } from '#widgets/look/index';
import { InUse } from './marks.tsx';

export default (
  <Skin width={103} height={124}>
    <OnShow />
    <Part is="HeadCell" id="headItem" width={68} height={68} horizontalCenter={0} top={15} />
    <Image id="maskImg" width={78} height={78} horizontalCenter={0} top={10} touchEnabled={false} />
    <NameStrip size={16} />
    <InUse id="useImg" horizontalCenter={0} bottom={30} />
    <Chosen />
    <RedDot id="redPointImg" />
  </Skin>
);
