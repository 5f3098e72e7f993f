/*
 * Queues a learnt skill among the announcements and opens its popup when its turn comes outside a
 * fight; the popup's disposal ends the turn.
 */
import { App } from '#core/App';
import { giveWayToBoss } from '#core/player/onFreeRoad';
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
    mayBegin: () => !App.scene.isFighting,
    async begin(over) {
      const popup = await App.ui.popupByName(null, POPUP, skill);
      // Without a popup, no disposal would ever end the turn.
      if (!popup) return over();
      popup.once(GEvent.DISPOSE, over);
      giveWayToBoss(popup, () => showLearnt(skill));
    },
  });
}
