/*
 * Lays out a skill's icon on a picture of light rays, with a title and the skill's name beside it.
 */
import { columns, Group, Image, Label, Part, rows, Skin } from '#engine/skin/parts';

/**
 * Wider than the icon, so the rays reach (120 - 52) / 2 = 34 past it on each side. Half of it is
 * the anchor, which lets the picture turn about its centre.
 */
const LIGHT = 120;
const ICON = 52;

/** One line above the fighters, in the light of its picture. */
export default (
  <Skin height={64}>
    <Group verticalCenter={0} layout={columns({ gap: 12, align: 'middle' })}>
      <Group width={ICON} height={ICON}>
        <Image
          id="lightImg"
          source="core_json.light_rays_png"
          width={LIGHT}
          height={LIGHT}
          x={ICON / 2}
          y={ICON / 2}
          anchorX={LIGHT / 2}
          anchorY={LIGHT / 2}
        />
        <Part is="ImageIcon" id="iconImg" width={ICON} height={ICON} />
      </Group>
      <Group layout={rows({ gap: 5 })}>
        <Label id="titleLab" textKey="skill_learnt" style="gold" stroke={2} strokeColor={0x0a0f14} />
        <Label id="nameLab" style="heading" stroke={2} strokeColor={0x0a0f14} />
      </Group>
    </Group>
  </Skin>
);
