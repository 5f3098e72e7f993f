import { App } from '#core/App';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { countdown } from '#core/time/later';
import type { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';

const HOUR = 3600;
/** The last seconds say nothing any more. */
const LAST_SECONDS = 5;

/** Says how long it goes on, mostly in the scene: in days and hours, on the last day in seconds. Answers what stops these. */
export function countToEnd(
  view: BaseUI,
  lastDay: number,
  say = (note: string) => setScene(view, { note }),
): (() => void) | null {
  const days = lastDay - DateUtil.getDayNumber2();
  const midnight = DateUtil.curDateZero() + DAY_SECONDS;
  if (days < 0) say('');
  else if (days > 0) {
    const hours = Math.round((midnight - App.clock.serverSecond) / HOUR);
    say(Language.getString('recharge18', days, hours));
  } else {
    return countdown(view, midnight, (left) =>
      say(left > LAST_SECONDS ? Language.getString('recharge19', DateUtil.format1(left)) : ''),
    );
  }
  return null;
}
