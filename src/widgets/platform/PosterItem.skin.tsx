import { Image, Label, Skin } from '#engine/skin/parts';
import { Card, RedDot } from '#widgets/look/index';

export default (
  <Skin width={84} height={92}>
    <Card fill />
    <Image id="iconImg" width={52} height={52} top={8} horizontalCenter={0} />
    <Label id="nameLab" style="count" left={2} right={2} bottom={8} textAlign="center" maxLines={1} />
    <RedDot id="redPointImg" right={2} top={2} />
  </Skin>
);
