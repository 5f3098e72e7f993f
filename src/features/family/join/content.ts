/*
 * Supplies the English and German texts for finding and founding a family. Both languages carry
 * the same keys, which the tabs, skins and views use to look them up.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    family_doors: 'Families',
    family_doors_name: 'Find a Home',
    family_find: 'Join one',
    family_found: 'Found one',
    family_found_words: 'A name over the door, and it is yours. Others will come by themselves.',
    family_found_now: 'Found the family',
    family_is_asked: 'Asked',
    family_go_home: 'Go home',
    family_none: 'No family takes members now',
  },
  de_de: {
    family_doors: 'Familien',
    family_doors_name: 'Finde ein Zuhause',
    family_find: 'Beitreten',
    family_found: 'Gründen',
    family_found_words: 'Ein Name über der Tür, und sie ist deine. Andere kommen von selbst.',
    family_found_now: 'Familie gründen',
    family_is_asked: 'Angefragt',
    family_go_home: 'Nach Hause',
    family_none: 'Gerade nimmt keine Familie Mitglieder auf',
  },
});

/**
 * Merges the keys into the shared type. They are derived from the texts, so a new key needs no
 * second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
