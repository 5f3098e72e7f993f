/*
 * A popup without a close button: an hourglass message and one button, which leaves the game.
 */
import { Button } from '#engine/skin/parts';
import { Message, Popup } from '#widgets/look/index';

export default (
  <Popup family="clan" titleKey="indulge20" close={false}>
    <Message id="contextLab" source="widget_json.hourglass_png" />
    <Button id="leaveBtn" labelKey="indulge_leave" kind="primary" />
  </Popup>
);
