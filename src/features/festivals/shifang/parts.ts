/*
 * Registers the item parts of the pagoda under their own names, so that skins can name them as
 * strings. `PartKinds` draws its types from the same object, so one entry serves both.
 */
import { registerPart } from '#engine';
import { ShiFangGoodsSelItem } from './ShiFangGoodsSelItem.ts';
import { ShiFangItem } from './ShiFangItem.ts';
import { ShiFangPreItem } from './ShiFangPreItem.ts';
import { ShiFangRankItem } from './ShiFangRankItem.ts';
import { ShiFangSelectItem } from './ShiFangSelectItem.ts';

const parts = { ShiFangGoodsSelItem, ShiFangItem, ShiFangPreItem, ShiFangRankItem, ShiFangSelectItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
