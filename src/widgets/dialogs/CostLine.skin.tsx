/*
 * Two skins for a cost: a row of entries, and the single entry with an icon before its amount.
 */
import { columns, Group, Label, List, Part, Skin, type SkinData } from '#engine/skin/parts';

const line = (
  <Skin height={28}>
    <List id="costList" itemRenderer="CostItem" layout={columns({ gap: 16, align: 'middle' })} />
  </Skin>
);

const item = (
  <Skin height={28}>
    <Group layout={columns({ gap: 6, align: 'middle' })} verticalCenter={0}>
      <Part is="ImageIcon" id="costIcon" width={24} height={24} />
      <Label id="costLab" style="text" />
    </Group>
  </Skin>
);

/**
 * CostItem is also the name in the list's itemRenderer, so a renaming has to reach both.
 */
export const skins: Record<string, SkinData> = { CostLine: line, CostItem: item };
