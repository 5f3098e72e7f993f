import { parseNotation } from '#core/data/notation';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Outgoing } from '#core/tables/messages';
import { activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { cards, privileges } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { supremeCards } from './activity.ts';
import { CARDS, rewardOf, TAKE_REWARD } from './cards.ts';
import { secureGift, singleDayGift } from './gifts.ts';
import { PrivilegeManager } from './PrivilegeManager.ts';

const TAKEN = 'public127';
const CLOSED = '406';
const SINGLE_DAY = 1 << (PrivilegeManager.TYPE_29 - 1);

const fields = (place: number) => [`o${place + 1}` as 'o1', `c${place + 1}` as 'c1'] as const;

const prices = parseNotation(
  String(templates.configtemp?.[ConfigConst.ACTIVATE_CARD]?.value ?? '6,30,198'),
  'numbers',
);

export default defineWorld({
  activities: [
    activityBook(supremeCards, {
      name: 'supreme_cards',
      runs: { days: 1, every: 1 },
      bags: CARDS.map((_, place) => ({
        price: prices[place],
        allowed: (player) => !cards(player)[fields(place)[0]],
      })),
      taken: ({ player, place }) => cards.change(player, { [fields(place)[0]]: true }),
    }),
  ],

  requests: {
    [Outgoing.SupremeMsgProxy.sendActivateCard]: (player, kind, action) => {
      if (action === TAKE_REWARD) takeReward(player, kind);
      else player.notice(CLOSED);
    },
    [Outgoing.FunnyMsgProxy.sendGetcureReward]: (player) => {
      givePerk(player, !!privileges(player).cheat, { cheat: 1 }, secureGift.preview);
    },
    [Outgoing.PlayerMsgProxy.sendPrivilegeReward]: (player, type) => {
      const { rv } = privileges(player);
      if (type !== PrivilegeManager.TYPE_29) player.notice(CLOSED);
      else givePerk(player, (rv & SINGLE_DAY) !== 0, { rv: rv | SINGLE_DAY }, singleDayGift.preview);
    },
  },

  login: { counters: cards.tell },
});

function takeReward(player: Player, kind: unknown): void {
  const place = CARDS.findIndex((card) => card.kind === kind);
  const [owned, taken] = fields(place);
  if (place < 0 || !cards(player)[owned] || cards(player)[taken]) {
    player.notice(cards(player)[taken] ? TAKEN : CLOSED);
    return;
  }
  cards.change(player, { [taken]: true });
  give(player, templates.previewtemp?.[rewardOf(CARDS[place])], { show: true });
}

function givePerk(player: Player, isTaken: boolean, change: Record<string, number>, preview: string): void {
  if (isTaken) {
    player.notice(TAKEN);
    return;
  }
  privileges.change(player, change);
  give(player, templates.previewtemp?.[preview], { show: true });
}
