/*
 * Gathers what the seasonal draws add to the game's content: names and rules in two languages, the
 * letters sent after a race, and the rewards for points. Rewards are made by `ladder`, which
 * repeats one set of steps for each draw with that draw's own tickets.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { notices } from './notices.ts';

/**
 * Both languages carry the same keys. The English ones also feed the type below.
 */
const texts = defineTexts({
  en_us: {
    festival_group_6: 'Fair of Seasons',
    season_autumn: 'Autumn Trail',
    season_autumn_rules: 'Where the deer stops, something lies under the leaves.',
    season_autumn_ranks: 'Best trackers',
    season_fair: 'Seasons',
    season_mill: 'Mill of Plenty',
    season_mill_rules: 'The ox pulls, the wheel turns, and one bucket is yours.',
    season_spring: 'Tree of Spring',
    season_spring_rules: 'The crane knows on which branch a prize hangs.',
    season_spring_ranks: 'Best friends of the crane',
  },
  de_de: {
    festival_group_6: 'Markt der Jahreszeiten',
    season_autumn: 'Herbstpfad',
    season_autumn_rules: 'Wo der Hirsch stehen bleibt, liegt etwas unter den Blättern.',
    season_autumn_ranks: 'Die besten Fährtenleser',
    season_fair: 'Jahrmarkt',
    season_mill: 'Mühle der Fülle',
    season_mill_rules: 'Der Ochse zieht, das Rad dreht sich, und ein Eimer gehört dir.',
    season_spring: 'Frühlingsbaum',
    season_spring_rules: 'Der Kranich weiß, an welchem Ast ein Preis hängt.',
    season_spring_ranks: 'Die besten Freunde des Kranichs',
  },
});

/**
 * Adds the keys to the known text keys, so that a misspelt one is caught when types are checked.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The goods that come on top of the tickets; they are the same for all three draws.
 */
const { TID_GOODS_2, ENCHANT_STONE, TID_STAR_1, EUQIP_EVO } = Known;

/** What so many points bring: tickets, and something more each time. */
const ladder = (key: number, ticket: number): Record<string, string> =>
  Object.fromEntries(
    [
      [50, 3, `${TID_GOODS_2},40`],
      [100, 5, `${ENCHANT_STONE},4`],
      [200, 8, `${TID_STAR_1},2`],
      [500, 15, `${EUQIP_EVO},6`],
      [1000, 30, `${TID_STAR_1},8`],
    ].map(([need, tickets, goods]) => [`${key}_${need}`, `${ticket},${tickets}|${goods}`]),
  );

/**
 * The first number of each `ladder` must equal `preview` in that draw's rules, and the ticket its
 * `ticket`. For 62 the first step becomes the key 62_50 with three tickets and 40 of TID_GOODS_2.
 * The phrases are keyed by the English sentences of notices.ts, so a sentence changed there has to
 * change here too, letter for letter, with its {0} for the place.
 */
export default defineContent({
  texts,
  templates: {
    noticetemp: notices,
    previewtemp: {
      ...ladder(62, Known.TID_304201601),
      ...ladder(61, Known.TID_303901601),
      ...ladder(102, Known.TID_GOODS_13),
    },
  },
  phrases: {
    de_de: {
      'The fair of seasons': 'Der Markt der Jahreszeiten',
      'The stalls are closed, and yours is place {0} among all who drew there. This comes with it.':
        'Die Stände sind zu, und unter allen, die dort gezogen haben, gehört dir Platz {0}. Das hier kommt damit.',
      'The stalls are closed, and your server is number {0} of all that drew there. Everybody gets this for it.':
        'Die Stände sind zu, und dein Server ist die Nummer {0} unter allen, die dort gezogen haben. Dafür bekommt das hier jeder.',
    },
  },
});
