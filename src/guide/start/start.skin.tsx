import { Button, Group, Image, Label, Part, rows, Skin, type SkinData } from '#engine/skin/parts';

const BUTTON = { kind: 'primary', width: 144, horizontalCenter: 0, bottom: 10 } as const;
/** Leaves room for the pointer's words on the left. */
const POINTED = { ...BUTTON, horizontalCenter: 12 };
const LIGHT = 300;

const gate = (button: string, look: typeof BUTTON | typeof POINTED) => (
  <Skin width={340} height={340}>
    <Image source="newbie_json.heaven_gate_png" width={320} height={260} horizontalCenter={0} top={0} />
    <Button id={button} {...look} />
  </Skin>
);

const firstSkill = (
  <Skin width={LIGHT} height={LIGHT + 60}>
    <Image source="core_json.light_rays_png" width={LIGHT} height={LIGHT} horizontalCenter={0} top={0} />
    <Group left={0} right={0} top={62} layout={rows({ gap: 12, align: 'center' })}>
      <Label id="titleLab" style="gold" stroke={2} strokeColor={0x0a0f14} />
      <Part is="ImageIcon" id="iconImg" width={96} height={96} />
      <Label id="nameLab" style="heading" stroke={2} strokeColor={0x0a0f14} />
    </Group>
    <Button id="takeBtn" {...POINTED} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  IntoWorldFrame: gate('intoWorldBtn', POINTED),
  StartWorldFrame: gate('startWorldBtn', BUTTON),
  FirstSkillFrame: firstSkill,
};
