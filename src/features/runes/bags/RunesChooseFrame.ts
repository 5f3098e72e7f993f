/*
 * Lets the player pick the runes that intensifyGoods will eat. The picks live in
 * App.rune.selectedGoods, not in the frame: the cells change them and dispatch RUNE_SELECTLIST,
 * upon which the frame renews its count. Choosing a rune in the list only shows it in the panel.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { RuneList } from '../core/RuneList.ts';
import type { RunePanel } from '../core/RunePanel.ts';
import { isLocked, MOST_MATERIALS, starsOf } from '../core/runes.ts';

const INTENSIFY = 1;

/** The runes that the one being strengthened may eat, up to ten at once. */
export class RunesChooseFrame extends PopUI {
  declare titleLab: Label;
  declare descTxt: Label;
  declare countTxt: Label;
  declare unselectedTxt: Label;
  declare hintGroup: DisplayObject;
  declare runePanel: RunePanel;
  declare itemList: List;
  declare sureBtn: Button;
  private runes?: RuneList;

  override initView(): void {
    this.titleLab.text = Language.getString('rune088');
    this.descTxt.text = Language.getString('rune027');
    this.unselectedTxt.text = Language.getString('rune040');
    this.sureBtn.label = Language.getString('hangup001');
    this.runes = new RuneList(this.itemList, {
      source: () => [App.rune.allRunesList],
      // While intensifyGoods is unset, only the locked runes are left out.
      filter: (rune) => !isLocked(rune) && rune.id !== App.rune.intensifyGoods?.id,
      order: inFeedingOrder,
      empty: true,
      chosen: (rune) => this.showRune(rune),
    });
    // Picks from an earlier opening may still be there, so the count can't wait for the first
    // event.
    this.showCount();
  }

  override initEvent(): void {
    // Closing is enough, since each tap on a card has already changed selectedGoods.
    this.sureBtn.addEventListener(Events.TOUCH_TAP, () => this.__closeHandler());
    this.listen(GEvent.RUNE_SELECTLIST, (kind: number) => {
      if (kind === INTENSIFY) this.showCount();
    });
    this.listen(GEvent.GOODS_UPDATE, () => this.runes?.refresh());
  }

  private showCount(): void {
    this.countTxt.text = Language.getString('public022', App.rune.selectedGoods.length, MOST_MATERIALS);
  }

  private showRune(rune: GoodsInfo | undefined): void {
    this.runePanel.visible = !!rune;
    this.hintGroup.visible = !rune;
    if (rune) this.runePanel.show(rune, 'chooser');
  }
}

/** The least first: by quality, then the younger kinds, then those with fewer stars. */
function inFeedingOrder(a: GoodsInfo, b: GoodsInfo): number {
  // Quality 2 comes before 3; at equal quality subType 5 comes before 4, and at equal subType 1
  // star before 2. A difference of 0 passes on to the next rule.
  return a.quality - b.quality || b.subType - a.subType || starsOf(a) - starsOf(b);
}
