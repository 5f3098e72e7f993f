/*
 * Declares the texts, the brand tasks and the constants that this festival adds to the game. The
 * texts have the same keys in both languages, and these keys are merged into `TextKeys`, so that
 * the type of text keys knows them. `CHAPTER` serves both the button in the top bar and the frame
 * behind it, which keeps the two on the same condition.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { TopButtonType } from '#core/tables/TopButtonType';
import { brandTasks, CHAPTER } from './sample.ts';

/**
 * A `{}` takes the next argument: `brand_points` with 20 and 20 reads "Points: 20. A card takes
 * 20". The number in `festival_group_10` is the `group` of the mice in `activities.ts`, so the two
 * change together.
 */
const texts = defineTexts({
  en_us: {
    mice_entry: 'Mice',
    festival_group_10: 'Market of the Mice',
    mice_days: 'Crumbs',
    mice_days_rules: 'The mice put something out every evening. By morning it is gone.',
    mice_over: 'Gone',
    mice_exchange: 'Swap',
    mice_exchange_rules: 'Mice have no use for money. They know what they like.',
    mouse_bless: 'Granary',
    mouse_bless_rules: 'The fuller the granary, the more the old mouse gives away.',
    brand_entry: 'Flip',
    brand_title: 'Cards of the Mice',
    brand_rules: 'Tasks bring points, and these turn a card over. Each prize lies here once.',
    brand_points: 'Points: {}. A card takes {}',
    brand_short: 'A card takes {} {point|points}',
  },
  de_de: {
    mice_entry: 'Mäuse',
    festival_group_10: 'Markt der Mäuse',
    mice_days: 'Krümel',
    mice_days_rules: 'Die Mäuse stellen jeden Abend etwas hinaus. Am Morgen ist es weg.',
    mice_over: 'Weg',
    mice_exchange: 'Tausch',
    mice_exchange_rules: 'Mäuse können mit Geld nichts anfangen. Sie wissen, was sie mögen.',
    mouse_bless: 'Speicher',
    mouse_bless_rules: 'Je voller der Speicher, desto mehr verschenkt die alte Maus.',
    brand_entry: 'Wenden',
    brand_title: 'Karten der Mäuse',
    brand_rules: 'Aufgaben bringen Punkte, und diese decken eine Karte auf. Jeder Preis liegt hier einmal.',
    brand_points: 'Punkte: {}. Eine Karte kostet {}',
    brand_short: 'Eine Karte kostet {} {Punkt|Punkte}',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * `phrases` is keyed by the English sentence itself, not by a text key, so a changed wording needs
 * the same change here to keep its German.
 */
export default defineContent({
  templates: { tasktemp: brandTasks },
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { [TopButtonType.TURN_BRAND]: { chapter: CHAPTER } },
      FRAME_CHAPTER_CHECK: { TurnBrandFrame: CHAPTER },
    },
  },
  texts,
  phrases: {
    de_de: {
      'Win 5 boss fights for the mice': 'Gewinne 5 Bosskämpfe für die Mäuse',
      'Beat 200 monsters for the mice': 'Besiege 200 Monster für die Mäuse',
      'Smelt 15 pieces of gear for the mice': 'Schmilz 15 Ausrüstungsteile für die Mäuse ein',
      'Say hello to somebody': 'Sag jemandem Hallo',
    },
  },
});
