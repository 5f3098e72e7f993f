/*
 * Contributes the English and German texts for the two sales and the god pack, and sets chapter 8
 * for the flash sale button in the top bar. The keys of the texts also become part of the TextKeys
 * type.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { TopButtonType } from '#core/tables/TopButtonType';

/** Whoever recharges for the first time should not meet all sales at once. */
const FROM_CHAPTER = 8;

/**
 * world.ts puts some of these keys together from the name of a sale, such as flash_eve plus _desc,
 * so a search for the whole key does not find that use.
 */
const texts = defineTexts({
  en_us: {
    flash_entry: 'Flash',
    flash_sale_name: 'Thunder Sale',
    flash_sale_desc: 'What you recharge before the storm is over counts for every pack.',
    flash_eve_name: 'Last Lightning',
    flash_eve_desc: 'Larger packs for those who stay until the end.',
    god_pack: 'God Pack',
    god_cards: 'All time cards that you lack, with all their goods',
    god_bought: 'The cards are yours',
    god_choice: 'One or All?',
  },
  de_de: {
    flash_entry: 'Blitz',
    flash_sale_name: 'Donnerverkauf',
    flash_sale_desc: 'Was du auflädst, ehe das Gewitter vorbei ist, zählt für jedes Paket.',
    flash_eve_name: 'Letzter Blitz',
    flash_eve_desc: 'Größere Pakete für alle, die bis zum Schluss bleiben.',
    god_pack: 'Götter',
    god_cards: 'Alle Zeitkarten, die dir fehlen, mit allem, was sie bringen',
    god_bought: 'Die Karten gehören dir',
    god_choice: 'Eine oder alle?',
  },
});

/**
 * Merges the keys into the shared type; this has no effect at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  constants: {
    StaticData: { TOPTOOL_BAR_CONF: { [TopButtonType.FLASH_SALE]: { chapter: FROM_CHAPTER } } },
  },
});
