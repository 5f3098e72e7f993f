/*
 * Registers the camp's parts with the engine under their names, as a side effect of being loaded,
 * and tells the type checker the same names.
 */
import { StarItem } from '#activities/called/StarItem';
import { registerPart } from '#engine';
import { ACDamageRankItem } from './ACDamageRankPopui.ts';
import { ActiveCampItem } from './ActiveCampItem.ts';
import { ActiveCampPreItem } from './ActiveCampPrePopui.ts';
import { ActiveCampShopItem, ActiveShopGoodItem } from './ActiveCampShopItem.ts';
import { ActiveHelpItem } from './ActiveHelpItem.ts';

/** Something raised elsewhere that brings more of the camp's money. */
export class AcBossStarItem extends StarItem {}

const parts = {
  ACDamageRankItem,
  AcBossStarItem,
  ActiveCampItem,
  ActiveCampPreItem,
  ActiveCampShopItem,
  ActiveHelpItem,
  ActiveShopGoodItem,
};

/**
 * Derived from `parts`, so a new entry there is both typed and registered without further changes.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
