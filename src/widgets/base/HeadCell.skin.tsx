import { Part, Skin } from '#engine/skin/parts';
import { RoundPlate } from '../look/index.ts';

/** Parts stretch with the cell, which skins use in several sizes. */
export default (
  <Skin width={64} height={64}>
    <RoundPlate lineWidth={2} />
    <Part
      is="ImageIcon"
      id="headImg"
      urgent
      percentWidth={84}
      percentHeight={84}
      horizontalCenter={0}
      verticalCenter={0}
    />
    <Part
      is="ImageIcon"
      id="frameImg"
      urgent
      percentWidth={118}
      percentHeight={118}
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Skin>
);
