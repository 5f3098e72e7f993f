/*
 * Shows the player's runes with the chosen one in a panel, and offers buttons that act on it. The
 * caller sets the static btn before opening; the mode taken from it decides which runes are listed
 * and which buttons show. The list reports its choice to showRune, while the buttons ask the list
 * for it at the moment of the tap. Setting a rune ends in inlay, which checks it, settles the
 * slot, sends the request and closes the frame.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { int, msgTip } from '#core/globals';
import { Bag } from '#core/goods/bags';
import { isGoldRune } from '#core/goods/runes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { lockText, openIntensify, openStars, refusesChip, switchLock } from '../actions.ts';
import { RuneList } from '../core/RuneList.ts';
import { RuneMsgProxy } from '../core/RuneMsgProxy.ts';
import type { RunePanel } from '../core/RunePanel.ts';
import { fits } from '../core/rules.ts';
import { isChip, kindOf } from '../core/runes.ts';
import { isGoldSlot } from '../core/slots.ts';

const BROWSE = 0;
const REPLACE = 1;

/** The runes that the player has: to look through, or to set one into a slot. */
export class RunesBagFrame extends PopUI {
  /** What it opens for, set right before: 0 to browse, 1 to replace the rune of a slot, 2 to fill one. */
  static btn = BROWSE;

  declare titleLab: Label;
  declare descTxt: Label;
  declare hintGroup: DisplayObject;
  declare runePanel: RunePanel;
  declare itemList: List;
  declare mosaicBtn: Button;
  declare upstarBtn: Button;
  declare intensifyBtn: Button;
  declare lockBtn: Button;
  /**
   * Copied when the frame is created, so a later change of btn doesn't turn an open frame into
   * another mode.
   */
  private readonly mode = RunesBagFrame.btn;
  private position = 0;
  private runes?: RuneList;

  /** The kind says whose place it is; the slot finds it by itself. */
  protected override draw(_kind?: number, slot?: number): void {
    this.position = int(slot ?? 0);
    // The dots on the cards and on mosaicBtn are worked out from openArr, so it is set before the
    // refresh below.
    if (this.mode !== BROWSE) App.rune.openArr = [this.mode, this.position];
    this.runes?.refresh();
  }

  override initView(): void {
    this.titleLab.text = Language.getString('rune002');
    this.descTxt.text = Language.getString('rune040');
    this.intensifyBtn.label = Language.getString('store001');
    this.mosaicBtn.label = Language.getString(this.mode === REPLACE ? 'role8' : 'store011');
    showPart(this.mosaicBtn, this.mode !== BROWSE);
    for (const button of [this.upstarBtn, this.intensifyBtn]) showPart(button, this.mode === BROWSE);
    this.runes = new RuneList(this.itemList, {
      // Browsing puts the worn runes in front; for a slot they are left out.
      source: () =>
        this.mode === BROWSE ? [App.rune.inlaidRunes, App.rune.allRunesList] : [App.rune.allRunesList],
      filter: (rune) => this.mode === BROWSE || this.isOffered(rune),
      chosen: (rune) => this.showRune(rune),
    });
  }

  override initEvent(): void {
    const on = (button: Button, act: (rune: GoodsInfo) => void) =>
      button.addEventListener(Events.TOUCH_TAP, () => {
        const rune = this.runes?.chosen;
        if (rune) act(rune);
      });
    on(this.mosaicBtn, (rune) => this.inlay(rune));
    on(this.upstarBtn, openStars);
    on(this.intensifyBtn, openIntensify);
    on(this.lockBtn, (rune) => switchLock(this, rune));
    this.listen([GEvent.GOODS_UPDATE, GEvent.RUNE_SITE], () => this.runes?.refresh());
  }

  /** A slot takes its own class of runes, and no kind that another slot holds. */
  private isOffered(rune: GoodsInfo): boolean {
    // Without a slot any rune but a chip is offered, and inlay has to look for the slot.
    if (this.position > 0) return fits(rune, this.position);
    return !isChip(rune);
  }

  private showRune(rune: GoodsInfo | undefined): void {
    this.runePanel.visible = !!rune;
    this.hintGroup.visible = !rune;
    for (const button of [this.mosaicBtn, this.upstarBtn, this.intensifyBtn, this.lockBtn])
      button.enabled = !!rune;
    if (!rune) return;
    this.runePanel.show(rune, 'bag');
    this.upstarBtn.label = Language.getString(isGoldRune(rune) ? '467' : 'store005');
    this.lockBtn.label = lockText(rune);
    showDot(this.mosaicBtn, RedPointUtils.checkRuneBagItemRedPoint(rune, ...App.rune.openArr));
  }

  private inlay(rune: GoodsInfo): void {
    if (rune.btype === Bag.RUNES) {
      msgTip(Language.getString('rune012'));
      return;
    }
    if (refusesChip(rune, 'store011')) return;
    if (isGoldSlot(this.position) && !isGoldRune(rune)) {
      msgTip(Language.getString('rune089'));
      return;
    }
    // A slot given on opening wins; only without one is it sought by the kind of the rune.
    const slot = this.position > 0 ? this.position : slotFor(rune);
    if (!slot) {
      msgTip(Language.getString('rune058'));
      return;
    }
    RuneMsgProxy.sendInlayRune(rune.id, slot);
    this.__closeHandler();
  }
}

/** The slot that holds a rune of this kind already, else the first free one; 0 for neither. */
function slotFor(rune: GoodsInfo): number {
  // Slots count from 1, the array from 0. Undefined entries drop out, and a gold rune sees only
  // gold slots, any other rune only the rest.
  const slots = App.rune.setSymbol.flatMap((kind, index) =>
    kind !== undefined && isGoldSlot(index + 1) === isGoldRune(rune)
      ? [{ kind: Number(kind), slot: index + 1 }]
      : [],
  );
  // Say slots 1 to 3 aren't gold and hold 5, 0 and 7. A normal rune of kind 7 goes to slot 3, and
  // one of kind 9 to slot 2, as 0 counts as free. Were slot 2 taken as well, the result would be
  // 0, and inlay would show a notice instead of sending.
  const same = slots.findLast(({ kind }) => kind === kindOf(rune));
  return (same ?? slots.find(({ kind }) => kind <= 0))?.slot ?? 0;
}
