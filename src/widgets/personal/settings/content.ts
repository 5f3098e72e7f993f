/*
 * Supplies the captions of the settings in English and German, and adds their keys to the type of
 * all text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages carry the same keys, so a new caption has to be entered twice.
 */
const texts = defineTexts({
  en_us: {
    settings_looks: 'Looks',
    settings_rename: 'Rename',
    settings_sex: 'Character',
    settings_man: 'Man',
    settings_woman: 'Woman',
    settings_effects: 'Battle effects',
    settings_emblem: 'Emblems on cards',
    settings_auto: 'Release the great art by itself',
    settings_rest: 'Rest the screen while I am away',
    settings_teams: 'Ask me before I join a team',
    settings_bulletin: 'Notices',
    settings_news: "What's New",
    settings_credits: 'Credits',
  },
  de_de: {
    settings_looks: 'Aussehen',
    settings_rename: 'Umbenennen',
    settings_sex: 'Figur',
    settings_man: 'Mann',
    settings_woman: 'Frau',
    settings_effects: 'Kampfeffekte',
    settings_emblem: 'Abzeichen auf Karten',
    settings_auto: 'Große Kunst von selbst entfesseln',
    settings_rest: 'Bildschirm schonen, wenn ich weg bin',
    settings_teams: 'Vor einem Gruppenbeitritt fragen',
    settings_bulletin: 'Aushang',
    settings_news: 'Neuigkeiten',
    settings_credits: 'Mitwirkende',
  },
});

/**
 * Merges the keys into TextKeys. They are derived from texts, so a key added or renamed there is
 * known to the type checker without a second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
