/*
 * Fills one label with what the player's own beast gives at its present total, read from
 * App.animalsManager.
 */
import { App } from '#core/App';
import { givenAt } from '#core/growth/givenAt';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { divineBeasts } from './growth.ts';

/** What a beast gives by itself. */
export class AnimalsAttrPopui extends PopUI {
  declare baseAttr: Label;

  protected override draw(beast?: number): void {
    // Without a beast, or with 0, the label stays untouched.
    if (!beast) return;
    const gives = givenAt(divineBeasts, beast, App.animalsManager.getUpgLv(beast));
    this.baseAttr.text = gives || Language.getString('public030');
  }
}
