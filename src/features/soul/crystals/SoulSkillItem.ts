/*
 * Shows one skill of a soul's force, and opens its tips. Soul and index together are turned into a
 * single part number by skillPart, and templates, grades and the dot are all looked up by that
 * part.
 */
import { App } from '#core/App';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { forceSkills, skillPart, skillTemplate } from '../core/growth/force.ts';
import { SoulTipsPopUI } from './SoulTipsPopUI.ts';

/** A skill of a soul's force. Both count from 1. */
export interface SoulSkill {
  soulIndex: number;
  index: number;
}

/**
 * Hands the tips a record made from the template along with soul and index, both still counted
 * from 1.
 */
export function openSkill({ soulIndex, index }: SoulSkill): void {
  const record = App.tip.createSoulVo(skillTemplate(skillPart(soulIndex, index)), soulIndex, index);
  App.ui.popup(UIConst.SOUL, SoulTipsPopUI, null, record);
}

/**
 * A skill counts as owned from grade 1. At grade 0 the row is locked and names the force grade it
 * needs instead of its name.
 */
const hasSkill = (part: number) => forceSkills.grade(App.soul, part) > 0;

export class SoulSkillItem extends GrowthRow<SoulSkill> {
  /** Its name, or the grade from which on there is one. */
  declare levelLab: Label;

  override initEvent(): void {
    this.listen(GEvent.IMM_INFO_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const part = skillPart(this.data.soulIndex, this.data.index);
    // The defaults keep the row drawable where a part has no template: the name is empty and the
    // grade 0.
    const { name = '', needgrade = 0 } = skillTemplate(part) ?? {};
    this.levelLab.text = hasSkill(part) ? name : Language.getString('soul46', needgrade);
  }

  protected override lookOf({ soulIndex, index }: SoulSkill): CellLook {
    const part = skillPart(soulIndex, index);
    const { qua } = skillTemplate(part) ?? {};
    return {
      icon: IconManager.getSoulSkill(soulIndex, index),
      quality: qua,
      locked: !hasSkill(part),
      dot: canRaise(forceSkills, part),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulSkillItem: SoulSkillItem;
  }
}

registerPart('SoulSkillItem', SoulSkillItem);
