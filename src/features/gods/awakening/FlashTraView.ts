/*
 * Shows the shared training: its level as stage and stars, its bonus, the next lesson to open and
 * two buttons that raise it. What stays the same is bound once in initView and initData, and
 * update then reads the level from App.flash and fills in the rest. The events lead back to
 * update, so a reply of the server needs no handling of its own.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { subTypesOf } from '../core/forms.ts';
import { STAGE, TRAINING, training, trainingAll } from '../core/growth/awakening.ts';
import './FlashTraItem.ts';
import type { StarArc } from './StarArc.ts';
import { showOwnForm } from './showOwnForm.ts';
import './StarArc.ts';

/** Where all forms train together. Ten levels are a stage, and stages open lessons. */
export class FlashTraView extends BaseUI {
  declare skillList: List;
  declare starGroup: StarArc;
  declare lvLab: Label;
  declare proBar: LevelBar;
  declare nowNext: NowNext;
  declare tarLab: Label;
  declare costLine: CostLine;
  declare oneBtn: RaiseButton;
  declare tenBtn: RaiseButton;
  declare maxLab: Label;

  override initView(): void {
    this.skillList.dataProvider = new ArrayCollection(subTypesOf(MasterType.FLASH_TRAINING_SKILL));
    // The big button calls for attention once the goods suffice for a whole level, the small one
    // never does. Both would otherwise light up for the same goods.
    this.tenBtn.isDue = () => RedPointUtils.checkFlashTraUpRedPoint();
    this.oneBtn.isDue = () => false;
  }

  override initEvent(): void {
    // FLASH_UP matters for the figure: showOwnForm picks it by the level of the form in use.
    this.listen([GEvent.FLASH_TRA, GEvent.FLASH_TRA_SKILL, GEvent.FLASH_UP], this.update);
  }

  override initData(): void {
    this.proBar.follow(training, TRAINING);
    this.nowNext.follow(training, TRAINING, { lines: 3 });
    this.costLine.cost = costOf(training as Growth, TRAINING, 0);
    this.update();
  }

  private update(): void {
    const { flash } = App;
    const level = flash.getTraLv(TRAINING);
    // These values go over those of the form in showOwnForm, so the training's name replaces the
    // form's while the figure stays.
    showOwnForm(this, {
      name: templateOf(training, TRAINING)?.name,
      note: Language.getString(level ? 'power_held' : 'power_preview'),
      // Before it has begun, it counts as it will then.
      value: attributesAt(training as Growth, TRAINING, Math.max(level, 1))?.p1 ?? 0,
    });
    this.lvLab.text = String(Math.floor(level / STAGE));
    // Level 25 is stage 2 with 5 stars; level 30 is stage 3 with none, so at most nine stars are
    // lit.
    this.starGroup.stars = level % STAGE;
    const name = flash.getTraActSkillName(level);
    const stage = Math.floor(flash.getTraActSkill(level).tarLv / STAGE);
    // Once no lesson is left to open the name is empty, and the line is blank rather than naming a
    // stage without a lesson.
    this.tarLab.text = name ? `${Language.getString('knight16', stage)}: ${name}` : '';
    const { is } = this.tenBtn.raise(trainingAll, TRAINING);
    this.oneBtn.raise(training, TRAINING);
    // At the top there is nothing to pay or press, so the notice takes the place of both buttons
    // and the cost.
    const isTop = is === 'top';
    for (const part of [this.oneBtn, this.tenBtn, this.costLine]) showPart(part, !isTop);
    showPart(this.maxLab, isTop);
  }
}
