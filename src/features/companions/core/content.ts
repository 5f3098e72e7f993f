import { defineContent } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { skinAttributes, skinGoods, skinTemplates } from './sample/carried.ts';
import {
  bondConfig,
  growthAttributes,
  growthTemplates,
  materialGoods,
  studyTasks,
} from './sample/growths.ts';
import { flights, lineAttributes, lineGoods, lineTemplates, strikePictures } from './sample/lines.ts';
import { phrases_de } from './sample/phrases_de.ts';
import { suitAttributes, suitPieces, suitRecipes } from './sample/suit.ts';

const json = (value: unknown) => JSON.stringify(value);

export default defineContent({
  phrases: { de_de: phrases_de },
  pictures: strikePictures,
  templates: {
    upgradetemp: [...skinTemplates, ...lineTemplates, ...growthTemplates],
    attrtemp: [...skinAttributes, ...lineAttributes, ...growthAttributes, ...suitAttributes],
    itemtemp: [...skinGoods, ...lineGoods, ...materialGoods, ...suitPieces],
    composetemp: suitRecipes,
    tasktemp: studyTasks,
  },
  config: {
    RETINUE_LIFE_FERE_RELATION: json(bondConfig[MasterType.PARTNER]),
    RETINUE_LIFE_PET_RELATION: json(bondConfig[MasterType.PET]),
    // By place at work, the VIP grade that opens it
    RETINUE_HIME_VIP_LIMIT: json({ 1: 0, 2: 0, 3: 3, 4: 5, 5: 8 }),
    // The first four are open to everybody, as many as a god pet needs
    ...Object.fromEntries(
      [
        { 1: 2, 2: 1 },
        { 1: 3, 2: 2 },
        { 1: 4, 2: 2 },
        { 1: 5, 2: 3 },
        { 1: 6, 2: 3 },
        { 1: 8, 2: 4 },
      ].map((condition, index) => [`RETINUE_PET_VIP_LIMIT_${index + 5}`, json(condition)]),
    ),
    ...Object.fromEntries([1, 2, 3, 4].map((place) => [`RETINUE_PET_VIP_LIMIT_${place}`, ''])),
  },
  constants: {
    StaticData: {
      SKILL_INFO: flights,
      // Whoever is won later strikes at least as hard as the first one.
      COMPANION_DAMAGE: { each: 20, partner: 450, pet: 2, factor: 0.1 },
    },
  },
});
