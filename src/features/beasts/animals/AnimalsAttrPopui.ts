import { App } from '#core/App';
import { givenAt } from '#core/growth/givenAt';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { divineBeasts } from './growth.ts';

/** What a beast gives by itself. */
export class AnimalsAttrPopui extends PopUI {
  declare baseAttr: Label;
  private beast = 0;

  override preData(beast?: number): void {
    this.beast = beast ?? this.beast;
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish || !this.beast) return;
    this.baseAttr.text = givenAt(divineBeasts, this.beast, App.animalsManager.getUpgLv(this.beast));
  }
}
