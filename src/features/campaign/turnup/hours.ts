import { DAY_SECONDS } from '#core/time/dayStart';
import { windowState } from '#core/time/windowState';
import type { TurnupBossInfo } from '../state/records/TurnupBossInfo.ts';

const HOUR = 3600;
/** Before each full hour the bosses gather strength. */
const LAST_MINUTE = 50;

/** Whether the hour of a second of the day is about to end. */
export const isGathering = (second: number) => (second % HOUR) / 60 >= LAST_MINUTE;

/** Whether they gather until midnight: whoever stands then can't be challenged any more today. */
export const isGatheringToTheEnd = (second: number) => isGathering(second) && second >= DAY_SECONDS - HOUR;

/** Whether a boss that has fallen stays away for the rest of the day. */
export const isAwayToday = (second: number, hours: Pick<TurnupBossInfo, 'startTime' | 'endTime'>): boolean =>
  second + untilReturn(second, hours) >= DAY_SECONDS;

/** Seconds from a second of the day until a fallen boss returns: with a full hour, between the hours of the bosses. */
export function untilReturn(
  second: number,
  { startTime, endTime }: Pick<TurnupBossInfo, 'startTime' | 'endTime'>,
): number {
  const hours = [{ st: startTime * HOUR, ct: (endTime - startTime) * HOUR }];
  return windowState(second, hours, { isDown: true, returns: HOUR }).left;
}
