/*
 * Supplies a fixed set of buttons for the bars, independent of what the real features bring. The
 * helper that builds an entry also notes its name, so the list of names is complete once the
 * object exists, before its setup can run. The setup then writes these names into the language
 * table under the keys that serve as labels. Some buttons are lit from the start, some carry an
 * end time, and a few sit in other bars than the top one.
 */
import { App } from '#core/App';
import type { Feature } from '#core/contributions';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import type { Entry } from '#hud/base/entries';

const open = () => App.ui.popupByName(null, 'BulletinFrame');
/**
 * The cast lets made-up keys pass as known ones; setup adds their texts.
 */
const keyOf = (name: string) => `sample ${name}` as TextKey;

const names: string[] = [];

/**
 * What the last argument holds is spread last and wins, which is how an entry leaves the top bar.
 * Names must differ, for two equal ones would share a label key.
 */
function row(type: string, name: string, more?: Partial<Entry>): Entry {
  names.push(name);
  return { bar: 'top', type, label: keyOf(name), open, ...more };
}

const lit: Partial<Entry> = { litAtFirst: true };
/**
 * The end is worked out anew whenever it is asked for, so it stays equally far ahead: 7500 seconds
 * for two hours and five minutes.
 */
const timed = (seconds: number): Partial<Entry> => ({ until: () => App.clock.serverSecond + seconds });
const [MINUTE, HOUR, DAY] = [60, 3600, 86_400];

/** As many buttons as a festival brings, whatever features there are. All of them open the bulletin. */
export const sampleEntries: Feature = {
  // Reaches the table by its name at run time and writes into that same object, so the texts
  // already there stay and the sample ones join them.
  setup: () =>
    Object.assign(
      Reflect.get(Language, 'texts'),
      Object.fromEntries(names.map((name) => [keyOf(name), name])),
    ),
  entries: [
    row(Type.SHOP_TOP, 'Market'),
    row(Type.WEALTH_DISH, 'Wheel', lit),
    row(Type.REWARD_HALL, 'Rewards', lit),
    row(Type.TX_AWARD, 'Theatre'),
    row(Type.WEALTH_MORA, 'Mora', timed(2 * HOUR + 5 * MINUTE)),

    row(Type.CHILDREN, 'Children'),
    row(Type.GODWILL_CALL, 'Calling'),
    row(Type.SPIRIT_BUY, 'Spirits'),
    row(Type.CELEBRITY, 'Heroes'),
    row(Type.CHARM_RANK, 'Charm'),
    row(Type.PEAK, 'Peaks'),
    row(Type.MONTERRECORD, 'Hunts', lit),
    row(Type.IMM_BATTLE, 'Duels'),
    row(Type.SEALOFGODS, 'Seals', timed(2 * DAY + 3 * HOUR)),
    row(Type.SOUTH_RELIC, 'Ruins', { ...lit, ...timed(5 * HOUR + 12 * MINUTE) }),
    row(Type.GOLDMOUSEPVE, 'Gold rat', timed(18 * MINUTE + 40)),
    row(Type.FUNNYCOPY, 'Raids', timed(DAY + 6 * HOUR)),
    row(Type.FLOWER_FRUIT_MOUNTAIN, 'Mountain', lit),
    row(Type.FLOWER_FRUIT_MOUNTAIN1, 'Orchard'),
    row(Type.FRIENDS, 'Friends'),
    row(Type.MARRY, 'Weddings'),
    row(Type.COLLECTION, 'Bookmark'),
    row(Type.BIND_PHONE, 'Phone'),
    row(Type.MAGIC_RING, 'Rings'),
    row(Type.TWELVE_WINGS, 'Wings', lit),
    row(Type.NINE_WEAPON, 'Blades'),
    row(Type.CARD_SHOP, 'Cards'),
    row(Type.DAY_SHOP, 'Daily'),
    row(Type.PACKS, 'Packs'),
    row(Type.REBATE, 'Rebate'),
    row(Type.VIP_SHOP, 'Jewels'),
    row(Type.VENDUE, 'Auction', timed(HOUR)),
    row(Type.GROUP_PURCHASE, 'Together'),
    row(Type.FUNNY, 'Fair'),
    row(Type.HOLIDAY, 'Lotus'),
    row(Type.HOLIDAY2, 'Drums'),
    row(Type.HOLIDAY3, 'Dumpling'),
    row(Type.CHRISTMAS, 'Winter'),
    row(Type.GOLD_EGGS, 'Eggs', { effect: true }),
    row(Type.ARCHERY, 'Archery'),
    row(Type.SIGN_IN, 'Calendar', lit),
    row(Type.SNOWMAN, 'Snowman'),
    row(Type.LUCKY_TURNTABLE, 'Darts'),
    row(Type.SECRET_AREA, 'Maze'),
    row(Type.TURN_BRAND, 'Jokers'),

    row(Type.SOARING_TWO, 'Soaring', {
      bar: 'topRight',
      ...lit,
      ...timed(DAY + 4 * HOUR),
      caption: () => 'Plum Rain',
    }),
    row(Type.ACTIVITY_ENTRY, 'Fireworks', { bar: 'topRight', ...timed(3 * HOUR + 12 * MINUTE) }),
    row('sample_season', 'Season', { bar: 'left', icon: 'season', family: 'battle' }),
    row('sample_favours', 'Favours', {
      bar: 'left',
      icon: Type.PRIVILEGE_HALL,
      family: 'shop',
      ...timed(5 * HOUR + 9 * MINUTE),
    }),
    row('sample_arena', 'Arena', { bar: 'right', icon: 'arena', family: 'battle' }),
    row('sample_copies', 'Trials', { bar: 'right', icon: 'tower', family: 'realm', ...lit }),
    row('sample_war', 'Sect war', { bar: 'right', icon: 'cross_craft', family: 'clan' }),
  ],
};
