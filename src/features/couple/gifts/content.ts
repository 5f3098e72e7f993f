/*
 * Supplies the wording of the couples' gifts in two languages and the goods inside each gift. The
 * goods are rows of template id and count, joined into one text per gift and filed under the key
 * that giftKey builds. The server looks them up by the same key when it hands a gift out.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { silkOf } from '../../character/fashion/sample/fashions.ts';
import { LOTUS, THREAD } from '../ring/sample.ts';
import { COINS, keepsakeOf, PETALS } from '../tokens/sample.ts';
import { giftKey } from './marryGift.ts';

const texts = defineTexts({
  en_us: {
    marry_entry: 'Vows',
    marry_title: 'For the Two of You',
    marry_brings: 'This gift holds',
    marry_charged: 'Recharged so far: {} of {}',
    marry_or_jade: 'Recharged {} of {}, or hold {} Jade',
    marry_early: 'This gift is not open to you yet',
  },
  de_de: {
    marry_entry: 'Gelübde',
    marry_title: 'Für euch zwei',
    marry_brings: 'Dieses Geschenk enthält',
    marry_charged: 'Bisher aufgeladen: {} von {}',
    marry_or_jade: '{} von {} aufgeladen, oder besitze {} Jade',
    marry_early: 'Dieses Geschenk steht dir noch nicht offen',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** The fashions of couples, and how much silk they take. */
const [SWALLOWS, RED_THREAD] = [14, 15];
const [KNOT, UMBRELLA, FAN] = [1, 2, 3];

/**
 * The order is binding: a gift's index here, counted from 0, is also its tier and its bit in the
 * mask of taken gifts.
 */
const gifts: readonly (readonly [tid: number, count: number])[][] = [
  [
    [LOTUS, 10],
    [THREAD, 10],
    [PETALS, 20],
    [COINS, 40],
  ],
  [
    [silkOf(SWALLOWS), 7],
    [keepsakeOf(KNOT), 3],
    [keepsakeOf(UMBRELLA), 1],
    [LOTUS, 30],
  ],
  [
    [silkOf(RED_THREAD), 8],
    [keepsakeOf(FAN), 3],
    [StaticData.TID_JADE_ID, 500],
    [COINS, 200],
  ],
];

/**
 * Place 0 becomes marry_gift_1, with a comma between id and count and a bar between goods.
 */
export default defineContent({
  templates: {
    previewtemp: Object.fromEntries(
      gifts.map((goods, place) => [giftKey(place), goods.map((one) => one.join(',')).join('|')]),
    ),
  },
  texts,
});
