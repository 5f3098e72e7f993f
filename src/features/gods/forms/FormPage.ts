import { App } from '#core/App';
import { isFrameOpen } from '#core/gates/frameCheck';
import { costOf } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import type { Laurels } from '#widgets/bodies/Laurels';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { formTemplate, godOfForm, nameOf } from '../core/forms.ts';
import { forms } from '../core/growth/forms.ts';
import { FormView } from '../FormView.ts';
import type { FlashSkillItem } from './FlashSkillItem.ts';
import './FlashSkillItem.ts';

/** A page that takes or raises a form. As long as its god has not come, it leads to him. */
export abstract class FormPage extends FormView {
  declare majItem: FlashSkillItem;
  /** Who comes first, and the way to him. */
  declare conLab: Label;
  declare linkBtn: Button;
  declare upBtn: RaiseButton;
  declare costItem: CostLine;
  /** In place of the buttons when there is nothing to press. */
  declare noteLab: Laurels;

  override initView(): void {
    const words = parseMarkup(Language.getString('flash47'));
    this.linkBtn.label = words.map(({ text }) => text).join('');
  }

  override initEvent(): void {
    super.initEvent();
    this.linkBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.openMain(UIConst.GOD_WILL, 0, godOfForm(this.form)),
    );
  }

  /** Why there is nothing to press; an empty text when there is. */
  protected abstract noteOf(form: number): string;

  /** Whether the note is one to be proud of. */
  protected isWon(_form: number): boolean {
    return true;
  }

  protected override showForm(form: number): void {
    const strike = Number(formTemplate(MasterType.FLASH_COMPANION, form)?.p1);
    if (this.majItem.data?.mainType !== form)
      this.majItem.data = { subType: strike, isMaj: 1, mainType: form };
    const god = godOfForm(form);
    const isClosed = !(App.godwill.gwStepDic[god] > 0);
    this.conLab.text = isClosed ? Language.getString('role54', nameOf(MasterType.GOD_STEP, god)) : '';
    showPart(this.linkBtn, isClosed);
    this.linkBtn.skinState = isFrameOpen(UIConst.GOD_WILL) ? undefined : 'later';
    this.noteLab.text = isClosed ? '' : this.noteOf(form);
    this.noteLab.won = this.isWon(form);
    this.upBtn.raise(forms, form);
    this.costItem.cost = costOf(forms, form, App.flash.getUpLv(form));
    for (const part of [this.upBtn, this.costItem]) showPart(part, !isClosed && !this.noteLab.text);
  }
}
