/*
 * Brings the lantern into the game: its service, message proxy, sale, growth, popup, red point and
 * the button at the left. The button is there only to offer the lantern, so it goes once the
 * player has one. From then on the red point tells when the next level can be lit.
 */
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { LotusLanternBtn } from './LotusLanternBtn.ts';
import { LotusLanternManager } from './LotusLanternManager.ts';
import { LotusLanternMsgProxy } from './LotusLanternMsgProxy.ts';
import { lantern, lanternSale, levelsOf, rebirthFor } from './lantern.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    lotusLantern: LotusLanternManager;
  }
}

const FIRST_DAY = 2;
/**
 * The name under which the popup is registered and opened; both uses have to agree.
 */
const POPUP = 'LotusLanternBuyPopUi';

/** Players who have come so far, and have paid for something before, are offered the lantern. */
const isOffered = (): boolean =>
  !!App.funny.lotusLanternVo?.isExist &&
  DateUtil.getDayNumber() >= FIRST_DAY &&
  standing.rebirth() >= StaticData.LOTUS_LANTERN_TURNUP &&
  App.vip.hasFirstCharge &&
  App.lotusLantern.level <= 0 &&
  !WxGameUtil.isHideInIOS();

/**
 * Lit only for a lantern that was bought, isn't at its top, and whose next level the player's
 * rebirths already allow. At level 2 it compares them with what `rebirthFor(3)` asks. Without a
 * sale record the status is undefined, so there is no dot.
 */
function checkLotusLanternRedPoint(): boolean {
  const { level } = App.lotusLantern;
  const isBought = App.funny.lotusLanternVo?.bagList[0]?.status === BagStatus.DONE;
  return isBought && level < levelsOf() && standing.rebirth() >= rebirthFor(level + 1);
}

export default defineFeature({
  services: { lotusLantern: LotusLanternManager },
  proxies: [LotusLanternMsgProxy],
  activities: [lanternSale],
  growth: { lotusLantern: lantern },
  popups: { [POPUP]: () => import('./LotusLanternBuyPopUi.ts') },
  rules: { checkLotusLanternRedPoint },
  entries: [
    {
      bar: 'left',
      type: 'lotus_lantern',
      family: 'festival',
      label: 'lantern_entry',
      // `void` drops what the popup call returns.
      open: () => void App.ui.popupByName(null, POPUP),
      show: isOffered,
      events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.HIDE_IN_IOS, GEvent.LOTUS_LANTERN],
      button: LotusLanternBtn,
    },
  ],
});
