import { App } from '#core/App';
import { BindingVo } from '#core/base/BindingVo';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { bodyOf, formTemplate } from './forms.ts';
import { needsOf } from './growth/memories.ts';

/** The memory of a form. It comes back once its god and its form are far enough, and then has a skill to raise. */
export class AbhijnanaVo extends BindingVo {
  declare subType: number;
  /** The first of its templates. */
  declare temp: UpgradeTemp | undefined;
  /** The body that the player has in it. */
  model = '';
  /** The god that it needs with his step, and the form with its level. */
  godS = Number.NaN;
  godGrade = Number.NaN;
  flashS = Number.NaN;
  flashGrade = Number.NaN;
  /** 0 until it is activated. */
  declare grade: number;
  declare skillLv: number;
  /** Where god and form stand now. */
  declare godLv: number;
  declare flashLv: number;
  /** It can be activated, or its skill raised. */
  isRed = false;
  isSkillRed = false;

  protected override init(): void {
    Object.assign(this, { grade: 0, skillLv: 0, godLv: 0, flashLv: 0 });
    for (const field of ['grade', 'skillLv', 'godLv', 'flashLv'] as const) this.register(field);
  }

  get isRedAll(): boolean {
    return this.isRed || this.isSkillRed;
  }

  get skill(): UpgradeTemp | undefined {
    return formTemplate(MasterType.ABHIJNANA_SKILL, this.subType, this.skillLv || 1);
  }

  /** Nothing at the top. */
  get nextskill(): UpgradeTemp | undefined {
    return formTemplate(MasterType.ABHIJNANA_SKILL, this.subType, this.skillLv + 1);
  }

  /** Reads from its template what it waits for. */
  upSubType(): void {
    if (this.temp?.p5) Object.assign(this, { model: bodyOf(this.temp) }, needsOf(this.temp));
  }

  override updateStatus(): void {
    const { temp, grade, godLv, godGrade, flashLv, flashGrade } = this;
    if (!temp) return;
    this.isRed = grade < (temp.maxgrade ?? 0) && godLv >= godGrade && flashLv >= flashGrade;
    this.updateSkillRed();
  }

  updateSkillRed(): void {
    const { temp, grade, skillLv, nextskill } = this;
    this.isSkillRed =
      !!temp &&
      grade > 0 &&
      !!nextskill &&
      skillLv < (nextskill.maxgrade ?? 0) &&
      App.flash.abhijnanaNum >= (nextskill.needgp ?? 0);
  }
}
