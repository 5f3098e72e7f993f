import { App } from '#core/App';
import type { UpgradeTemp } from '#core/tables/templates';

const POPUP = 'SkillLearnPopui';

/** Shows a newly learnt skill for a moment. */
export function showLearnt(template: UpgradeTemp | undefined): void {
  if (template && App.ui.hasPopup(POPUP)) App.ui.popupByName(null, POPUP, template);
}
