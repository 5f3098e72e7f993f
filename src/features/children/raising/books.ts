import { App } from '#core/App';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { ComposeTemp } from '#core/tables/templates';
import { childSkills } from './growth.ts';

/** The recipes by which several picture books become a finer one. */
export function bookRecipes(): ComposeTemp[] {
  const books = new Set(partsOf(childSkills).map((part) => Number(templateOf(childSkills, part)?.cost)));
  return [...books].flatMap((book) => App.compose.getComposeByMat(book)).sort((a, b) => a.tid - b.tid);
}
