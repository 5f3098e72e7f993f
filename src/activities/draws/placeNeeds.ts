import { Language } from '#core/text/Language';
import type { FunnyBagData } from '../FunnyBagData.ts';

/** What a place asks for, in the first condition of its bag; 0 where the server names nothing. */
export const needOfPlace = (bag: FunnyBagData | undefined): number => Number(bag?.conditionList[0]?.p1) || 0;

/**
 * Says in a `RankBoard` what vacant places ask for, and what the next one does. The bags are those of the places:
 *
 *     this.board.show(RANK, { places, value, goods, ...placeNeeds(() => record.bagList) });
 */
export const placeNeeds = (bags: () => readonly FunnyBagData[]) => ({
  need: (place: number): string => needText(bags()[place - 1]),
  next: (place: number, score: number): string | undefined => {
    const next = place ? Math.max(1, place - 1) : bags().length;
    const need = needOfPlace(bags()[next - 1]);
    return score < need ? Language.getString('yoka7', next, need) : undefined;
  },
});

export const needText = (bag: FunnyBagData | undefined): string => {
  const need = needOfPlace(bag);
  return need ? Language.getString('place_from', need) : '';
};
