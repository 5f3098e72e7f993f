import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { bossGates } from '#core/gates/bossGates';
import { gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Owner } from '#core/time/later';
import { enterMap } from '#scene/enterMap';
import { Alert } from '#widgets/dialogs/Alert';
import { canPay } from '#widgets/dialogs/canPay';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { PALACE_MAP, PALACE_PAGE } from './scene.ts';

export const tokens = (): number => App.goods.getGoodsCountByGoodsId(StaticData.KILL_BOSS_TOKEN);

/** Asks whether to buy a token. */
export function buyToken(owner: Owner): void {
  const { can_buy_count: left, kill_boss_token_point: price } = App.campaign.pbInfo;
  if (!(left > 0)) {
    msgTip(Language.getString('arena8'));
    return;
  }
  if (!canPay({ tid: StaticData.TID_POINT_ID, count: price })) return;
  const saved = Number.parseInt(TemplateManager.getConfigValue(ConfigConst.ASURA_KEY_RECHARGE) || '0', 10);
  const confirmCall = () => {
    if (price > App.playerVo.point) OutputAlert.show(StaticData.TID_POINT_ID);
    else if (sendOnce(owner, CommonMsgProxy.sendPalaceBuy, GEvent.PALACE_CANCOUNT))
      msgTip(Language.getString('campaign2'));
  };
  // A request buys one, however many are left.
  Alert.show2({ text: Language.getString('pboss6', price, 1, saved), confirmCall });
}

/** Whether the dice for the great prize still roll in this opening: once, when the last boss falls. */
export function isRollDue(): boolean {
  const { luckyInfo, pbInfo } = App.campaign;
  const opened = App.clock.serverSecond - DateUtil.getTodaySecond() + pbInfo.openInfo.st;
  return luckyInfo.tenSecCountDown < opened;
}

/** Leads to the palace while it is open, and afterwards back to its page. */
export function AutoAtkPalaceBoss(): void {
  const may = passes(
    ...bossGates(PALACE_PAGE),
    gate(() => App.campaign.pbInfo.isOpen, 'palace_closed'),
    gate(() => App.scene.sceneType !== PALACE_MAP, 'turnupboss01'),
  );
  if (may) enterMap(StaticData.PALACE_BOSS_MAP_ID, { back: [UIConst.BOSS, PALACE_PAGE] });
}

/** The palace is open to the player, who holds a token for it. */
export function checkPalaceBoss(): boolean {
  const isThere = App.scene.sceneType === PALACE_MAP;
  return (
    App.campaign.pbInfo.isOpen &&
    !isThere &&
    tokens() > 0 &&
    bossGates(PALACE_PAGE).every(({ test }) => test())
  );
}
