import { Button, Group, Label, Part, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { color, PanelGround } from '#widgets/look/index';

const dialog = (
  <Skin>
    <Rectangle fill color={0x0a0f14} fillAlpha={0.35} />
    <Group left={0} right={0} bottom={0} height={230}>
      <PanelGround radius={14} />
      <Label id="nameLab" style="heading" left={150} right={150} top={18} />
      <Rectangle left={24} right={24} top={52} height={1} color={color.panelLine} />
      <Label id="textLab" style="text" left={28} right={28} top={66} lineSpacing={5} />
      <Label text="▼" style="gold" right={22} bottom={14} />
    </Group>
    <Part is="ImageIcon" id="headLeft" left={18} bottom={176} width={120} height={120} />
    <Part is="ImageIcon" id="headRight" right={18} bottom={176} width={120} height={120} />
    <Button id="skipBtn" kind="small" right={14} top={14} />
  </Skin>
);

export const skins: Record<string, SkinData> = { ForceDialogView: dialog };
