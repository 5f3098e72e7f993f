import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Button, Events, type Group } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { FigureView } from '#widgets/figure/FigureView';
import type { AbhijnanaVo } from '../core/AbhijnanaVo.ts';
import { AbhijnanaPayPopUi } from './AbhijnanaPayPopUi.ts';

/** The switch whose grade names the memory on show. */
const ON_SHOW = 6045;

const onShow = (): AbhijnanaVo | undefined =>
  App.flash.abhijnanaDict[TemplateManager.getSwitchObjById(ON_SHOW)?.grade ?? 0];

/** A memory before its own shadow, and the way to see how the player becomes it. */
export class AbhijnanaShowPopUi extends PopUI {
  declare avaGroup: Group;
  declare skillBtn: Button;
  private record: AbhijnanaVo | undefined;

  override initEvent(): void {
    this.skillBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(null, AbhijnanaPayPopUi, this.record),
    );
  }

  /** Without a memory it shows the one of the switch. */
  protected override draw(memory = onShow()): void {
    this.record = memory;
    showPart(this.skillBtn, !!memory);
    if (!memory?.model) return;
    const { model } = memory;
    this.stand(model, 1.6, 0.7);
    this.stand(model, 0.8);
  }

  private stand(model: string, scale: number, alpha = 1): void {
    const figure = this.avaGroup.addChild(new FigureView());
    figure.updatePart(model);
    Object.assign(figure, { scaleX: scale, scaleY: scale, alpha });
  }
}
