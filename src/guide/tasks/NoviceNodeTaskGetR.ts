import { TaskBar } from '#hud/task/TaskBar';
import { type Entry, Lesson } from '../Lesson.ts';

/** Shows where the task of the chapter is claimed. @protocol */
export class NoviceNodeTaskGetR extends Lesson {
  protected override entry: Entry = {
    at: () => TaskBar.instance.backGroup,
    on: TaskBar.instance,
    text: 'guid30',
    tap: 'end',
  };
}
