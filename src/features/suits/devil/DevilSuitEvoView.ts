/*
 * Runs the evolution panel of the devil suit. The inherited raising flow works on devilEvolution
 * through row, and this view adds the skills of the chosen part and a button that asks for many
 * parts in one message. The skill list is bound once to a collection, which updateView refills for
 * the current part. A tap on a skill hands its part, id, unlocking evolution and attribute to the
 * popup.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type ItemEvent, type List } from '#engine';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { SuperSuitMsgProxy } from '../core/SuperSuitMsgProxy.ts';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';
import { RaisePanel } from '../RaisePanel.ts';
import './DevilSuitSkillItem.ts';
import { DEVIL_PARTS, type DevilSkill, devilEvolution, devilSkills } from './growth.ts';
import { partCell } from './partCell.ts';
import { evolutionGives } from './power.ts';

/** Evolves the chosen part, or all that can be paid for. Each part has four skills to unlock. */
export class DevilSuitEvoView extends RaisePanel<SuperSuitRecord> {
  declare skillList: List;
  protected override readonly row = devilEvolution;
  private readonly skills = new ArrayCollection<DevilSkill>();

  override initView(): void {
    this.skillList.dataProvider = this.skills;
  }

  override initEvent(): void {
    // The tip shows right after the request goes out, without waiting for an answer.
    const evolveAll = (parts: readonly number[]) => {
      SuperSuitMsgProxy.sendOneKeyDevilEvoUpgrade(parts);
      msgTip(Language.getString('ssuit30'));
    };
    this.allBtn?.raiseAll(devilEvolution, DEVIL_PARTS, evolveAll, { none: 'ssuit21' });
    this.skillList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => {
      const { part, id, from, attribute } = item as DevilSkill;
      App.ui.popupByName(null, 'DevilEvoSkillPopui', part, id, from, attribute);
    });
    // The locks on the skill rows come from devilEvoSKillStatus and not from the grade, so the
    // event for skills has to redraw the panel too.
    this.listen(GEvent.DEVISUIT_EVO_SKILL_UPDATE, this.redraw);
  }

  protected override updateView(): void {
    super.updateView();
    this.skills.replaceAll(devilSkills(this.part));
  }

  override partLook(part: number): CellLook {
    const grade = devilEvolution.grade(App.superSuit, part);
    return { ...partCell(part), grade: Language.getString('ssuit14', grade), dot: this.canRaise(part) };
  }

  /**
   * Sums over every part in DEVIL_PARTS, not just the chosen one, and counts 0 when the sum
   * carries no p1.
   */
  override get power(): number {
    return evolutionGives(App.superSuit).p1 ?? 0;
  }
}
