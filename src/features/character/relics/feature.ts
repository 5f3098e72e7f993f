/*
 * Joins the relics to the game: their growth, their red points, and a popup that is imported only
 * when asked for and also serves relics shown in the chat.
 */
import { defineFeature } from '#core/contributions';
import { MasterType } from '#core/tables/MasterType';
import { relics } from './relics.ts';
import { relicRules } from './rules.ts';

export default defineFeature({
  growth: { relics },
  rules: relicRules,
  popups: { SpecialEquipPop: () => import('./SpecialEquipPop.ts') },
  itemShows: { [MasterType.SPECIAL_EQUIPMENT]: 'SpecialEquipPop' },
});
