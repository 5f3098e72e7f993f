import { partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { player } from '#core/growth/raiseState';
import { showPart } from '../../dialogs/showPart.ts';
import type { RaiseAllButton } from '../RaiseAllButton.ts';

/** Lets one press activate all cards whose goods are there, of those that are on show. The button goes once none sleeps. */
export function activateAll(
  button: RaiseAllButton,
  stars: Growth,
  ask: (card: number) => void,
  cards: readonly number[] = partsOf(stars),
): void {
  const sleeping = cards.filter((card) => !stars.grade(player.stateOf(stars), card));
  button.raiseAll(stars, sleeping, (cards) => cards.forEach(ask), { past: true });
  showPart(button, sleeping.length > 0);
}
