/*
 * Fills four popups: raising a piece, raising a skill, listing what a goddess gives, and
 * previewing her next stage. The first two hand a growth to a shared base class and only supply
 * scenes and texts; the other two draw by themselves from what the opener passes in. Levels are
 * read from App.goddessWar or given by the caller, and none of the popups keeps a copy.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { givenAt } from '#core/growth/givenAt';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import type { Group, Label } from '#engine';
import { showAttributes } from '#widgets/attributes/showAttributes';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import type { Scene } from '#widgets/figure/SceneView';
import { setScene } from '#widgets/figure/SceneView';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import {
  goddesses,
  goddessOf,
  goddessPieces,
  goddessSkills,
  goddessStage,
  pieceStage,
  reachedStages,
} from './growth.ts';

/** Puts on one of the things that a goddess wears, and makes it finer. */
export class GoddessWarUpPopUI extends RaisePopup {
  protected override readonly growth = goddessPieces;

  protected override sceneOf(piece: number, level: number): Scene {
    // Uses the shown step, so level 5 is still "Wooden Comb" with +5, and level 6 becomes "Copper
    // Comb" with +1. The value is read at level 1 or above, as the sample has no attribute record
    // for level 0.
    const { shown, name } = pieceStage(piece, level);
    return {
      name,
      note: `+${shown.grade}`,
      relic: IconManager.getGoddessEquipShow(piece),
      value: attributesAt(goddessPieces, piece, Math.max(level, 1))?.p1 ?? 0,
    };
  }

  /** What it waits for. */
  protected override noteOn(piece: number, level: number): string {
    // Mirrors the gate of goddessPieces. With her at level 60 nothing is reached, so a piece at
    // level 5, in step 1, waits for stage 1. A full piece gets no note, though its step may be
    // above hers.
    const reached = reachedStages(App.goddessWar, goddessOf(piece));
    const waits = pieceStage(piece, level).step > reached && level < goddessPieces.top(piece);
    return waits ? Language.getString('goddess_war_12', reached + 1) : '';
  }
}

/** What a goddess teaches. */
export class GoddessWarSkillPopUI extends SkillPopup<number> {
  protected override textsOf(goddess: number): SkillTexts | undefined {
    const template = templateOf(goddessSkills, goddess);
    if (!template) return undefined;
    const level = App.goddessWar.getSkillLevel(goddess);
    // Level 0 gives no effect yet. The empty string is filtered out below, so the description
    // doesn't begin with a line break.
    const effect = level ? givenAt(goddessSkills, goddess, level) : '';
    return {
      icon: `icons/goddessskill/${goddess}.png`,
      quality: template.qua,
      name: template.name ?? '',
      note: Language.getString('public028', level),
      effect: [effect, template.desc].filter(Boolean).join('<br>'),
      next:
        level < goddessSkills.top(goddess)
          ? { effect: givenAt(goddessSkills, goddess, level + 1) }
          : undefined,
    };
  }

  protected override raises(goddess: number) {
    return [goddessSkills, goddess] as const;
  }
}

/** What a goddess gives by herself. */
export class GoddessWarAttrView extends PopUI {
  /**
   * With declare there is only a type and no field at run time; a real field could overwrite the
   * label that the base class has put there.
   */
  declare titleLab: Label;
  declare attrdesc: Label;

  protected override draw(template: UpgradeTemp, stageName = ''): void {
    const goddess = UpgradeTemplate.getSubTypeByTid(template.tid);
    const given = attributesAt(goddesses, goddess, App.goddessWar.getBodyLevel(goddess));
    this.titleLab.text = Language.getString('imm25', stageName);
    showAttributes(this.attrdesc, given);
  }
}

/** How a goddess will look in her next stage. */
export class GoddessWarNextShowPop extends PopUI {
  declare showGroup: Group;

  /** The place of her tab is hers in the list of goddesses, too. */
  protected override draw(_tab: unknown, goddess: number, stage: number): void {
    // Stages count from 0, so stage 0 leads to 1. This number also goes into the figure's name and
    // the key of its offset.
    const next = stage + 1;
    const template = templateOf(goddesses, goddess);
    if (!template) return;
    // The added 1 matters: level 101 is the first of stage 1, while level 100 still belongs to
    // stage 0. Past the last stage the name is empty.
    const { name } = goddessStage(goddess, next * Number(template.maxgrade) + 1);
    const figure = { [AvatarConsts.PART_BODY]: `goddess_${goddess}_${next}` };
    setScene(this, { name, note: template.name, figure });
    // A figure without an entry gets zeros, which also undo the shift of a figure drawn here
    // before.
    const { offsetX = 0, offsetY = 0 } = StaticData.AVATAR_GODDESS_OFFSET[`${goddess}_${next}`] ?? {};
    Object.assign(this.showGroup, { x: offsetX, y: offsetY });
  }
}
