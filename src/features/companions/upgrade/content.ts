/*
 * Brings together what this feature adds to the game's content: sample templates and pictures, its
 * texts in two languages, and German phrases. The texts are defined first, because their keys also
 * widen the type of the known text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { germanPhrases } from './phrases_de.ts';
import { pictures, templates } from './sample.ts';

/**
 * Both languages carry the same keys. Each `{}` takes the next value passed to
 * `Language.getString`, so the order of values matters: the next fetter gets the stars held and
 * then those needed, as in 5/8. The braces with a bar offer the singular and the plural. A
 * translation has to keep the same places in the same order.
 */
const texts = defineTexts({
  en_us: {
    companions_looks: 'Looks',
    companions_first: 'Still asleep',
    companions_first_way: 'Tap "Looks" to activate it',
    companions_bond: 'Life Bond',
    companions_bonds: 'Bond {}/{}',
    companions_study: 'Study',
    companions_pack: 'Pack',
    companions_goal: 'Goal',
    companions_fetter: 'Bond {}',
    companions_next_fetter: 'Next bond: {}/{} {star|stars}',
    companions_need_stars: 'Raise more stars first',
    companions_need_level: 'The companion needs level {}',
    companions_all_others: 'All others',
    companions_learn_others: 'Comes once all other skills are learnt',
    companions_fights_43: '{} strikes together with you, whoever it is.',
    companions_fights_47: '{} follows you, and bites whomever you hit.',
    companions_fights_91: '{} burns your foes while you fight.',
    companions_fights_124: '{} flies ahead of you and cuts down what stands in the way.',
    companions_fights_157: '{} floats at your shoulder, and now and then its light strikes your foes.',
  },
  de_de: {
    companions_looks: 'Gewand',
    companions_first: 'Schläft noch',
    companions_first_way: 'Zum Aktivieren tippe auf „Gewand“',
    companions_bond: 'Lebensbund',
    companions_bonds: 'Bund {}/{}',
    companions_study: 'Lehre',
    companions_pack: 'Paket',
    companions_goal: 'Ziel',
    companions_fetter: 'Bund {}',
    companions_next_fetter: 'Nächster Bund: {}/{} {Stern|Sterne}',
    companions_need_stars: 'Erhöhe zuerst mehr Sterne',
    companions_need_level: 'Der Gefährte braucht Stufe {}',
    companions_all_others: 'Alle',
    companions_learn_others: 'Kommt, sobald alle anderen Künste gelernt sind',
    companions_fights_43: '{} schlägt mit dir zu, wer es auch sei.',
    companions_fights_47: '{} folgt dir und beißt, wen du triffst.',
    companions_fights_91: '{} verbrennt deine Gegner, während du kämpfst.',
    companions_fights_124: '{} fliegt dir voraus und schneidet nieder, was im Weg steht.',
    companions_fights_157: '{} schwebt an deiner Schulter, und ab und zu trifft sein Licht deine Gegner.',
  },
});

/**
 * The keys are taken from `texts` itself, so a new text is known to the type checker without a
 * second list to keep in step.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * `phrases` is apart from `texts`: it has German alone, and adds no keys to the type above.
 */
export default defineContent({
  templates,
  pictures,
  texts,
  phrases: { de_de: germanPhrases },
});
