import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { ChildVO } from '../raising/ChildVO.ts';
import { childLooks, mealOf, shareOf } from '../raising/growth.ts';

/** Letters that bring their child nothing any more. */
const isSpare = (kind: number): boolean =>
  childLooks.grade(App.child.childInfo, kind) >= childLooks.top(kind);

const cardOf = (kind: number) => Number(templateOf(childLooks, kind)?.cost);

/** A letter, to ask where such come from. */
export const anyLetter = (): number => cardOf(partsOf(childLooks)[0]);

const isFull = () => shareOf(App.child.childInfo.fed) >= shareOf(Number.POSITIVE_INFINITY);

/** Whether there is something to give away that nobody will miss. */
export const hasSpareCards = (): boolean =>
  !isFull() && partsOf(childLooks).some((kind) => isSpare(kind) && heldCount(cardOf(kind)) > 0);

/** All letters in the bag, one by one. Those that nobody will miss are ticked. */
export function lettersHeld(): ChildVO[] {
  return partsOf(childLooks).flatMap((kind) =>
    Array.from({ length: heldCount(cardOf(kind)) }, () => {
      const { position = 0 } = App.child.childInfo.getChildVo(kind) ?? {};
      const letter = { tid: cardOf(kind), position, selected: isSpare(kind) };
      return Object.assign(GObj.create(ChildVO), letter);
    }),
  );
}

/** What some letters add to the share, in percent. */
export const worthOf = (letters: readonly ChildVO[]): number =>
  letters.reduce((sum, { qua }) => sum + mealOf(qua), 0);
