/*
 * Gathers what the god pets contribute as content: interface texts in two languages, skill
 * templates, the power constant, pictures and German phrases. The texts are defined first, because
 * their type also feeds the global list of text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { godPhrases, godPictures, godSkills, POWER_TO_MERGE } from './sample.ts';

/**
 * Both languages hold the same keys. Each `{}` takes the next argument, and `{pet|pets}` picks its
 * form by number: 1 gives "Asleep until 1 pet works for it", 3 gives "Asleep until 3 pets work for
 * it".
 */
const texts = defineTexts({
  en_us: {
    godpets_work: 'Work',
    godpets_master: 'Master {}',
    godpets_bonus: 'Pet Attack +{}%',
    godpets_first_bonus: 'Grade 1: Pet Attack +{}%',
    godpets_asleep: 'Asleep until {} {pet|pets} {works|work} for it',
    godpets_working: '{} of {} {pet|pets} at work to wake the skill',
    godpets_awake: '{} {pet|pets} at work: the skill is awake',
    godpets_work_power: 'Power at work',
    godpets_pick: 'Tap a pet to send it to work, or to call it back',
    godpets_merged: 'Merged with {}',
  },
  de_de: {
    godpets_work: 'Arbeit',
    godpets_master: 'Meister {}',
    godpets_bonus: 'Tierangriff +{}%',
    godpets_asleep: 'Schläft, bis {} {Tier|Tiere} dafür {arbeitet|arbeiten}',
    godpets_working: '{} von {} {Tier|Tieren} arbeiten, um die Kunst zu wecken',
    godpets_awake: '{} {Tier|Tiere} {arbeitet|arbeiten}: Die Kunst ist wach',
    godpets_first_bonus: 'Grad 1: Tierangriff +{}%',
    godpets_work_power: 'Kraft der Arbeiter',
    godpets_pick: 'Tippe ein Tier an, damit es arbeitet oder zurückkommt',
    godpets_merged: 'Vereint mit: {}',
  },
});

/**
 * Adds the keys to the shared interface, so a key renamed above also changes what the type checker
 * knows.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { upgradetemp: godSkills },
  constants: { StaticData: { GOD_PET_LIMIECAP: POWER_TO_MERGE } },
  pictures: godPictures,
  phrases: { de_de: godPhrases },
});
