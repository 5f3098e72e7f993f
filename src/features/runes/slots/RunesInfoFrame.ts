/*
 * Shows the rune of one slot with its progress, and passes each button's tap on to the action for
 * that rune. The slot number given to draw is kept in position, and the rune is looked up anew
 * with each draw, so a change of rune in the same slot comes through. Position and goodsInfo are
 * what the drawing and the button handlers share.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { int } from '#core/globals';
import { isGoldRune } from '#core/goods/runes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ProgressBar } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { lockText, openIntensify, openStars, switchLock } from '../actions.ts';
import { RunesBagFrame } from '../bags/RunesBagFrame.ts';
import { progressOf } from '../core/progress.ts';
import type { RunePanel } from '../core/RunePanel.ts';
import { kindOf } from '../core/runes.ts';
import { isHungry } from './rules.ts';

/**
 * Tells the bag that it was opened to exchange an inlaid rune; RuneFrame sets other values for
 * browsing and for filling an empty slot.
 */
const REPLACE = 1;

/** The rune in a slot, and all that can be done with it. */
export class RunesInfoFrame extends PopUI {
  declare titleLab: Label;
  declare runePanel: RunePanel;
  declare expTxt: Label;
  declare proBar: ProgressBar;
  declare proTxt: Label;
  declare replaceBtn: Button;
  declare upstarBtn: Button;
  declare intensifyBtn: Button;
  declare lockBtn: Button;
  private position = 0;
  /**
   * Undefined until a draw first finds a rune. After that it is never emptied, just replaced.
   */
  private goodsInfo: GoodsInfo | undefined;

  /** The slot finds its rune by itself. */
  protected override draw(_kind?: number, slot?: number): void {
    // Without a slot number this becomes 0, which is no slot, as they count from 1.
    this.position = int(slot ?? 0);
    // While a rune leaves, and no other is there yet, the last one stays.
    this.goodsInfo = App.rune.runeIn(this.position) ?? this.goodsInfo;
    const { goodsInfo: rune } = this;
    // If no rune has been found so far, the parts stay as they are.
    if (!rune) return;
    // A rune a quarter of the way to its next grade gives a percent of 25.
    const { text, percent } = progressOf(rune);
    this.runePanel.show(rune, 'info');
    this.proTxt.text = text;
    this.proBar.value = percent;
    this.lockBtn.label = lockText(rune);
    this.upstarBtn.label = Language.getString(isGoldRune(rune) ? '467' : 'store005');
    showDot(this.replaceBtn, RedPointUtils.checkMoreByGoods(rune));
    showDot(this.intensifyBtn, isHungry(rune));
  }

  override initView(): void {
    this.titleLab.text = Language.getString('rune085');
    this.expTxt.text = Language.getString('3');
    this.replaceBtn.label = Language.getString('role8');
    this.intensifyBtn.label = Language.getString('store001');
  }

  override initEvent(): void {
    // The rune is read at the tap, so a handler added once acts on whichever rune is shown by
    // then. A tap before a rune is known does nothing.
    const on = (button: Button, act: (rune: GoodsInfo) => void) =>
      button.addEventListener(Events.TOUCH_TAP, () => this.goodsInfo && act(this.goodsInfo));
    on(this.replaceBtn, (rune) => {
      // Has to be set before the popup opens, since the mode isn't among the values passed to it.
      RunesBagFrame.btn = REPLACE;
      App.ui.popup(UIConst.RUNE, RunesBagFrame, null, kindOf(rune), this.position);
    });
    on(this.upstarBtn, openStars);
    on(this.intensifyBtn, openIntensify);
    on(this.lockBtn, (rune) => switchLock(this, rune));
    // Replacing a rune changes the slot and feeding one changes the goods; each needs a new draw
    // for the texts and dots to follow.
    this.listen([GEvent.RUNE_SITE, GEvent.GOODS_UPDATE], this.redraw);
  }
}
