import { App } from '#core/App';
import { isFrameOpen } from '#core/gates/frameCheck';
import { standing } from '#core/gates/standing';
import { enough } from '#core/goods/enough';
import { rewardSteps } from '#core/growth/rewardSteps';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { refill } from '#core/time/refill';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { Seat } from '../state/protocol.ts';
import { featsFor, GIFTS, LAST_CALL, prestigeTemplate, SEAT_TRIES } from '../state/rules.ts';

const inSect = () => !!App.martialArt.info.fid;

/** Today's salary waits. */
export const isSalaryDue = (): boolean => inSect() && !App.martialArt.dayfeat;

/** So many times a gift's worth the player should have before a dot asks for it. */
const PLENTY = 5;

/** A gift of today that costs no jade, for whoever has plenty. */
export function isGiftDue(index: number): boolean {
  const { tid, count, daily } = GIFTS[index];
  if (!inSect() || tid === StaticData.TID_JADE_ID) return false;
  return (App.martialArt.gifts[index] ?? 0) < daily && enough({ tid, count: PLENTY * count });
}

/** All provocations are there, also those that have come back since the server told of them: more would be lost. */
export function isReadyToProvoke(): boolean {
  const { foct: count, foclt: since } = App.martialArt.info;
  const { MARTIALT_PROVOKE_MAX: most, MARTIALT_PROVOKE_TIME: period } = StaticData;
  const now = refill({ count, most, since, period }, App.clock.serverSecond);
  return !App.martialArt.sectIsOpenStr && now.count >= most;
}

/** The same for the fights for the head seat. */
function isReadyForSeat(): boolean {
  const { duty_chall: count, duty_time: since } = App.martialArt.info;
  const tries = { count, most: SEAT_TRIES, since, period: StaticData.MARTIALT_LEADER_TIME };
  return refill(tries, App.clock.serverSecond).count >= SEAT_TRIES;
}

/** Somebody without a sect can join one. */
const mayJoin = () => !inSect() && isFrameOpen(UIConst.MARTIALART);

/** A box for today's score waits. */
function isBoxDue(): boolean {
  const { provokeScoreList, info } = App.martialArt;
  return rewardSteps(provokeScoreList, info.score || 0, info.boxv || 0).claimable.length > 0;
}

export const sectRules = {
  checkPrestigeUpRedPoint: () => {
    const { fgrade, feats } = App.martialArt.info;
    const next = (fgrade || 1) + 1;
    if (standing.chapter() < StaticData.RENOWN_CH || !inSect() || next > MaxLevel.PRESTIGE_MAX_LEVELA)
      return false;
    return !!prestigeTemplate(next) && (feats || 0) >= (featsFor(next) ?? 0);
  },
  checkDonation: () => GIFTS.some((_, index) => isGiftDue(index)),
  checkProvokeAward: isBoxDue,
  sectProvoke: () => isReadyToProvoke() || (!App.martialArt.sectIsOpenStr && isBoxDue()),
  /** Fights for the seat come back each minute: the dot waits until all of them are there. */
  checkMartialHeadRedPoint: () => {
    const { martialArtLeaderIsOpenStr, memberList } = App.martialArt;
    const isOpen = memberList.status === Seat.CONTEST && !martialArtLeaderIsOpenStr;
    const isLate = App.clock.hasCome(memberList.dutytime - LAST_CALL);
    return isOpen && isReadyForSeat() && !isLate;
  },
  checkMartialArt: anyRed(
    mayJoin,
    'checkPrestigeUpRedPoint',
    isSalaryDue,
    'checkDonation',
    'sectProvoke',
    'checkMartialHeadRedPoint',
    () => inSect() && anyRed('checkHarryDayReward', 'checkWorship')(),
  ),
} satisfies Partial<RedPointRules>;
