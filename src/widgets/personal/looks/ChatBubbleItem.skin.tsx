import { Image, Part, Skin } from '#engine/skin/parts';
import { Card, RedDot } from '#widgets/look/index';

export default (
  <Skin width={214} height={72}>
    <Card fill selectable />
    <Part is="ImageIcon" id="bubbleImg" width={189} height={42} horizontalCenter={0} verticalCenter={0} />
    <Image
      id="lockedImg"
      source="unique_json.unique_lock_png"
      width={30}
      height={30}
      horizontalCenter={0}
      verticalCenter={0}
      touchEnabled={false}
    />
    <Image
      id="useImg"
      source="unique_json.unique_in_use_png"
      width={55}
      height={20}
      right={6}
      bottom={4}
      touchEnabled={false}
    />
    <RedDot id="redPointImg" right={4} top={4} />
  </Skin>
);
