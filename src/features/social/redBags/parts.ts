/*
 * Registers the red bag classes under the names by which skins ask for them, as in
 * `itemRenderer="RedBagItem"`. It happens on import, so this module has to be loaded before such a
 * skin is built.
 */
import { registerPart } from '#engine';
import { FirstShareItem } from './FirstShareItem.ts';
import { FlyRedBagItem } from './flying/FlyRedBagItem.ts';
import { RedBagItem } from './RedBagItem.ts';
import { RedBagRecordItem } from './RedBagRecordItem.ts';
import { RedBagRecordView } from './RedBagRecordView.ts';
import { RedBagTierItem } from './RedBagTierItem.ts';
import { RedBagVipRecordView } from './RedBagVipRecordView.ts';

const parts = {
  FirstShareItem,
  FlyRedBagItem,
  RedBagItem,
  RedBagRecordItem,
  RedBagRecordView,
  RedBagTierItem,
  RedBagVipRecordView,
};

/**
 * Derived from `parts`, so a new entry there is known to the skins' types and to the registry
 * alike.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
