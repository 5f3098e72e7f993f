import { Button, Group, Label, rows } from '#engine/skin/parts';
import { InputField, Popup } from '#widgets/look/index';

export default (
  <Popup>
    <Label id="descLab" style="quiet" percentWidth={100} textAlign="center" lineSpacing={4} />
    <Group percentWidth={100} layout={rows({ gap: 10 })}>
      <InputField id="nameInput" maxChars={30} place={{ percentWidth: 100 }} />
      <InputField id="numberInput" maxChars={18} place={{ percentWidth: 100 }} />
      <Label id="faultLab" style="text" size={16} textColor={0xff7a5c} percentWidth={100} height={18} />
    </Group>
    <Button id="sendBtn" kind="primary" />
  </Popup>
);
