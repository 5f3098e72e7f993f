/*
 * Contributes the sample tasks as `tasktemp` templates, the opening one first, and a text in two
 * languages whose key is added to `TextKeys` for type checking.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { chapterTasks, openingTask } from './sample/chapters.ts';
import { realmTasks } from './sample/realm.ts';

const texts = defineTexts({
  en_us: { task_unfinished: 'This task is not finished yet' },
  de_de: { task_unfinished: 'Diese Aufgabe ist noch nicht erfüllt' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: { tasktemp: [openingTask, ...chapterTasks(), ...realmTasks()] },
  texts,
});
