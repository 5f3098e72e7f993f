import { App } from '../App.ts';
import type { Listener } from '../events/GDispatcher.ts';
import { askIfOlder } from '../net/askIfOlder.ts';
import { GEvent } from '../tables/GEvent.ts';
import { RankMsgProxy } from './RankMsgProxy.ts';
import type { GeneralRank, RankKey, RankListVO } from './records.ts';

interface Options {
  /** How old a ranking may be, in milliseconds; five minutes unless told otherwise. */
  age?: number;
}

/**
 * Shows a ranking: at once as it is known, and anew whenever this list arrives, for as long as the view lives. The
 * server is asked only when the list is missing or old.
 */
export function askRank(
  view: Listener,
  type: RankKey,
  redraw: (rank: RankListVO | undefined) => void,
  { age }: Options = {},
): void {
  view.listen(GEvent.RANK_UPDATE_DATA, (record: RankListVO) => {
    if (record.type === type) redraw(record);
  });
  const known = App.rank.getData(type) ?? App.rank.getAchievementRankByType(type) ?? undefined;
  askIfOlder(known?.rtime, () => RankMsgProxy.getRankList(type), age);
  redraw(known);
}

/** The same for the rankings of events and features, of which an activity may have one of its own. */
export function askGeneralRank(
  view: Listener,
  type: RankKey,
  redraw: (rank: GeneralRank | null) => void,
  { age, activity }: Options & { activity?: number } = {},
): void {
  const known = () => App.rank.getGeneralRankByType(type, activity);
  view.listen(GEvent.GENERAL_RANK_UPDATE, (changed: RankKey) => {
    if (changed === type) redraw(known());
  });
  askIfOlder(known()?.rtime, () => RankMsgProxy.sendGeneralRank(type), age);
  redraw(known());
}
