import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Turn } from '#widgets/announcements/Announcements';

const POPUP = 'SkillLearnPopui';

/** Announces a newly learnt skill. */
export function showLearnt(skill: UpgradeTemp | undefined): void {
  if (!skill) return;
  App.announcements.add({
    turn: Turn.SKILL,
    onMap: true,
    async begin(over) {
      const popup = await App.ui.popupByName(null, POPUP, skill);
      if (popup) popup.once(GEvent.DISPOSE, over);
      else over();
    },
  });
}
