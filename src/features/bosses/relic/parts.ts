/*
 * Registers the relic's list rows and small parts with the engine on import, so that skins can
 * refer to them by string.
 */
import { StarItem } from '#activities/called/StarItem';
import { registerPart } from '#engine';
import { SouthRelicBossItem, SouthRelicHigherItem } from './SouthRelicBossItem.ts';
import { SouthRelicDamageRankItem } from './SouthRelicDamageRankView.ts';
import { SouthRelicGoodItemRenderer, SouthRelicGoodItemView } from './SouthRelicGoodItemView.ts';
import { SouthRelicRewardPreItem } from './SouthRelicRwardPrePopUI.ts';
import { SouthRelicBigRewardItem, SouthRelicShopItem } from './shop/SouthRelicShopView.ts';

/** Something raised elsewhere that brings more stars. */
export class SouthRelicStarItem extends StarItem {}

const parts = {
  SouthRelicBigRewardItem,
  SouthRelicBossItem,
  SouthRelicDamageRankItem,
  SouthRelicGoodItemRenderer,
  SouthRelicGoodItemView,
  SouthRelicHigherItem,
  SouthRelicRewardPreItem,
  SouthRelicShopItem,
  SouthRelicStarItem,
};

/**
 * Turns the table of classes into a table of instances, so the declared kinds follow `parts` by
 * themselves.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

// The shorthand keys make the registered name equal to the class name, so renaming a class means
// renaming it in the skins too.
for (const [name, type] of Object.entries(parts)) registerPart(name, type);
