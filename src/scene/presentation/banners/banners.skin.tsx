/*
 * Lays out both boss banners, keyed by the class that wears each: one shared picture behind, one
 * line of text before it.
 */
import { columns, Group, Image, Label, Skin, type SkinData } from '#engine/skin/parts';

const ground = <Image source="game_json.boss_banner_png" horizontalCenter={0} verticalCenter={0} />;

/**
 * The banner adds its digits to textGroup at index 1, so the label must stay the first child.
 */
const chapter = (
  <Skin width={496} height={112}>
    {ground}
    <Group
      id="textGroup"
      horizontalCenter={0}
      verticalCenter={0}
      layout={columns({ gap: 12, align: 'middle' })}
    >
      <Label id="chapterLab" textKey="fight_chapter" style="title" size={34} />
    </Group>
  </Skin>
);

const boss = (
  <Skin width={496} height={112}>
    {ground}
    <Label
      id="warningLab"
      textKey="fight_boss_comes"
      style="title"
      size={34}
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Skin>
);

export const skins: Record<string, SkinData> = { MainBossChapterEffect: chapter, MapBossEnterEffect: boss };
