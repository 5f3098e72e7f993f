/*
 * Registers the two parts under the names that skins use, and adds their instance types to the
 * engine's `PartKinds`.
 */
import { registerPart } from '#engine';
import { VipShopBtn } from './VipShopBtn.ts';
import { VipShopItemRenderer } from './VipShopItemRenderer.ts';

const parts = { VipShopBtn, VipShopItemRenderer };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
