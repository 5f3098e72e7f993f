import { Button, Group, Image, Label, Part, rows, Skin, type SkinData } from '#engine/skin/parts';

/** So high that the fingertip of the pointer, which comes from below the words, lies on it. */
const BUTTON = { kind: 'primary', width: 196, height: 56, horizontalCenter: 0, bottom: 2 } as const;
const LIGHT = 300;

/** The first gate stands before there is a map, and so under a sky of its own, which covers long phones. */
const SKY = (
  <Image
    id="skyImg"
    source="newbie_json.heaven_sky_png"
    width={1700}
    height={1240}
    horizontalCenter={0}
    verticalCenter={0}
  />
);

const gate = (button: string, sky?: typeof SKY) => (
  <Skin width={440} height={430}>
    {sky}
    <Image source="newbie_json.heaven_gate_png" width={430} height={350} horizontalCenter={0} top={0} />
    <Button id={button} labelKey="newbie1" {...BUTTON} />
  </Skin>
);

const firstSkill = (
  <Skin width={LIGHT} height={LIGHT + 60}>
    <Image source="core_json.light_rays_png" width={LIGHT} height={LIGHT} horizontalCenter={0} top={0} />
    <Group left={0} right={0} top={62} layout={rows({ gap: 12, align: 'center' })}>
      <Label id="titleLab" textKey="first_skill_title" style="gold" stroke={2} strokeColor={0x0a0f14} />
      <Part is="ImageIcon" id="iconImg" width={96} height={96} />
      <Label id="nameLab" style="heading" stroke={2} strokeColor={0x0a0f14} />
    </Group>
    <Button id="takeBtn" labelKey="first_skill_take" {...BUTTON} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  IntoWorldFrame: gate('intoWorldBtn', SKY),
  StartWorldFrame: gate('startWorldBtn'),
  FirstSkillFrame: firstSkill,
};
