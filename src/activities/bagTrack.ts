import type { Track } from '#widgets/goals/Track';
import type { FunnyBagData } from './FunnyBagData.ts';
import type { FunnyVo } from './FunnyVo.ts';
import { BagStatus } from './records.ts';

/** The lines of a track, as the conditions of its bags number them: what is free, and what is paid for. */
const LINES = [1, 2];
/** Marks the free bag of a level that is worth a look ahead. */
const SPECIAL = 2;

interface Options {
  isDue: (bag: FunnyBagData) => boolean;
  claim: (bag: FunnyBagData) => void;
}

const termsOf = ({ conditionList: [terms] }: FunnyBagData) => ({
  need: terms?.value ?? 0,
  level: terms?.p1 ?? 0,
  line: terms?.p2 ?? 0,
  isGreat: terms?.p3 === SPECIAL,
});

/** The bags of an activity as a track. What their level takes stands in their first conditions, with level and line. */
export function bagTrack(record: FunnyVo, { isDue, claim }: Options): Track {
  const levels = record.bagList.filter((bag) => termsOf(bag).line === LINES[0]);
  const bagAt = (level: number, line: number) =>
    record.bagList.find((bag) => termsOf(bag).level === level && termsOf(bag).line === LINES[line]);
  return {
    length: levels.length,
    reached: () => levels.filter((bag) => termsOf(bag).need <= (record.actData.p1 ?? 0)).length,
    great: levels.filter((bag) => termsOf(bag).isGreat).map((bag) => termsOf(bag).level),
    goods: (level) => LINES.map((_, line) => bagAt(level, line)?.getGoods() ?? []),
    state: (level, line) => {
      const bag = bagAt(level, line);
      if (bag?.status === BagStatus.DONE) return 'claimed';
      return bag && isDue(bag) ? 'claimable' : 'open';
    },
    claim: (level, line) => {
      const bag = bagAt(level, line);
      if (bag) claim(bag);
    },
  };
}
