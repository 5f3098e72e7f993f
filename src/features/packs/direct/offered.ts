/*
 * Decides whether the entry for the cash packs is shown, by a chain of conditions that must all
 * hold, ending with a running record.
 */
import { App } from '#core/App';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { WxGameUtil } from '#platform/game/WxGameUtil';

const RED_BAG_SCENE = 3002;

const redBags = neighbour('redEnvelopes', {
  redEnvelopesInfo: {} as { qualification?: number; scene?: string | number },
});

/** Cash is for those who qualify, on one platform, in the first days. */
export function checkDirectCrash(): boolean {
  const { redEnvelopesInfo } = redBags;
  if (!isopen(119) || WxGameUtil.isHideInIOS() || !App.tavrelSDK.isQQGame()) return false;
  // The last day itself still counts. A qualification that is absent or 0 refuses.
  if (DateUtil.getDayNumber2() > StaticData.QQ_RED_BAG_DAY || !redEnvelopesInfo.qualification) return false;
  // A missing scene parses to NaN and so counts as elsewhere, which matters only while switch 6002
  // is open.
  const isElsewhere = Number.parseInt(String(redEnvelopesInfo.scene), 10) !== RED_BAG_SCENE;
  return !(isopen(6002) && isElsewhere) && !!App.funny.getDirectCrashFunny();
}
