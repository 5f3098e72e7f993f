/*
 * Fills a popup with what one master gives at its present phase and at the next, and binds the
 * button that raises it. The key is fixed when the popup is made; the picture is set from it once
 * in `initView`. The texts are filled again in `initData` and whenever the followed growth reports
 * a change, so a raise made from the popup shows in it while it stays open.
 */
import { type Group, type Label, parseMarkup } from '#engine';
import type { ImageIcon } from '../base/ImageIcon.ts';
import { PopUI } from '../base/PopUI.ts';
import { showPart } from '../dialogs/showPart.ts';
import { followGrowth } from './followGrowth.ts';
import { masterRow } from './masterRow.ts';
import { masterTexts } from './masterTexts.ts';
import type { RaiseButton } from './RaiseButton.ts';

/** A master of the forge: what the present phase gives, what the next one asks for, and the button that takes it. */
export class StoreIconItemFrame extends PopUI {
  declare iconDisplay: ImageIcon;
  declare gradeDisplay: Label;
  declare abilityCount: Label;
  declare currGroup: Group;
  declare currLab: Label;
  declare currAttrLab: Label;
  declare nextGroup: Group;
  declare nextLab: Label;
  declare nextAttrLab: Label;
  declare activationBtn: RaiseButton;

  /** Takes the key of its master. */
  constructor(readonly master: string) {
    super();
  }

  override initView(): void {
    this.updateTypeIcon();
  }

  override initEvent(): void {
    const { masters } = masterRow(this.master);
    if (masters) followGrowth(this, masters, this.update);
  }

  override initData(): void {
    this.update();
  }

  /** The picture; other screens have theirs. */
  protected updateTypeIcon(): void {
    this.iconDisplay.source = `store_json.store_icon_${this.master}_png`;
  }

  private update(): void {
    const { masters, master } = masterRow(this.master);
    if (!masters) return;
    const { title, power, now, next } = masterTexts(this.master, masters, master);
    this.gradeDisplay.text = title;
    this.abilityCount.text = power;
    // Either of `now` and `next` may be missing. Its group is then hidden and its labels are
    // emptied, so that no text of an earlier phase stays behind.
    showPart(this.currGroup, !!now);
    this.currLab.textFlow = parseMarkup(now?.heading ?? '');
    this.currAttrLab.text = now?.gives ?? '';
    showPart(this.nextGroup, !!next);
    this.nextLab.textFlow = parseMarkup(next?.heading ?? '');
    this.nextAttrLab.textFlow = parseMarkup(next?.gives ?? '');
    // Bound again on each redraw, since what the button offers depends on the phase just reached.
    this.activationBtn.raise(masters, master);
  }
}
