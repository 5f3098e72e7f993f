import { App } from '#core/App';
import { Language } from '#core/text/Language';

const NAMES = [
  'script_manual_all',
  'script_manual_road',
  'script_manual_craft',
  'script_manual_art',
] as const;

/** What a category is called; 0 is the overview. */
export function categoryName(category: number): string {
  const name = NAMES[category];
  return name ? Language.getString(name) : String(category);
}

/** How many tasks of a category are done, and how many there are. */
export function progressOf(category: number): { done: number; all: number; text: string; percent: number } {
  const done = App.godScript.taskOkNumDict[category] ?? 0;
  const all = Object.keys(App.task.manualCTaskDict[category] ?? {}).length;
  return {
    done,
    all,
    text: Language.getString('public022', done, all),
    percent: all ? (100 * done) / all : 0,
  };
}
