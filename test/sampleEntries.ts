import { App } from '#core/App';
import type { Feature } from '#core/contributions';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import type { Entry } from '#hud/base/entries';

const open = () => App.ui.popupByName(null, 'BulletinFrame');

const row = (type: string, label: string, icon: string, more?: Partial<Entry>): Entry => ({
  bar: 'top',
  type,
  label,
  icon,
  open,
  ...more,
});

/** Enough for a fourth row. */
const festivals = [
  Type.HOLIDAY,
  Type.GOLD_EGGS,
  Type.CHRISTMAS,
  Type.COLLECTION,
  Type.GODWILL_CALL,
  Type.FREE_GIFT,
  Type.DAY_SHOP,
  Type.FIGHT_DRAW,
  Type.CHILDREN,
  Type.CARD_SHOP,
  Type.CHARM_RANK,
];

/** Enough buttons to see the bars at the top and at the sides at work, whatever features there are. All of them open the bulletin. */
export const sampleEntries: Feature = {
  entries: [
    row(Type.SHOP_TOP, 'bar_bag', 'shop', { litAtFirst: true }),
    row(Type.FUNNY, 'bar_connections', 'party-popper'),
    row(Type.FRIENDS, 'bar_friends', 'conversation', { litAtFirst: true }),
    row(Type.ACHIEVEMENT, 'bar_ranks', 'trophy-cup'),
    row(Type.ARCHERY, 'bar_arts', 'bow-arrow', { effect: true }),
    row(Type.CELEBRITY, 'bar_memories', 'spell-book'),
    row(Type.SIGN_IN, 'bar_daily', 'calendar'),
    row(Type.TWELVE_WINGS, 'bar_flash', 'feathered-wing', { litAtFirst: true }),
    row(Type.MAGIC_RING, 'bar_marriage', 'ring'),
    ...festivals.map((type) => row(type, 'bar_daily', 'lotus-flower')),
    row(Type.GOAL, 'bar_forms', 'flag', { bar: 'topRight', litAtFirst: true }),
    row(Type.TEN_YUAN_GIFT, 'bar_red_bags', 'present', { bar: 'topRight' }),
    row('sample_realm', 'left_turnup', 'mountain-road', { bar: 'left', litAtFirst: true }),
    row('sample_season', 'left_season', 'lotus-flower', { bar: 'left' }),
    row('sample_copies', 'right_copies', 'pagoda', { bar: 'right' }),
    row('sample_arena', 'right_arena', 'crossed-swords', { bar: 'right', litAtFirst: true }),
  ],
};
