/*
 * Registers the item classes under their own names, by which the skins refer to them as strings,
 * and adds the same names to the engine's types. Importing it is enough.
 */
import { registerPart } from '#engine';
import { AddUpItem } from './AddUpItem.ts';
import { SpecialOfferItem } from './SpecialOfferItem.ts';
import { SpecialOfferPlayerItem } from './SpecialOfferPlayerItem.ts';
import { TeamBuyItem } from './TeamBuyItem.ts';
import { TenTimesItem } from './TenTimesItem.ts';
import { WorkFunnyItem } from './WorkFunnyItem.ts';
import { WorkFunnySItem } from './WorkFunnySItem.ts';

const parts = {
  AddUpItem,
  SpecialOfferItem,
  SpecialOfferPlayerItem,
  TeamBuyItem,
  TenTimesItem,
  WorkFunnyItem,
  WorkFunnySItem,
};

/**
 * Turns each class into the type of its instances, so a class added to parts is typed without a
 * second list.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
