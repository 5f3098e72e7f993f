/*
 * Shows a form with its strike and passives, and lets the player take it into a fight. FormPage
 * does the shared part of showForm first; this class then settles which button remains. The other
 * buttons open popups for the form on show, and the use request goes through FlashMsgProxy.
 */
import { App } from '#core/App';
import { canRaise } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import type { PopUI } from '#widgets/base/PopUI';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import { FlashMsgProxy } from '../core/FlashMsgProxy.ts';
import { passivesOf } from '../core/forms.ts';
import { FormOp, mastery } from '../core/growth/forms.ts';
import { FlashAttrView } from '../memories/FlashAttrView.ts';
import { FlashMainMasView } from '../memories/FlashMainMasView.ts';
import { FlashMainSkillView } from '../memories/FlashMainSkillView.ts';
import { FlashHelpPopui } from './FlashHelpPopui.ts';
import type { FormSkill } from './FlashSkillItem.ts';
import { FormPage } from './FormPage.ts';

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** All forms, what each can do, and the one that the player takes in a fight. */
export class FlashMainView extends FormPage {
  declare attrBtn: EntryButton;
  declare masBtn: Button;
  declare helpBtn: Button;
  declare skillBtn: Button;
  declare skillGroup: List;
  declare goBtn: Button;
  private readonly skills = new ArrayCollection<FormSkill>([]);

  override initView(): void {
    super.initView();
    this.skillGroup.dataProvider = this.skills;
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
  }

  override initEvent(): void {
    super.initEvent();
    // The form is read at the moment of the tap, so one listener per button serves whichever form
    // is on show by then.
    const open = (button: Button, popup: new () => PopUI) =>
      button.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(UIConst.FLASH, popup, this.form));
    open(this.attrBtn, FlashAttrView);
    open(this.masBtn, FlashMainMasView);
    open(this.helpBtn, FlashHelpPopui);
    open(this.skillBtn, FlashMainSkillView);
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.use, this);
    this.listen([GEvent.FLASH_MAS, GEvent.FLASH_PAV_SKILL, GEvent.FLASH_MAIN_SKILL], () =>
      this.itemList.update(),
    );
  }

  protected override cardOf({ subType }: LookRecord): Partial<GalleryLook> {
    return { dot: RedPointUtils.checkFlashOneRedPoint(subType) };
  }

  protected override showForm(form: number): void {
    super.showForm(form);
    const { flash } = App;
    const isOwned = flash.getUpLv(form) > 0;
    this.masBtn.label = Language.getString('public108', flash.getMasLv(form));
    showDot(this.masBtn, canRaise(mastery, form));
    showDot(this.skillBtn, RedPointUtils.checkFlashMainSkill());
    for (const button of [this.helpBtn, this.skillBtn]) showPart(button, isOwned);
    // Refills only for another form; rows already there redraw themselves on their own events. A
    // form without passives has no first row, so it is refilled with an empty list each time.
    if (this.skills.getItemAt(0)?.mainType !== form)
      this.skills.replaceAll(passivesOf(form).map((subType) => ({ subType, isMaj: 0, mainType: form })));
    // Level 0 with its god present keeps upBtn, so the form can be taken. Level 3 and not in use
    // swaps upBtn for goBtn. Level 3 and in use shows neither, only the note.
    const isFree = isOwned && flash.use !== form;
    showPart(this.goBtn, isFree);
    // Must follow super.showForm, which sets the visibility of these same two parts and would
    // bring them back.
    if (isFree) for (const part of [this.upBtn, this.costItem]) showPart(part, false);
  }

  /** It is raised elsewhere. */
  protected override noteOf(form: number): string {
    // Any text here also makes FormPage hide the raise button and the cost, so an empty one is
    // needed while a form can still be taken.
    return App.flash.use === form ? Language.getString('forms_in_use') : '';
  }

  private use(): void {
    sendOnce(this.goBtn, () => FlashMsgProxy.sendForm(FormOp.USE, this.form), GEvent.FLASH_MAIN);
  }
}
