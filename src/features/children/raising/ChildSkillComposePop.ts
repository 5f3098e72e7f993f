/*
 * Fills the list with the recipes from bookRecipes, in a new collection each time initData runs.
 */
import type { ComposeTemp } from '#core/tables/templates';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { bookRecipes } from './books.ts';

/** Binds several picture books to a finer one. */
export class ChildSkillComposePop extends PopUI {
  declare recipeList: List;

  override initData(): void {
    this.recipeList.dataProvider = new ArrayCollection<ComposeTemp>(bookRecipes());
  }
}
