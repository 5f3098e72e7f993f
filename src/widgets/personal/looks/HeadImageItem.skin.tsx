import { Image, Part, Skin } from '#engine/skin/parts';
import { Card, RedDot } from '#widgets/look/index';
import { InUse } from './marks.tsx';

export default (
  <Skin width={103} height={102}>
    <Card fill />
    <Part is="HeadCell" id="headItem" width={66} height={66} horizontalCenter={0} top={14} />
    <Image id="maskImg" width={78} height={78} horizontalCenter={0} top={8} touchEnabled={false} />
    <Image
      id="selectedImg"
      source="unique_json.unique_selected_png"
      horizontalCenter={0}
      verticalCenter={-4}
      visible={false}
      touchEnabled={false}
      states={{ selected: { visible: true } }}
    />
    <InUse id="useImg" horizontalCenter={0} bottom={3} />
    <RedDot id="redPointImg" right={4} top={4} />
  </Skin>
);
