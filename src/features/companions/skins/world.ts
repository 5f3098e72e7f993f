import { LINES } from '#core/companions/lines';
import { TemplateManager } from '#core/data/TemplateManager';
import { addAttributes } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld } from '#server/defineWorld';
import { fighters, tokenOf } from '../core/sample/companions.ts';
import { lineOf } from '../core/sample/lineBooks.ts';
import { TYPES } from '../upgrade/growth.ts';
import { starSkillsOf } from './starSkills.ts';

/** Partners who fight by themselves are won without letters. For their stars bosses leave some, from such chapters on. */
const LETTERS_FROM = [70, 140, 230];

export default defineWorld({
  /** What companions have learnt with their stars counts, whoever is in use. */
  attributes(player) {
    const sum: Record<string, number> = { cap: 0 };
    for (const type of TYPES) {
      for (const [skin, stars] of Object.entries(lineOf(player, type).sgradeDict)) {
        const template = TemplateManager.upgradeTempCate?.getTempByParams(LINES[type]?.skins ?? 0, skin, 1);
        for (const { grade, attrId } of template ? starSkillsOf(type, Number(skin), template) : []) {
          const given = grade <= stars ? TemplateManager.getAttriTempsById(attrId) : undefined;
          sum.cap += given?.p1 ?? 0;
          addAttributes(sum, given);
        }
      }
    }
    return sum;
  },
  drops: risingDrops(
    fighters.map(({ skin }, index) => ({
      tid: tokenOf(MasterType.PARTNER, skin),
      from: LETTERS_FROM[index],
    })),
    { road: 0.2, boss: 8 },
  ),
});
