/*
 * Lays out a notice without a close button; its one button needs no id, since a tap anywhere ends
 * the notice.
 */
import { Button, Label } from '#engine/skin/parts';
import { Popup } from '#widgets/look/index';

export default (
  <Popup titleKey="rename6" close={false}>
    <Label id="descLab" textKey="rename7" style="text" width={340} textAlign="center" lineSpacing={4} />
    <Button labelKey="funnyCopy12" kind="primary" />
  </Popup>
);
