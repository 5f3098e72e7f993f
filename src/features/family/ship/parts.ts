/*
 * Registers six item classes of the family's ship with the engine, each under its own class name,
 * as a side effect of being imported. The `PartKinds` entries serve the type checker alone and
 * vanish at run time, while the `registerPart` calls do the work then, so a new item needs a line
 * in both places.
 */
import { registerPart } from '#engine';
import { BattleshipCrewItem } from './BattleshipCrewItem.ts';
import { BattleshipRankItem } from './BattleshipRankItem.ts';
import { BattleshipReportItem } from './BattleshipReportItem.ts';
import { FamilyWarShipHeadItem } from './FamilyWarShipHeadItem.ts';
import { FamilyWarShipTrophyItem } from './FamilyWarShipTrophyItem.ts';
import { FamilyWarShipWeekItem } from './FamilyWarShipWeekItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    BattleshipCrewItem: BattleshipCrewItem;
    BattleshipRankItem: BattleshipRankItem;
    BattleshipReportItem: BattleshipReportItem;
    FamilyWarShipHeadItem: FamilyWarShipHeadItem;
    FamilyWarShipTrophyItem: FamilyWarShipTrophyItem;
    FamilyWarShipWeekItem: FamilyWarShipWeekItem;
  }
}

registerPart('BattleshipCrewItem', BattleshipCrewItem);
registerPart('BattleshipRankItem', BattleshipRankItem);
registerPart('BattleshipReportItem', BattleshipReportItem);
registerPart('FamilyWarShipHeadItem', FamilyWarShipHeadItem);
registerPart('FamilyWarShipTrophyItem', FamilyWarShipTrophyItem);
registerPart('FamilyWarShipWeekItem', FamilyWarShipWeekItem);
