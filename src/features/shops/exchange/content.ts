/*
 * Supplies the data of the exchange shops: their goods, the points item, the chapter from which
 * they open, hints on where the money comes from, and texts in two languages. Everything is
 * gathered in the one defineContent call at the end. Interface texts are found by key, while item
 * names and hints are translated by their English wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { anyBoss } from '#content/outputs';
import { SHOP_POINTS } from '#core/goods/money';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';
import { exchangeGoods, MOON_SAND, STAR_SAND } from './sample.ts';

/** Nobody has the money of these shops earlier. */
const FROM_CHAPTER = 15;

/**
 * Both languages carry the same keys. A `{}` is the place for a value given with the key, such as
 * the realm in `exchange_realm`, so a translation has to keep it.
 */
const texts = defineTexts({
  en_us: {
    exchange_title: 'Exchange',
    exchange_heaven: 'Heaven',
    exchange_gods: 'Gods',
    exchange_gods_name: 'Moon Counter',
    exchange_points: 'Points',
    exchange_offers: 'Only for a short time',
    exchange_realm: 'From realm {}',
    exchange_points_name: 'Merit Counter',
    exchange_points_charge: 'Each {} that you recharge is worth one, too.',
    exchange_points_desc:
      'Each boss beaten is worth a point. When the week ends, the rest is exchanged for you and comes by mail.',
  },
  de_de: {
    exchange_title: 'Tausch',
    exchange_heaven: 'Himmel',
    exchange_gods: 'Götter',
    exchange_gods_name: 'Mondtheke',
    exchange_points: 'Punkte',
    exchange_offers: 'Nur für kurze Zeit',
    exchange_realm: 'Ab Reich {}',
    exchange_points_name: 'Verdiensttheke',
    exchange_points_charge: 'Auch je {}, die du auflädst, bringen einen.',
    exchange_points_desc:
      'Jeder besiegte Boss bringt einen Punkt. Am Ende der Woche wird der Rest für dich getauscht und kommt per Post.',
  },
});

/**
 * The keys are derived from the texts above, so a new one needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Keyed by the id of the goods. Moon sand has a description but no `way`, unlike the other two.
 */
const outputs: Record<number, Output> = {
  [STAR_SAND]: { desc: 'Bosses leave it while the Heavenly Shop is open', way: [anyBoss(5)] },
  [MOON_SAND]: { desc: 'Bosses of later chapters leave it' },
  [SHOP_POINTS]: { desc: 'Each boss beaten is worth a point', way: [anyBoss(5)] },
};

/**
 * The English sentence itself is the key. Whoever rewords a hint in `outputs`, or the name or
 * description of the points item, must change the key here as well, or the German no longer
 * matches it.
 */
const de_de = {
  'Merit Points': 'Verdienstpunkte',
  'The clerk adds them up twice, and smiles both times.':
    'Der Schreiber zählt sie zweimal zusammen und lächelt beide Male.',
  'Bosses leave it while the Heavenly Shop is open':
    'Bosse hinterlassen ihn, solange der Himmelsladen offen ist',
  'Bosses of later chapters leave it': 'Bosse späterer Kapitel hinterlassen ihn',
  'Each boss beaten is worth a point': 'Jeder besiegte Boss ist einen Punkt wert',
};

/**
 * FROM_CHAPTER goes to both the frame and its button in the top bar, so that the two open in the
 * same chapter.
 */
export default defineContent({
  templates: {
    shoptemp: exchangeGoods,
    itemtemp: [
      {
        tid: SHOP_POINTS,
        name: 'Merit Points',
        icon: 'abacus',
        qua: 5,
        desc: 'The clerk adds them up twice, and smiles both times.',
      },
    ],
  },
  constants: {
    StaticData: {
      FRAME_CHAPTER_CHECK: { [UIConst.EXCHANGESHOP]: FROM_CHAPTER },
      TOPTOOL_BAR_CONF: { [TopButtonType.EXCHANGE_SHOP]: { chapter: FROM_CHAPTER } },
    },
  },
  json: { output_json: outputs },
  texts,
  phrases: { de_de },
});
