/*
 * Brings the words of the feast in two languages and the chapter from which it can be reached. The
 * keys of the texts are added to the game's type of known text keys, so the entry's label and the
 * frame's title are checked when the code is compiled. The chapter is stored twice, once for the
 * button and once for the frame, under the same names that the feature uses for them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { TopButtonType } from '#core/tables/TopButtonType';

/**
 * Both languages carry the same keys; a new text belongs in each of them.
 */
const texts = defineTexts({
  en_us: {
    together_entry: 'Banquet',
    together_title: 'Feast for All',
    together_table: 'Long Table',
    together_market: 'Market',
    together_baskets: 'Baskets',
    together_baskets_desc: 'For those who stay at home. There are only a few of each.',
    together_tea: 'Tea',
    together_dumplings: 'Dumplings',
    together_peach: 'Peaches',
    together_honey: 'Honey',
    together_mooncake: 'Mooncakes',
    together_wine: 'The Big Jug',
    together_cabbage: 'Cabbages',
    together_fish: 'A Bucket of Fish',
    together_pumpkin: 'The Heaviest Pumpkin',
    together_pot: 'A Pot for Everything',
    together_duck: 'A Duck with an Opinion',
    together_rabbit: 'Not for Sale, Actually',
    together_basket_tools: "Mender's Basket",
    together_basket_friends: "Companions' Basket",
    together_basket_stars: "Stargazer's Basket",
  },
  de_de: {
    together_entry: 'Bankett',
    together_title: 'Festmahl für alle',
    together_table: 'Lange Tafel',
    together_market: 'Markt',
    together_baskets: 'Körbe',
    together_baskets_desc: 'Für alle, die zu Hause bleiben. Von jedem gibt es nur wenige.',
    together_tea: 'Tee',
    together_dumplings: 'Teigtaschen',
    together_peach: 'Pfirsiche',
    together_honey: 'Honig',
    together_mooncake: 'Mondkuchen',
    together_wine: 'Der große Krug',
    together_cabbage: 'Kohlköpfe',
    together_fish: 'Ein Eimer Fisch',
    together_pumpkin: 'Der schwerste Kürbis',
    together_pot: 'Ein Topf für alles',
    together_duck: 'Eine Ente mit Meinung',
    together_rabbit: 'Eigentlich unverkäuflich',
    together_basket_tools: 'Flickkorb',
    together_basket_friends: 'Gefährtenkorb',
    together_basket_stars: 'Sternguckerkorb',
  },
});

/**
 * Derived from the texts above, so a key that is added or renamed there needs no change here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * One number for both settings, so that the button and the frame behind it cannot drift apart.
 */
const CHAPTER = 12;

export default defineContent({
  texts,
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { [TopButtonType.ALL_TOGETHER_GIFT]: { chapter: CHAPTER } },
      FRAME_CHAPTER_CHECK: { AllTogetherFrame: CHAPTER },
    },
  },
});
