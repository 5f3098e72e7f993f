/*
 * Presents a season's war order as a track of levels with a free and a paid box each, and sends
 * the claims for them. The record gives the season number in p1 and the points in actData.p1; the
 * boxes come from the season's rewards. Single and joint claims both pass through one helper that
 * looks at bag room before anything is sent. The record's type decides which form the request
 * takes.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { Owner } from '#core/time/later';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { Track } from '#widgets/goals/Track';
import type { WarLevel } from '../core/records.ts';
import { Line } from '../core/SeasonManager.ts';
import { WarOp } from './ops.ts';

/** The present form of a war order. Boxes of the older one are claimed by their ids alone. */
const ORDER = 30530;
/**
 * The same number that sample.ts writes into the preview of every tenth level.
 */
const SHOWCASE = 2;

/** The boxes of a level, by their lines. */
const boxesOf = ({ n, s }: WarLevel = {}) => [n, s];

/**
 * A box that is missing or has no condition needs 0 points.
 */
export const needOf = (bag: FunnyBagData | undefined): number => bag?.conditionList[0]?.p2 ?? 0;

/** The levels in their order. */
export const levelsOf = (season: number): WarLevel[] => Object.values(App.funny.getSeasonWarReward(season));

/** How many levels the points have reached. */
export const levelAt = (points: number, needs: readonly number[]): number =>
  needs.filter((need) => need <= points).length;

/**
 * The free line is open to everyone, the other only once the season's advanced track is active.
 */
const isOpen = (season: number, line: number) => line === Line.FREE || App.funny.seasonIsActive(season);

/**
 * The goods of all bags are checked for room together, and the request is made only from the
 * callback.
 */
function claim(view: Owner, bags: readonly FunnyBagData[], send: () => void): void {
  const goods = bags.flatMap((bag) => bag.getGoods());
  withBagRoom(goods, () => void sendOnce(view, send, GEvent.FUNNY_USER_UPDATE, { isQuick: true }));
}

/** The levels of a war order as a track. */
export function warTrack(view: Owner, record: FunnyVo): Track {
  const season = Number(record.p1);
  // Grades count from 1 and lines from 0: boxOf(3, 1) is the paid box of the third level. The
  // levels are read anew on each call, so a status that changed since the track was built is seen.
  const boxOf = (grade: number, line: number) => boxesOf(levelsOf(season)[grade - 1])[line];
  const levels = levelsOf(season);
  return {
    length: levels.length,
    // With needs of 120, 240 and 360, 250 points reach level 2.
    reached: () => levelAt(record.actData.p1 ?? 0, App.funny.seasonWarGrade(season)),
    great: levels.flatMap(({ n }, index) => (n?.conditionList[0]?.p3 === SHOWCASE ? index + 1 : [])),
    goods: (grade) => boxesOf(levelsOf(season)[grade - 1]).map((box) => box?.getGoods() ?? []),
    // A paid box can be claimable by its points and still show as open, because the advanced track
    // isn't active.
    state(grade, line) {
      const box = boxOf(grade, line);
      if (box?.status === BagStatus.DONE) return 'claimed';
      return box?.status === BagStatus.CLAIMABLE && isOpen(season, line) ? 'claimable' : 'open';
    },
    claim(grade, line) {
      const box = boxOf(grade, line);
      if (!box) return;
      // In the newer form the server finds the box by level (index) and line (type), not by the
      // box id.
      const options =
        record.type === ORDER
          ? { op: WarOp.LEVEL, index: box.sort, score: needOf(box), type: line }
          : { op: WarOp.OLD_LEVEL };
      claim(view, [box], () => FunnyMsgProxy.sendSeasonWar(box.id, options));
    },
  };
}

/** Claims all levels of which something waits. */
export function claimAll(view: Owner, record: FunnyVo): void {
  const season = Number(record.p1);
  const points = record.actData.p1 ?? 0;
  // The need of the free box stands for the whole level. A level stays in the list if just one of
  // its boxes is left, but an unclaimed paid box counts only with the advanced track.
  const due = levelsOf(season).filter(({ n, s }) => {
    if (!n || !s || needOf(n) > points) return false;
    return n.status !== BagStatus.DONE || (s.status !== BagStatus.DONE && isOpen(season, Line.PAID));
  });
  // These boxes serve the check for bag room; the request names levels, not boxes.
  const boxes = due.flatMap((level) =>
    boxesOf(level).filter((box, line) => box && box.status !== BagStatus.DONE && isOpen(season, line)),
  ) as FunnyBagData[];
  // Both lists run in the same order: levels 3 and 4 give "3,4" and, at 120 points a level,
  // "360,480".
  const options =
    record.type === ORDER
      ? {
          op: WarOp.ALL,
          indexArr: due.map(({ n }) => n?.sort).join(','),
          scoreArr: due.map(({ n }) => needOf(n)).join(','),
        }
      : { op: WarOp.OLD_ALL };
  claim(view, boxes, () => FunnyMsgProxy.sendSeasonWar(record.bagList[0].id, options));
}
