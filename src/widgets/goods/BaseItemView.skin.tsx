import { Image, Label, Part, Skin } from '#engine/skin/parts';
import { RedDot } from '../look/index.ts';
import { CELL_SIZE } from './qualityBorders.ts';

/** Everything but the marks stretches with the cell, which skins use in several sizes. */
export default (
  <Skin width={CELL_SIZE} height={CELL_SIZE}>
    <Image id="qualityDisplay" fill />
    <Part
      is="ImageIcon"
      id="iconDisplay"
      percentWidth={82}
      percentHeight={82}
      horizontalCenter={0}
      verticalCenter={0}
    />
    <Label id="numTxt" style="count" right={5} bottom={3} />
    <Image
      id="newImg"
      source="goods_json.cell_new_png"
      width={30}
      height={15}
      left={-2}
      top={-3}
      visible={false}
      touchEnabled={false}
    />
    <RedDot id="redPoint" />
  </Skin>
);
