/*
 * Gives the side columns their words in English and German, under the same keys in both languages.
 * The type of the table also feeds the shared text keys, so no second list of names has to be kept
 * in step by hand.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    left_flash_sale: 'Sale',
    left_hijacking: 'Hijacking',
    left_turnup: 'Realm',
    right_arena: 'Arena',
    right_bosses: 'Bosses',
    right_copies: 'Trials',
    right_cross_craft: 'Mines',
    right_monster_camp: 'Camp',
    right_realm_boss: 'A boss of the realms is back',
    right_rebirth_boss: 'A boss of your rebirth is back',
    right_share: 'Share',
  },
  de_de: {
    left_flash_sale: 'Aktion',
    left_hijacking: 'Überfall',
    left_turnup: 'Reich',
    right_arena: 'Arena',
    right_bosses: 'Bosse',
    right_copies: 'Prüfungen',
    right_cross_craft: 'Minen',
    right_monster_camp: 'Lager',
    right_realm_boss: 'Ein Boss der Reiche ist zurück',
    right_rebirth_boss: 'Ein Boss deiner Wiedergeburt ist zurück',
    right_share: 'Teilen',
  },
});

/**
 * Merged by declaration: KeysOf derives the keys from the table itself.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
