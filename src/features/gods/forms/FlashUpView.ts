/*
 * Shows what the next level of a form brings, what it costs and who helps, and offers the raise.
 * FormPage.showForm asks noteOf and isWon while it lays out the shared parts, and both answer from
 * headroom. This class then adds the comparison, the helper places and the button's wording.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { headroom } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import type { NowNext } from '#widgets/growth/NowNext';
import { godOfForm } from '../core/forms.ts';
import { forms } from '../core/growth/forms.ts';
import { GodWillPreviewFrame } from '../will/GodWillPreviewFrame.ts';
import { FlashHelpPopui } from './FlashHelpPopui.ts';
import { FormPage } from './FormPage.ts';
import { helpSlots } from './helpers.ts';

/** Raises the forms, and shows who helps them. */
export class FlashUpView extends FormPage {
  declare preBtn: Button & { artImg: Image };
  declare nowNext: NowNext;
  declare helpList: List;
  declare helpBtn: Button;
  private readonly helpers = new ArrayCollection<number>([]);

  override initView(): void {
    super.initView();
    this.preBtn.artImg.source = 'icons/sign/spyglass.png';
    this.helpList.dataProvider = this.helpers;
  }

  override initEvent(): void {
    super.initEvent();
    this.preBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.FLASH, GodWillPreviewFrame, godOfForm(this.form)),
    );
    // The button and the list announce taps by different events but lead to the same handler. The
    // const assertion keeps each pair a tuple, so part and tap have their own types.
    for (const [part, tap] of [
      [this.helpBtn, Events.TOUCH_TAP],
      [this.helpList, Events.ITEM_TAP],
    ] as const)
      part.addEventListener(tap, this.chooseHelpers, this);
    // The level of the server opens more.
    this.listen(GEvent.HIJACKING_INFO, () => this.itemList.update());
  }

  protected override cardOf({ subType }: LookRecord): Partial<GalleryLook> {
    return { dot: RedPointUtils.checkFlashUpOneRedPoint(subType) };
  }

  protected override showForm(form: number): void {
    super.showForm(form);
    this.nowNext.follow(forms, form, { lines: 3 });
    this.helpers.replaceAll(helpSlots(form));
    // Level 0 means the form is not owned yet, so the same button takes it rather than raises it
    // and needs another label.
    this.upBtn.labelKey = App.flash.getUpLv(form) ? 'store087' : 'public012';
  }

  protected override noteOf(form: number): string {
    const { shut } = headroom(forms, form);
    // If nothing is shut the text is empty, and FormPage leaves the button and cost visible.
    // Otherwise the text replaces them, with its own wording for the top level.
    return shut ? Language.getString(shut === 'top' ? 'store111' : 'forms_server_first') : '';
  }

  protected override isWon(form: number): boolean {
    // Narrows the base answer, which is always true: a form held back for another reason also gets
    // a note, but not as a win.
    return headroom(forms, form).shut === 'top';
  }

  private chooseHelpers(): void {
    // Helpers belong to owned forms only; at level 0 a tap gives a message instead of the popup.
    if (App.flash.getUpLv(this.form) > 0) App.ui.popup(UIConst.FLASH, FlashHelpPopui, this.form);
    else msgTip(Language.getString('flash42'));
  }
}
