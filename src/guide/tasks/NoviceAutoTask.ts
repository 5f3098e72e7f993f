import { App } from '#core/App';
import { TaskBar } from '#hud/task/TaskBar';
import { type Entry, Lesson } from '../Lesson.ts';

/** Shows the switch with which the character runs from chapter to chapter by itself. */
export class NoviceAutoTask extends Lesson {
  protected override entry: Entry = {
    at: () => TaskBar.instance.autoTaskBtn,
    when: () => !TaskBar.instance.autoTaskSelected,
    on: App.layer.topLayer,
    direction: 'left',
    text: 'guid41',
    tap: 'end',
  };
}
