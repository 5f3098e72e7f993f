/*
 * Draws a bag item that a tap marks for melting or unmarks, with the marks kept in the manager's
 * melArr.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import type { EngineEvent } from '#engine';
import { isLocked } from './FairyManager.ts';
import { FairyStyleItem } from './FairyStyleItem.ts';

/** An item that can be melted. */
export class FairyMelItem extends FairyStyleItem {
  protected override readonly locks = false;

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish) this.item.showLock = !!this.fairy && isLocked(this.fairy);
  }

  protected override isChecked({ id }: GoodsInfo): boolean {
    return App.fairyManager.melArr.includes(id);
  }

  protected override check(event: EngineEvent): void {
    event.stop();
    const { melArr } = App.fairyManager;
    const id = this.fairy?.id ?? 0;
    const place = melArr.indexOf(id);
    // Toggles the id in the shared array itself: [7, 9] without 7 is [9], and the next tap makes
    // it [9, 7].
    if (place < 0) melArr.push(id);
    else melArr.splice(place, 1);
    this.showCheck();
    // Makes the melting view count its points again without rebuilding the list.
    DispatcherManager.dispatch(GEvent.FAIRY_MELTHINF_SINGLE_QUA);
  }
}
