/*
 * Registers the prize components with the engine by name, and adds the same names to its part
 * types, so that skins can place them.
 */
import { registerPart } from '#engine';
import { DrawButton } from './DrawButton.ts';
import { FlashBoard } from './FlashBoard.ts';
import { LuckDrawCard } from './LuckDrawCard.ts';
import { PointerWheel } from './PointerWheel.ts';
import { PrizeCard } from './PrizeCard.ts';
import { PrizeCell } from './PrizeCell.ts';
import { PrizeRing } from './PrizeRing.ts';
import { WonItem } from './TreasureResultFrame.ts';
import { WonRecords } from './WonRecords.ts';

/**
 * The key is the registered name: `PrizeCell` for a part's `is`, `WonItem` for a list's
 * `itemRenderer`.
 */
const parts = {
  DrawButton,
  FlashBoard,
  LuckDrawCard,
  PointerWheel,
  PrizeCard,
  PrizeCell,
  PrizeRing,
  WonItem,
  WonRecords,
};

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
