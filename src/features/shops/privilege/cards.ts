import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { TextNames } from '#engine/ui/Label';
import { type PrivilegeVo, perksOf } from './perks.ts';
import { SupremeMsgProxy } from './SupremeMsgProxy.ts';
import type { SupremeVO } from './SupremeVO.ts';

/** A card that is bought, brings goods, and allows things as long as it is held. */
export interface PrivilegeCard {
  name: keyof TextNames;
  relic: string;
  /** The quality whose colour it has. */
  quality: number;
  perks: () => PrivilegeVo[];
  /** In currency units. */
  price: () => number;
  isHeld: () => boolean;
  /** Its goods can be taken now. */
  isWaiting: () => boolean;
  /** Something in the bag pays for it. */
  hasVoucher?: () => boolean;
  /** The key of its goods, in `previewtemp`. */
  reward: string;
  /** Asks for an order; the answer leads to the payment. */
  order: () => void;
  take: () => void;
  /** After these it may stand otherwise. */
  events: readonly string[];
}

/** What a request does with a card. */
export const CardAction = { ORDER: 1, TAKE: 2, TRY: 3 } as const;

const kinds = [
  { kind: 4, name: 'supreme01', owned: 'isSilver', taken: 'isgetSilver', relic: 'moon' },
  { kind: 2, name: 'supreme02', owned: 'isGold', taken: 'isgetGold', relic: 'crown' },
  { kind: 3, name: 'supreme03', owned: 'isPoint', taken: 'isgetPoint', relic: 'orb' },
] as const;
const PERKS = [ConfigConst.PREROGATIVE_1, ConfigConst.PREROGATIVE_2, ConfigConst.PREROGATIVE_3];

type Kind = (typeof kinds)[number];

export interface SupremeCard extends PrivilegeCard {
  /** The server's number. */
  kind: Kind['kind'];
  owned: Kind['owned'];
  taken: Kind['taken'];
}

/** Three prices of a configuration entry; WeChat has entries of its own. */
export function pricesOf(entry: string, usual: readonly number[]): readonly number[] {
  const name = App.tavrelSDK.isWeiXin() ? `${entry}_TOSK_WXXYX` : entry;
  const prices = parseNotation(TemplateManager.getConfigValue(name), 'numbers');
  return prices.length ? prices : usual;
}

const USUAL_PRICES = [6, 30, 198];
const isWaiting = ({ owned, taken }: Kind, state: SupremeVO) => state[owned] && !state[taken];

/** The silver, the gold and the point card. */
export const CARDS: readonly SupremeCard[] = kinds.map((card, place) => {
  const price = () => pricesOf(ConfigConst.ACTIVATE_CARD, USUAL_PRICES)[place];
  return {
    ...card,
    quality: 4 + place,
    perks: () => perksOf(PERKS[place]),
    price,
    isHeld: () => App.supreme.supremeVO[card.owned],
    isWaiting: () => isWaiting(card, App.supreme.supremeVO),
    ...(place === 0 && { hasVoucher: () => heldCount(StaticData.TIPS_GOODS_340201502) > 0 }),
    reward: `574_${place + 1}`,
    order: () => {
      if (App.indulge.checkPayorder(price(), true))
        SupremeMsgProxy.sendActivateCard(card.kind, CardAction.ORDER);
    },
    take: () => SupremeMsgProxy.sendActivateCard(card.kind, CardAction.TAKE),
    events: [GEvent.SUPREME_CARD_UPDATE],
  };
});
