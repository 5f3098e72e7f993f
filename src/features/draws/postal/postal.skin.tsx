/*
 * Describes the look of the wheel, its records and the address form, keyed by the names of their
 * classes. The ids are the fields those classes declare, such as submitBtn.
 */
import { TurntableLook, TurntableRecordsLook } from '#activities/turntables/index';
import { Button, columns, Group, Label, type SkinData } from '#engine/skin/parts';
import { InputField, Popup } from '#widgets/look/index';

const form = (
  <Popup family="shop" titleKey="entityDraw01" width={440}>
    <Label textKey="entityDraw03" style="text" width={400} textAlign="center" />
    <Label textKey="entityDraw04" style="quiet" width={320} />
    <InputField id="qqTxt" maxChars={20} place={{ width: 320 }} />
    <Label textKey="entityDraw06" style="quiet" width={320} />
    <InputField id="phoneTxt" maxChars={20} place={{ width: 320 }} />
    <Button id="submitBtn" kind="primary" labelKey="Award08" width={220} />
  </Popup>
);

/**
 * Eleven sectors, with the great ones at 0, 4 and 8 counted from zero, match the server's prize
 * list, where the panda, the tea set and the lamp stand at those places. Change both together.
 */
export const skins: Record<string, SkinData> = {
  EntityRecordFrame: (
    <TurntableLook
      family="shop"
      view="dusk"
      titleKey="postwheel_title"
      sectors={11}
      colours={[0x2f7a63, 0xf3e3bc]}
      great="0,4,8"
    >
      <Group horizontalCenter={0} top={74} layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="descLabel" style="text" />
        <Button id="addBtn" kind="small" label="+" width={40} />
      </Group>
    </TurntableLook>
  ),
  EntityRecordPopUI: <TurntableRecordsLook titleKey="superturn01" emptyKey="postwheel_none" />,
  EntityRewardPopUI: form,
};
