import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { PathConst } from '#core/tables/PathConst';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import type { FamilyName } from '#widgets/look/index';

/**
 * The types of the bars at the top by their families: a player knows an entry by its colour, and finds a frame in the same
 * family behind it. Other entries name their family themselves.
 */
export const FAMILIES: Readonly<Record<FamilyName, readonly string[]>> = {
  forge: [
    Type.COMPOSE_FUNNY,
    Type.MAGIC_RING,
    Type.NINE_WEAPON,
    Type.SHADOW_FASHION,
    Type.TWELVE_KNIFES,
    Type.TWELVE_WINGS,
    Type.VIP_SUIT,
    Type.WEALTH_DISH,
  ],
  companions: [
    Type.CHILDREN,
    'fairy_honour',
    Type.GODWILL_CALL,
    Type.MORA,
    Type.PRACTICE_FAIRY,
    Type.PRACTICE_FAIRY_NEW,
    Type.SPIRIT_BUY,
    Type.WEALTH_MORA,
  ],
  realm: [
    Type.ACHIEVEMENT,
    Type.CELEBRITY,
    Type.CHARM_RANK,
    Type.GOAL,
    Type.GOAL_BAG,
    Type.GODKINDRANK,
    Type.PEAK,
    Type.ROAD_YOU,
    Type.SEVEN_DAYS_CHAPTER,
    Type.SOARING,
    Type.SOARING_TWO,
    Type.STAGE_FUNNY,
    Type.SUIT_GATHER,
  ],
  battle: [
    'active_camp',
    'demons_invade',
    Type.FLOWER_FRUIT_MOUNTAIN,
    Type.FLOWER_FRUIT_MOUNTAIN1,
    Type.FU_DEVIL_NEW,
    Type.FUNNYCOPY,
    Type.GOLDMOUSEPVE,
    Type.HARRY2,
    Type.HARRY3,
    Type.IMM_BATTLE,
    Type.MONTERRECORD,
    Type.SEALOFGODS,
    Type.SOUTH_RELIC,
  ],
  // Friends, and what the platform brings
  clan: [
    Type.ACCREDIT,
    Type.AUTHEN4399,
    Type.AUTHEN_OTHER,
    Type.AWY_AUTHEN,
    Type.AWY_SVIP,
    Type.AttentionReward,
    Type.BIND_PHONE,
    Type.BLUE_DIAMOND,
    Type.BODONG,
    Type.COLLECTION,
    Type.COLOR_SIGN,
    Type.CUSTOMER_SERVICE,
    Type.DIRECT_CRASH,
    Type.EMAIL,
    Type.FANS_REWARD,
    Type.FLOATWINDOW,
    Type.FRIENDS,
    Type.INCENTIVE,
    Type.INVITE_FRIEND,
    Type.MARRY,
    Type.MINI_CLIENT,
    Type.MORE_WELFARE,
    Type.PC_GIFT,
    Type.QQHALL,
    Type.QQPK,
    Type.QQ_MINI_GUIDE,
    Type.QQ_MINI_JUMP,
    Type.QQ_RED_BAG,
    Type.QQ_VIP,
    Type.QQ_YELLOW,
    Type.QUESTIONNAIRE,
    Type.QUESTIONNAIRE2,
    Type.QUESTIONNAIRE3,
    Type.RED_BAG_LINK,
    Type.SECURE,
    Type.SHARE_GAME,
    Type.SHOW_CODE,
    Type.SIMPLE_SHARE_GAME,
    Type.SUBSCRIBE,
    Type.SUPER_VIP,
    Type.SUPER_VIP2,
    Type.SUPER_VIP_CH,
    Type.SUPER_VIP_SY,
    Type.SUPER_VIP_XM,
    Type.TRIBES,
    Type.TX_AWARD,
    Type.VENDUE,
    Type.VIDEO_APP,
    Type.VIDEO_DOWN,
    Type.WANBA_JUMP,
    Type.WANBA_PRIVILEGE,
    Type.WX_COLLECTION,
    Type.WX_ZHI_MA,
    Type.XINYUE_VIP,
  ],
  shop: [
    Type.ALL_TOGETHER_GIFT,
    Type.CARD_SHOP,
    Type.CASH_COUPON,
    Type.COMBAT_BUY,
    Type.CUMULATIVE_RECHARGE,
    Type.DAY_SHOP,
    Type.DAY_SHOP2,
    Type.DIRECT_GIFT,
    Type.EVDAY_TREASURE,
    Type.EXCHANGE_SHOP,
    Type.EXCLUSIVE_SHOP,
    Type.FIGHT_DRAW,
    Type.FIGHT_PURCHASE,
    Type.FLASH_SALE,
    Type.FREE_SHOP,
    Type.GOLDBAEN,
    Type.GROUP_PURCHASE,
    Type.NEWREBATE,
    Type.ONE_YUAN_BUY,
    Type.OPTIONAL_BUY,
    Type.PACKS,
    Type.PRIVILEGE_BUY,
    Type.PRIVILEGE_HALL,
    Type.REBATE,
    Type.SHOP_TOP,
    Type.TEN_TIMES,
    Type.TEN_YUAN_GIFT,
    Type.TREASURE_HEAVEN,
    Type.VIP_OPEN,
    Type.VIP_SHOP,
  ],
  festival: [
    Type.ACTIVITY_ENTRY,
    Type.ARCHERY,
    Type.BIG_SHOT,
    Type.CALLGOD,
    Type.CHRISTMAS,
    Type.CONTINUE_LAND,
    Type.DIARY,
    Type.DOUBLE_WEEK,
    Type.ENTITY_RECORD,
    Type.FREE_GIFT,
    Type.FUNNY,
    Type.FU_LI_GUAN,
    Type.GOBACK,
    Type.GOD_LUCK,
    Type.GOLD_EGGS,
    Type.HOARD_DRAGON,
    Type.HOLIDAY,
    Type.HOLIDAY2,
    Type.HOLIDAY3,
    Type.HOLIDAY4,
    Type.HOLIDAY5,
    Type.HOLIDAY6,
    Type.HOLIDAY7,
    Type.HOLIDAY8,
    Type.HOLIDAY9,
    Type.HOLIDAY10,
    Type.HOLIDAYBUY,
    Type.HOLIDAY_S,
    Type.LANDING_SEVEN,
    Type.LUCKY_EGGS,
    Type.LUCKY_TURNTABLE,
    Type.MERGE_AREA,
    Type.ONELINE,
    Type.REAL_RECHARGE_TURN,
    Type.REDENVELOPE,
    Type.SHARE_VIDEO,
    Type.REWARD_HALL,
    Type.ROZER_LUCK,
    Type.SECRET_AREA,
    Type.SIGN_IN,
    Type.SINGLEDAY,
    Type.SNOWMAN,
    Type.SUPER_TURN,
    'revelry',
    'the_stars',
    Type.TREASURE_TOMB,
    Type.TURN_BRAND,
    Type.VALENTINES,
    Type.WEALTHSTONE,
    Type.WORK_FUNNY,
    'yoka',
  ],
};

/** The buttons that stand for all others of a family. Forge entries are offers. */
export const GROUPS: Readonly<Record<string, readonly FamilyName[]>> = {
  companions_all: ['companions'],
  realm_all: ['realm'],
  battle_all: ['battle'],
  [Type.WANBA_ALL]: ['clan'],
  [Type.ZHIGOU_ALL]: ['shop', 'forge'],
  [Type.HOLIDAY_VIP_ALL]: ['festival'],
};

const families = new Map<string, FamilyName>();
for (const [family, types] of Object.entries(FAMILIES) as [FamilyName, readonly string[]][])
  for (const type of types) families.set(type, family);
for (const [group, [family]] of Object.entries(GROUPS)) families.set(group, family);

export const familyOf = (type: string): FamilyName | undefined => families.get(type);

const FORMS = ['entry', 'timed', 'group', 'large'] as const;
/** `large` ones stand in the column at the right; a `timed` one has room for a countdown. */
export type PlaqueForm = (typeof FORMS)[number];

/** The picture of an empty plaque, in a margin for its shadow. */
export const plaqueIcon = (family: FamilyName, form: PlaqueForm = 'entry') =>
  `plaque_json.${family}_${form}_png`;

/** Signs of other buttons that most players see. */
const SIDE = [
  'arena',
  'boss',
  'calendar',
  'cross_craft',
  'fairyland',
  'first_charge',
  'hijacking',
  'league',
  'lotus_lantern',
  'monster_camp',
  'preward',
  'privilegehall_left',
  'recharge_gift',
  'season',
  'share',
  'spirit_root',
  'tower',
  'trigger_box',
  'turnup',
  'zhigou_all_1',
];
const signs = new Set([...families.keys(), ...SIDE]);

/** The sign of an entry. The usual ones share a sheet with the plaques: on each frame all of them are drawn in one go. */
export const signIcon = (key: string | number | null | undefined) =>
  signs.has(String(key))
    ? `plaque_json.sign_${key}_png`
    : `${ComConst.RES_URL}${PathConst.PATH_ICON}toptools/${key}${FileConst.png}`;

/** What the sheet holds. */
export const plaqueFrames = [
  ...(Object.keys(FAMILIES) as FamilyName[]).flatMap((family) =>
    FORMS.map((form) => plaqueIcon(family, form)),
  ),
  ...[...signs].map(signIcon),
];
