/*
 * Draws the form that praisedForm names, from its template, and offers two ways on: one button
 * plays the strike, the other leads to the forms and then closes the popup. The form isn't stored,
 * so the tap on the strike asks praisedForm again just as the drawing did. Every path out ends in
 * dispose, which tells the listeners of RESULT_CLOSE.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { type Button, Events } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { bodyOf, formTemplate } from '../core/forms.ts';
import { FlashMainMajView } from '../memories/FlashMainMajView.ts';
import { praisedForm } from './praiseForm.ts';

const LOWER = 80;
const LARGE = 1.3;

/** Tells whoever has just lost a fight of a form that he could take. */
export class RozErAdPopui extends PopUI {
  declare getBtn: Button;
  declare skillBtn: Button;
  declare fightView: PowerView;

  constructor() {
    super('RozErAdPopui');
    this.verticalCenter = LOWER;
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.skillBtn.addEventListener(Events.TOUCH_TAP, () => {
      const form = praisedForm();
      const strike = Number(formTemplate(MasterType.FLASH_COMPANION, form)?.p1);
      App.ui.popup(null, FlashMainMajView, strike, form);
    });
  }

  override initData(): void {
    const form = praisedForm();
    const template = formTemplate(MasterType.FLASH_COMPANION, form);
    // Without a template there is neither a strike to play nor a power to show, so both parts are
    // hidden before the early return.
    for (const part of [this.skillBtn, this.fightView]) showPart(part, !!template);
    if (!template) return;
    // A template without p5 passes no figure, and the scene gets the name alone.
    const figure = template.p5 ? { [AvatarConsts.PART_BODY]: bodyOf(template) } : undefined;
    setScene(this, { name: template.name, figure, scale: LARGE });
    this.fightView.update(App.flash.getUpCap(form));
    this.fightView.fightTxt(1);
  }

  /**
   * The guard keeps a second call from sending RESULT_CLOSE again.
   */
  override dispose(): void {
    if (this.disposed) return;
    super.dispose();
    NoviceArrowManager.instance.dispose();
    DispatcherManager.dispatch(GEvent.RESULT_CLOSE);
  }

  private __getHandler(): void {
    SwitchHelps.openFlaash();
    this.__closeHandler();
  }
}
