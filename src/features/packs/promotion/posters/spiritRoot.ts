/*
 * Decides whether the better spirit root is on offer, until when, and gives it a button on the
 * left bar. The end is the start kept in lgInfo plus the limit from the config, and entry, button
 * and LingGenFrame all reckon with it.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import type { Entry } from '#hud/base/entries';
import { TimedBtn } from '#hud/side/offerButtons';
import { WxGameUtil } from '#platform/game/WxGameUtil';

const SWITCH = 1168;

/** The second until which the spirit root is offered. */
export function spiritRootEnd(): number {
  // A limit that is no number counts as 0, so the offer ends in the second in which it starts.
  const limit = Number.parseInt(TemplateManager.getConfigValue(ConfigConst.SPIRIT_ROOT_TIME_LIMIT), 10) || 0;
  return App.playerVo.lgInfo.startTime + limit;
}

function isSpiritRoot(): boolean {
  const { isOpen, hasPrivilege } = App.playerVo.lgInfo;
  const mayBuy = isOpen && !hasPrivilege && !WxGameUtil.isHideInIOS() && isopen(SWITCH);
  const isReached = standing.chapter() >= StaticData.LINGGEN_ALERT_CHAPTER;
  return mayBuy && isReached && spiritRootEnd() > App.clock.serverSecond;
}

/** Counts down to the end of the offer, and goes with it. */
class SpiritRootBtn extends TimedBtn {
  override initEvent(): void {
    super.initEvent();
    // The entry itself names only HIDE_IN_IOS, so it is here that the button notices when time
    // runs out or the better root has been gained.
    this.listen(KsEvent.HEARTBEAT, () => {
      if (!isSpiritRoot()) this.dispose();
    });
  }

  override update(): void {
    super.update();
    this.showTime(spiritRootEnd());
  }
}

export const spiritRootEntry: Entry = {
  bar: 'left',
  type: 'spirit_root',
  place: 120,
  family: 'shop',
  label: 'spirit_root_entry',
  open: () => App.ui.openMain('LingGenFrame'),
  show: isSpiritRoot,
  events: [GEvent.HIDE_IN_IOS],
  button: SpiritRootBtn,
};
