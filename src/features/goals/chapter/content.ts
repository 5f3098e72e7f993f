import { defineContent, defineTexts, type KeysOf, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';

/** What opens on the road, by chapter. The gates themselves stand in the constants. */
const functions = {
  2: { name: 'Skill Book', curl: 'skill' },
  7: { name: 'Cultivation', curl: 'turnup' },
};

/** Skills that are worth the way, and where the road brings a player to their level. */
const skills = [
  { place: 5, checkpoint: 7, desc: 'Falling Petals' },
  { place: 7, checkpoint: 11, desc: 'Moon Cutter' },
  { place: 9, checkpoint: 18, desc: 'Rain of Swords' },
  { place: 11, checkpoint: 25, desc: 'Firebird Rising' },
].map(({ place, ...preview }) => ({ ...preview, sid: upgradeId(MasterType.ACTIVE_SKILL, place, 1) }));

const texts = defineTexts({
  en_us: {
    chapter_map: 'Map',
    chapter_opens: '{} opens at chapter {}',
    chapter_roll: 'Roll Ahead',
    chapter_roll_rule:
      'Each roll carries you one to six chapters further, as far as your power allows. Power {} leads beyond.',
    chapter_rolled: 'Chapters +{}',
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
      skills: Object.fromEntries(skills.map((preview) => [preview.checkpoint, preview])),
    },
  },
  texts,
});
