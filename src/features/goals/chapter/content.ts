import { defineContent, defineTexts, type KeysOf, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';

const skill = (place: number) => upgradeId(MasterType.ACTIVE_SKILL, place, 1);

/** What opens on the road, by chapter; the gates themselves stand in the constants. */
const functions = {
  2: { name: 'Skill book', curl: 'skill' },
  5: { name: 'Achievements', curl: 'achievement' },
  10: { name: 'Forge', curl: 'swdz' },
  20: { name: 'Companions', curl: 'imm' },
  40: { name: 'Family', curl: 'family' },
};

const texts = defineTexts({
  en_us: {
    chapter_map: 'Map',
    chapter_opens: '{} opens at chapter {}',
    chapter_roll: 'Roll Ahead',
    chapter_roll_rule:
      'Each roll carries you one to six chapters further, as far as your power allows. Power {} leads beyond.',
    chapter_rolled: '+{} chapters',
    chapter_vacant: 'Vacant',
  },
  de_de: {
    chapter_map: 'Karte',
    chapter_opens: '{} ab Kapitel {}',
    chapter_roll: 'Vorauswürfeln',
    chapter_roll_rule:
      'Jeder Wurf bringt dich ein bis sechs Kapitel weiter, so weit deine Kraft reicht. Kraft {} führt darüber hinaus.',
    chapter_rolled: '+{} Kapitel',
    chapter_vacant: 'Frei',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: { previewtemp: { '34_1': '301901601,5|301901602,1|301901603,2' } },
  json: {
    chapter_preview_json: {
      functions,
      skills: {
        4: { sid: skill(5), checkpoint: 4, desc: 'Falling Petals' },
        8: { sid: skill(7), checkpoint: 8, desc: 'Moon Cutter' },
        15: { sid: skill(9), checkpoint: 15, desc: 'Rain of Swords' },
      },
    },
  },
  texts,
});
