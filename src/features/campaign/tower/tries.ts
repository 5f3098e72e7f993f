/*
 * Supplies a tries display with the figures and the purchase for one tower, and offers a request
 * that wins a floor without entering the map. The figures are functions over the shared campaign
 * counters, so each call reads the current state; UPDATE_ANIMAL_DATAS is the event named for their
 * changes.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { Tries } from '#widgets/fights/Tries';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import { boughtIn, purchaseOf, remainCount } from './rules.ts';

const JADE = 101201601;

/** Wins the next floor of a tower without its map. */
export const fightAtOnce = request<[tower: number]>(Outgoing.CampaignMsgProxy.message31043);

/** The challenges of a tower, counted from 1. */
export function towerTries(tower: number): Tries {
  const { campaign } = App;
  const max = () => purchaseOf(tower).max;
  return {
    left: () => remainCount(campaign.animalDatas, tower, campaign.AnimslsVipCount()),
    // The second number of the VIP row is the extra; without a row the base count stands alone.
    most: () =>
      StaticData.ANIMAL_MAX_CHALLENGE_TIME + (campaign.getVipCount(ConfigConst.VIP_EXTRA_COUNT_2)?.[1] ?? 0),
    buyable: () => max() - boughtIn(campaign.animalDatas, tower),
    buys: max,
    price: () => ({ tid: JADE, count: purchaseOf(tower).price }),
    buy: () => CampaignMsgProxy.buyAnimalMop(tower),
    events: [GEvent.UPDATE_ANIMAL_DATAS],
    full: 'martialart123',
    soldOut: 'martialart124',
  };
}
