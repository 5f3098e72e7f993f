import { Group, Image, Label, Part, rows, Skin } from '#engine/skin/parts';

const LIGHT = 250;

export default (
  <Skin width={LIGHT} height={LIGHT}>
    <Image
      id="lightImg"
      source="core_json.light_rays_png"
      width={LIGHT}
      height={LIGHT}
      x={LIGHT / 2}
      y={LIGHT / 2}
      anchorX={LIGHT / 2}
      anchorY={LIGHT / 2}
    />
    <Group horizontalCenter={0} verticalCenter={0} layout={rows({ gap: 6, align: 'center' })}>
      <Label id="titleLab" textKey="skill_learnt" style="gold" stroke={2} strokeColor={0x0a0f14} />
      <Part is="ImageIcon" id="iconImg" width={76} height={76} />
      <Label id="nameLab" style="heading" stroke={2} strokeColor={0x0a0f14} />
    </Group>
  </Skin>
);
