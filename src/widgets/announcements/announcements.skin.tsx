/*
 * Lays out the player's notice: head at the left, text above the VIP number, button at the right.
 * The ids match the fields that `PlayerNotice` declares, so both change together.
 */
import { Button, Group, Label, Part, Rectangle, Skin, type SkinData } from '#engine/skin/parts';

/**
 * The text ends at 98 + 176 = 274 and the button begins at 400 - 14 - 100 = 286.
 */
const notice = (
  <Skin width={400} height={96}>
    <Rectangle fill radius={14} color={0x141c2e} fillAlpha={0.95} lineColor={0xb08c4e} lineWidth={2} />
    <Part is="HeadCell" id="headCell" width={64} height={64} left={16} verticalCenter={0} />
    <Label id="textLab" style="text" width={176} maxLines={2} left={98} top={18} />
    <Group left={98} top={62}>
      <Label text="VIP" style="gold" size={15} />
      <Part is="NumberView" id="vipView" x={20} scaleX={0.6} scaleY={0.6} />
    </Group>
    <Button id="seeBtn" kind="small" labelKey="celebrity5" right={14} width={100} verticalCenter={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = { PlayerNotice: notice };
