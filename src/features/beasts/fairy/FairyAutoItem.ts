import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import type { EngineEvent } from '#engine';
import { FairyStyleItem } from './FairyStyleItem.ts';

/** An item that merges by itself when it is marked. The marks follow the chosen quality. */
export class FairyAutoItem extends FairyStyleItem {
  protected override isChecked({ id }: GoodsInfo): boolean {
    return App.fairyManager.fairyArr.includes(id);
  }

  /** Nobody chooses it. */
  protected override check(event: EngineEvent): void {
    event.stop();
  }

  protected override unlocked(): void {
    msgTip(Language.getString('soul84'));
  }
}
