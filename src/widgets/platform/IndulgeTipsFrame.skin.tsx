import { Button } from '#engine/skin/parts';
import { Message, Popup } from '#widgets/look/index';

export default (
  <Popup titleKey="indulge20">
    <Message id="tipsLab" source="widget_json.hourglass_png" />
    <Button id="writeBtn" labelKey="indulge3" kind="primary" />
  </Popup>
);
