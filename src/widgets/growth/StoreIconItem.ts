/*
 * Shows one master as a button: its picture, a label for the phase reached, and a dot while it can
 * be raised. Setting `master` follows the growth behind the key and redraws; the growth's events
 * and `initData` end in the same redraw. That redraw looks the row up anew from the key, so the
 * key is the only state kept here. A tap hands the same key to the popup.
 */
import { viewHooks } from '#boot/base/viewHooks';
import { GObj } from '#core/GObj';
import { canRaise, player } from '#core/growth/raiseState';
import { Language } from '#core/text/Language';
import { Button, Events, type Image } from '#engine';
import { showDot } from '../base/dots.ts';
import { screenHooks } from '../base/screenHooks.ts';
import { followGrowth } from './followGrowth.ts';
import { masterRow } from './masterRow.ts';
import { StoreIconItemFrame } from './StoreIconItemFrame.ts';

/** A master of the forge with the phase reached, as a button that shows all of it. */
export class StoreIconItem extends screenHooks(viewHooks(Button)) {
  declare artImg: Image | undefined;
  private key = '';

  constructor() {
    super();
    this.kind = 'entry';
  }

  /** The key of the master. */
  get master(): string {
    return this.key;
  }

  set master(key: string) {
    this.key = key;
    const { masters } = masterRow(key);
    if (masters) followGrowth(this, masters, this.update);
    this.update();
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.open, this);
  }

  /** Its name at a phase. */
  protected labelAt(phase: number): string {
    // Phase 0 takes the plain title, while phase 3 reads "Master 3" in English.
    return phase ? Language.getString('growth_master', phase) : Language.getString('growth_master_title');
  }

  /** Other screens have their own picture, and popup. */
  protected get picture(): string {
    return `store_json.store_icon_${this.key}_png`;
  }

  protected open(): void {
    GObj.create(StoreIconItemFrame, this.key).show();
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const { masters, master } = masterRow(this.key);
    // The key may be set before the view is ready; that redraw is skipped and left to `initData`.
    // A key without a growth or a master leaves the button as it was.
    if (!masters || !master || !this.initFinish) return;
    if (this.artImg) this.artImg.source = this.picture;
    const phase = masters.grade(player.stateOf(masters), master);
    this.label = this.labelAt(phase);
    showDot(this, canRaise(masters, master));
  }
}
