/*
 * Shows the detail text of the record, in which each pair of braces becomes a line break before
 * parseMarkup reads it.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { words } from '#activities/words';
import { type Label, parseMarkup } from '#engine';

/** How to build a snow man. */
export class SnowManHelpView extends ActivityPage {
  declare aboutTxt: Label;
  readonly isShort = true;

  protected override draw({ detail }: FunnyVo): void {
    this.aboutTxt.textFlow = parseMarkup(words(detail).replaceAll('{}', '\n'));
  }
}
