/*
 * Lays out the popup that asks for a name and a number. The ids are the names under which
 * IndulgeRegisterView declares its parts, so both have to change together.
 */
import { Button, Group, Label, rows } from '#engine/skin/parts';
import { InputField, Popup } from '#widgets/look/index';

/**
 * The fault line keeps its height of 18 while empty, so a fault moves nothing.
 */
export default (
  <Popup family="clan" titleKey="indulge3">
    <Label
      id="descLab"
      textKey="indulge_register"
      style="quiet"
      percentWidth={100}
      textAlign="center"
      lineSpacing={4}
    />
    <Group percentWidth={100} layout={rows({ gap: 10 })}>
      <InputField id="nameInput" promptKey="indulge_name" maxChars={30} place={{ percentWidth: 100 }} />
      <InputField id="numberInput" promptKey="indulge_number" maxChars={18} place={{ percentWidth: 100 }} />
      <Label id="faultLab" style="text" size={16} textColor={0xff7a5c} percentWidth={100} height={18} />
    </Group>
    <Button id="sendBtn" labelKey="7" kind="primary" />
  </Popup>
);
