/*
 * Lays out the row that `SuperTurnRecordItem` fills, and exports it under that class's name.
 */
import { Label, Part, Skin, type SkinData } from '#engine/skin/parts';
import { CardGround } from '#widgets/look/index';

/**
 * The labels start at 84 and are 328 wide, so they end at 412 and leave 12 on the right, as much
 * as the item has on the left.
 */
const record = (
  <Skin width={424} height={84}>
    <CardGround />
    <Part is="GoodsItemView" id="item" width={60} height={60} left={12} verticalCenter={0} />
    <Label id="nameLab" style="gold" left={84} top={8} width={328} maxLines={1} shrinks />
    <Label id="accountLab" style="text" left={84} top={32} width={328} maxLines={1} shrinks />
    <Label id="pswdLab" style="text" left={84} top={54} width={328} maxLines={1} shrinks />
  </Skin>
);

export const skins: Record<string, SkinData> = { SuperTurnRecordItem: record };
