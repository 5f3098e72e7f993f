/*
 * Lays out the reminder, with the text from getTips above the button that leads to the
 * registration.
 */
import { Button } from '#engine/skin/parts';
import { Message, Popup } from '#widgets/look/index';

export default (
  <Popup family="clan" titleKey="indulge20">
    <Message id="tipsLab" source="widget_json.hourglass_png" />
    <Button id="writeBtn" labelKey="indulge3" kind="primary" />
  </Popup>
);
