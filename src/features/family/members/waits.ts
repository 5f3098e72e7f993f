/*
 * Makes two gates that hold back a change of name or notice until its wait is over, and tell the
 * player how long is left.
 */
import { App } from '#core/App';
import type { Gate } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';

/** Names and notices can't change all the time. */
function waited(index: 0 | 1, since: () => number): Gate {
  // Seconds still to wait: with a wait of 3600, a last change at 1000 and a clock at 4000, 600
  // remain. Zero or less passes.
  const left = () => {
    const waits = (App.config.getDataByName(ConfigConst.FAMILY_CHANGENAME_TIME) ?? []) as readonly number[];
    return (waits[index] ?? 0) + since() - App.clock.serverSecond;
  };
  return {
    test: () => left() <= 0,
    refuse: () => msgTip(Language.getString('family17', DateUtil.formatDateBySec4(left()))),
  };
}

export const nameWaited = waited(0, () => App.family.info.ltcTime);
export const noticeWaited = waited(1, () => App.family.info.lcnTime);
