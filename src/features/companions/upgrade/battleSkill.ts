/*
 * Picks the popup that explains how a skin fights, by the companion's type and the family of the
 * skin's sub type. Two special cases come first, and whatever fits neither gets the general
 * description.
 */
import { App } from '#core/App';
import type { Companion } from '#core/companions/Companion';
import { familyOf } from '#core/companions/lines';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { GodSkillPopui } from '../god-pets/GodSkillPopui.ts';
import { ImmortalSkillDesView } from './ImmortalSkillDesView.ts';

const OF_HER_OWN = 'ImmortalBattleBigSkillView';

/** Explains how a skin takes part in fights. Partners who fight by themselves have a skill of their own. */
export function showBattleSkill({ type, frame }: Companion, skin: UpgradeTemp): void {
  const family = familyOf(type, UpgradeTemplate.getSubTypeByTid(skin.tid));
  // This popup is opened by name, so it is asked for first: where nobody has registered it, a
  // fighting partner falls through to the general view.
  if (family === ImmortalSonType.FERE_FIGHT && App.ui.hasPopup(OF_HER_OWN))
    App.ui.popupByName(frame, OF_HER_OWN, skin);
  else if (type === MasterType.PET && family === ImmortalSonType.PET_GOD && App.imm.curPetSkill)
    App.ui.popup(frame, GodSkillPopui, null, skin);
  else App.ui.popup(frame, ImmortalSkillDesView, null, type, skin);
}
