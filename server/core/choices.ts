import { type Chosen, chosenAt, placesOf } from '#activities/choices/choices';
import { amountsOf } from '#core/goods/enough';
import { record, whole } from '../values.ts';
import type { ActivityBook, Claim } from './activityBook.ts';

const VACANT = 'optionalbuy10';

/**
 * Keeps what the player has chosen for the places of a bag, for an activity whose rewards are a matter of choice:
 *
 *     claim: (claim, book) => keepChoice(claim, book),
 */
export function keepChoice({ player, place: bag, options, bag: { goods } }: Claim, book: ActivityBook): void {
  const { type } = book.row;
  const { act } = book.state(player);
  const choices = record(options);
  const offered = amountsOf(goods).length;
  const places = placesOf({ type }).filter(({ tier }) => tier === bag + 1);
  const chosen = places.map(({ place }) => {
    const known = chosenAt({ type, actData: act }, place);
    return known.pos_state_ ? known : { pos_: whole(Number(choices[place]), 0, offered) };
  });
  // Each stands there once.
  const ids = new Set(chosen.map(({ pos_ }) => pos_));
  if (ids.has(0) || ids.size < places.length) {
    player.notice(VACANT);
    return;
  }
  book.change(player, ({ act }) => {
    const all = [...((act.p5 as Chosen[] | undefined) ?? [])];
    for (const [index, { place }] of places.entries()) all[place - 1] = chosen[index];
    act.p5 = Array.from(all, (one) => one ?? { pos_: 0 });
  });
}
