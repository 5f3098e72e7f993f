/*
 * Contributes the texts of the game master's panel in English and German, and the letter that goes
 * with mailed goods. The gm_ask texts name the fields of a form, since the server puts their keys
 * into the places of its scripts.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters, lettersInGerman } from './sample/letter.ts';

const texts = defineTexts({
  en_us: {
    gm_no_quotes: "A value can't hold a quote",
    gm_search: 'Goods by name or number…',
    gm_chapter: 'Go to a chapter',
    gm_level: 'Rise to a level',
    gm_vip: 'Take a VIP grade',
    gm_goods: 'Get goods',
    gm_mail: 'Mail goods',
    gm_ask_chapter: 'Chapter',
    gm_ask_level: 'Level',
    gm_ask_vip: 'VIP grade',
    gm_ask_goods: 'Goods',
    gm_ask_count: 'How many',
    gm_ask_player: 'To player no.',
  },
  de_de: {
    gm_no_quotes: 'Ein Wert darf kein Anführungszeichen enthalten',
    gm_search: 'Waren nach Name oder Nummer …',
    gm_chapter: 'In ein Kapitel gehen',
    gm_level: 'Eine Stufe erreichen',
    gm_vip: 'VIP-Grad annehmen',
    gm_goods: 'Waren holen',
    gm_mail: 'Waren verschicken',
    gm_ask_chapter: 'Kapitel',
    gm_ask_level: 'Stufe',
    gm_ask_vip: 'VIP-Grad',
    gm_ask_goods: 'Waren',
    gm_ask_count: 'Wie viele',
    gm_ask_player: 'An Spieler Nr.',
  },
});

/**
 * Adds the keys above to the known text keys by type, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The letters are templates in English, and the phrases give the German for each English text.
 */
export default defineContent({
  templates: { noticetemp: letters },
  phrases: { de_de: lettersInGerman },
  texts,
});
