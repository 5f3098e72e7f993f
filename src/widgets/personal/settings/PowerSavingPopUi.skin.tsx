import { Button, Label } from '#engine/skin/parts';
import { Popup } from '#widgets/look/index';

export default (
  <Popup close={false}>
    <Label id="descLab" style="text" width={340} textAlign="center" lineSpacing={4} />
    <Button id="sureBtn" kind="primary" />
  </Popup>
);
