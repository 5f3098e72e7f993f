/*
 * Gathers what the immortal suit brings as data: templates, one config value, and its words in
 * English and German. Words come in two forms: texts are found by a key, while phrases are found
 * by their English wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { enchantRolls, immortalAttributes, immortalItems, immortalTemplates } from './sample.ts';

/**
 * Both languages carry the same keys, and the braces are filled in the order of the arguments:
 * immortal_each with 1 reads "1 a roll". A translation therefore has to keep the number and order
 * of its braces.
 */
const texts = defineTexts({
  en_us: {
    immortal_suit: 'Immortal Suit',
    immortal_merge: 'Merge',
    immortal_step: 'Step',
    immortal_steps: 'Steps',
    immortal_enchant: 'Enchant',
    immortal_master: 'Merge Master Lv.{}',
    immortal_master_gives: 'It strikes along with you, harder with each grade.',
    immortal_master_next: 'All parts at grade {}: {}/{}',
    immortal_master_grade: 'Grade {}',
    immortal_place: 'Place {}',
    immortal_empty: 'Empty',
    immortal_any: 'Any',
    immortal_quality: 'Quality',
    immortal_attribute: 'Attribute',
    immortal_rolls: 'Rolls',
    immortal_each: '{} a roll',
    immortal_skip: 'Show All',
  },
  de_de: {
    immortal_suit: 'Rüstung der Unsterblichen',
    immortal_merge: 'Verschmelzen',
    immortal_step: 'Schritt',
    immortal_steps: 'Schritte',
    immortal_enchant: 'Verzaubern',
    immortal_master: 'Schmelzmeister St. {}',
    immortal_master_gives: 'Er schlägt mit dir zu, mit jedem Grad härter.',
    immortal_master_next: 'Alle Teile auf Grad {}: {}/{}',
    immortal_master_grade: 'Grad {}',
    immortal_place: 'Platz {}',
    immortal_empty: 'Leer',
    immortal_any: 'Beliebig',
    immortal_quality: 'Qualität',
    immortal_attribute: 'Wert',
    immortal_rolls: 'Würfe',
    immortal_each: '{} je Wurf',
    immortal_skip: 'Alles zeigen',
  },
});

/**
 * Merges the keys above into the shared interface, so that a key added there is known to the type
 * checker without a second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Each key is the English phrase itself, letter for letter. Changing the wording where a phrase is
 * used means changing it here too, or the German no longer matches it. Braces count as part of the
 * key.
 */
const de_de = {
  'Raise a part of the immortal suit': 'Erhöhe ein Teil der Rüstung der Unsterblichen',
  'Feather Fan': 'Federfächer',
  'Moon Hood': 'Mondkapuze',
  'Cloud Robe': 'Wolkenrobe',
  'Star Cloak': 'Sternenumhang',
  'Lotus Shoes': 'Lotusschuhe',
  'Jade Brush': 'Jadepinsel',
  'Silk Ribbon': 'Seidenband',
  'Dew Necklace': 'Taukette',
  'Swirling Ring': 'Wirbelring',
  'Sun Orb': 'Sonnenkugel',
  'Merge Master': 'Schmelzmeister',
  'Step Master': 'Schrittmeister',
  'Attack +{}, HP +{}': 'Angriff +{}, Leben +{}',
  'Attack +{}, HP +{}, bosses +{}%': 'Angriff +{}, Leben +{}, Bosse +{}%',
  'Attack +{}, HP +{}, suit blow +{}%': 'Angriff +{}, Leben +{}, Hieb +{}%',
  'Attack +{}, HP +{}, life cut +{}%': 'Angriff +{}, Leben +{}, Schnitt +{}%',
  'Attack +{}, HP +{}, last blow +{}%': 'Angriff +{}, Leben +{}, Gnadenstoß +{}%',
  'Cloud Silk': 'Wolkenseide',
  'Heaven Dew': 'Himmelstau',
  'Enchanting Stone': 'Zauberstein',
  'Spun on windless mornings, high above the last village.':
    'An windstillen Morgen gesponnen, hoch über dem letzten Dorf.',
  'It never dries, and it never wets anything.': 'Er trocknet nie, und er macht nichts nass.',
  'Nobody knows beforehand what it is going to say.': 'Niemand weiß vorher, was er sagen wird.',
};

/**
 * The template tables are filled from the sample data under the names of their tables, and the
 * German phrases are passed under their language code.
 */
export default defineContent({
  templates: {
    upgradetemp: immortalTemplates,
    attrtemp: immortalAttributes,
    itemtemp: immortalItems,
    randomtemp: enchantRolls,
  },
  config: { XIAN_SUIT_COND: [3, 8, 15, 25] },
  texts,
  phrases: { de_de },
});
