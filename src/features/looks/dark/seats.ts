/*
 * Gives the line-up of suits its data: who stands in each seat, which suits may fight, and how
 * strong they are and look. Seats and levels are read from App.darkSeries at each call, while
 * placing a suit only sends a request to the server.
 */
import { App } from '#core/App';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { modelOf } from '#core/growth/Look';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { DarkOp } from '#core/tables/DarkOp';
import { GEvent } from '#core/tables/GEvent';
import type { Subject } from '#widgets/figure/SubjectView';
import type { Seats } from '#widgets/growth/seats/seats';
import { darkSuits, membersOf, SUIT_LOOKS } from './growth.ts';

/** The player in a whole suit. */
export function figureOfSuit(suit: number): Subject['figure'] {
  const members = membersOf(suit);
  // Members and SUIT_LOOKS are matched by index, so both must keep the same order. A member
  // without a template adds no entry, and the figure simply lacks that part.
  const worn = SUIT_LOOKS.flatMap((look, index) => {
    const template = templateOf(look.raise, members[index]);
    return template ? [[look.part, modelOf(look, template, App.playerVo.sex)]] : [];
  });
  return Object.fromEntries(worn);
}

/** The fighting power of a suit: that of its three and its own. One that sleeps is worth what it will give. */
export function powerOfSuit(suit: number): number {
  const members = membersOf(suit);
  // Level 0 counts as 1 here, so a sleeping suit still has a value; fighters() leaves such suits
  // out.
  const own = attributesAt(darkSuits, suit, App.darkSeries.getDarkSuitLevel(suit) || 1)?.p1 ?? 0;
  return SUIT_LOOKS.reduce((sum, look, index) => sum + look.power(look.state(), members[index]), own);
}

/** The suits that lend the player their form. */
export const darkSeats: Seats = {
  sign: 'armor-vest',
  seats: () => App.darkSeries.getBattleInfoArr().map((who) => ({ who })),
  fighters: () =>
    partsOf(darkSuits)
      .filter((suit) => App.darkSeries.getDarkSuitLevel(suit) > 0)
      .map((suit) => {
        const { name = '', qua } = templateOf(darkSuits, suit) ?? {};
        const grade = App.darkSeries.getDarkSuitLevel(suit);
        return {
          id: suit,
          power: powerOfSuit(suit),
          look: { name, quality: qua, grade, figure: figureOfSuit(suit) },
        };
      }),
  // The suit goes before the seat, the order in which the server reads them.
  place: (seat, suit) => PlayerMsgProxy.sendDarkSuitUp(DarkOp.PLACE, suit, seat),
  event: GEvent.DARK_SUIT_RETURN,
};
