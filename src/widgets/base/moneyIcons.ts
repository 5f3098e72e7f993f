interface MoneyIcon {
  icon: string;
  gray?: string;
}

const money = (icon: string, gray = icon): MoneyIcon => ({ icon, gray });
const pale = (icon: string) => money(icon, `${icon}_gray`);

/** What prices and rewards are counted in, by the small number they name it with. Some are never shown in grey. */
export const moneyIcons: Record<number, MoneyIcon> = {
  1: money('icon_coins'),
  2: pale('icon_gold'),
  3: pale('icon_gang_badge'),
  4: money('icon_share_money'),
  5: { icon: 'icon_goal_cost' },
  6: pale('icon_jade'),
  7: money('icon_snake'),
  8: money('icon_talis'),
  9: money('icon_god_per'),
  10: money('icon_jade_icon'),
  11: money('lingxiao_score'),
  12: money('icon_family_offer'),
  13: money('exch_icon_20022'),
  14: money('exch_icon_20023'),
  15: money('icon_god_cost'),
  16: money('icon_score'),
  17: money('icon_achievement'),
  18: money('icon_summon'),
  19: money('icon_spirit'),
  20: { icon: 'icon_goldbean' },
  21: { icon: 'cpcoin' },
  22: { icon: 'icon_family_skill_c' },
  23: { icon: 'icon_qing_yi' },
};

/** Goods that have a small picture of their own for prices. */
export const goodsMoneyIcons: Record<number, string> = {
  100101401: 'icon_coins',
  100201601: 'icon_gold',
  101001501: 'icon_gang_badge',
  301901617: 'icon_share_money',
  340701601: 'icon_goal_cost',
  101201601: 'icon_jade',
  340101601: 'icon_snake',
  340901601: 'icon_talis',
  341001601: 'icon_god_per',
  101501601: 'icon_family_offer',
  101701601: 'icon_achievement',
  321001602: 'icon_tall_charm',
  321001601: 'icon_common_charm',
  341103000: 'soul_armour_advance_1',
  341104000: 'soul_armour_advance_2',
};

const inRow = (first: number, count: number) => Array.from({ length: count }, (_, i) => first + i);
for (const tid of [100901501, 305401601, ...inRow(500107441, 4), ...inRow(500112641, 9)])
  goodsMoneyIcons[tid] = String(tid);

/** Signs within a sentence, by the key in its curly braces. */
export const inlineIcons: Record<string, string> = {
  exp: 'icon_exp',
  gold: 'icon_coins',
  point: 'icon_gold',
  reel: 'icon_prestige',
  eis: 'icon_eis',
  eus: 'icon_eus',
  gem: 'icon_gem',
  badge: 'icon_gang_badge',
};

export const moneyKey = (name: string) => `game_json.${name}_png`;
