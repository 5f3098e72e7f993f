import { Image, Label, Part, Skin } from '#engine/skin/parts';
import { RedDot } from '../look/index.ts';

export default (
  <Skin width={62} height={62}>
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
    <RedDot id="newImg" visible={false} />
    <RedDot id="redPoint" visible={false} />
  </Skin>
);
