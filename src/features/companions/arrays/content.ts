/*
 * Supplies the arrays' content: texts in two languages, German names for the flames, attack
 * entries by skill number and the pictures for their icons. Two short tables feed both the skill
 * entries and the pictures, so one new row there adds to both.
 */
import { cast } from '#content/cast';
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { MasterType } from '#core/tables/MasterType';

/**
 * The braces stand for the name that is filled in, as in "In: Three Stars".
 */
const texts = defineTexts({
  en_us: {
    arrays_place: 'Place',
    arrays_take_out: 'Take Out',
    arrays_stands: 'In: {}',
    arrays_next: 'One more flame makes it the {}',
  },
  de_de: {
    arrays_place: 'Einsetzen',
    arrays_take_out: 'Entfernen',
    arrays_stands: 'In: {}',
    arrays_next: 'Eine weitere Flamme macht sie zur {}',
  },
});

/**
 * Adds these keys to the shared type, so a new text needs no second listing.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** By the number of the skill: how it strikes, and its sign. */
const FORMATIONS = {
  331: ['swords_4', 'sword-array'],
  332: ['swords_green_6', 'sword-spin'],
  333: ['swords_purple_7', 'star-swirl'],
} as const;
/**
 * The order is that of the stages: index 0 is stage 1, so a new flame belongs at the end.
 */
const FLAMES = ['small-fire', 'fire', 'fire-ring', 'fire-silhouette', 'sun'];
/**
 * The index is added to this: the third flame gets skill 192003, attack `fire_gold_3` and a
 * picture ending in `_3`.
 */
const FIRST_FLAME = 192_001;

export default defineContent({
  texts,
  phrases: {
    de_de: {
      'Ember Flame': 'Glutflamme',
      'Emperor Flame': 'Kaiserflamme',
      'Heaven Flame': 'Himmelsflamme',
      'Void Flame': 'Leerenflamme',
      'Sun Flame': 'Sonnenflamme',
    },
  },
  constants: {
    StaticData: {
      SKILL_INFO: {
        ...Object.fromEntries(
          Object.entries(FORMATIONS).map(([skill, [attack]]) => [
            skill,
            cast({ attack, bruise: 'hit_blue_2' }),
          ]),
        ),
        ...Object.fromEntries(
          FLAMES.map((_, stage) => [
            FIRST_FLAME + stage,
            cast({ attack: `fire_gold_${stage + 1}`, bruise: 'hit_fire_1' }),
          ]),
        ),
      },
    },
  },
  pictures: Object.fromEntries([
    ...Object.entries(FORMATIONS).map(([skill, [, sign]]) => [
      `icons/imm/${skill}.png`,
      `icons/skill/${sign}.png`,
    ]),
    ...FLAMES.map((sign, stage) => [
      `icons/immactiveskill/${MasterType.FIRE_ARRAY}_${stage + 1}.png`,
      `icons/skill/${sign}.png`,
    ]),
  ]),
});
