/*
 * Describes a rune to the general goods details: its power, and one or two titled texts whose
 * lines `runeLines` makes in the bag style.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import type { GoodsKind } from '#widgets/goods/details/goodsKinds';
import { type RuneLine, runeLines } from './runeLines.ts';

const written = (lines: readonly RuneLine[]) => lines.map(({ text }) => text).join('\n');

/** What the details of any rune show, also of one that nobody has yet. */
export const goodsOfRunes: GoodsKind = {
  power: ({ p7 }: GoodsInfo) => (p7 ? { value: Number(p7) } : undefined),
  sections(rune) {
    const { base, appended, random } = runeLines(rune, 'bag');
    // A chip has just its line of use in `base`; without attributes by luck the second section is
    // undefined.
    return [
      { title: Language.getString('public001'), content: written([...base, ...appended]) },
      random.length ? { title: Language.getString('rune087'), content: written(random) } : undefined,
    ];
  },
};
