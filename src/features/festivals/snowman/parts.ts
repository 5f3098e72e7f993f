/*
 * Registers the item classes of both festivals with the engine under their own names, so that
 * skins can name them.
 */
import { registerPart } from '#engine';
import { HolidayGroupBuyItem, SnowManGroupBuyItem } from './GroupBuyItem.ts';
import { HolidayItem } from './HolidayItem.ts';
import { HolidayVoItem } from './HolidayVoItem.ts';
import { PhysicalRecycleItem } from './PhysicalRecycleItem.ts';
import { SnowDirectItem } from './SnowDirectItem.ts';
import { SnowManGiftItem } from './SnowManGiftItem.ts';
import { SnowManGoodsItem } from './SnowManGoodsItem.ts';
import { SnowManRewardBox } from './SnowManRewardBox.ts';

const parts = {
  HolidayGroupBuyItem,
  HolidayItem,
  HolidayVoItem,
  PhysicalRecycleItem,
  SnowDirectItem,
  SnowManGiftItem,
  SnowManGoodsItem,
  SnowManGroupBuyItem,
  SnowManRewardBox,
};

/**
 * Derives each instance type from the table, so a new class needs only its entry there.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

// Runs on import, which is all that `feature.ts` needs.
for (const [name, type] of Object.entries(parts)) registerPart(name, type);
