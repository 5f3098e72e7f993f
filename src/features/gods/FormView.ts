import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { BaseUI } from '#widgets/base/BaseUI';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { setScene } from '#widgets/figure/SceneView';
import { figureOf, noteOf } from '#widgets/growth/looks/figureOf';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import { formTemplate } from './core/forms.ts';
import { forms } from './core/growth/forms.ts';
import { formFigures, listedForms } from './core/lineup.ts';

/**
 * A page of the forms: all that may be listed in a line, `itemList`, and the chosen one in large with name, quality and
 * power. What it says on the cards, and what stands below, is for the page:
 *
 *     export class FlashUpView extends FormView {
 *       protected override cardOf({ subType }) { return { dot: RedPointUtils.checkFlashUpOneRedPoint(subType) }; }
 *       protected override showForm(form) { this.upBtn.raise(forms, form); … }
 *     }
 */
export abstract class FormView extends BaseUI {
  declare itemList: LookLineup;
  /** The chosen form. */
  protected form = 0;

  /** What a card shows otherwise: by itself its level, and a dot where the form can be taken or raised. */
  protected cardOf(_form: LookRecord): Partial<GalleryLook> {
    return {};
  }

  /** Runs with the chosen form, and whenever something about it has changed. */
  protected abstract showForm(form: number): void;

  /** The number beside the chosen one. */
  protected powerOf(form: number): number {
    return formFigures.power(formFigures.state(), form);
  }

  override initEvent(): void {
    this.itemList.follow({
      look: formFigures,
      growth: forms,
      listed: listedForms,
      show: (form) => this.choose(form),
      card: (form) => this.cardOf(form),
    });
    this.listen(GEvent.FLASH_MAIN, () => this.itemList.update());
  }

  /** Opens on the first one, unless another one is named. */
  override preData(form?: number): void {
    if (form) this.itemList.select(form);
  }

  private choose({ subType, grade }: LookRecord): void {
    const temp = formTemplate(MasterType.FLASH_COMPANION, subType, Math.max(grade, 1));
    if (!temp) return;
    this.form = subType;
    setScene(this, {
      name: temp.name,
      note: noteOf(grade),
      value: this.powerOf(subType),
      figure: figureOf(formFigures, temp),
    });
    this.showForm(subType);
  }
}
