/*
 * Gathers the content of the devil suit for the registry: templates and pictures from sample.ts,
 * and the texts in English and German. Texts are looked up by key, phrases by the English wording
 * itself.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { devilAttributes, devilItems, devilPictures, devilTemplates } from './sample.ts';

/**
 * Both languages need the same keys and the same order of blanks. For devil_master_next the
 * upgrade view passes the next grade, the parts that have it and the number of parts.
 */
const texts = defineTexts({
  en_us: {
    devil_suit: 'Devil Suit',
    devil_evolve: 'Evolve',
    devil_master_next: 'All parts at grade {}: {}/{}',
    devil_skill_open: 'Unlocked. It grows with the grade of its part.',
    devil_skill_from: 'Unlocks at evolution +{}',
  },
  de_de: {
    devil_suit: 'Teufelstracht',
    devil_evolve: 'Entwickeln',
    devil_master_next: 'Alle Teile auf Grad {}: {}/{}',
    devil_skill_open: 'Freigeschaltet. Sie wächst mit dem Grad ihres Teils.',
    devil_skill_from: 'Ab Entwicklung +{}',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Each key must match the English string in sample.ts letter for letter, so a name changed there
 * has to change here too.
 */
const de_de = {
  'Demon Blade': 'Dämonenklinge',
  'Demon Horns': 'Dämonenhörner',
  'Demon Hide': 'Dämonenhaut',
  'Demon Shoulders': 'Dämonenschultern',
  'Demon Wings': 'Dämonenflügel',
  'Demon Collar': 'Dämonenkragen',
  'Demon Cloak': 'Dämonenumhang',
  'Demon Trident': 'Dämonendreizack',
  'Demon Mask': 'Dämonenmaske',
  'Demon Book': 'Dämonenbuch',
  'Devil Master': 'Teufelsmeister',
  'Demon Blood': 'Dämonenblut',
  Thirst: 'Durst',
  'Thick Skin': 'Dicke Haut',
  'Evil Eye': 'Böser Blick',
  'Black Heart': 'Schwarzes Herz',
  'It is warm, and it hums when its owner is angry.': 'Es ist warm und summt, wenn sein Träger zürnt.',
  'One drop changes whatever it falls on.': 'Ein Tropfen verwandelt, worauf er fällt.',
};

export default defineContent({
  templates: { upgradetemp: devilTemplates, attrtemp: devilAttributes, itemtemp: devilItems },
  pictures: devilPictures,
  texts,
  phrases: { de_de },
});
