import { type DisplayObject, Events } from '#engine';
import { App } from '../App.ts';
import type { Listener } from '../events/GDispatcher.ts';
import { askIfOlder } from '../net/askIfOlder.ts';
import { GEvent } from '../tables/GEvent.ts';
import { RANKS_OUTDATED } from './RankManager.ts';
import { RankMsgProxy } from './RankMsgProxy.ts';
import type { GeneralRank, RankKey, RankListVO } from './records.ts';

interface Options {
  /** How old a ranking may be, in milliseconds; five minutes unless told otherwise. */
  age?: number;
  /** Asks this once. For bars that are in sight all day, while the player does one thing after the other. */
  once?: true;
}

type View = Listener & Pick<DisplayObject, 'stage' | 'addEventListener' | 'once'>;

/**
 * Shows a ranking: at once as it is known, and anew whenever this list arrives, for as long as the view lives. The
 * server is asked only when the list is missing or old, also when the view is shown again. What the player did himself
 * makes it old.
 */
export function askRank(
  view: View,
  type: RankKey,
  redraw: (rank: RankListVO | undefined) => void,
  { age, once }: Options = {},
): void {
  view.listen(GEvent.RANK_UPDATE_DATA, (record: RankListVO) => {
    if (record.type === type) redraw(record);
  });
  const known = () => App.rank.getData(type) ?? App.rank.getAchievementRankByType(type) ?? undefined;
  const ask = () => void askIfOlder(known()?.rtime, () => RankMsgProxy.getRankList(type), age);
  ask();
  if (!once) keepNew(view, ask);
  redraw(known());
}

/** The same for the rankings of events and features, of which an activity may have one of its own. */
export function askGeneralRank(
  view: View,
  type: RankKey,
  redraw: (rank: GeneralRank | null) => void,
  { age, activity }: Options & { activity?: number } = {},
): void {
  const known = () => generalRankOf(type, activity);
  view.listen(GEvent.GENERAL_RANK_UPDATE, (changed: RankKey) => {
    if (changed === type) redraw(known());
  });
  const ask = () => void askIfOlder(known()?.rtime, () => RankMsgProxy.sendGeneralRank(type), age);
  ask();
  keepNew(view, ask);
  redraw(known());
}

/** The ranking of an activity, or of its type where the server doesn't say whose it is. */
export const generalRankOf = (type: RankKey, activity?: number): GeneralRank | null =>
  App.rank.getGeneralRankByType(type, activity) ?? App.rank.getGeneralRankByType(type);

/** Asks again after the player's own deeds and every few minutes while the view is in sight, and whenever it comes back. */
export function keepNew(view: View, ask: () => void): void {
  // It says when they are old, from its first use on.
  App.rank;
  view.listen(RANKS_OUTDATED, () => {
    if (view.stage) ask();
  });
  view.addEventListener(Events.REMOVED_FROM_STAGE, () => view.once(Events.ADDED_TO_STAGE, ask));
}
