/*
 * Adds to the server's world the attributes of learnt star skills and the drops of companion
 * tokens. The sum runs over each type's skins and their stars, and takes the skills from the
 * skin's template.
 */
import { LINES } from '#core/companions/lines';
import { TemplateManager } from '#core/data/TemplateManager';
import { addAttributes } from '#core/growth/attributes';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld } from '#server/defineWorld';
import { letters } from '../core/sample/companions.ts';
import { lineOf } from '../core/sample/lineBooks.ts';
import { TYPES } from '../upgrade/growth.ts';
import { starSkillsOf } from './starSkills.ts';

export default defineWorld({
  /** What companions have learnt with their stars counts, whoever is in use. */
  attributes(player) {
    // `cap` starts at 0 because adding to an absent key would give NaN.
    const sum: Record<string, number> = { cap: 0 };
    for (const type of TYPES) {
      for (const [skin, stars] of Object.entries(lineOf(player, type).sgradeDict)) {
        // The skill list is read from the template of grade 1, whatever stars the skin has.
        const template = TemplateManager.upgradeTempCate?.getTempByParams(LINES[type]?.skins ?? 0, skin, 1);
        for (const { grade, attrId } of template ? starSkillsOf(type, Number(skin), template) : []) {
          // A skill of star 8 counts from 8 stars on; with 7 it adds nothing.
          const given = grade <= stars ? TemplateManager.getAttriTempsById(attrId) : undefined;
          sum.cap += given?.p1 ?? 0;
          addAttributes(sum, given);
        }
      }
    }
    return sum;
  },
  drops: risingDrops(letters, { road: 0.2, boss: 8 }),
});
