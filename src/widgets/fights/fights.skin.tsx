import { Button, columns, Group, Label, Skin, type SkinData } from '#engine/skin/parts';

const tries = (
  <Skin height={44}>
    <Group layout={columns({ gap: 4, align: 'middle' })} verticalCenter={0}>
      <Label id="countLab" style="text" />
      <Button id="addBtn" kind="round" label="+" />
    </Group>
  </Skin>
);

export const skins: Record<string, SkinData> = { TriesView: tries };
