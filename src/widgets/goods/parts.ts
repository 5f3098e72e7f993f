/*
 * Registers the goods cells and renderers under their class names as soon as it is imported, so
 * that skins can ask for them by name. The types are derived from the same object, so a class
 * added to it is registered and typed in one step.
 */
import { registerPart } from '#engine';
import { BaseItemView } from './BaseItemView.ts';
import { GoodsItemRenderer } from './GoodsItemRenderer.ts';
import { GoodsItemView } from './GoodsItemView.ts';
import { GoodsNameRenderer } from './GoodsNameRenderer.ts';
import { ItemRenderer } from './ItemRenderer.ts';
import { PickCell } from './PickCell.ts';
import { RewardsGoodsPopItem } from './rewards/RewardsGoodsPopItem.ts';

const parts = {
  BaseItemView,
  GoodsItemRenderer,
  GoodsItemView,
  GoodsNameRenderer,
  ItemRenderer,
  PickCell,
  RewardsGoodsPopItem,
};

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
