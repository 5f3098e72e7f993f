import { App } from '#core/App';
import type { ScreenId } from '#core/tables/UIConst';
import { TaskBar } from '#hud/task/TaskBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { type Entry, Lesson } from '../Lesson.ts';
import { litMainButton } from './fulfilment.ts';

/** How often it looks for such a button, and the milliseconds in between. */
const PATIENCE = 3;
const LOOK = 1000;
/** The fingertip lies on the way: right beside it is the switch. */
const WITHIN = 16;

/**
 * Shows the switch with which the character runs from chapter to chapter by itself; or, to whoever is too weak for the
 * next one, the way to what makes him stronger.
 */
export class NoviceAutoTask extends Lesson {
  protected override entry: Entry = {
    at: () => TaskBar.instance.autoTaskBtn,
    when: () => !TaskBar.instance.autoTaskSelected,
    on: App.layer.topLayer,
    // The card above the switch says what is to be done, and the line beside it how.
    keepsFree: () => TurnUpToolsBar.instance,
    fromRight: true,
    text: 'guid41',
    tap: 'end',
  };

  override next(): void {
    const { growsBy, backGroup } = TaskBar.instance;
    if (growsBy) {
      const tap = () => this.raise(growsBy.open);
      this.point(backGroup, { direction: '', x: -WITHIN, tap });
      return;
    }
    super.next();
  }

  /** Stays with the button that makes stronger for as long as one is lit. */
  private raise(screen: ScreenId, looks = PATIENCE): void {
    this.later(LOOK, () => {
      const button = litMainButton(App.ui.getUIById(screen));
      if (button) this.point(button, { direction: '', tap: () => this.raise(screen) });
      else if (looks > 0) this.raise(screen, looks - 1);
      else this.dispose();
    });
  }
}
