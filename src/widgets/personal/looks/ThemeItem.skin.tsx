import { Image, Part, Rectangle, Skin } from '#engine/skin/parts';
import { Card, RedDot } from '#widgets/look/index';

export default (
  <Skin width={214} height={130}>
    <Card fill selectable />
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
    <Image
      id="lock"
      source="unique_json.unique_lock_png"
      width={36}
      height={36}
      horizontalCenter={0}
      verticalCenter={0}
      touchEnabled={false}
    />
    <Image
      id="useIng"
      source="unique_json.unique_in_use_png"
      width={55}
      height={20}
      right={10}
      bottom={10}
      touchEnabled={false}
    />
    <RedDot id="redPointImg" right={6} top={6} />
  </Skin>
);
