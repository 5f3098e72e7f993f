/*
 * Declares the static data of the festival: interface texts in two languages, the coin as an item,
 * where it comes from, and the chapter from which the entry and both frames open. The coin's id
 * and the chapter come from the sample, so the item and the unlock rules use the same values as
 * the rest of the feature.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';
import { DIAL_FRAME } from './activities.ts';
import { CHAPTER, COIN } from './sample.ts';

const texts = defineTexts({
  en_us: {
    qixi_entry: 'Magpies',
    qixi_dial: 'Magpie Bridge',
    qixi_shop: 'Shop Under the Bridge',
    qixi_to_shop: 'To the Shop',
  },
  de_de: {
    qixi_entry: 'Elstern',
    qixi_dial: 'Elsternbrücke',
    qixi_shop: 'Laden unter der Brücke',
    qixi_to_shop: 'Zum Laden',
  },
});

/**
 * Merging the keys lets the type checker accept these texts wherever a text key is asked for.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Serves as the description and as the key of its German phrase, so both must stay the same
 * string.
 */
const WAY = 'Comes with each draw on the bridge of magpies';
const output: Output = { desc: WAY, way: [{ name: 'Magpie Bridge', frame: DIAL_FRAME, chapter: CHAPTER }] };

export default defineContent({
  texts,
  templates: {
    itemtemp: [
      {
        tid: COIN,
        name: 'Festival Coin',
        icon: 'coins',
        qua: 5,
        desc: 'A magpie has carried it in its beak all the way.',
      },
    ],
  },
  json: { output_json: { [COIN]: output } },
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { qixi_dial: { chapter: CHAPTER } },
      FRAME_CHAPTER_CHECK: { [DIAL_FRAME]: CHAPTER, [UIConst.QIXI_SHOP]: CHAPTER },
    },
  },
  phrases: {
    de_de: {
      'Festival Coin': 'Festmünze',
      'A magpie has carried it in its beak all the way.':
        'Eine Elster hat sie den ganzen Weg im Schnabel getragen.',
      'Magpie Bridge': 'Elsternbrücke',
      [WAY]: 'Gibt es zu jeder Ziehung auf der Elsternbrücke',
    },
  },
});
