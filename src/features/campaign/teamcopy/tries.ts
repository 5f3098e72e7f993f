/*
 * Gives the tries widget its numbers and its purchase for the team trial, read afresh from `App`
 * at each call and announced by `CAMPAIGN_NUM`. The server works out limit and price by itself, so
 * a change to either must be made there too.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { Tries } from '#widgets/fights/Tries';
import { getPrice } from './rules.ts';
import { MOST_TRIES, TEAM_COPY } from './scene.ts';

const MORE = 203;

const vipBonus = () => App.vip.getPrivilegeByVipGradeAndType(App.vip.vipInfo.vipGrade, MORE);
const maxBuy = () =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.TEAM_BUY_COUNT), 'number') + vipBonus();
/**
 * Counts as 0 until the server has sent `hbc`.
 */
const bought = () => App.campaign.numDict.hbc ?? 0;

export const teamTries: Tries = {
  left: () => App.campaign.getNumByType(TEAM_COPY),
  most: () => MOST_TRIES,
  buyable: () => maxBuy() - bought(),
  buys: maxBuy,
  // The price is for the next purchase: after two, it is `getPrice(3)`.
  price: () => ({ tid: StaticData.TID_POINT_ID, count: getPrice(bought() + 1) }),
  buy: () => PlayerMsgProxy.teamAddCount(),
  events: [GEvent.CAMPAIGN_NUM],
  note: () => Language.getString('public151', vipBonus()),
};
