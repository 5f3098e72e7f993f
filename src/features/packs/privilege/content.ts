/*
 * Supplies the texts of the pass in English and German, and the chapter from which its button in
 * the top bar appears. Both languages carry the same keys, so a new text belongs in each of them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { TopButtonType } from '#core/tables/TopButtonType';

/** Before, there is enough to do. */
const FROM_CHAPTER = 15;

const texts = defineTexts({
  en_us: {
    pass_entry: 'Pass',
    pass_name: 'Pass of the Five Days',
    pass_tasks: 'Tasks',
    pass_rewards: 'Owners',
    pass_get: 'Get the pass',
    pass_owned: 'The pass is yours',
    pass_group_1: 'With the Sword',
    pass_group_2: 'At the Anvil',
    pass_group_3: 'Over the Books',
    pass_bosses: 'Beat bosses',
    pass_forge: 'Strengthen your gear',
    pass_skills: 'Raise your skills',
  },
  de_de: {
    pass_entry: 'Pass',
    pass_name: 'Pass der fünf Tage',
    pass_tasks: 'Aufgaben',
    pass_rewards: 'Für Besitzer',
    pass_get: 'Zum Pass',
    pass_owned: 'Der Pass gehört dir',
    pass_group_1: 'Mit dem Schwert',
    pass_group_2: 'Am Amboss',
    pass_group_3: 'Über den Büchern',
    pass_bosses: 'Besiege Bosse',
    pass_forge: 'Verstärke deine Rüstung',
    pass_skills: 'Steigere deine Künste',
  },
});

/**
 * Adds the keys above to the known text keys, so that a misspelt key fails in the type check. The
 * `pass_group_` keys end in the group number that the task rows append.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  constants: {
    StaticData: { TOPTOOL_BAR_CONF: { [TopButtonType.PRIVILEGE_BUY]: { chapter: FROM_CHAPTER } } },
  },
});
