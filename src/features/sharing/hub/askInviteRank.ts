import { App } from '#core/App';
import { askIfOlder } from '#core/net/askIfOlder';
import { RankType } from '#core/tables/RankType';
import { ShareMsgProxy } from './ShareMsgProxy.ts';

/** Milliseconds for which the lists around sharing are new. */
export const FRESH = 900_000;

/** Asks who has invited the most friends, when that is missing or old. */
export function askInviteRank(): void {
  const ranking = App.rank.getGeneralRankByType(RankType.share_invite);
  askIfOlder(ranking?.rtime, () => ShareMsgProxy.requestShareRank(), FRESH);
}
