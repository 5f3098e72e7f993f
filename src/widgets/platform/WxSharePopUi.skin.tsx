/*
 * A popup that can be closed, with a picture, the invitation and one wide button to share.
 */
import { Button } from '#engine/skin/parts';
import { Message, Popup } from '#widgets/look/index';

export default (
  <Popup family="clan" titleKey="share1">
    <Message id="descLab" textKey="share14" source="widget_json.widget_share_png" size={72} />
    <Button id="bigBtn" labelKey="share48" kind="primary" minWidth={180} />
  </Popup>
);
