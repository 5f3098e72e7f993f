/*
 * Queues newly learnt skills and shows a popup for each; the next one opens when the last is
 * disposed of.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';

const POPUP = 'SkillLearnPopui';

/** Shows newly learnt skills, each for a moment, one after the other. */
export class LearntSkills {
  /**
   * The first entry is the skill on show. It stays until its popup is gone, so a length of 1 after
   * a push means that nothing was running.
   */
  private readonly waiting: UpgradeTemp[] = [];

  show(skill: UpgradeTemp | undefined): void {
    if (!skill) return;
    this.waiting.push(skill);
    if (this.waiting.length === 1) this.next();
  }

  private async next(): Promise<void> {
    const popup = await App.ui.popupByName(null, POPUP, this.waiting[0]);
    const goOn = () => {
      this.waiting.shift();
      if (this.waiting.length) this.next();
    };
    // Without a popup no `DISPOSE` would come, and the queue would stand still.
    if (popup) popup.once(GEvent.DISPOSE, goOn);
    else goOn();
  }
}
