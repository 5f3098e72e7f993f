/*
 * Adds a check box to a random attribute, so that the player can mark it to be kept in a merge.
 * The marks live in the shared fairy manager as lists of attribute ids under the item's id. A new
 * mark has to pass refusalOf before it is stored and announced.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type CheckBox, Events } from '#engine';
import { RanAttrUI } from './RanAttrUI.ts';
import type { RandomLine } from './randomLine.ts';

/** An attribute of an item in one of the two places of a merge. */
export interface Lockable {
  aid: number;
  goodsInfo: GoodsInfo;
  /** The place: 1 or 2. */
  ctype: number;
}

/** An attribute that the player can keep. */
export class FaiyLockItem extends RanAttrUI<Lockable> {
  declare ckBtn: CheckBox;

  override initEvent(): void {
    this.ckBtn.addEventListener(Events.CHANGE, this.__changeHandler, this);
  }

  protected override idOf({ aid }: Lockable): number {
    return aid;
  }

  protected override show(line: RandomLine | undefined): void {
    super.show(line);
    const { aid, goodsInfo } = this.data;
    this.ckBtn.visible = !!line;
    this.ckBtn.selected = !!App.fairyManager.lockAttrDic[goodsInfo.id]?.includes(aid);
  }

  private __changeHandler(): void {
    const { fairyManager } = App;
    const { aid, goodsInfo } = this.data;
    const kept = fairyManager.lockAttrDic[goodsInfo.id] ?? [];
    // The box has already changed when this runs, so a refused tick must be taken back by hand.
    // Unticking is never refused.
    const refusal = this.ckBtn.selected && refusalOf(this.data);
    if (refusal) {
      msgTip(Language.getString(refusal));
      this.ckBtn.selected = false;
      return;
    }
    // Builds a new list each time: ticking 7 turns [5] into [5, 7], and unticking 5 then leaves
    // [7].
    fairyManager.lockAttrDic[goodsInfo.id] = this.ckBtn.selected
      ? [...kept, aid]
      : kept.filter((id) => id !== aid);
    DispatcherManager.dispatch(GEvent.FAIRY_ATTR_LOCK);
  }
}

function refusalOf({ aid, goodsInfo }: Lockable): 'fairy_15' | 'fairy_24' | undefined {
  const { fairyManager } = App;
  // The new tick is not stored yet, so with a limit of 2 and two marks the third is refused. This
  // test comes first and decides the message when both reasons apply.
  if (fairyManager.getAllLockLimit() >= fairyManager.getItemCount(goodsInfo.quality)) return 'fairy_15';
  return fairyManager.getAllLockArr().includes(aid) ? 'fairy_24' : undefined;
}
