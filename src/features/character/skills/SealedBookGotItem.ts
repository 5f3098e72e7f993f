/*
 * Draws one slot of the slot list from the number it holds: a skill shows its own look, a closed
 * slot shows a lock and its opening level, and all else stays blank.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { activeTemplate } from './growth.ts';
import { skillLook } from './skillLook.ts';
import { CLOSED, opensFor } from './slots.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    SealedBookGotItem: SealedBookGotItem;
  }
}

/** A slot: the skill in it, or when it opens. */
export class SealedBookGotItem extends GrowthRow<number> {
  protected override lookOf(skill: number): CellLook {
    const template = activeTemplate(skill);
    if (template) return skillLook(template);
    // A slot still marked closed loses its lock as soon as level or VIP opens it, before its
    // number changes.
    const isShut = skill === CLOSED && !opensFor(this.itemIndex, standing.level(), standing.vip());
    return {
      locked: isShut,
      grade: isShut ? Language.getString('public013', App.skill.openGradeArr[this.itemIndex]) : '',
    };
  }
}

// The skin of the skill page names this renderer only as a string.
registerPart('SealedBookGotItem', SealedBookGotItem);
