import { App } from '#core/App';
import type { ComposeTemp } from '#core/tables/templates';
import { partsOf, templateOf } from '#core/growth/attributes';
import { childSkills } from './growth.ts';

/** The recipes by which picture books become finer ones. */
export function bookRecipes(): ComposeTemp[] {
  const books = new Set(partsOf(childSkills).map((part) => Number(templateOf(childSkills, part)?.cost)));
  return [...books].flatMap((book) => App.compose.getComposeByMat(book));
}

/** Better books than needed are no gain, so nobody is called for it. */
export const canCompose = (): boolean => false;
