import type { ArrayCollection } from '#engine';

/** Fills a gallery, or redraws those of its cards that look different now: each of them draws a whole figure. */
export function refreshCards<Look extends object>(
  cards: ArrayCollection<Look>,
  looks: readonly Look[],
): void {
  if (cards.length !== looks.length) cards.replaceAll(looks);
  else
    for (const [index, look] of looks.entries())
      if (JSON.stringify(look) !== JSON.stringify(cards.getItemAt(index))) cards.replaceItemAt(look, index);
}
