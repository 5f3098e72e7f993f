/**
 * The sample world's configuration entries by name. A list becomes "1,2", a list of lists "1,2|3,4"; whatever a
 * screen reads as JSON is written as such.
 */
import { BAG_SIZES } from '#core/player/bags';
import type { ConfigValue } from '../define.ts';
import { chapterLimits } from '../powers.ts';

const json = (value: unknown): string => JSON.stringify(value);

const emoticons = [22, 22, 17, 17, 10].flatMap((count, set) =>
  Array.from({ length: count }, (_, index) =>
    set < 1 ? `##_1_${index + 1}` : `##_${set + 1}_1_${index + 1}`,
  ),
);

/** The same value under a name that ends in each number from 1 on. */
const numbered = (name: string, count: number, value: ConfigValue) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`${name}${index + 1}`, value]));

/** The fighting power of 50 stages, each asking for a sixth more. */
const stagePower = (first: number) =>
  Array.from({ length: 50 }, (_, stage) => [
    stage + 1,
    Math.round((first * 1.18 ** stage) / 10_000) * 10_000,
  ]);

/** The seats of a war ship, whatever its deck looks like. */
const shipSeats = [
  [1, 512, 130],
  [2, 320, 240],
  [2, 704, 240],
  [3, 180, 420],
  [3, 400, 420],
  [3, 624, 420],
  [3, 844, 420],
  [3, 512, 600],
];

/** Where the chapters stand on a map of tasks. */
export const taskNodes = [
  [60, 600],
  [160, 540],
  [280, 580],
  [378, 520],
  [330, 420],
  [200, 440],
  [80, 380],
  [170, 280],
  [310, 290],
  [378, 180],
];

/** The lands of the road, each with as many chapters as there are places on it. */
const chapterLands = Array.from({ length: 30 }, (_, land) =>
  taskNodes.map((_place, index) => land * taskNodes.length + index + 1),
);

export default {
  /** List of numbers; [0] last grade of the advanced track, [4] last grade of the normal track (honour grades begin after it). */
  ACHIEVEMENT_CONFIG: [100, 0, 0, 0, 60],
  /** List of numbers, rising: grades at which the reward preview stops. */
  ACHIEVEMENT_STAGE: [10, 20, 30, 40, 50, 60, 80, 100],
  /** 3 numbers by ",": price of the silver, gold and point card (default 6,30,198). */
  ACTIVATE_CARD: [6, 30, 198],
  /** As ACTIVATE_CARD, read on WeChat. */
  ACTIVATE_CARD_TOSK_WXXYX: [6, 30, 198],
  /** 4 whole numbers by ",": most calls, most challenges held, most challenges bought, price of one challenge. */
  ACTIVE_CAMP_CONF: [3, 10, 10, 50],
  /** JSON object by group number (p3 of an activity) of {x, y}: place of the group's icon. */
  ACTIVITY_ENTRY: json({
    1: { x: 20, y: 120 },
    2: { x: 250, y: 120 },
    3: { x: 20, y: 340 },
    4: { x: 250, y: 340 },
  }),
  /** JSON object by activity type of {x, y, gotype}: icon place and goods operate type it leads to (page adds type). */
  ACTIVITY_ENTRY_2: json({ 20065: { x: 30, y: 560, gotype: 1 }, 20062: { x: 180, y: 560, gotype: 2 } }),
  /** Groups by "|" of type,score[,second score]: minimum rank score per draw activity type. */
  ACT_LIMIT_SCORE: [
    [20066, 100, 500],
    [20063, 100, 500],
    [20039, 50, 200],
    [20038, 50, 200],
    [20064, 50, 200],
    [20067, 50, 200],
    [20159, 10],
    [20048, 50],
  ],
  /** 3 whole numbers by ",": refresh price in jade, lottery goods id, goods per draw. */
  ADJ_LOTTERY_CONFIG: [50, 302803601, 1],
  /** By "_" + kind (1 single, 2 team) + "_" + difficulty (1..); whole numbers by ",": threshold (seconds) of trophy gear 1, 2, ...; -1 = any clear. */
  ADJ_RANK_CONFIG_1_1: [-1, 240, 180, 120, 60],
  ADJ_RANK_CONFIG_1_2: [-1, 240, 180, 120, 60],
  ADJ_RANK_CONFIG_1_3: [-1, 240, 180, 120, 60],
  ADJ_RANK_CONFIG_1_4: [-1, 240, 180, 120, 60],
  ADJ_RANK_CONFIG_2_1: [-1, 240, 180, 120, 60],
  ADJ_RANK_CONFIG_2_2: [-1, 240, 180, 120, 60],
  ADJ_RANK_CONFIG_2_3: [-1, 240, 180, 120, 60],
  ADJ_RANK_CONFIG_2_4: [-1, 240, 180, 120, 60],
  /** Fields by ",": [1] = revive price in jade. */
  ADJ_REVIVE_COST: [101201601, 50],
  /** Whole number: stages of one ancestor. */
  ANCESTOR_COLLECTION_CUSTOM: 10,
  /** Picture name of the announcement background; empty = skin's own. */
  ANNOUNCE_BG: '',
  /** Whole number: maximum height of the scrolling area in pixels (default 658). */
  ANNOUNCE_HEIGHT: 658,
  /** Picture names by "," stacked top to bottom (default 1). */
  ANNOUNCE_NAME: [1, 2, 3],
  /** Whole number: vertical centre offset of the scrolling area; used only with ANNOUNCE_BG. */
  ANNOUNCE_OFFSET: '',
  /** Picture name of the preview popup's background; empty = its own. */
  ANNOUNCE_PRE_BG: '',
  /** Picture names by "," of the preview popup (default 1). */
  ANNOUNCE_PRE_PIC: 1,
  /** Goods list (id,count by "|"): first reward, second reward (chosen when right = 2). */
  ANTIFRAUD_REWARD: [
    [101201601, 50],
    [101201601, 100],
  ],
  /** Whole number: price of one bought arena challenge. */
  ARENA_BUY_CONSUME: 20,
  /** Whole number: arena challenges that may be bought. */
  ARENA_BUY_COUNT: 10,
  /** Goods id,count of one artifact summon. */
  ARTIFACT_LOTTERY_COST: [305701601, 1],
  /** A single number: chapters of the ask-the-fairy event. */
  ASKED_TOTAL_CHAPTER: 6,
  /** Whole number: jade that an asura-key purchase of the palace boss is offered for (shown in pboss6). */
  ASURA_KEY_RECHARGE: 100,
  /** Groups by "|" of kind,second,...: end times of each auction kind in seconds after midnight; n-th end pairs with n-th start of AUCTION_OPEN_TIME. */
  AUCTION_END_TIME: [
    [1, 45000, 75600],
    [2, 79200],
  ],
  /** Groups by "|" of kind,second,...: start times of each auction kind in seconds after midnight. */
  AUCTION_OPEN_TIME: [
    [1, 43200, 73800],
    [2, 77400],
  ],
  /** Numbers by ",": [0] grade step of the pill cap, [1] grade beyond which the cap stops growing, [2] highest cap. */
  AVATAR_PCTPILL: [10, 100, 100],
  /** Whole number: bonus of one fashion percentage pill in tenths of a percent. */
  AVATAR_PER: 5,
  /** Rising numbers by ",": player levels of the growth plan's tiers. */
  BANK_GROWING_BAG: [80, 100, 120, 150, 180, 200, 220, 240],
  /** Rising numbers by ",": sect feats of the feat plan's tiers. */
  BANK_LEVEL_BAG: [100, 500, 1000, 3000, 6000, 10000],
  /** Rising numbers by ",": login days of the day plan's tiers. */
  BANK_POINT_BAG: [1, 2, 3, 4, 5, 6, 7],
  /** Start,duration in seconds: daily battleship window. */
  BATTLESHIP_OPEN_TIME: [72000, 7200],
  /** Start,end in seconds after midnight: daily dragon-mine war window. */
  BATTLE_ACTIVITY_TIME: [43200, 79200],
  /** Count,cond: rows of the family week ranking, condition figure. */
  BATTLE_FAMILY_WEEK_RANK: [20, 1000],
  /** HTML text shown by the battle attribute popup before anything is active. */
  BATTLE_HIME_DESC: "<font color='#0e8902'>Activate a battle companion to gain attributes.</font>",
  /** Numbers by ",": sub type thresholds that separate the partner's (43) skin families. */
  BATTLE_HIME_SKIN_EXTENDS_SUBTYPE: 500,
  /** Count,cond: rows of the personal day ranking, condition figure. */
  BATTLE_PERSON_DAY_RANK: [50, 100],
  /** Count,cond: rows of the personal week ranking, condition figure. */
  BATTLE_PERSON_WEEK_RANK: [50, 500],
  /** Whole numbers by ",": day-score targets with a reward (preview 536_<target>). */
  BATTLE_SCORE_REWARD: [100, 300, 600, 1000],
  /** Whole number: quality of super mines. */
  BATTLE_SUPER_QUALITY: 5,
  /** Whole number of seconds: length of one mine holding. */
  BATTLE_TIME: 7200,
  /** Player levels by ",": level of grade-gift row i. */
  BLUE_DIAMOND_GROW_LEVEL_COUNT: [10, 20, 30, 40, 50, 60, 70, 80],
  /** Map (key,value by "|"): step of the worn god-suit piece -> highest casting level. */
  CASTING_GOD_UPLIMIT: [
    [1, 20],
    [2, 40],
    [3, 60],
    [4, 80],
    [5, 100],
  ],
  /** Numbers by ",": fighting power per material level 1, 2, ... of copy kind 9. */
  CASTING_SPIRIT: [100000, 300000, 800000, 2000000, 5000000],
  /** Exactly two fields by ",": [1] = rename price in jade. */
  CHANGE_NAME_CON: [101201601, 200],
  /** JSON object; g_2: {costStr: "goods id,count" (jade price), max: births open to all, vipStr: extra births per VIP grade by ","}. */
  CHILD_BEARING: json({
    g_1: { costStr: '305801601,1', max: 1, vipStr: '0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0' },
    g_2: { costStr: '101201601,520', max: 2, vipStr: '0,0,0,0,1,1,1,1,2,2,2,2,3,3,3,3' },
  }),
  /** List of number rows (by "|", fields by ","): slot number, unused, tier (1-based); one row per slot. */
  CHOIC_AWARD_RATE_FLOOR: [
    [1, 0, 1],
    [2, 0, 1],
    [3, 0, 2],
    [4, 0, 2],
    [5, 0, 3],
    [6, 0, 3],
  ],
  /** Numbers by ",": per suit position the threshold (position 0: needgrade; others: rebirth turn of the goods' step). */
  COLLECT_EQUIP_LIST: [60, 1, 2, 3, 4, 5],
  /** Groups by "|" of goods id,count: reward goods per suit position. */
  COLLECT_EQUIP_REWARD: [
    [301901601, 1],
    [301901602, 1],
    [301901603, 1],
    [301901620, 1],
    [302501601, 1],
    [302502601, 1],
  ],
  /** Goods ids by ",": demon cards (master 28), one list. */
  COMBINE_DEMON_CARD: [390201601, 390202601, 390203601, 390204601],
  /** Goods ids by ",": hero cards (master 27), listed by quality. */
  COMBINE_HERO_CARD: [390101601, 390102601, 390103601, 390104601],
  /** Goods ids by ",": support cards (master 28), listed by quality. */
  COMBINE_SUPPAS_CARD: [390301601, 390302601, 390303601, 390304601],
  /** List of pairs time,bonus (by "|"), rising time: fight-clock bonus of the couple arena. */
  COUPLES_SPORT_BUFF: [
    [30, 100],
    [60, 300],
    [90, 1000],
  ],
  /** List of numbers, rising: score threshold of dan 1, 2,. */
  COUPLES_SPORT_LEVEL: [0, 1000, 1200, 1500, 1800, 2200, 2600, 3000],
  /** List of numbers: [0] seconds between free refreshes, [2] most challenges held, [3] most bought, [4] seconds per returned challenge, [5] price of one. */
  COUPLES_SPORT_PARAMS: [1800, 0, 5, 5, 7200, 50],
  /** List of two numbers in thousandths: point rates shown in the rules text. */
  COUPLES_SPORT_POINT_PARAM: [250, 500],
  /** List: [0] rows of the single-player ranking, [1] rows of the couple ranking. */
  COUPLES_SPORT_RANK_SHOW: [20, 20],
  /** List: opening and closing offset in seconds from the arena week's base time. */
  COUPLES_SPORT_TIME: [36000, 597600],
  /** Fields by ",": [1] = jade price, [2] = VIP grade that activates the couple token. */
  COUPLES_SPORT_UPGRADE: [0, 520, 4],
  /** Whole number: price of one bought ladder challenge. */
  CROSS_ARENA_BUYPOINT: 20,
  /** Whole number: ladder challenges that may be bought. */
  CROSS_ARENA_MAXBUY: 10,
  /** Whole number: ladder challenge allowance. */
  CROSS_ARENA_MAXCOUNT: 10,
  /** Whole numbers by ",", rising: score threshold of the five stages. */
  CROSS_ARENA_SCORE: [0, 1000, 1300, 1700, 2200],
  /** Whole numbers by ",", rising: win count of each win box. */
  CROSS_ARENA_TOTAL_WIN: [1, 3, 5, 10],
  /** Two attribute template ids by ",": bonus per VIP level of another's card owner, bonus per fan of the own card. */
  CUSTOMIZED_ATTR: [6001001, 6001002],
  /** Whole number: cap of the fans count that scales the owner's bonus. */
  CUSTOMIZED_LIMIT: 100,
  /** By cave number n (1..); whole numbers by ",": the last digit of element n (from 0) is the background card. */
  DARK_CAVE_CARD1: [1, 2, 3],
  DARK_CAVE_CARD2: [2, 3, 1],
  DARK_CAVE_CARD3: [3, 1, 2],
  DARK_CAVE_CARD4: [1, 3, 2],
  DARK_CAVE_CARD5: [2, 1, 3],
  /** Groups by "|" of count,permille, rising: family members besides the player -> damage bonus in tenths of a percent. */
  DARK_PVP_DAMAGE: [
    [2, 50],
    [5, 100],
    [10, 200],
  ],
  /** JSON object by appellation id of {desc}: text of the day goal's title reward. */
  DAYGOAL_JUEBAN: json({ 101: { desc: 'Attack +5% while worn' }, 102: { desc: 'HP +5% while worn' } }),
  /** JSON object of day records {dno (day from 1), type (goal type), desc, rank, arg, data}: limited-edition days laid over the server's. */
  DAYGOAL_JUEBAN_DESC: json({
    1: { dno: 6, type: 11, desc: 'Raise your talismans', rank: 0, arg: 0, data: [] },
    2: { dno: 7, type: 12, desc: 'Raise your wings', rank: 0, arg: 0, data: [] },
  }),
  /** Map (key,value by "|"): goal type -> date type sent with the goal request. */
  DAYGOAL_JUEBAN_TYPE: [
    [11, 1],
    [12, 2],
  ],
  /** Map (key,value by "|"): VIP grade -> daily arrows; must hold grade 0. */
  DAYRESET_ARROW_COUNT: [
    [0, 10],
    [1, 11],
    [2, 12],
    [3, 13],
    [4, 15],
    [5, 16],
    [6, 18],
    [7, 20],
    [8, 22],
    [9, 24],
    [10, 26],
    [11, 28],
    [12, 30],
    [13, 32],
    [14, 34],
    [15, 36],
  ],
  /** Map (key,value by "|"): VIP grade -> exorcism amount (dot from 5 % of it). */
  DEMON_ALCHEMY_PARAM: [
    [0, 10000],
    [1, 12000],
    [2, 14000],
    [3, 16000],
    [4, 18000],
    [5, 20000],
    [6, 24000],
    [7, 28000],
    [8, 32000],
    [9, 36000],
    [10, 40000],
    [11, 45000],
    [12, 50000],
    [13, 55000],
    [14, 60000],
    [15, 70000],
  ],
  /** Whole number: most animals on the go list. */
  DIVINE_BEAST_CONFIG: 5,
  /** Two numbers by ",": open day, hijacking level. */
  DIVINE_BEAST_OPEN_CONDITION: [3, 0],
  /** JSON object by tier "1" to "3" of {needCharge: amount recharged, jadeCount: jade that also qualifies (optional)}. */
  DOUBLE_IMPROVE_ACT: json({
    1: { needCharge: 60, jadeCount: 600 },
    2: { needCharge: 300, jadeCount: 3000 },
    3: { needCharge: 980 },
  }),
  /** As DOUBLE_IMPROVE_ACT, read on WeChat by the frame. */
  DOUBLE_IMPROVE_ACTIVITY_TOSK_WXXYX: json({
    1: { needCharge: 60, jadeCount: 600 },
    2: { needCharge: 300, jadeCount: 3000 },
    3: { needCharge: 980 },
  }),
  /** Whole number: elite disciples of a sect (default 4). */
  ELITE_DISCIPLE_COUNT: 4,
  /** List of three numbers: price, count bought (both shown in the question), base number of purchases. */
  ELI_BUY_DAT: [50, 5, 10],
  /** Whole number: figure the first place must reach for the better reward. */
  ELI_FIRST_ONCE: 10000,
  /** List of numbers, rising: score of stage 1, 2,. */
  ELI_STAGE_SCORE: [500, 1500, 3000, 6000, 10000],
  /** By enchant slot number (1..); attribute keys by ",". */
  ENCHANT_KEY1: ['atk', 'hp', 'def', 'hit', 'crit'],
  ENCHANT_KEY2: ['atk', 'hp', 'def', 'hit', 'crit'],
  ENCHANT_KEY3: ['atk', 'hp', 'def', 'hit', 'crit'],
  ENCHANT_KEY4: ['atk', 'hp', 'def', 'hit', 'crit'],
  ENCHANT_KEY5: ['atk', 'hp', 'def', 'hit', 'crit'],
  ENCHANT_KEY6: ['atk', 'hp', 'def', 'hit', 'crit'],
  ENCHANT_KEY7: ['atk', 'hp', 'def', 'hit', 'crit'],
  ENCHANT_KEY8: ['atk', 'hp', 'def', 'hit', 'crit'],
  ENCHANT_KEY9: ['atk', 'hp', 'def', 'hit', 'crit'],
  ENCHANT_KEY10: ['atk', 'hp', 'def', 'hit', 'crit'],
  /** Three weights by "|": luck of one ZHU_STORE, JI_STORE and JUE_STORE stone. */
  EQUIP_CASTING_LUCK: '10|50|200',
  /** Fields by ",": [1] = jade price of one everyday-treasure draw. */
  EVERYDAY_COST: [101201601, 100],
  /** Texts by ",": names of the pet's life-bond tiers, tier 1 first. */
  EVIL_MONKEY_NAME: ['Spirit Bond', 'Soul Bond', 'Blood Bond', 'Fate Bond'],
  /** Texts by ",": names of the partner's life-bond tiers, tier 1 first. */
  EVIL_MONKEY_NAME_43: ['First Vow', 'True Vow', 'Jade Vow', 'Eternal Vow'],
  /** Groups by "|" of goods id,price in points,price in jade (0 = not sold for that currency). */
  EXCHANGE_MATERIAL: [
    [102401601, 100, 0],
    [300255001, 0, 20],
    [301901601, 500, 50],
    [314301601, 120, 0],
  ],
  /** JSON object: effect name -> number; effects not played; empty excludes nothing. */
  EXCLUDE_UIEFFECT: json({ uieffect_snow: 1 }),
  /** Map (key,value by "|"): score threshold -> box; keys used in ascending order. */
  FACTION_FIGHT_BOX: [
    [100, 1],
    [300, 2],
    [600, 3],
    [1000, 4],
  ],
  /** List of numbers: [0] matching seconds, [1] matches a day, [2] match length in seconds, [8] score that fills a camp's bar. */
  FAIRYLAND_COMMON_NUM: [60, 2, 600, 0, 0, 0, 0, 0, 1600],
  /** Whole numbers by ",": personal score thresholds (preview 594_<threshold>_<type>); 0 skipped. */
  FAIRYLAND_SCORE_AWARD: [100, 300, 600, 1000],
  /** JSON object by skill id of {name, desc}. */
  FAIRYLAND_SKILL_NAME: json({
    1: { name: 'Gale Step', desc: 'Move faster for 10 seconds' },
    2: { name: 'Stone Skin', desc: 'Take 30% less damage for 10 seconds' },
    3: { name: 'Thunder Net', desc: 'Stun nearby enemies for 2 seconds' },
  }),
  /** List of numbers: [6] jade price of an immediate revive (default 50). */
  FAIRYLAND_Skill_COMMON: [0, 0, 0, 0, 0, 0, 50],
  /** List indexed by skill id (by "|") of goods id,count; index 0 unused; the goods is FAIRYLAND_ITEM_NC of StaticData or jade. */
  FAIRYLAND_Skill_COST: [
    [0, 0],
    [306401601, 10],
    [306401601, 20],
    [101201601, 50],
  ],
  /** List of pairs start,end (by "|") in seconds after midnight, rising: daily windows. */
  FAIRYLAND_TIME: [
    [43200, 45000],
    [72000, 73800],
  ],
  /** List of four numbers: [0] main chapter that opens the fairy-suit dungeon, [2] levels per chapter. */
  FAIRY_SUIT_CAM_CONFIG: [12, 20, 10, 5],
  /** By "1" (odd chapter) or "0" (even chapter); list of x,y pairs by "|", one per level. */
  FAIRY_SUIT_CAM_POS1: [
    [60, 560],
    [190, 500],
    [320, 560],
    [400, 440],
    [270, 360],
    [130, 400],
    [60, 280],
    [200, 200],
    [340, 240],
    [400, 110],
  ],
  FAIRY_SUIT_CAM_POS0: [
    [400, 560],
    [270, 500],
    [140, 560],
    [60, 440],
    [190, 360],
    [330, 400],
    [400, 280],
    [260, 200],
    [120, 240],
    [60, 110],
  ],
  /** List of numbers: size kind of the node of level 1, 2,. */
  FAIRY_SUIT_CAM_SIZE: [1, 1, 1, 1, 2, 1, 1, 1, 1, 3],
  /** Whole number: call points a family boss call needs. */
  FAMILYBOSS_CALL_POINT: 1000,
  /** JSON object: family boss id -> quality number. */
  FAMILYBOSS_QUALITY: json({ 1: 1, 2: 2, 3: 3, 4: 4, 5: 5 }),
  /** Groups by "|" of start,end: times of day written as a whole number (form of getTimeStampByInt, here HHMM); only the first window is used by the hunt. */
  FAMILYHUNT_OPEN_TIME: [
    [1230, 1330],
    [2030, 2130],
  ],
  /** Groups by "|" of players,bonus in rising order: attack bonus by number of players. */
  FAMILY_BOSS_ADDATK: [
    [1, 100],
    [5, 200],
    [10, 300],
  ],
  /** Two fields by ",": [1] = jade price of one bought attack. */
  FAMILY_BOSS_BUY_COUNT: [101201601, 50],
  /** Two fields by ",": attack limit, buy limit. */
  FAMILY_BOSS_COUNT: [3, 5],
  /** Two fields by ",": [1] = inspiration bonus in tenths of a percent. */
  FAMILY_BOSS_HEARTEN_ADD: [101201601, 50],
  /** Start,duration in seconds (member listed in). */
  FAMILY_BOSS_OPEN_TIME: [43200, 36000],
  /** List of two numbers of seconds: wait between renames, wait between notice changes. */
  FAMILY_CHANGENAME_TIME: [86400, 600],
  /** Whole number of seconds: wait after leaving a family. */
  FAMILY_EXIT_CD: 86400,
  /** Whole number: rename price in points. */
  FAMILY_RENAME_COST: 500,
  /** Whole number: daily sweeps before the VIP privilege. */
  FAST_SWEEP: 3,
  /** Map (key,value by "|"): rebirth grade -> bonus level. */
  FEATS_EARNINGS_ADD: [
    [0, 1],
    [4, 2],
    [7, 3],
    [10, 4],
    [13, 5],
  ],
  /** Question titles by "|" (HTML text), question 1 first. */
  FEED_BACK: 'How do you like the game?|Which feature do you play most?|What should we improve?',
  /** Numbers by ",": [0] star levels per step, [1] star level beyond which the cap stops growing, [2] largest cap. */
  FERE_PCTPILL: [10, 100, 100],
  /** Whole number: bonus of one pill in tenths of a percent. */
  FERE_PER: 5,
  /** Goods ids by ",", one per period: main reward shown. */
  FFMOUNTAIN_REW: [301901601, 301901602, 301901603],
  /** By fire stage (1..); name|skill id. */
  FIREKING_SKILL1: 'Ember Flame|192001',
  FIREKING_SKILL2: 'Emperor Flame|192002',
  FIREKING_SKILL3: 'Heaven Flame|192003',
  FIREKING_SKILL4: 'Void Flame|192004',
  FIREKING_SKILL5: 'Sun Flame|192005',
  /** Whole number: bonus of one fire pill in tenths of a percent. */
  FIRE_APTITUDE_PER: 5,
  /** Numbers by ",": as FERE_PCTPILL, for the fire (91). */
  FIRE_APTITUDE_UPGRADE: [10, 100, 100],
  /** Groups by "|", one per floor, of fields by ",": [1] = fighting power needed. */
  FIRE_FIGHTINGCAPACITY: [
    [1, 100000],
    [2, 300000],
    [3, 1000000],
    [4, 3000000],
  ],
  /** Day counts by ",": days of the daily-recharge reward. */
  FIRST_CHARGE_TIME: [1, 2, 3, 7],
  /** Whole number: VIP grade of eating all food in one step. */
  FOOD_SPECTRUM_ONEKEY_DEVOUR_VIP: 4,
  /** Fields by ",": [0] = online seconds until the first free award. */
  FREE_CHARGE: [600, 1],
  /** Numbers by ",": jade price of each merged-area free gift. */
  FREE_PURCHAS_PREVIEW: [100, 500, 1000, 3000],
  /** As FREE_PURCHAS_PREVIEW, read on WeChat. */
  FREE_PURCHAS_PREVIEW_TOSK_WXXYX: [100, 500, 1000, 3000],
  /** Texts by ",": title of each free gift, same order. */
  FREE_PURCHAS_TITLE: ['Starter Pack', 'Growth Pack', 'Battle Pack', 'Immortal Pack'],
  /** Two numbers by ",": base and step of the friend limit (default 20,5). */
  FRIEND_SYS_LIMIT: [20, 5],
  /** Whole number of seconds: revive countdown. */
  FamilyHUNT_REBIRTH: 30,
  /** Goods list: first entry = id and count of a paid revive. */
  FamilyHUNT_REBIRTH_COST: [101201601, 20],
  /** Whole number: cells of the fairy bag. */
  GOBLIN_BACKPACK_UPPER_LIMIT: BAG_SIZES.fairyBagSize,
  /** Whole number: fairy battle seats. */
  GOBLIN_MAX_SEAT: 5,
  /** JSON object: battle position -> VIP grade that opens it; key count = number of positions. */
  GODWILL_BATTLE: json({ 1: 0, 2: 0, 3: 3, 4: 6, 5: 9 }),
  /** Entries by ",": one per magic-practice ranking (rank keys rank_mxxxmain_1...). */
  GOD_RANKING_TYPE: [1, 2, 3, 4],
  /** Fields by ",": [1] = jade price of a paid revive (god-spirit copy). */
  GOD_REVIVE_COST: [101201601, 50],
  /** Whole number: least equipment step for golden stars (default 1). */
  GOLDEN_STAR_REINCARNATION: 1,
  /** Groups by "|" of rebirth grade,highest star; one for each grade that has golden pieces. */
  GOLDEN_STAR_UPPER_LIMIT: [
    [1, 5],
    [2, 5],
    [3, 5],
    [4, 10],
    [5, 10],
    [6, 10],
    [7, 15],
    [8, 15],
    [9, 15],
  ],
  /** List: [0] goods id of the price, [1] price of one challenge (default 50). */
  GOLD_MOUSE_BUY: [101201601, 50],
  /** List: [0] challenges a day (default 2), [3] most challenges bought (0 = no buying). */
  GOLD_MOUSE_COMMON: [2, 0, 0, 5],
  /** List of numbers in units of 100 million damage, rising: damage reward thresholds (preview 607_<n>). */
  GOLD_MOUSE_DAMAGE: [1, 5, 20, 50, 100],
  /** Groups by "|", one for each of the five copies, of goods id,count; same entry as "gold_mouse_draw_cost". */
  GOLD_MOUSE_DRAW_COST: [
    [305801601, 1],
    [305801601, 2],
    [305801601, 3],
    [305801601, 4],
    [305801601, 5],
  ],
  /** List of numbers: event days counted from 1 (0 = day 2). */
  GOLD_MOUSE_START: [2, 4, 6],
  /** Whole number: base attacks shown (default 1). */
  HARMONY_BOSS_BASE_COUNT: 3,
  /** List of number triples (by "|"): attacks that may be bought, price in jade, least VIP grade. */
  HARMONY_BOSS_CONFIG: [
    [0, 50, 0],
    [1, 50, 3],
    [2, 50, 6],
    [3, 50, 9],
  ],
  /** Whole numbers by "," in units of 100 million damage, rising: damage stages. */
  HARMONY_BOSS_DAMAGE: [1, 5, 20, 50, 100],
  /** List of three numbers of seconds: window start, window end (after midnight), blocked seconds before the end. */
  HARMONY_BOSS_TIME: [36000, 79200, 300],
  /** Whole number of seconds: challenge cooldown. */
  HARMONY_CIRCLE_CONFIG: 60,
  /** Two groups by "|" (one draw, ten draws) of unused,goods id,count. */
  HARMONY_DRAW: [
    [1, 305801601, 1],
    [10, 305801601, 9],
  ],
  /** JSON object by gift index of {type (1 step suit, else grade suit), target (suit level), rewardStr (goods list), cost ("goods id,price")}. */
  HARMONY_GIFT: json({
    1: { type: 1, target: 1, rewardStr: '301901601,5|102401601,10', cost: '101201601,300' },
    2: { type: 2, target: 2, rewardStr: '301901602,5', cost: '101201601,600' },
  }),
  /** Two numbers by ",": seconds of the day between which the red bag pops up. */
  HARMONY_SHOW_RED_BAG: [43200, 79200],
  /** Whole number: pool tiers of the harmony draw. */
  HARMONY_TEMP_COUNT: 5,
  /** Two whole numbers by ",": price of the paid track (currency units), number of tiers (previews 1240_1_<n>). */
  HARMONY_TREASURE: [68, 10],
  /** JSON object by entry id of {removeItem: goods list (cost), count: purchase limit}. */
  HARMONY_WELFARE_SHOP: json({
    1: { removeItem: '305801601,10', count: 5 },
    2: { removeItem: '305801601,50', count: 1 },
  }),
  /** Whole numbers by ",", rising: score of each score box. */
  HARRY_SEGMENT_BOX: [100, 300, 500, 650, 800],
  /** Exactly four numbers by ",": total rune grade for gold slot 1 to 4. */
  HIGHT_RUNE_OPEN_GRADES: [100, 200, 400, 800],
  /** Numbers by ",": [2] price of an inspiration in jade, [3] most inspirations, [4] revive price in jade, [6] rebirth grade that opens the senior-VIP bosses. */
  HIGH_VIP_PLATE_COUNT_CONFIG: [3, 5, 50, 10, 50, 0, 7],
  /** Goods id,count: price of one artifact draw in goods. */
  HIJACKING_COST_1: [305701601, 1],
  /** Goods id,count: price of ten draws in goods. */
  HIJACKING_COST_10: [305701601, 10],
  /** Money goods id,amount: price of one draw in jade. */
  HIJACKING_JADE: [101201601, 100],
  /** List: [1] last wave, [2] family bonus per extra member (thousandths), [3] cap of the family bonus (percent), [4] bonus per private inspire (thousandths), [6] supports per player. */
  ICE_FIRE_SONG_COMMOM: [0, 100, 500, 50, 500, 0, 5],
  /** List of pairs goods id,count (by "|"): first = stake of one support. */
  ICE_FIRE_SONG_GUESS: [100201601, 1000],
  /** List of rank places (from 1) of the red camp; all others are blue. */
  ICE_FIRE_SONG_RED_SORT: [1, 4, 5, 8, 9, 12],
  /** List of eight offsets in seconds from Monday 0:00 (t0..t7): PvE start and end, support end, PvP end, worship start and end, two notice times. */
  ICE_FIRE_SONG_TIME: [331200, 334800, 417600, 421200, 432000, 604800, 302400, 388800],
  /** Whole numbers by ",": card goods of a star-up, by current star. */
  INCARNATION_STAR_COST: [1, 1, 2, 2, 3, 3, 4, 4, 5, 5],
  /** Three groups by "|" (plans 1, 2, 4) of VIP grade,jade price. */
  INVEST: [
    [0, 500],
    [3, 1000],
    [5, 2000],
  ],
  /** As INVEST, read on WeChat. */
  INVEST_TOSK_WXXYX: [
    [0, 500],
    [3, 1000],
    [5, 2000],
  ],
  /** Whole number: point price of one boss token (default 25). */
  KILL_BOSS_TOKEN_POINT: 25,
  /** Texts by ",": names of the lucky-egg grades. */
  LUCKY_EGGS_GRADE_NAME: ['Bronze Egg', 'Silver Egg', 'Gold Egg', 'Jade Egg'],
  /** Fields by ",": [0] = goods id of the smash goods. */
  LUCKY_EGGS_PROP: [305801601, 1],
  /** Groups by "|" of grade,score, rising; the first score is 0. */
  LUCKY_EGGS_UPGRADE: [
    [1, 0],
    [2, 100],
    [3, 300],
    [4, 800],
  ],
  /** By stage + "_" + layer; template ids (master 169) by "," of the layer's passive skills; empty = none. */
  MAGIC_PASS_SKILL4_1: 169001000001,
  MAGIC_PASS_SKILL4_2: 169002000001,
  MAGIC_PASS_SKILL4_3: 169003000001,
  MAGIC_PASS_SKILL5_1: 169004000001,
  MAGIC_PASS_SKILL5_2: 169005000001,
  MAGIC_PASS_SKILL5_3: 169006000001,
  MAGIC_PASS_SKILL6_1: 169007000001,
  MAGIC_PASS_SKILL6_2: 169008000001,
  MAGIC_PASS_SKILL6_3: 169009000001,
  MAGIC_PASS_SKILL7_1: 169010000001,
  MAGIC_PASS_SKILL7_2: 169011000001,
  MAGIC_PASS_SKILL7_3: 169012000001,
  /** Numbers by ",": free shop refreshes per VIP grade from 0 to the highest. */
  MAGIC_SHOP_FRESH_COUNT: [1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 8, 9, 10, 12, 13, 14, 15, 16, 18],
  /** Three whole numbers by ",": price of the couple suit's equipment, fashion and wing. */
  MARRY_SHOP: [520, 1314, 888],
  /** Two whole numbers by ",": spending threshold, discount. */
  MARRY_SHOP_DISCOUNT: [1000, 200],
  /** Groups by "|" of fields by ",": [1] = jade price of purchase k + 1 (last entry for all later ones). */
  MATERIAL_BUY: [
    [101201601, 20],
    [101201601, 40],
    [101201601, 60],
    [101201601, 100],
  ],
  /** Numbers by ",": fighting power per material level of copy kinds 7, 11 and 13. */
  MATERIAL_COMBAT_CAPABILITY: [50000, 150000, 400000, 1000000, 3000000],
  /** Groups by "|" of rebirth grade,skin grade cap, rising. */
  MAX_UPGRADE_SKIT_RE_LIFE: [
    [0, 10],
    [4, 20],
    [7, 30],
    [10, 40],
    [13, 50],
  ],
  /** Master types by "," whose skin grades the rebirth cap limits. */
  MAX_UPGRADE_SKIT_RE_LIFE_MAS_TYPE: [42, 44, 46, 48],
  /** Whole number: VIP grade to take pupils (default 5). */
  MENTOR_CONDITION: 5,
  /** Whole number: growth score at which a pupil may graduate. */
  MENTOR_GROWING: 1000,
  /** List of number lists (by "|"): pupil's stages; [0] = growth score. */
  MENTOR_LEARNER_GROWING_REWARD: [
    [200, 1],
    [500, 2],
    [1000, 3],
  ],
  /** List of six numbers: VIP grade per pupil slot. */
  MENTOR_POSITION: [5, 6, 8, 10, 12, 15],
  /** List of number lists (by "|"): mentor's stages per pupil; [0] = growth score. */
  MENTOR_TEACHER_GROWING_REWARD: [
    [200, 1],
    [500, 2],
    [1000, 3],
  ],
  /** Two lists by "|" (inner, outer camp) of open days by ",", one per layer. */
  MONSTERYAMA_OPEN: [
    [3, 5, 8, 12, 16, 20],
    [7, 10, 14, 18, 24, 30],
  ],
  /** Lines by "|": what parading monsters say. */
  MONSTER_DIALOGUE:
    'Make way for my master!|So many people today.|Catch the lucky beans!|I smell treasure nearby.',
  /** Whole number: top places that may start a parade. */
  MONSTER_DRIFT_RANK_N: 3,
  /** Three groups by "|" of goods id,count: ordinary material, rare material, rare material of a ten-summon. */
  MONSTER_LUCK_LOTTERY: [
    [302501601, 1],
    [302502601, 1],
    [302502601, 10],
  ],
  /** Two numbers by ",": jade price of one and of ten summons. */
  MONSTER_LUCK_LOTTERY_REPLACE: [100, 900],
  /** Whole number of seconds between two bean scatters. */
  MONSTER_SCATTER_INTERVAL: 30,
  /** By stage number (1..); ten task ids by ",". */
  MONTER_RECORD1: [70101, 70102, 70103, 70104, 70105, 70106, 70107, 70108, 70109, 70110],
  MONTER_RECORD2: [70201, 70202, 70203, 70204, 70205, 70206, 70207, 70208, 70209, 70210],
  MONTER_RECORD3: [70301, 70302, 70303, 70304, 70305, 70306, 70307, 70308, 70309, 70310],
  MONTER_RECORD4: [70401, 70402, 70403, 70404, 70405, 70406, 70407, 70408, 70409, 70410],
  MONTER_RECORD5: [70501, 70502, 70503, 70504, 70505, 70506, 70507, 70508, 70509, 70510],
  /** Whole numbers by ",": combat power per layer of the inner mountain. */
  MOUNTAIN_POWER_1: [500000, 1000000, 2000000, 4000000, 8000000, 15000000],
  /** Whole numbers by ",": combat power per layer of the outer mountain. */
  MOUNTAIN_POWER_2: [1000000, 2000000, 4000000, 8000000, 15000000, 30000000],
  /** Gears by "|" of fields by ",": [0] = amount to recharge (new gift, stage 1; goods 571_<n>). */
  NEWRECHARGEGIFT_PREVIEW1: [
    [6, 1],
    [30, 2],
    [68, 3],
    [128, 4],
    [328, 5],
  ],
  /** As above, stage 2 (goods 572_<n>). */
  NEWRECHARGEGIFT_PREVIEW2: [
    [30, 1],
    [68, 2],
    [128, 3],
    [328, 4],
    [648, 5],
  ],
  /** As above, stage 3 (goods 573_<n>). */
  NEWRECHARGEGIFT_PREVIEW3: [
    [68, 1],
    [128, 2],
    [328, 3],
    [648, 4],
    [1000, 5],
  ],
  /** List of fifteen number rows: grid position (1-based), unused, gear; activity type 20225. */
  NEW_CHOIC_AWARD_RATE_FLOOR_COPY: [
    [1, 0, 1],
    [2, 0, 1],
    [3, 0, 1],
    [4, 0, 2],
    [5, 0, 2],
    [6, 0, 2],
    [7, 0, 3],
    [8, 0, 3],
    [9, 0, 3],
    [10, 0, 3],
    [11, 0, 4],
    [12, 0, 4],
    [13, 0, 4],
    [14, 0, 4],
    [15, 0, 4],
  ],
  /** Numbers by ",", one per period: above 0 shows the VIP jump. */
  NEW_SERVER_BOSS_VIP: [0, 1, 1],
  /** Numbers by ",", one per period: VIP grade needed. */
  NEW_SERVER_BOSS_VIP_GRADE: [0, 3, 5],
  /** Whole number: goods id of the nine-immortals medicine (also used as attribute template id). */
  NINE_MEDIANS_ID: 340201503,
  /** JSON object with exactly two entries: condition type -> value. */
  NINE_OPEN_COND: json({ 5: 6, 6: 5 }),
  /** Whole number: open day of the nine immortals (default 5). */
  NINE_OPEN_SERVICE_DAYS: 5,
  /** Whole number: daily family offerings (default 1). */
  OFFERING_EVERYDAY: 1,
  /** List of three numbers: open day (condition 6), rebirth (condition 4), VIP (condition 5). */
  OPEN_HARMONY: [30, 7, 8],
  /** Goods id,count: cost of entering hijacking layer 1. */
  OVERCOME_DISASTER_BOSS_COST: [305701601, 1],
  /** List of numbers: [0] open day, [1] turn-up grade, [2] VIP grade. */
  OVERCOME_DISASTER_OPEN: [8, 12, 6],
  /** Groups by "|" of start,length in seconds after midnight (default 43200,3600|64800,3600). */
  PALACE_BOSS_OPEN_TIME: [
    [43200, 3600],
    [64800, 3600],
  ],
  /** List of whole numbers: VIP grade to take a task, VIP grade to publish. */
  PAYTASK_CON: [3, 5],
  /** List of whole numbers: takes per period, publications per period, tasks held at once. */
  PAYTASK_COUNT: [5, 3, 2],
  /** List of whole numbers: second of the day of opening on Mondays, end second of the day, server day from which the board opens. */
  PAYTASK_OPEN: [36000, 86400, 10],
  /** List of whole numbers: [1] = second of the day from which publishing stops. */
  PAYTASK_PARAM: [0, 79200],
  /** Start,end of the answer window as hh:mm (default 18:30,18:40). */
  PEACH_ANSWER_TIME: ['18:30', '18:40'],
  /** Groups by "|" of start,end as hh:mm: double-income windows. */
  PEACH_DOUBLE_INCOME_TIME: [
    ['12:00', '13:00'],
    ['18:00', '19:00'],
  ],
  /** Groups by "|", one per peak level, of fields by ",": [0] = player level cap. */
  PEAK_MAX_LEVEL_CONF: [
    [1050, 1],
    [1100, 2],
    [1150, 3],
    [1200, 4],
    [1250, 5],
    [1300, 6],
    [1350, 7],
    [1400, 8],
    [1450, 9],
    [1500, 10],
  ],
  /** Whole number of seconds: remaining time up to which the peak privilege may be extended. */
  PEAK_PRIVILEGE_MAX_TIME: 604800,
  /** Numbers by ",": as FERE_PCTPILL, for the pet (47). */
  PET_PCTPILL: [10, 100, 100],
  /** Whole number: bonus of one pet pill in tenths of a percent. */
  PET_PER: 5,
  /** Numbers by ",": sub type thresholds that separate the pet's skin families (default 500,600). */
  PET_TYPE_CONF: [500, 600],
  /** Numbers by ",": [1] = jade price of a revive on a devil map. */
  PLATE_BUY_REVIVE_COST: [101201601, 50],
  /** Perks of the silver card: groups by "|" of type,id,num,isCheck,hidden. */
  PREROGATIVE_1: [
    [1, 1, 0, 0, 0],
    [1, 2, 0, 0, 0],
    [3, 5, 0, 1, 0],
  ],
  /** Perks of the gold card, same form. */
  PREROGATIVE_2: [
    [1, 3, 10, 0, 0],
    [3, 7, 0, 1, 0],
    [3, 6, 0, 1, 0],
    [3, 10, 0, 1, 0],
  ],
  /** Perks of the point card, same form. */
  PREROGATIVE_3: [
    [1, 3, 20, 0, 0],
    [1, 4, 0, 0, 0],
    [3, 8, 0, 1, 0],
    [3, 9, 0, 1, 0],
    [3, 7, 0, 1, 0],
  ],
  /** Rows by "|" of chapter,goods id,upgrade template id of what is awakened (masters 27, 28, 102; 0 = plain goods),count. */
  PREVIEW_REWARD: [
    [20, 301901601, 0, 1],
    [60, 301901602, 27001000001, 1],
    [90, 301901603, 28001000001, 1],
    [120, 102401601, 102001000001, 1],
  ],
  /** Player levels by ",": level of grow-gift row i. */
  QQHALL_GROW_LEVEL_COUNT: [10, 20, 30, 40, 50, 60, 70, 80],
  /** Three numbers by ",": chapter floors of day 1, day 3 and day 7. */
  QQXYX_RED_PACKET_CHAPTER: [8, 20, 50],
  /** Whole numbers by ",": [0] count cap, [1] damage bought, [2] its price, [3] revive seconds, [4] revive price in jade, [7] hurt rate, [8] counts that may be bought, [9] price of one count in points. */
  REBORN_BOSS: [5, 100, 50, 60, 20, 0, 0, 100, 5, 50],
  /** Two hours of the day by "," (default 11,19). */
  REBORN_BOSS_RELIVE_TIME_SPACE: [11, 19],
  /** Whole numbers by "," in thousandths of the boss's hit points, rising. */
  REBORN_BOSS_STAGE_AWARD: [1, 5, 10, 50, 100],
  /** Goods id,count: price of a paid revive in the hijacking. */
  REBORN_ITEM: [101201601, 50],
  /** Whole number of seconds: revive wait in the hijacking. */
  REBORN_TIME: 60,
  /** Gears by "|" of fields by ",": [0] = amount to recharge (phase 1; goods 520_<n>). */
  RECHARGEGIFT_PREVIEW: [
    [6, 1],
    [30, 2],
    [68, 3],
    [128, 4],
    [328, 5],
  ],
  /** As above, phase 2 (goods 523_<n>). */
  RECHARGEGIFT_PREVIEW2: [
    [30, 1],
    [68, 2],
    [128, 3],
    [328, 4],
    [648, 5],
  ],
  /** As above, phase 3 (goods 524_<n>). */
  RECHARGEGIFT_PREVIEW3: [
    [68, 1],
    [128, 2],
    [328, 3],
    [648, 4],
    [1000, 5],
  ],
  /** Text: contact shown and copied by the recharge guide. */
  RECHARGE_GUIDE_QQ: 10000,
  /** Two numbers by ",": daily system bags opened, player bags opened (default 10, 5). */
  RED_BAG: [10, 5],
  /** Groups by "|" of point tier,field,field (default 2000,80,100|5000,160,125|10000,160,250|20000,320,250). */
  RED_BAG_NUM: [
    [2000, 80, 100],
    [5000, 160, 125],
    [10000, 160, 250],
    [20000, 320, 250],
  ],
  /** Four numbers of seconds by ",": [1] = time shown of type 1, [3] = of type 2 (default 1800,3600,3600,5400). */
  RED_BAG_TIME: [1800, 3600, 3600, 5400],
  /** JSON list by slot index: VIP grade that unlocks the partner work slot. */
  RETINUE_HIME_VIP_LIMIT: json([0, 0, 3, 5, 8]),
  /** JSON object: partner sub type -> tier ("1"...) -> list of life talisman sub types (master 194). */
  RETINUE_LIFE_FERE_RELATION: json({ 1: { 1: [1, 2], 2: [3, 4] }, 2: { 1: [5, 6], 2: [7, 8] } }),
  /** JSON object: pet sub type -> tier ("1"...) -> list of life talisman sub types (master 195). */
  RETINUE_LIFE_PET_RELATION: json({ 1: { 1: [1, 2], 2: [3, 4] }, 2: { 1: [5, 6], 2: [7, 8] } }),
  /** By "_" + slot index; JSON object {"1": VIP grade, "2": active god pets}; empty = no condition. */
  RETINUE_PET_VIP_LIMIT_0: '',
  RETINUE_PET_VIP_LIMIT_1: '',
  RETINUE_PET_VIP_LIMIT_2: json({ 1: 3, 2: 2 }),
  RETINUE_PET_VIP_LIMIT_3: json({ 1: 5, 2: 3 }),
  RETINUE_PET_VIP_LIMIT_4: json({ 1: 8, 2: 4 }),
  /** Three numbers by ",": grade step, second value, highest cap. */
  RIDE_PCTPILL: [10, 100, 100],
  /** Whole number: bonus of one mount pill in tenths of a percent. */
  RIDE_PER: 5,
  /** Whole number: open day of the magic ring and the demons-invade war (default 15). */
  RING_OPEN_TIME: 15,
  /** List of numbers: [0] = goods id of the rose. */
  ROSE_CHARM_CONSUME: [340201601, 1],
  /** List of at least two pairs goods id,count (by "|"): sending choices. */
  ROSE_CHARM_CONSUME_LOW: [
    [340201601, 1],
    [340201601, 99],
  ],
  /** Two groups by "|" (one draw, ten draws) of goods id,count. */
  ROYALSOUL_LUCKYDRAW: [
    [306201601, 1],
    [306201601, 10],
  ],
  /** Numbers by "," in ten-thousandths, quality 2 first. */
  RUNE_EXP_SCALE: [10000, 12000, 15000, 20000, 26000, 34000, 45000],
  /** Groups by "|" of star count,grade cap, for 0 to 10 stars. */
  RUNE_ONESTAR_MAXLEVEL: [
    [0, 10],
    [1, 20],
    [2, 40],
    [3, 60],
    [4, 80],
    [5, 100],
    [6, 130],
    [7, 160],
    [8, 200],
    [9, 250],
    [10, 300],
  ],
  /**
   * Two rows by "|" of seven numbers by ","; the second number is never 1000000. Each grade adds something to the smallest
   * attributes, too, which are whole numbers.
   */
  RUNE_RANDOM_ATTR_PARS: [
    [83330, 1009960, 10420, 560000, 600000, 10, 700000],
    [83330, 1009960, 10420, 560000, 600000, 10, 700000],
  ],
  /** Numbers by ",": start and end of the boss window in seconds after midnight. */
  SEASON_BOSS_CONFIG: [43200, 79200],
  /** Numbers by "," in units of 10000 damage, rising: damage stages. */
  SEASON_BOSS_CONFIG_STAGE_DAMAGE: [100, 500, 2000, 10000, 50000],
  /** Rank numbers by ",": rows of the ranking rewards (preview 1210_<rank>). */
  SEASON_BOSS_DAMAGE_RANKING: [1, 2, 3, 4, 11, 21],
  /** Four numbers by ",": open chapter, chapters, levels per chapter, daily challenges. */
  SEASON_COPY_CONFIG: [1, 5, 20, 3],
  /** Whole number of seconds: wait after leaving the season boss map. */
  SEASON_GO_TIME: 300,
  /** Numbers by ",": [0] = server day of the season entry. */
  SEASON_OPEN: [15, 90],
  /** JSON object: quest key -> step ("1"...) -> {process: progress needed, skipType: way there, score: war-order points}. */
  SEASON_WAR_ORDER_QUEST_1: json({
    1: { 1: { process: 1, skipType: 24, score: 10 }, 2: { process: 5, skipType: 24, score: 20 } },
    2: { 1: { process: 10, skipType: 24, score: 10 }, 2: { process: 50, skipType: 24, score: 20 } },
  }),
  /** Same form; its quest keys replace those of QUEST_1. */
  SEASON_WAR_ORDER_QUEST_2: json({
    3: { 1: { process: 3, skipType: 24, score: 10 }, 2: { process: 10, skipType: 24, score: 20 } },
  }),
  /** Map (key,value by "|"): companion equipment position index -> turn-up grade that opens it. */
  SEND_FERE_POSITION: [
    [0, 1],
    [1, 4],
    [2, 8],
    [3, 12],
    [4, 16],
    [5, 20],
    [6, 24],
    [7, 28],
  ],
  /** Groups by "|", one per senior layer, of rebirth grade,number offered by the pass dialog. */
  SENIOR_VIP_OPEN: [
    [7, 1],
    [10, 2],
    [13, 3],
    [16, 4],
  ],
  /** By floor number (1..); JSON array: [3] = hijacking level of the floor (3, 8, 14, 20, 26 for floors 1 to 5). */
  SHADOW_CONDITION_CONFIG1: json([1, 0, 0, 3]),
  SHADOW_CONDITION_CONFIG2: json([1, 0, 0, 8]),
  SHADOW_CONDITION_CONFIG3: json([1, 0, 0, 14]),
  SHADOW_CONDITION_CONFIG4: json([1, 0, 0, 20]),
  SHADOW_CONDITION_CONFIG5: json([1, 0, 0, 26]),
  /** Whole number of seconds: revive wait in the dark world (also locks re-entry). */
  SHADOW_CONSUME: 60,
  /** Whole numbers by ",": suppression value per floor. */
  SHADOW_PLATE_VALUE: [1000, 2000, 4000, 8000, 15000],
  /** Goods id,count: price of a paid revive in the dark world. */
  SHADOW_REVIVE_COST: [101201601, 50],
  /** Whole numbers by ",": share goals of the day. */
  SHAREDAY_GOAL_COUNT: [1, 3, 5],
  /** Groups by "|" of id (recharge amount),p,e: rebate table (default 648,2000,30000|998,3000,40000). */
  SHARE_REDBAG: [
    [648, 2000, 30000],
    [998, 3000, 40000],
  ],
  /** Numbers by ",": archery stages. */
  SHOOT_ARROW_SRAGE: [8, 20, 32, 50],
  /** Groups by "|" of at least three whole numbers: st,lv,tlv. */
  SKILL_PHASE_BREAK: [
    [1, 100, 10],
    [2, 200, 20],
    [3, 300, 30],
    [4, 400, 40],
  ],
  /** Whole number: fashion sub types above it are dark cloths. */
  SKIN_EXTENDS_WING_SUBTYPE: 500,
  /** List of at most four records with value (tenths of a percent): odds of forge type 1. */
  SOUL_BONE_BUILD1: json([{ value: 600 }, { value: 300 }, { value: 90 }, { value: 10 }]),
  /** As above, forge type 2. */
  SOUL_BONE_BUILD2: json([{ value: 300 }, { value: 400 }, { value: 250 }, { value: 50 }]),
  /** Goods list: price of forge type 1. */
  SOUL_BONE_BUILD_COST1: [302801601, 10],
  /** Goods list: price of forge type 2. */
  SOUL_BONE_BUILD_COST2: [302801602, 10],
  /** Map (key,value by "|"): soul-casting level -> souls of kind 1 that may be eaten. */
  SOUL_EAT_LIMIT1: [
    [1, 10],
    [10, 30],
    [20, 60],
    [30, 100],
  ],
  /** As above, kind 2. */
  SOUL_EAT_LIMIT2: [
    [1, 10],
    [10, 30],
    [20, 60],
    [30, 100],
  ],
  /** As above, kind 3. */
  SOUL_EAT_LIMIT3: [
    [1, 10],
    [10, 30],
    [20, 60],
    [30, 100],
  ],
  /** List of pairs lowest rank,highest rank (by "|"), one per reward tier. */
  SOUTH_RELIC_AWARD_RANK: [
    [1, 1],
    [2, 3],
    [4, 10],
    [11, 50],
  ],
  /** List of numbers: [3] open day, [4] combat power needed. */
  SOUTH_RELIC_COMMON_NUM: [3, 60, 5, 10, 5000000],
  /** Whole number of seconds: length of the spirit-root offer. */
  SPIRIT_ROOT_TIME_LIMIT: 86400,
  /** Numbers by ",": [1] and [2] in tenths, shown in lg_1. */
  SPRITE_ROOT_PRIVILEGE_HIGN: [0, 300, 500],
  /** Numbers by ",": [1] and [2] in tenths, shown in lg_0. */
  SPRITE_ROOT_PRIVILEGE_LOW: [0, 100, 200],
  /** Numbers by ",": [0] = checkpoint from which the second fu-devil art shows. */
  SUBDUE_BOSS_CHECKPOINT: [20, 40],
  /** Whole numbers by ",": manual levels with a reward (preview 587_<level>). */
  SUMMIT_REWARD_LEVEL: [10, 20, 30, 50, 80, 100],
  /** By zone key; two texts by ",": contact line, WeChat contact. */
  SUPERVIP_tosk_tolvane: ['Line 1000', 'wx_1000'],
  /** By zone key; list of numbers: [0] = total recharge that shows the super VIP (default 80000). */
  SUPERVIP_OPEN_CHARGE_tosk_tolvane: 80000,
  /** List of numbers: as above for its channel. */
  SUPERVIP_OPEN_CHARGE_DW: 80000,
  /** List of numbers: as above for its channel. */
  SUPERVIP_OPEN_CHARGE_FY: 80000,
  /** List of numbers: as above for its channel. */
  SUPERVIP_OPEN_CHARGE_JZY: 80000,
  /** JSON object {max: counts that may be bought, cost: "goods id,amount" per count}. */
  SWORD_BUY: json({ max: 5, cost: '101201601,50' }),
  /** Whole number: daily sword-raid counts. */
  SWORD_DAY_COUNT: 3,
  /** Whole number: family invitations. */
  SWORD_FAMILY_INVITE: 5,
  /** Whole number: highest floor. */
  SWORD_MAX_LEVEL: 30,
  /** Whole number: wipe-outs a day. */
  SWORD_MAX_MOP_COUNT: 1,
  /** Whole number: server invitations. */
  SWORD_SERVER_INVITE: 5,
  /** Rows by "|" of fields by ",": [0] = big-reward floor, rising. */
  SWORD_STAGE: [
    [5, 1],
    [10, 2],
    [15, 3],
    [20, 4],
    [30, 5],
  ],
  /** Whole number: goods id of the wipe-out reward (default 314001601). */
  SWORD_WIPEOUT_REWARD: 314001601,
  /** Rows by "|" of chapter,fighting power, rising; the first chapter is 20 or more. */
  TASK_CHAPTER_LIMIT: chapterLimits(),
  /** Whole number: rebirth-like progress (fcul) from which the task panel is hidden. */
  TASK_HIDE: 9999,
  /** Table map number -> list of chapters (here by "|" with "," inside; index 0 unused). */
  TASK_MAP_CONFIG: [[0], ...chapterLands],
  /** Whole number: team copy counts that may be bought before the VIP privilege. */
  TEAM_BUY_COUNT: 2,
  /** List of number lists (by "|"), one per tower: [1] = floors that towers it depends on must have cleared (default 20). */
  TENTACLES_BOSS_LEVEL: [
    [0, 20],
    [0, 20],
    [0, 20],
    [0, 20],
    [0, 20],
  ],
  /** JSON object: open (flag) and tower number -> text list by ","; k items = towers 1 to k must be cleared. */
  TENTACLES_CONSTRAINT: json({ open: 1, 1: '', 2: '1', 3: '1,2', 4: '1,2,3' }),
  /** Pairs by "|" (positional), tower 1 first: [1] = free challenges a day. */
  TENTACLES_MOP_COUNT1: [
    [1, 2],
    [2, 2],
    [3, 2],
    [4, 2],
    [5, 2],
  ],
  /** JSON object by tower number of {cost: "goods id,jade price", max: purchases}. */
  TENTACLES_MOP_COUNT1_BUY: json({
    1: { cost: '101201601,50', max: 5 },
    2: { cost: '101201601,50', max: 5 },
    3: { cost: '101201601,50', max: 5 },
    4: { cost: '101201601,50', max: 5 },
    5: { cost: '101201601,50', max: 5 },
    6: { cost: '101201601,50', max: 5 },
  }),
  /** Whole number: floors before the sweep popup of the god-pet tower. */
  TENTACLES_OPEN_SWEEP: 20,
  /** Whole number: floors before the sweep popup of the battle-partner tower. */
  TENTACLES_OPEN_SWEEP_4: 20,
  /** Texts by ",": tower names by tower list index. */
  TENTACLES_TITLE_NAME: [
    'Beast Tower',
    'Spirit Tower',
    'Golem Tower',
    'Partner Tower',
    'Flame Tower',
    'Night Tower',
  ],
  /** Whole number: goods id of the first ten-mount pill. */
  TEN_ATTRIBUTES_DAN1: 310001501,
  /** Whole number: goods id of the second ten-mount pill. */
  TEN_ATTRIBUTES_DAN2: 310001502,
  /** Whole number: rows of the camp ranking (default 20). */
  TEN_WAR_RIDE_MAX_RANK: 20,
  /** Three numbers by ",": price of the week, month and permanent card. */
  TIME_CARD: [18, 50, 198],
  /** As TIME_CARD, read on WeChat. */
  TIME_CARD_TOSK_WXXYX: [18, 50, 198],
  /** Numbers by ",": [0] = floor from which the raid clear is allowed. */
  TOWER_REAP: [50, 1],
  /** Whole numbers by ",", rising: draw-score thresholds of the stage boxes. */
  TREASURE_STAGE_REWARD: [50, 100, 200, 500, 1000],
  /** As above, lucky draw 20038 (preview 56_<threshold>). */
  TREASURE_STAGE_REWARD_LUCKY: [50, 100, 200, 500, 1000],
  /** As above, treasure draw 20065 (preview 62_<threshold>). */
  TREASURE_STAGE_REWARD_SKY: [50, 100, 200, 500, 1000],
  /** As above, draw 20062 (preview 61_<threshold>). */
  TREASURE_STAGE_REWARD_THREE: [50, 100, 200, 500, 1000],
  /** List of numbers: [2] dark-skill cooldown in seconds (default 120), [3] own use lock (20), [4] shared lock (5). */
  UMBRA_COMMON: [0, 0, 120, 20, 5],
  /** Fields by ",": [1] = jade price of a paid revive (dark-cave copy). */
  UMBRA_REVIVE_COST: [101201601, 50],
  /** Entries by ",": one per dark-suit battle position. */
  UMBRA_SUIT_ARRAY: [1, 2, 3],
  /** JSON object by pool "1" to "3" of the draw costs: itemId (a ticket of its own), costItem1, costGold1 (one draw), costjade1, costjade10 (one and ten draws; -1 = not for sale). */
  UNIVERSE_EXPEND: json({
    1: { itemId: 306301601, costItem1: 1, costGold1: 100, costjade1: 50, costjade10: 450 },
    2: { itemId: 306302601, costItem1: 1, costGold1: 1000, costjade1: 100, costjade10: 900 },
    3: { itemId: 306303601, costItem1: 1, costGold1: 10000, costjade1: 150, costjade10: 1350 },
  }),
  /** Numbers by ",": perfect-star stones by current star. */
  UP_PERFERSTAR_COST_NUM: [1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20],
  /** Numbers by ",": jade cost of each value pack (goods 521_<n>, title "zero_title"). */
  VALUE_PACK_PREVIEW: [100, 300, 680, 1280],
  /** As VALUE_PACK_PREVIEW, read on WeChat. */
  VALUE_PACK_PREVIEW_TOSK_WXXYX: [100, 300, 680, 1280],
  /** List of numbers: least VIP grade of the consignment sale and of the cross-server sale. */
  VENDUE_CONFIG: [4, 6],
  /** Fields by ",": [0] = rewarded videos a day. */
  VIDEO_AD: [5, 1],
  /** Whole number: VIP grade of the VIP bosses. */
  VIP_BOSS_GRADE: 4,
  /** Groups by "|" of VIP grade,extra tower challenges, rising. */
  VIP_EXTRA_COUNT_2: [
    [4, 1],
    [7, 2],
    [10, 3],
  ],
  /** Two values by "," shown in bt_vip_tip_1. */
  VIP_FASHION_CON: [1000, 30],
  /** JSON object by set "1" to "3" of {weapon, clothes, wing}: goods ids. */
  VIP_FASHION_SHOW: json({
    1: { weapon: 301901601, clothes: 301901602, wing: 301901603 },
    2: { weapon: 301901601, clothes: 301901602, wing: 301901603 },
    3: { weapon: 301901601, clothes: 301901602, wing: 301901603 },
  }),
  /** JSON object: VIP grade -> list of {desc, vipopen, pic}. */
  VIP_OPEN_EARLY: json({
    3: [{ desc: 'Quick sweep', vipopen: 'Open from VIP 3', pic: '1' }],
    6: [{ desc: 'VIP bosses', vipopen: 'Open from VIP 6', pic: '2' }],
  }),
  /** List of pairs VIP grade,top grade shown (by "|"), rising. */
  VIP_SHOW: [
    [0, 10],
    [5, 15],
    [12, 20],
  ],
  /** List of exactly four texts (by "|") score,goods id: score boxes and preview cells. */
  WANXIAN_LOTTERY_SHOW: [
    [10, 301901601],
    [30, 301901602],
    [60, 301901603],
    [100, 301901620],
  ],
  /** List of two texts (by "|"; one draw, ten draws) icon goods id,price in jade. */
  WANXIAN_LOTTER_COST: [
    [101201601, 100],
    [101201601, 900],
  ],
  /** Whole number: days of the fairy honour period (default 7). */
  WANXIAN_OPENDAY: 7,
  /** Tiers by "|": one rank or first,last rank. */
  WANXIAN_RANK: [[1], [2, 3], [4, 10], [11, 20]],
  /** Goods list: first count = activation price in jade. */
  WAR_SHIP_ACTIVATION: [101201601, 1000],
  /** By "_" + deck art 1 to 9, a value for each; groups by "|" of seat type,x,y, spread over 1024 x 768. */
  ...numbered('WAR_SHIP_POS_', 9, shipSeats),
  /** Numbers by ",": fighting power per material level of copy kind 33. */
  WAR_SPIRIT: [200000, 600000, 1500000, 4000000, 10000000],
  /** Whole numbers by ",": score sections of the wealth dish. */
  WEALTHDISH_SCORESECTION: [100, 300, 600, 1000],
  /** By "_" + pool number (1..3); scores by ",", rising: stage thresholds. */
  WEALTH_DISH_STAGE_1: [50, 100, 200, 500, 1000],
  WEALTH_DISH_STAGE_2: [50, 100, 200, 500, 1000],
  WEALTH_DISH_STAGE_3: [50, 100, 200, 500, 1000],
  /** Numbers by ",": as FERE_PCTPILL, for the weapon (41). */
  WEAPON_PCTPILL: [10, 100, 100],
  /** Whole number: bonus of one weapon pill in tenths of a percent. */
  WEAPON_PER: 5,
  /** Three numbers by ",": grade step, second value, highest cap, for the wings (45). */
  WING_PCTPILL: [10, 100, 100],
  /** Whole number: bonus of one wing pill in tenths of a percent. */
  WING_PER: 5,
  /** Three avatar resource keys by ",": boss model by storey mod 3. */
  WULIN_BOSS_MODEL: [60001, 60002, 60003],
  /** Numbers by ",": fairy-suit dungeon level per immortal-suit module (module 1 first). */
  XIAN_SUIT_COND: [10, 30, 60, 100],
  /** Whole number: floor from which the quick fight is allowed. */
  YAOSHOUTA_REAP: 30,
  /** Whole number: open day of the devil layers. */
  YS_MOUNTAIN_RANGE_OPEN_SERVER: 10,
  /** Groups by "|" of start,length in seconds after midnight: daily devil windows. */
  YS_MOUNTAIN_RANGE_OPEN_TIME: [
    [43200, 1800],
    [72000, 1800],
  ],
  /** Whole number: bonus of one pill in tenths of a percent (zedling 124 and spirit 157). */
  ZEDLING_APTITUDE_PER: 5,
  /** Numbers by ",": as FERE_PCTPILL, for zedling (124) and spirit (157). */
  ZEDLING_APTITUDE_UPGRADE: [10, 100, 100],
  /** List of numbers, rising: tower floors with a mount reward (preview 60_<floor>). */
  ZHENYAOTA_MOUNT: [50, 100, 200, 300],
  /** Groups by "|", one for each floor of ZHENYAOTA_STAGE_REWARD, of floor,first shown value,cap,offset. */
  ZHENYAOTA_RANK_NUM: [
    [10, 1000, 5000, 200],
    [20, 800, 4000, 160],
    [30, 600, 3000, 120],
    [50, 400, 2000, 100],
    [80, 200, 1000, 50],
    [100, 100, 500, 20],
    [150, 50, 300, 10],
    [200, 10, 100, 5],
  ],
  /** Whole numbers by ",", rising: floors of the stage boxes. */
  ZHENYAOTA_STAGE_REWARD: [10, 20, 30, 50, 80, 100, 150, 200],
  /** Whole number: VIP grade of the asura VIP roll (default 8). */
  asura_viproll: 8,
  /** Whole number: divorce figure for the player proposed to. */
  be_self_fate: 100,
  /** Pairs VIP grade,chapter in one list by ","; its second field is the chapter of which the player's chapter is shown as a percentage. */
  beat_chapter_vip: [0, 200, 4, 400, 8, 950],
  /** Goods ids by ",": reward shown per epicure level from 0. */
  eat_apell: [301901601, 301901602, 301901603, 301901620],
  /** Three parts by "|": two VIP grades by ",", number of common emoticons, two counts by "," (default 2,4|22|21,17). */
  emoticon_vip: [[2, 4], [22], [21, 17]],
  /** Tiers by "|" of amount to reach,number of TID_GOODS_21 goods. */
  exchange_xian: [
    [100, 1],
    [500, 6],
    [1000, 15],
    [3000, 50],
  ],
  /** Whole number: goods id of the magic-practice attribute pill. */
  god_attributes_dan: 310002501,
  /** Whole number: first branch stage of magic practice. */
  god_branch: 4,
  /** By k (branch stage k + 3); groups by "|", one per layer, of goods id,count: reiki for the first layer, jade for the others. */
  god_branch_activation_1: [
    [101901601, 100],
    [101201601, 50],
    [101201601, 100],
    [101201601, 200],
  ],
  god_branch_activation_2: [
    [101901601, 200],
    [101201601, 100],
    [101201601, 200],
    [101201601, 400],
  ],
  god_branch_activation_3: [
    [101901601, 300],
    [101201601, 150],
    [101201601, 300],
    [101201601, 600],
  ],
  god_branch_activation_4: [
    [101901601, 400],
    [101201601, 200],
    [101201601, 400],
    [101201601, 800],
  ],
  /** Whole number: main-line stages and last branch stage. */
  god_level_limit: 7,
  /** Groups by "|", one per separation, of fields by ",": [2] = VIP grade. */
  god_partition: [
    [1, 0, 3],
    [2, 0, 5],
    [3, 0, 8],
    [4, 0, 10],
  ],
  /** Whole number: separations. */
  god_partition_count: 4,
  /** JSON object by food template id of {desc: marked-up text}. */
  god_seat_food_alchemy_decs: json({
    82001000001: { desc: 'Raises attack' },
    82002000001: { desc: 'Raises HP' },
  }),
  /** Up to eight sub types of master 82 by ",", ring order. */
  god_seat_food_alchemy_sontype: [1, 2, 3, 4, 5, 6, 7, 8],
  /** Whole number: god-seat gatherings allowed. */
  god_seat_poly_condition_count: 3,
  /** Whole number: worships allowed. */
  god_worship_count: 3,
  /** As above, copy kind 11. */
  material_level_11: [
    [0, 1],
    [100, 2],
    [300, 3],
    [600, 4],
    [1000, 5],
  ],
  /** As above, copy kind 13. */
  material_level_13: [
    [0, 1],
    [100, 2],
    [300, 3],
    [600, 4],
    [1000, 5],
  ],
  /** As above, copy kind 33. */
  material_level_33: [
    [0, 1],
    [100, 2],
    [300, 3],
    [600, 4],
    [1000, 5],
  ],
  /** Groups by "|" of experience threshold,level; first threshold 0. */
  material_level_7: [
    [0, 1],
    [100, 2],
    [300, 3],
    [600, 4],
    [1000, 5],
  ],
  /** As above, copy kind 9. */
  material_level_9: [
    [0, 1],
    [100, 2],
    [300, 3],
    [600, 4],
    [1000, 5],
  ],
  /** ("new_server_" + stage type: 1 points, 2 jade, 3 treasure); JSON object by stage index of {target, rewardStr (goods list)}. */
  new_server_1: json({
    1: { target: 1000, rewardStr: '101201601,50' },
    2: { target: 5000, rewardStr: '101201601,100' },
  }),
  /** As new_server_1 for jade spent. */
  new_server_2: json({
    1: { target: 500, rewardStr: '101201601,50' },
    2: { target: 2000, rewardStr: '101201601,200' },
  }),
  /** As new_server_1 for treasure draws. */
  new_server_3: json({
    1: { target: 10, rewardStr: '101201601,50' },
    2: { target: 50, rewardStr: '101201601,200' },
  }),
  /** Player levels by ",": carnival level rewards. */
  new_server_4: [80, 100, 120, 150, 180, 200],
  /** Numbers by ",", one per period: above 0 is shown in the fight note. */
  new_server_boss_condition: [0, 100, 200],
  /** JSON object by boss template id, one sub boss a group, of {ward: goods list, sum: quota (0 = none)}. */
  open_carnival_boss: json({
    1001: { ward: '101201601,50|102401601,5', sum: 0 },
    2001: { ward: '101201601,100', sum: 500 },
    3001: { ward: '101201601,200', sum: 100 },
  }),
  /** JSON object by entry id of equipment-collection records (page adds type, key, state). */
  open_carnival_equip: json({
    1: { ward: '101201601,50', c: 6, p: 4 },
    2: { ward: '101201601,100', c: 10, p: 5 },
  }),
  /** JSON object {ward: goods list}: sect first win. */
  open_carnival_faction: json({ ward: '101201601,100|102401601,10' }),
  /** As open_carnival_equip for god equipment. */
  open_carnival_godequip: json({
    1: { ward: '101201601,50', c: 2, p: 1 },
    2: { ward: '101201601,100', c: 6, p: 1 },
  }),
  /** JSON object by index of {c: monsters to kill, ward: goods list}. */
  open_carnival_kill: json({ 1: { c: 100, ward: '101201601,50' }, 2: { c: 500, ward: '101201601,100' } }),
  /** JSON object {ward: goods list}: harry first win. */
  open_carnival_sanjie: json({ ward: '101201601,100|102401601,10' }),
  /** JSON object by suit sub type (master 76) of reward records. */
  open_carnival_suiquip: json({ 1: { ward: '101201601,50' }, 2: { ward: '101201601,100' } }),
  /** Whole number: divorce figure for the proposer. */
  self_fate: 200,
  /** Whole numbers by ",", rising: total soul years that activate soul 1, 2,. */
  soul_condition: [100, 1000, 5000, 10000, 30000, 50000, 100000],
  /** By map number (1..); list of x,y pairs by "|", one per chapter node. */
  ...numbered('task_map_pos_', chapterLands.length, taskNodes),
  /** Groups by "|" of goods template id,name. */
  universe_name: [
    [301901601, 'Star Chest'],
    [301901602, 'Moon Chest'],
  ],
  /** Groups by "|", one per stage, of kind,price: [1] = points price of the step out of grade 10. */
  wild_totem_whole_ten_cost: [
    [2, 100],
    [2, 200],
    [2, 400],
    [2, 800],
  ],
  /** Texts by ",": titles of the value packs. */
  zero_title: ['Starter Pack', 'Growth Pack', 'Battle Pack', 'Immortal Pack'],
  /** Every emoticon, in five sets. */
  emoticon_allIcon: emoticons.join('|'),
  /** The power that each stage of the gold mouse asks for. */
  GOLD_MOUSE_CAP_CONFIG: stagePower(100_000),
  GOLD_MOUSE_CAP_CONFIG_1: stagePower(150_000),
} satisfies Record<string, ConfigValue>;
