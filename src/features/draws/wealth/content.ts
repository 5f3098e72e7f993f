/*
 * Gathers what the dish contributes as content: its texts in two languages, the explanation of its
 * chances, the keeper's letter and the previews of prizes. The percentages are calculated from the
 * sample's weights when the module loads, so the explanation follows a change of weights.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';
import { letters } from './notices.ts';
import { greatRates, previews } from './sample.ts';

/**
 * In dish_gold the first value is the number of draws and the second the price; both languages
 * keep that order.
 */
const texts = defineTexts({
  en_us: {
    dish_entry: 'Riches',
    dish_title: 'The Dish of Wealth',
    dish_pool_1: 'Sky of Stars',
    dish_pool_2: 'Sky of Moons',
    dish_pool_3: 'Sky of Suns',
    dish_stars: 'Stars',
    dish_gold: 'Draw {} {time|times} for {} Gold?',
    dish_ticket: 'Ticket ×{}',
    dish_moons: 'Moons',
    dish_suns: 'Suns',
  },
  de_de: {
    dish_entry: 'Reichtum',
    dish_title: 'Die Schale des Reichtums',
    dish_pool_1: 'Sternenhimmel',
    dish_pool_2: 'Mondhimmel',
    dish_pool_3: 'Sonnenhimmel',
    dish_stars: 'Sterne',
    dish_gold: '{}-mal für {} Gold ziehen?',
    dish_ticket: 'Los ×{}',
    dish_moons: 'Monde',
    dish_suns: 'Sonnen',
  },
});

/**
 * Lets the compiler accept these keys wherever a text key is asked for; it has no effect at run
 * time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const rates = [HelpType.RATE_SHOW1, HelpType.RATE_SHOW2, HelpType.RATE_SHOW3];
/**
 * In the order of the prize list. The weights add up to 91, so 3 and 6 become 3.3 and 6.6.
 */
const [first, second] = greatRates();
/**
 * Puts one and the same text under all three help types.
 */
const explained = (text: string) => Object.fromEntries(rates.map((type) => [type, text]));

export default defineContent({
  texts,
  json: {
    desc_json: explained(
      `Each level has two great prizes: ${first}% and ${second}% of the first draws of a week bring them, and up to twice as many of the later ones. With the second one the next level begins.`,
    ),
    'desc_json@de_de': explained(
      `Jede Stufe hat zwei große Preise: ${first}% und ${second}% der ersten Züge einer Woche bringen sie, und bis zu doppelt so viele der späteren. Mit dem zweiten beginnt die nächste Stufe.`,
    ),
  },
  templates: { noticetemp: letters, previewtemp: previews },
  phrases: {
    de_de: {
      'Draw a prize from the Dish': 'Zieh einen Preis aus der Schale',
      'From the keeper of the dish': 'Vom Hüter der Schale',
      'The week is over, and the bronze still hums. You took place {0} under one of its skies. This comes with it.':
        'Die Woche ist um, und die Bronze summt noch. Unter einem ihrer Himmel bist du auf Platz {0}. Das hier kommt damit.',
    },
  },
});
