import { App } from '#core/App';
import { type Gate, gate, passes } from '#core/gates/passes';
import type { RankKey } from '#core/ranks/records';
import { charmRank } from './activities.ts';
import { CharmRankPopUi } from './CharmRankPopUi.ts';
import type { CharmEntry } from './records.ts';

export const CHARM_FRAME = 'CharmFrame';

/** Its last days are only for looking back. */
export function isFeastOn(): Gate {
  const record = App.funny.charmRankDict[charmRank.type];
  return gate(() => !!record?.isExist && !record.isExpired, 's4');
}

/** Nobody gives roses to himself, or when the feast is over. */
export function mayGive(entry: Pick<CharmEntry, 'uid'>): boolean {
  return isFeastOn().test() && App.charm.isCharm(entry) && String(entry.uid) !== String(App.playerVo.uid);
}

/** Asks how many roses somebody shall have. */
export function giveRoses({ uid }: Pick<CharmEntry, 'uid'>, rankType: RankKey): void {
  if (uid && passes(isFeastOn())) App.ui.popup(CHARM_FRAME, CharmRankPopUi, { uid, rankType });
}
