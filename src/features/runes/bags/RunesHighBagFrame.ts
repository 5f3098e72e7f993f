/*
 * Offers runes either for a gold slot or for one side of a composition, depending on the index
 * passed on opening. draw stores the index and the slot and then builds the texts, buttons and
 * list, which differ between the two uses. For a slot the choice goes out through sendInlayRune;
 * for a side it goes into App.rune.selectedRunes and an event announces it. Both ways close the
 * frame.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int } from '#core/globals';
import { isGoldRune } from '#core/goods/runes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { openCompose, openIntensify } from '../actions.ts';
import { RuneList } from '../core/RuneList.ts';
import { RuneMsgProxy } from '../core/RuneMsgProxy.ts';
import type { RunePanel } from '../core/RunePanel.ts';
import { fits } from '../core/rules.ts';
import { hasGoldForm } from '../core/runes.ts';

/** Opened for a gold slot; 1 and 2 are the sides of a composition. */
const SLOT = -1;
const FIRST = 1;

/** The runes for a gold slot, or for a side of the composition that makes them. */
export class RunesHighBagFrame extends PopUI {
  declare titleLab: Label;
  declare descTxt: Label;
  declare hintGroup: DisplayObject;
  declare runePanel: RunePanel;
  declare itemList: List;
  declare selectBtn: Button;
  declare changeBtn: Button;
  declare intensifyBtn: Button;
  declare composeBtn: Button;
  private _index = 0;
  private slot = 0;
  private runes?: RuneList;

  /** A side comes with whether either side is filled, which nothing here depends on. */
  protected override draw(index = 0, slot?: number | boolean): void {
    this._index = int(index);
    // For a side the second argument is a boolean that says nothing about a slot, so slot stays 0.
    this.slot = this._index === SLOT ? int(Number(slot) || 0) : 0;
    // An index of 0 is neither a slot nor a side, so nothing is built for it.
    if (this._index) this.build();
  }

  private build(): void {
    const forSlot = this._index === SLOT;
    this.titleLab.text = Language.getString(forSlot ? 'runes_gold_bag' : 'runes_for_composing');
    this.descTxt.text = Language.getString('rune040');
    this.selectBtn.label = Language.getString('rune069');
    this.changeBtn.label = Language.getString('role8');
    this.intensifyBtn.label = Language.getString('store001');
    this.composeBtn.label = Language.getString('store012');
    showPart(this.selectBtn, !forSlot);
    for (const button of [this.changeBtn, this.intensifyBtn, this.composeBtn]) showPart(button, forSlot);
    this.runes = new RuneList(this.itemList, {
      source: () => this.listed(),
      chosen: (rune) => this.showRune(rune),
    });
  }

  override initEvent(): void {
    const on = (button: Button, act: (rune: GoodsInfo) => void) =>
      button.addEventListener(Events.TOUCH_TAP, () => {
        // Looked up at the tap, because build makes the list, and it may not exist yet when the
        // listeners are set.
        const rune = this.runes?.chosen;
        if (rune) act(rune);
      });
    on(this.selectBtn, (rune) => this.choose(rune));
    on(this.changeBtn, (rune) => {
      RuneMsgProxy.sendInlayRune(rune.id, this.slot);
      this.__closeHandler();
    });
    on(this.intensifyBtn, openIntensify);
    // The rune goes along as the first side, and openCompose drops whatever the second side held.
    on(this.composeBtn, openCompose);
    this.listen([GEvent.GOODS_UPDATE, GEvent.RUNE_SITE, GEvent.RUNE_UPDATE_WEAR], () =>
      this.runes?.refresh(),
    );
  }

  /** The first side also takes a gold rune out of its slot, which gets the new one. */
  private listed(): GoodsInfo[][] {
    const { heighRunesList, allRunesList, inlaidRunes, selectedRunes } = App.rune;
    // The picks of both sides count, so one rune can't fill the two at once. The present pick of
    // the side being chosen is left out as well.
    const chosen = this._index === SLOT ? [] : App.rune.getIds(Object.values(selectedRunes));
    // A p4 that is undefined becomes NaN, which isn't 0, so such a rune stays in.
    const free = (rune: GoodsInfo) => Number(rune.p4) !== 0 && !chosen.includes(rune.id);
    if (this._index === SLOT) return [heighRunesList.filter((rune) => free(rune) && fits(rune, this.slot))];
    const spare = allRunesList.filter((rune) => free(rune) && (isGoldRune(rune) || hasGoldForm(rune)));
    return this._index === FIRST
      ? [inlaidRunes.filter((rune) => isGoldRune(rune) && free(rune)), spare]
      : [spare];
  }

  private showRune(rune: GoodsInfo | undefined): void {
    this.runePanel.visible = !!rune;
    this.hintGroup.visible = !rune;
    for (const button of [this.selectBtn, this.changeBtn, this.intensifyBtn, this.composeBtn])
      button.enabled = !!rune;
    // The dot follows the flag alone: it is the same for whichever rune is chosen.
    showDot(this.changeBtn, !!rune && App.rune.isHighShowRedPoint);
    if (rune) this.runePanel.show(rune, 'highBag');
  }

  private choose(rune: GoodsInfo): void {
    // The copy keeps the other side: with {1: A} and index 2, choosing B gives {1: A, 2: B}.
    App.rune.selectedRunes = { ...App.rune.selectedRunes, [this._index]: rune };
    // Dispatched after the assignment, so that listeners find the new pick.
    DispatcherManager.dispatch(GEvent.UPDATE_SELECTED_RUNES);
    this.__closeHandler();
  }
}
