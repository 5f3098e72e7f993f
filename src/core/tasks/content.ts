import { defineContent } from '#content/define';
import { chapterTasks, openingTask } from './sample/chapters.ts';
import { realmTasks } from './sample/realm.ts';

export default defineContent({
  templates: { tasktemp: [openingTask, ...chapterTasks(), ...realmTasks()] },
  texts: {
    en_us: { task_unfinished: 'This task is not finished yet' },
    de_de: { task_unfinished: 'Diese Aufgabe ist noch nicht erfüllt' },
  },
});
