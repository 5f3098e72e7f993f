/** How a skill looks when it is cast. */
export interface SkillInfo {
  /** The pose of the attacker. */
  action?: string;
  /** Effects at the attacker and at the victim. */
  attack?: string;
  bruise?: string;
  /** What flies to the victim: straight, in an arc with a trail of other effects, or through the ground. */
  shoot?: string;
  parabola?: string;
  trail?: string[];
  impale?: string;
  /** Milliseconds between the attack and the shown hit. */
  bruiseDelay?: number;
  /** How many numbers the damage is split into, and the milliseconds between them. */
  stage?: number;
  stageDelay?: number;
  /** Milliseconds of the pose. */
  time?: number;
  /** Shows the skill's big picture. */
  bust?: boolean;
  /** Chance in percent, range and milliseconds of a shake; `shakeBig` makes it strong. */
  shakeRate?: number;
  shakeRange?: number;
  shakeTime?: number;
  shakeBig?: boolean;
  /** Power of the big skill that the cast gains. */
  power?: number;
  /** Most monsters that one attack hits. */
  count?: number;
  /** Radius of the hit, and the distance from which the attacker strikes. */
  atkrange?: number;
  atkDis?: number;
}

export interface Offset {
  offsetX: number;
  offsetY: number;
}

export interface ShipEffects {
  enemy_r: number;
  rotation: number;
  scaleX: number;
  scaleY: number;
  duneff: string;
  baoeff: string;
  atkeff: string;
  beatkeff: string;
}

export interface SuppressionShortcut {
  /** The picture of the button. */
  name: string;
  /** The goods operation it leads to, or else the task jump. */
  op?: number;
  task?: number;
}

export interface CalendarEntry {
  name?: string;
  /** Seconds after midnight. */
  openTime: number;
  endTime: number;
  openDay: number;
  week: number[];
  /** Condition kind to value. */
  con: Record<number, number>;
  bubbleTxt: string;
  /** Has dots of its own, and so much of its kind begins in a day that nothing calls the player to each. */
  isQuiet?: boolean;
  jump: number;
  awardDesc: string;
  /** May have places for the hours at which it opens and ends. */
  timeDesc: string;
}

export interface GoodsEffect {
  effect: string;
  num: number;
  x?: number;
  y?: number;
}

/** What foes start from in one band of chapters (`CHAPTER_COMPUTE`). Each chapter multiplies it by `growth`. */
export type AttributeBand = Record<string, number>;

/**
 * Thresholds, goods ids, distances and tables that the game compares with. The resource "config_data_json" replaces
 * members at start, so that a deployment tunes them without a new build.
 */
export class StaticData {
  /** Pixels per frame of the flash action. */
  static ACTIN_FLASH_SPEED = 24;
  /** Attack count of an animal boss whose record has none. */
  static ANIMAL_BOSS_NUM = 10;
  /** Daily challenges of a beasts tower by default. */
  static ANIMAL_MAX_CHALLENGE_TIME = 2;
  /** Title id of the arena rank. */
  static APPELL_ARENA = 201;
  /** Title id of the fighting-power rank. */
  static APPELL_CAP = 202;
  /** Title id of the celestial rank. */
  static APPELL_CELESTIAL = 203;
  /** Title id of the child rank. */
  static APPELL_CHILD = 204;
  /** Title id of the combat rank. */
  static APPELL_COMBAT = 205;
  /** Title id of the demon-suppressing tower rank. */
  static APPELL_DEMONTOWER = 206;
  /** Title id of the divine-equipment rank. */
  static APPELL_DIVINE = 207;
  /** Title id of the equipment rank. */
  static APPELL_EQUI = 208;
  /** Title id of the partner rank. */
  static APPELL_FERE = 209;
  /** Title id of the fire rank. */
  static APPELL_FIRE = 210;
  /** Title id of the god-will rank. */
  static APPELL_GODWILL = 211;
  /** Title id of the level rank. */
  static APPELL_GRADE = 212;
  /** Title id of the mount rank. */
  static APPELL_MOUNT = 213;
  /** Title id of the pet rank. */
  static APPELL_PET = 214;
  /** Title id of the magic rank. */
  static APPELL_PK = 215;
  /** Title id of the soul rank. */
  static APPELL_SOUL = 216;
  /** VIP title id (grade 10). */
  static APPELL_VIP_10 = 310;
  /** VIP title id (grade 12). */
  static APPELL_VIP_12 = 312;
  /** VIP title id (grade 14). */
  static APPELL_VIP_14 = 314;
  /** VIP title id (grade 4). */
  static APPELL_VIP_4 = 304;
  /** VIP title id (grade 6). */
  static APPELL_VIP_6 = 306;
  /** VIP title id (grade 8). */
  static APPELL_VIP_8 = 308;
  /** Title id of the wings rank. */
  static APPELL_WINGS = 217;
  /** Title id of the sword (zedling) rank. */
  static APPELL_ZEDLING = 218;
  /** Ascending first places of the arena's rank-reward bands. */
  static ARENA_BOX_LIST: number[] = [1, 2, 3, 4, 6, 11, 21, 51, 101, 201, 501, 1001, 2001];
  /** Chapter that opens the arena. */
  static ARENA_CH = 12;
  /** Seconds until one spent arena challenge comes back. */
  static ARENA_COUNT_TIME = 3600;
  /** Base arena challenges. */
  static ARENA_FIGHT_COUNT = 10;
  /** Lowest arena place shown as a number. */
  static ARENA_MAX_RANK = 5000;
  /** Chapter from which the weapon companion counts. */
  static ARTIFACT_CH = 2;
  /** Goods id of the weapon's percentage pill. */
  static ARTIFACT_PCTPILL = 311101601;
  /** Map id of the ask-the-fairy copy. */
  static ASK_TYPE_2_MAPID = 9001;
  /** Side type of a battleship step by the attacking side. */
  static ATK_TYPE = 1;
  /** Ordinary attacks between two automatic skills. */
  static ATTACK_COMMON_CONT = 2;
  /** Highest chapter at which the tutorial arrow's time-out taps by itself. */
  static AUTO_CLICK_CH = 0;
  /** Goddess figure key (sub type _ number) to {offsetX, offsetY}. */
  static AVATAR_GODDESS_OFFSET: Record<string, Offset> = {};
  /** Look goods key to figure offsets. */
  static AVATAR_OFFSET: Record<string, Offset> = {};
  /** Goods id of the fashion percentage pill. */
  static AVATAR_PCTPILL = 311201601;
  /** Chapter that opens the bag screen. */
  static BAG_CH = 1;
  /** Chapter that opens the investment plans. */
  static BANK_CH = 6;
  /** Review build (story, tutorial, VIP and recharge buttons off). */
  static BANSHU = false;
  /** Ship grade to the ship's effect set (enemy_r, rotation, scaleX, duneff, baoeff, atkeff, beatkeff ...). */
  static BATTLESHIP_ACATAR: Record<number, ShipEffects> = {};
  /** Server day that opens the battleship. */
  static BATTLESHIP_DAY = 3;
  /** Chapter above which the big-skill button counts as open. */
  static BIG_SKILL_CH = 6;
  /** Chapter bracket: boss attribute rows. */
  static BOSS_ATTR: AttributeBand[] = [
    { hp: 5800, atk: 26, def: 50, hit: 47, dodge: 6, recr: 33, growth: 1.163 },
    { hp: 12_800, atk: 59, def: 110, hit: 105, dodge: 11, recr: 74, growth: 1.078 },
    { hp: 27_200, atk: 126, def: 235, hit: 198, dodge: 19, recr: 136, growth: 1.034 },
    { hp: 62_600, atk: 290, def: 545, hit: 447, dodge: 41, recr: 310, growth: 1.0143 },
    { hp: 146_000, atk: 680, def: 1270, hit: 1015, dodge: 89, recr: 680, growth: 1.0045 },
  ];
  /** Chapter that opens the sect boss tab. */
  static BOSS_CH = 15;
  /** Avatar resource of a boss whose template has no res. */
  static BOSS_DEF_ID = '60001';
  /** Map type to list of {name, op, task} suppression shortcuts. */
  static BOSS_SUP: Record<number, SuppressionShortcut[]> = {};
  /** Upgrade master type of the boxes (handled by the red-dot and goods rules). */
  static BOX_MASTYPE = 0;
  /** Chapter from which calendar bubbles show. */
  static CALENDAR_OPEN_CH = 10;
  /** Pixels per frame of a camera move. */
  static CAMERA_MOVE_SPEED = 16;
  /** Chapter that opens the material copies. */
  static CAMPAIGN_CH = 11;
  /** Material copy kind (7, 9, 11, 13, 33) to the name of its configuration entry. */
  static CAMPAIGN_FRAME_CONFIG_KEY: Record<number, string> = {
    7: 'material_level_7',
    9: 'material_level_9',
    11: 'material_level_11',
    13: 'material_level_13',
    33: 'material_level_33',
  };
  /** Rebirth grade that opens soul casting. */
  static CASTINGSOUL = 4;
  /** Baptize (casting) features are open. */
  static CAST_OPEN = false;
  /** Chapter that opens celebrity investment. */
  static CELEBRITY_CH = 9;
  /** Server day that opens celebrity investment. */
  static CELEBRITY_DAY = 2;
  /** Chapter that opens the sect challenge. */
  static CHANLLENGE_CH = 16;
  /** Rising chapter numbers: bounds of the attribute brackets. */
  static CHAPTER_COMPUTE: number[] = [5, 15, 40, 100, 250];
  /** Chapter needed to chat. */
  static CHAT_CH = 5;
  /** Chapter that opens the chat screen. */
  static CHAT_FRAME_CH = 3;
  /** Player level needed to chat. */
  static CHAT_GRADE = 10;
  /** Seconds between two chat lines. */
  static CHAT_INTERVAL = 5;
  /** VIP grade needed to chat. */
  static CHAT_VIP = 0;
  /** Free equipment-bag cells required before a fight or map. */
  static CHECK_BAG_SIZE = 10;
  /** Free equipment-bag cells a twelve-slot wheel draw needs. */
  static CHECK_ONE_TWELFTH_SIZE = 12;
  /** Every how many in-range steps the safety move is skipped. */
  static CHECK_SAFE_HZ = 3;
  /** Server day that opens the combat talismans. */
  static COMBAT_OPEN_DAY = 4;
  /**
   * How companions strike: what each one that the player owns adds to the skills that count them, what a pet does at
   * the least, and a factor for pets and for partners who fight by themselves. Worlds with small numbers have less, and
   * can count a number of its own for these partners.
   */
  static COMPANION_DAMAGE: { each: number; partner?: number; pet: number; factor: number } = {
    each: 500_000,
    pet: 3000,
    factor: 1,
  };
  /** Last server day of the server-opening suit activity. */
  static COMBIN_DAY = 7;
  /** Chapter that opens the compose activity. */
  static COMPOSE_FUNNY_CH = 16;
  /** Open day of the couple arena (condition type 6). */
  static CP_ARENA_OPEN = 5;
  /** Goods id of the couple suit's weapon piece. */
  static CP_SUIT_EQUID_TID = 318101601;
  /** Goods id of the couple suit's fashion piece. */
  static CP_SUIT_FASHION_TID = 318201601;
  /** Goods id of the couple suit's wing piece. */
  static CP_SUIT_WING_TID = 318301601;
  /** Chapter of the couple token. */
  static CP_TOKEN_CH = 24;
  /** Open day of the couple token. */
  static CP_TOKEN_DAY = 3;
  /** Chapter that opens the cross-server arena. */
  static CROSS_ARENA_CH = 28;
  /** Rebirth grade that opens the cross-server arena. */
  static CROSS_ARENA_TURN = 4;
  /** Chapter from which the cross-craft button shows. */
  static CROSS_CRAFT_OPEN_CHAPTER = 30;
  /** Pixels above the view where damage numbers start. */
  static DAMAGE_DEFAULT_DISTANCE = 20;
  /** Pixels above the view where companion damage numbers start. */
  static DAMAGE_FERE_DISTANCE = 60;
  /** Number of the dark-five tower (listed with switch 6035). */
  static DARK_FIVE_INDEX = 6;
  /** Damage on top in the dark form: for each level of what its skill counts, and for each point of dark power. */
  static DARK_FORM_DAMAGE = { level: 100_000, power: 1000 };
  /** Rebirth grade that opens the dark five. */
  static DARK_FIVE_LV = 7;
  /** Rebirth grade from which the dark-five tab shows. */
  static DARK_FIVE_SHOW = 4;
  /** Hijacking level needed for the dark-cave tab. */
  static DARK_HIJACKING_LEVEL = 3;
  /** Seconds between two entries to the dark world. */
  static DARK_MAP_ENTER_GAP = 10;
  /** Rebirth grade of the second dark-world preview. */
  static DARK_WORLD_TU = 10;
  /** Today's calendar entries by key. */
  static DAY_CALENDAR: Record<string, CalendarEntry> = {};
  /** Map id of the demons-invade PvE map. */
  static DEMONS_INVADE_MAP_ID = 9002;
  /** Map id of the demons-invade PvP map. */
  static DEMONS_INVADE_PVP_MAP_ID = 9003;
  /** Chapter of the demon-suppressing tower and of the copies hub. */
  static DEMON_SUP_TOWER_CH = 9;
  /** VIP grade that opens the demons invade before its day. */
  static DEMON_VIP = 7;
  /** Rebirth count that opens the devil suit. */
  static DEVIL_OPEN_TURN_GRADE = 3;
  /** Group number (template p1) of the first dragon artifacts. */
  static DRAGON_ARTIFACT_TYPE_1 = 1;
  /** Group number (template p1) of the second dragon artifacts. */
  static DRAGON_ARTIFACT_TYPE_2 = 2;
  /** Map id (and scene type) of the dragon war's fight map. */
  static DRAGON_DOOR_ID = 36;
  /** Goods id of a dragon-war currency (icon game_gsyb). */
  static DRAGON_GSYB = 317701601;
  /** Goods id of the dragon-war score (icon game_jf). */
  static DRAGON_JF = 317801601;
  /** Goods id of a dragon-war currency (icon game_ygjh). */
  static DRAGON_YGJH = 317901601;
  /** Height of a drop view in pixels. */
  static DROP_HEIGHT = 48;
  /** Most entries one kill drops. */
  static DROP_NUM_MAX = 12;
  /** Most drop views on the ground after splitting stacks. */
  static DROP_NUM_SPLIT = 8;
  /** Width of a drop view in pixels. */
  static DROP_WIDTH = 48;
  /** Goods id to {effect, num, x, y} shown on gift pages. */
  static EFFECT_ITEM: Record<number, GoodsEffect> = {};
  /** Chapter that opens the mail screen. */
  static EMAIL_CH = 3;
  /** Server day of the emperor fire tab. */
  static EMPEROR_OPEN_DAY = 4;
  /** Selectable enchant quality indexes, from 0. */
  static ENCHANT_QUA: number[] = [0, 1, 2, 3, 4];
  /** Goods id of the enchant stone. */
  static ENCHANT_STONE = 315701601;
  /** Chapter that opens the passive (encircle) skills. */
  static ENCIRCLE_CH = 10;
  /** Goods id of the equipment evolution stone. */
  static EUQIP_EVO = 315801601;
  /** VIP grade from which the daily-recharge page shows. */
  static EVDAYRECHARGE_SHOW_LV = 1;
  /** Chapter that opens the daily tasks. */
  static EVERYDAY_TASK = 5;
  /** Chapter that opens the everyday treasure. */
  static EVER_DAY_CH = 13;
  /** Server day that opens the everyday treasure. */
  static EVER_DAY_TREASURE = 2;
  /** Chapter that opens the exclusive cards. */
  static EXCLUSIVE_CH = 32;
  /** Server day that opens the exclusive cards. */
  static EXCLUSIVE_DAY = 5;
  /** Chapter that opens the fairyland. */
  static FAIRYLAND_CH = 25;
  /** Goods id of the fairyland battle points. */
  static FAIRYLAND_ITEM_NC = 306401601;
  /** Scatter radius around a fairyland birth point. */
  static FAIRYLAND_NODE_RANGE = 60;
  /** Engagement distance in the fairyland. */
  static FAIRYLAND_SPRINT_DIS = 160;
  /** Server day that opens the family boss. */
  static FAMILY_GHOST_DAY = 2;
  /** Server day that opens the family offerings. */
  static FAMILY_OFFER_DAY = 2;
  /** Chapter that opens the gold rat. */
  static FAMILY_ON_PLAYER_CHATER = 16;
  /** Beasts-tower pet power that opens the god-pet tab. */
  static FANTAST_PET_OPEN = 500000;
  /** Goods id counted by rebirth condition kind 18. */
  static FENG_HUANG_HUO = 317501601;
  /** Goods id of the partner's percentage pill. */
  static FERE_PCTPILL = 311301601;
  /** Number of the battle-partner tower (listed with switch 1164). */
  static FIGHT_FERE_A_INDEX = 4;
  /** Number of the battle-fire tower (listed with switch 2015). */
  static FIGHT_FIRE_A_INDEX = 5;
  /** Template id of the guide round of the fire guessing game. */
  static FIRE_GUIDE_TID = 97001000001;
  /** Most fire-game catches held. */
  static FIRE_MORE_MAX = 10;
  /** Server day that opens the fire screen. */
  static FIRE_OPEN = 3;
  /** Chapter that opens the fire screen. */
  static FIRE_OPEN_CH = 25;
  /** Display info of the fire spirit's skill. */
  static FIRE_SKILL_INFO: SkillInfo | null = null;
  /** Chapter from which the first-charge bar shows. */
  static FIRSTCHARGE_CH = 2;
  /** VIP grade from which the first-charge entry hides. */
  static FIRST_CHARGE_HIDE_LV = 3;
  /** Task id of the daily first-chat task. */
  static FIRST_CHAT = 80301;
  /** Goods id of the emperor fire's percentage pill. */
  static FIRT_PCTPILL = 311401601;
  /** Skill id (master 3 sub type) of the flash transformation. */
  static FLASH_SKILL_ID = 991;
  /** Key of the flash skill's name picture. */
  static FLASH_SKILL_NAME = 'flash';
  /** VIP grade that opens the flash before its thresholds. */
  static FLASH_VIP = 6;
  /** Chapter that opens the forge tab. */
  static FORGE_CH = 5;
  /** Forge features are open. */
  static FORGE_OPEN = true;
  /** Screen id to the chapter that opens it (24 entries filled at start). */
  static FRAME_CHAPTER_CHECK: Record<string, number> = {};
  /** Screen id to list; element tab + 1 = chapter of the tab. */
  static FRAME_CHAPTER_GROUP: Record<string, number[]> = {};
  /** Screen id to list; element tab + 1 = server day of the tab. */
  static FRAME_DAYNUMBER_GROUP: Record<string, number[]> = {};
  /** Screen id to the rebirth turn it needs. */
  static FRAME_RELIFE_CHECK: Record<string, number> = {};
  /** Screen id to a list by tab (named by the tab gate, not used). */
  static FRAME_RELIFE_GROUP: Record<string, number[]> = {};
  /** Screen id to the turn-up grade it needs. */
  static FRAME_TURNUP_CHECK: Record<string, number> = {};
  /** Server day after which the free shop changes (compared with the open day). */
  static FREESHOP_CHARTER = 7;
  /** Server day after which the recharge-gift frame opens on its last tab. */
  static FRESSSHOP_DAY = 7;
  /** Chapter that opens friends. */
  static FRIEND_CH = 8;
  /** VIP grade needed for private chat. */
  static FRIEND_CHAT_VIP = 0;
  /** Chapter of the welfare hall tab. */
  static FU_LI_GUAN_CHAPETER = 5;
  /** Chapter that opens the gems. */
  static GEM_CH = 13;
  /** Server day whose goal gift shows on the passive-skill screen (compared with currDay). */
  static GOAL_OPEN_SEALEDBOOK = 4;
  /** Last day of the goal ranking: 5 while switch 1047 has grade 2, else 7. */
  static GOAL_RANK_DAY_NUM = 7;
  /** Last day of the goal shop: 6 while switch 1047 has grade 2, else 8. */
  static GOAL_SHOP_DAY_NUM = 8;
  /** Chapter that opens the goals. */
  static GOAL_TOPBTN_CH = 3;
  /** Goal type of the talisman day. */
  static GOAL_TYPE_TALISMAN = 14;
  /** Goal type of the weapon day. */
  static GOAL_TYPE_WEAPON = 16;
  /** Goal type of the wings day. */
  static GOAL_TYPE_WING = 17;
  /** God-script level of the magic practice. */
  static GODSCRIPT_A_SURNAME_LV = 6;
  /** God-script level of the immortal battle screen. */
  static GODSCRIPT_BATTLE_LV = 3;
  /** God-script level of the marriage gift. */
  static GODSCRIPT_MARRIAGE_LV = 4;
  /** Chapter that opens the god script. */
  static GODSCRIPT_OPEN_CHAPTER = 22;
  /** God-script level of the couple arena. */
  static GODSCRIPT_SON_LV = 5;
  /** God-script level of mentoring. */
  static GODSCRIPT_TEACHER_LV = 2;
  /** God-script level of the tendons (totem) screen. */
  static GODSCRIPT_TOTEM_LV = 1;
  /** God-script level of the trial tab and pet evolution. */
  static GODSCRIPT_TRIAK_LV = 2;
  /** God-script level of the sword raids. */
  static GODSCRIPT_ZEDLING_LV = 7;
  /** Upper bound (exclusive) of god-rank skill ids. */
  static GODSKILL_MAX_NUM = 800;
  /** Lower bound (exclusive) of god-rank skill ids. */
  static GODSKILL_MIX_NUM = 700;
  /** Chapter that opens the god suit. */
  static GODSUIT_CH = 30;
  /** VIP grade that opens the divine beasts before their condition. */
  static GOD_BEAST_VIP = 7;
  /** Number of the god-pet tower (has the sweep popup). */
  static GOD_PET_A_INDEX = 2;
  /** Pet-line power that opens the god-pet merge. */
  static GOD_PET_LIMIECAP = 500000;
  /** Server day that opens the god-pet tab. */
  static GOD_PET_OPEN_DAY = 6;
  /** Number of god-rank grades; also the chapter of the god-rank dot. */
  static GOD_RANK_GRADE = 12;
  /** VIP grade that shows the god-rank button. */
  static GOD_RANK_LV = 2;
  /** Chapter that opens the god rank. */
  static GOD_RANK_OPEN_CHAPTER = 34;
  /** VIP grade above which the god-rank button always stays. */
  static GOD_RANK_VIP = 6;
  /** Seconds between two team invitations to one player. */
  static GOD_SPIRIT_CD = 30;
  /** Chapter that opens the gold bean screen. */
  static GOLDBEAN_OPEN = 14;
  /** Goods id of the gold bean. */
  static GOLD_BEAN = 103401601;
  /** Chapter of the gold eggs. */
  static GOLD_EGGS_CHAPTER = 12;
  /** Server day of the gold eggs. */
  static GOLD_EGGS_OPEN_DAY = 2;
  /** Goods ids counted as gold-pig earnings. */
  static GOLD_PIG_TIDS: number[] = [100101401, 100201601, 101201601];
  /** Map id of the gold rat. */
  static GOLD_RAT_MAP_ID = 9004;
  /** Goods id of the GuiXu draw ticket. */
  static GUI_XU_LUCK_COST = 317401601;
  /** Chapter that opens the handbook. */
  static HANDBOOK_CH = 26;
  /** Server day of the second harry contest. */
  static HARRY2_DAY_NUM = 8;
  /** Server day of the third harry contest. */
  static HARRY3_DAY_NUM = 15;
  /** Title id of the harry winner. */
  static HARRY_APPELL_ID = 219;
  /** Chapter that opens the harry battle. */
  static HARRY_CH = 22;
  /** Map id of the harry battle. */
  static HARRY_MAP_ID = 9005;
  /** Node and target range of the harry map in pixels. */
  static HARRY_NODE_RANGE = 120;
  /** Relive interval of the harry battle in seconds. */
  static HARRY_RELIVE_TIME = 15;
  /** Hides the recharge button. */
  static HIDE_GOLD = false;
  /** Recharge offers hidden; set at run time by the platform manager. */
  static HIDE_RECHARGE = false;
  /** VIP grade from which the hijacking entry always shows. */
  static HIJACKING = 6;
  /** Goods id of the second soul stone. */
  static HU_HUN = 316501601;
  /** Chapter of the fairy-suit copy. */
  static IMMORTAL_FB_SUIT = 12;
  /** Chapter of the super suits. */
  static IMMORTAL_SUIT = 21;
  /** Goods id of the zedling's purchase-pack material. */
  static IMM_124 = 312501601;
  /** Goods id of the weapon's purchase-pack material. */
  static IMM_41 = 312101601;
  /** Goods id of the partner's purchase-pack material. */
  static IMM_43 = 312201601;
  /** Goods id of the wings' purchase-pack material. */
  static IMM_45 = 312301601;
  /** Goods id of the pet's purchase-pack material. */
  static IMM_47 = 312401601;
  /** VIP grade that opens the weapon before its chapter. */
  static IMM_ARTIFACT_VIP = 4;
  /** Base of every percentage-pill cap. */
  static IMM_DEAU_PCT_NUM = 10;
  /** Chapter that opens the partner screen. */
  static IMM_FERE_CH = 10;
  /** Rebirth grade of the partner's equipment tab. */
  static IMM_FERE_SUIT_TU = 4;
  /** Chapter that opens the pet screen. */
  static IMM_PET_CH = 8;
  /** VIP grade that opens the wings before their chapter. */
  static IMM_WING_VIP = 5;
  /** Chapter that opens strengthening. */
  static INTENSIFY_ENABLE_LV = 5;
  /** Notched screen (set to true at start). */
  static IS_BANGSCREEN = true;
  /** Highest level shown by the jade shop. */
  static JADE_SHOP_MAX_GRADE = 200;
  /** Server day from which the immortal-battle sword dots count. */
  static JIAN_OPEN_DAY = 4;
  /** Server day that opens the sect's king contest. */
  static JIE_HUANG_DAY = 3;
  /** Goods id of the second luck stone of soul casting. */
  static JI_STORE = 316201601;
  /** Goods id of the third luck stone of soul casting. */
  static JUE_STORE = 316301601;
  /** Goods id of the kill-boss token. */
  static KILL_BOSS_TOKEN = 316701601;
  /** Display info of the demon knife's skill. */
  static KNIFE_SKILL_INFO: SkillInfo | null = null;
  /** Goods id of the knife soul. */
  static KNIFE_SOUL = 316801601;
  /** Chapter of the knights; 60 in the review build. */
  static KNIGHT_CH = 24;
  /** Goods id of the first soul stone. */
  static LANG_HUN = 316401601;
  /** Code: the player stands on the left in the mirror fight. */
  static LEFT_FACE = 1;
  /** Server day that opens the leisure map. */
  static LEISURE_OPEN_DAY = 2;
  /** Chapter from which the spirit-root offer shows. */
  static LINGGEN_ALERT_CHAPTER = 5;
  /** Server day from which the LingXiao weapon is the master's only. */
  static LINGXIAO_DAY = 4;
  /** Server day of the companion equipment (copies of type 33). */
  static LINGZHUANG_OPENTIME = 3;
  /** Goods id of the third soul stone. */
  static LONG_HUN = 316601601;
  /** Rebirth grade from which the lantern purchase shows. */
  static LOTUS_LANTERN_TURNUP = 4;
  /** Chapter of the magic practice. */
  static MAGIC_PRACITIVE = 30;
  /** Title id by ranking tab of the magic practice. */
  static MAGIC_PRACTICE_APPELL: number[] = [221, 222, 223, 224];
  /** Places shown by the magic-practice ranking. */
  static MAGIC_PRACTICE_MAX_RANK = 50;
  /** Main-line grades per magic-practice stage. */
  static MAGIC_PRACTICE_STAGE_GRADE = 10;
  /** VIP grade that opens the magic ring before its day. */
  static MAGIC_RING_VIP = 7;
  /** Chapter that opens the sects. */
  static MARTIALART_CH = 14;
  /** The sects (names and looks by sect id). */
  static MARTIALART_LIST: number[] = [1, 2, 3];
  /** Activity value of each daily box. */
  static MARTIALT_ACVALUE_LIST: number[] = [20, 40, 60, 80, 100];
  /** Sect id _ duty id to the title id of the place. */
  static MARTIALT_APPELL: Record<string, number> = {
    '1_109': 231,
    '1_209': 232,
    '1_309': 233,
    '2_109': 234,
    '2_209': 235,
    '2_309': 236,
    '3_109': 237,
    '3_209': 238,
    '3_309': 239,
  };
  /** Seconds between two leader challenges. */
  static MARTIALT_LEADER_TIME = 60;
  /** Most provoke challenges held. */
  static MARTIALT_PROVOKE_MAX = 10;
  /** Seconds until one provoke challenge comes back. */
  static MARTIALT_PROVOKE_TIME = 3600;
  /** Most other players' avatars drawn on a map. */
  static MAX_AVATAR = 20;
  /** Avatar resource shown by an activation tip without a model. */
  static MEIREN_NOOPEN = '60001';
  /** Task ids that open the mini-client screen. */
  static MINI_CLIENT_TID: number[] = [];
  /** Map id of the mirror fight. */
  static MIRROR_MAP_ID = 9006;
  /** Upgrade template id to a patch record applied at log-in. */
  static MODIFY_UPGRADE: Record<string, { op_type?: number; [field: string]: unknown }> = {};
  /** Chapter that opens the monster camp. */
  static MONSTER_CAMP_OPEN_CHARTER = 23;
  /** Layer number to {x, y, scale} of the boss figure. */
  static MONSTER_DEVIL_AVATAR_CONF: Record<number, { x?: number; y?: number; scale?: number }> = {};
  /** Chapter that opens the monster records. */
  static MONTERRECORD_OPEN_CHARTER = 13;
  /** Chapter that opens the mounts. */
  static MOUNT_CH = 6;
  /** Mount sub type to {ox, oy} of the figure. */
  static MOUNT_OFF_SET: Record<number, { ox: number; oy: number }> = {};
  /** Goods id of the mount percentage pill. */
  static MOUNT_PCTPILL = 311501601;
  /** Send the novice-activation message at log-in. */
  static NEED_NOVICE_ACTIVE = false;
  /** Last server day of the new recharge gift, stage 1. */
  static NEWRECHARGEGIFT_DAY = 7;
  /** Last server day of the new recharge gift, stage 2. */
  static NEWRECHARGEGIFT_DAY1 = 14;
  /** Last server day of the new recharge gift, stage 3. */
  static NEWRECHARGEGIFT_DAY2 = 21;
  /** Chapter above which the tutorial arrow shows no text. */
  static NEW_ARROW_CH = 60;
  /** Shared empty record, never written. */
  static NEW_OBJECT: Readonly<Record<string, never>> = Object.freeze({});
  /** Chapter reported to the platform as newcomer milestone. */
  static NEW_PLAYER_CHAPTER = 5;
  /** Upgrade id before the peak card's level 1. */
  static NEW_WEEK_CARD_DATA = 261001000;
  /** Server day of the nine immortals' medicine. */
  static NINE_MEDIANS_DAY = 5;
  /** VIP grade that opens the nine immortals before their day. */
  static NINE_VIP = 8;
  /** Pixels the top bulletin sits lower on a screen without a notch. */
  static NORMAL_SCREEN_OFFSET = 20;
  /** Attack distance of monsters. */
  static NPC_ATTACK_DIS = 80;
  /** Chapter bracket: monster attribute rows. */
  static NPC_ATTR: AttributeBand[] = [
    { hp: 340, atk: 8, def: 50, hit: 47, dodge: 6, recr: 33, growth: 1.163 },
    { hp: 750, atk: 18, def: 110, hit: 105, dodge: 11, recr: 74, growth: 1.078 },
    { hp: 1590, atk: 38, def: 235, hit: 198, dodge: 19, recr: 136, growth: 1.034 },
    { hp: 3680, atk: 88, def: 545, hit: 447, dodge: 41, recr: 310, growth: 1.0143 },
    { hp: 8600, atk: 205, def: 1270, hit: 1015, dodge: 89, recr: 680, growth: 1.0045 },
  ];
  /** Attack count of a single boss whose record has none. */
  static ONE_BOSS_NUM = 3;
  /** Chapter that opens the one-unit gift. */
  static ONE_YUAN_GIFT = 3;
  /** Chapter that opens the combined optional packs. */
  static OPTIONAL_ALL_CH = 10;
  /** Server day that opens the combined optional packs. */
  static OPTIONAL_ALL_DAY = 2;
  /** Chapter that opens the packs. */
  static PACKS = 4;
  /** Chapter that opens the palace boss. */
  static PALACEBOSS_CH = 17;
  /** Map id of the palace boss. */
  static PALACE_BOSS_MAP_ID = 9007;
  /** Map id of the bounty fights. */
  static PAYTASK_MAP_ID = 9008;
  /** Chapter that opens pet evolution. */
  static PET_OPEN = 28;
  /** Goods id of the pet's percentage pill. */
  static PET_PCTPILL = 311601601;
  /** Pet skill id to display info. */
  static PET_SKILL_INFO: Record<number, SkillInfo> = {};
  /** Chapter from which the wings companion counts. */
  static PINION_CH = 4;
  /** Goods id of the wings' percentage pill. */
  static PINION_PCTPILL = 311701601;
  /** Milliseconds of the role's play animation. */
  static PLAY_ROLE_INTERVAL = 80;
  /** Milliseconds per frame of UI effects. */
  static PLAY_UI_INTERVAL = 100;
  /** Filled slots needed to combine spirits. */
  static POLY_SPIRIT_NUM = 5;
  /** Chapter from which event popups show. */
  static POP_UI_NEED_CHARGE = 4;
  /** Highest chapter at which a main boss fight fills the skill gauge. */
  static POWER_CH = 3;
  /** Chapter that opens the god-spirit copy. */
  static PS_OPEN_CH = 27;
  /** Server day that opens the god-spirit copy. */
  static PS_OPEN_DAY = 4;
  /** Goods id counted by rebirth condition kind 19. */
  static QIAN_CHENG_MENG = 317601601;
  /** Chapter that ends the mini-program jump offer. */
  static QQ_MINI_JUMP = 20;
  /** Chapter at which the recharge guide opens by itself. */
  static QQ_RECHARGE_GUIDE = 8;
  /** Last server day of the red envelopes. */
  static QQ_RED_BAG_DAY = 7;
  /** Chapter that opens the rankings. */
  static RANK_CH = 8;
  /** Chapter that opens the recharge gifts. */
  static RECHARGEGIFT = 4;
  /** Last server day of the recharge gift, phase 1. */
  static RECHARGEGIFT_DAY = 7;
  /** Last server day of the recharge gift, phase 2. */
  static RECHARGEGIFT_DAY1 = 14;
  /** Last server day of the recharge gift, phase 3. */
  static RECHARGEGIFT_DAY2 = 21;
  /** Resource key of the red-dot image. */
  static RED_POINT_PNG = 'common_json.redpoint_png';
  /** How demon knives and evil wings strike: the damage on top, and a factor. Worlds with small numbers have less. */
  static RELIC_DAMAGE = { base: 500_000, factor: 1 };
  /** Chapter that opens the prestige. */
  static RENOWN_CH = 15;
  /** Chapter that opens rebirth. */
  static REVOLVE_LIFE_CH = 20;
  /** Chapter that opens the reward hall. */
  static REWARDHALL_CH = 3;
  /** Code: the player stands on the right in the mirror fight. */
  static RIGHT_FACE = 2;
  /** Title ids of robot players. */
  static ROBOT_APPELL_LIST: number[] = [201, 202, 206, 212, 304, 306];
  /** Level steps of the robot looks. */
  static ROBOT_AVATAR_LV = 30;
  /** Level spread of the robot looks. */
  static ROBOT_AVATAR_RANDOM_LV = 60;
  /** Body resource id of robot players. */
  static ROBOT_BODY_ID = '20001';
  /** Body looks of robot players by level. */
  static ROBOT_BODY_LIST: string[] = ['20001', '20002', '20003', '20004'];
  /** Mount resource id of robot players. */
  static ROBOT_MOUNT_ID = '40001';
  /** Mount looks of robot players by level. */
  static ROBOT_MOUNT_LIST: string[] = ['40001', '40002', '40003', '40004'];
  /** Pet looks of robot players. */
  static ROBOT_PET_LIST: string[] = ['50001', '50002', '50003', '50004'];
  /** Pet names of robot players. */
  static ROBOT_PET_NAME_LIST: string[] = ['Cloud Fox', 'Ember Cub', 'Jade Hare', 'Night Owl'];
  /** Weapon resource id of robot players. */
  static ROBOT_WEAPON_ID = '10001';
  /** Weapon looks of robot players by level. */
  static ROBOT_WEAPON_LIST: string[] = ['10001', '10002', '10003', '10004'];
  /** Wing resource id of robot players. */
  static ROBOT_WING_ID = '30001';
  /** Wing looks of robot players by level. */
  static ROBOT_WING_LIST: string[] = ['30001', '30002', '30003', '30004'];
  /** Attack distance of the player when the skill gives none. */
  static ROLE_ATTACK_DIS = 110;
  /** Chapter that opens the role screen. */
  static ROLE_CH = 1;
  /** Angles in degrees for the safety move. */
  static ROLE_SAFE_ANGLE: number[] = [45, -45, 90, -90, 135, -135];
  /** Closest the player stays to its foe. */
  static ROLE_SAFE_DIS = 60;
  /** Distance from the map's edge that counts as the edge. */
  static ROLE_SAFE_MARGIN = 80;
  /** Walking speed of a role in pixels per frame. */
  static ROLE_SPEED = 6;
  /** Distance from which a move is a dash. */
  static ROLE_SPRINT_DIS = 260;
  /** Distance up to which a player foe counts as reached. */
  static ROLE_SPRINT_DIS_MAX = 420;
  /** Goods id of the family offering coins. */
  static SACRIFICIAL_COINS = 317101601;
  /** Chapter that opens the sealed book (passive skills). */
  static SEALEDBOOK_CH = 10;
  /** Chapter of wealth-dish pool 3. */
  static SEARCHGOD = 20;
  /** Rebirth grade of wealth-dish pool 3. */
  static SEARCH_TURN = 7;
  /** Places shown by the season ranking. */
  static SEASON_RANK = 50;
  /** Preview key of the security reward. */
  static SECURE_PREKEY = '520_1';
  /** Male sex code; appended to avatar part names. */
  static SEX_BOY = 1;
  /** Female sex code; appended to avatar part names. */
  static SEX_GIRL = 2;
  /** Pixels of a big scene shake. */
  static SHAKE_BIG_RANKE = 10;
  /** Pixels of a scene shake. */
  static SHAKE_RANGE = 4;
  /** Share index: image files under icons/shareImg/awy/. */
  static SHARE_ICON: string[] = ['1.jpg', '2.jpg', '3.jpg'];
  /** Share index: share titles. */
  static SHARE_TITLE: string[] = ['Wandering Cloud', 'A sword and a cloud', 'Your sect awaits'];
  /** Share index: share texts. */
  static SHARE_TXT: string[] = [
    'Come and cultivate with me!',
    'Help me through the next realm!',
    'Gifts for new disciples!',
  ];
  /** Player level of the share-video activity. */
  static SHARE_VIDEO = 30;
  /** Share-video activity on for every channel. */
  static SHARE_VIDEO_GO = false;
  /** Chapter that opens the shop. */
  static SHOP_CH = 3;
  /** Chapter from which the bulletin is asked at log-in. */
  static SHOW_BULLETIN_CH = 3;
  /** Chapter from which companion pills count. */
  static SHOW_PILLBTN_CH = 12;
  /** Player level that opens the shura boss screen. */
  static SHURA_CH = 80;
  /** Chapter that opens automatic skills. */
  static SKILL_AUTO_CHAPTER = 2;
  /** Chapter that opens the skill screen. */
  static SKILL_CH = 2;
  /** Skill id to display info. */
  static SKILL_INFO: Record<number, SkillInfo> = {};
  /** Abhijnana skill to display info. */
  static SKILL_INFO_ABHIJNANA: Record<number, SkillInfo> = {};
  /** Shared skill display infos (id mod 10000 from 10000 on). */
  static SKILL_INFO_COMMON: SkillInfo[] = [];
  /** Length of SKILL_INFO_COMMON, set at start. */
  static SKILL_INFO_COMMON_LENGTH = 0;
  /** Fire-strike twins of SKILL_INFO_COMMON. */
  static SKILL_INFO_COMMON_VFX: SkillInfo[] = [];
  /** Display infos of the flash form (entry 0 used). */
  static SKILL_INFO_FLASH: SkillInfo[] = [];
  /** VIP grade that may skip draw animations. */
  static SKIP_LUCKDRAW_ANIMATION = 3;
  /** Chapter that opens the smelting. */
  static SMELTING_CH = 4;
  /** Chapter that opens the soaring events. */
  static SOARING_CH = 18;
  /** Highest soul-force grade. */
  static SOULFORCE_MAX_LEVEL = 100;
  /** Highest soul-guide grade. */
  static SOULGUIDE_MAX_LEVEL = 30;
  /** Member parts of a soul-guide suit. */
  static SOULGUIDE_MAX_NUM = 3;
  /** Highest soul-guide suit grade. */
  static SOULGUIDE_SUIT_MAX_LEVEL = 30;
  /** Ring slots per soul. */
  static SOULRING_NUM = 10;
  /** Soul-armour parts needed for the evolution. */
  static SOUL_ARMOUR_MAXCOUNT = 8;
  /** Server day that opens the soul bones. */
  static SOUL_BONE_DAY = 3;
  /** Server day that opens the soul guides. */
  static SOUL_GUIDE = 4;
  /** Number of souls. */
  static SOUL_NUM = 7;
  /** Chapter that opens the soul bones. */
  static SOUL_OPEN_CH = 29;
  /** VIP grade of the higher south relic. */
  static SOUTH_ELICH_HIGHER_VIP = 6;
  /** Seconds between two calls for help in the south relic. */
  static SOUTH_RELIC_CD = 30;
  /** Goods id of the higher relic's summon item. */
  static SOUTH_RELIC_HIGHER = 317301601;
  /** Goods id of the normal relic's summon item. */
  static SOUTH_RELIC_SOMMON = 317201601;
  /** Goods id of the spirit's percentage pill. */
  static SPIRIT_PCTPILL = 311801601;
  /** Chapter that opens star-up. */
  static STARUP_CH = 17;
  /** Chapter that opens the store (forge) screen. */
  static STORE_CH = 5;
  /** Rebirth grade that opens equipment evolution. */
  static STORE_EVO_REVOLVE_GRADE = 7;
  /** Pieces per golden-star store-up. */
  static STORE_UP_NEED_NUM = 3;
  /** What the tutorial tells, by the name of the story. */
  static STORIES: Record<string, object> = {};
  /** Display info of the suit's skill. */
  static SUIT_SKILL_INFO: SkillInfo | null = null;
  /** Turn-up grade of the supreme investment tiers. */
  static SUPREME_TU = 8;
  /** Chapter below which the bottom bar follows the level. */
  static SWITCH_BAR_CH = 4;
  /** Chapter above which the zedling button opens. */
  static SWORD_RAIDS_CH = 26;
  /** God-script level of the zedling screen. */
  static SWORD_RAIDS_LV = 7;
  /** Server day that opens the sword raids. */
  static SWORD_RAIDS_OPEN_DAY = 4;
  /** Rebirth count that opens the sword raids. */
  static SWORD_RAIDS_OPEN_TURNCOUNT = 1;
  /** Chapter of the auxiliary talismans. */
  static TALISMAN_AUX_CH = 27;
  /** Chapter of wealth-dish pool 2. */
  static TALISMAN_Gift = 15;
  /** Rebirth grade of wealth-dish pool 2. */
  static TALISMAN_TURN = 4;
  /** Chapter that opens automatic tasks. */
  static TASK_AUTO_ID = 4;
  /** Chapter that opens the task screen. */
  static TASK_CH = 1;
  /** Chapter that opens the exorcism. */
  static TASK_EXORCISM_CH = 18;
  /** Chapter that opens mentoring. */
  static TEACH_CH = 20;
  /** Server day that opens the team copy's sweep. */
  static TEAMCOPH_SWEEP = 2;
  /** Chapter that opens the team copy. */
  static TEAMCOPY_CH = 18;
  /** Chapter from which the team copy's sweep button shows. */
  static TEAM_CLEAR_CH = 20;
  /** Chapter that opens the tendons. */
  static TENDONS_CH = 16;
  /** Chapter that opens the ten-privilege card. */
  static TEN_PRIVILEGE_CHAPTER = 8;
  /** Three goods ids: soul items of kinds 1 to 3. */
  static THREE_SOUL_ID: number[] = [316401602, 316501602, 316601602];
  /** Goods id: money type 14. */
  static TIDS_GOODS_301901601 = 301901601;
  /** Goods id: money type 15. */
  static TIDS_GOODS_301901602 = 301901602;
  /** Goods id: ticket of a draw. */
  static TID_303901601 = 303901601;
  /** Goods id: ticket of a draw. */
  static TID_304201601 = 304201601;
  /** Goods id of the bond soul. */
  static TID_BONDS_SOUL = 314401601;
  /** Goods id of the lucky-button draw. */
  static TID_CLOCK_29 = 314301601;
  /** Goods id of experience. */
  static TID_EXP_ID = 100301401;
  /** Goods id of fairyism (skill material). */
  static TID_FAIRYISM_ID = 314501601;
  /** Goods id of the fashion soul pill. */
  static TID_FASHION_ID = 314601601;
  /** Goods id of the god fragment. */
  static TID_GOD_FRAGMENT = 314701601;
  /** Goods id of the coins (money type 1). */
  static TID_GOLD_ID = 100101401;
  /** Goods id of the common passive-skill material. */
  static TID_GOODS_1 = 313101601;
  /** Goods id of the universal passive-skill book (quality 5). */
  static TID_GOODS_10 = 313301601;
  /** Goods id that stands for reiki. */
  static TID_GOODS_101901601 = 101901601;
  /** Goods id: money type 22 (family skill). */
  static TID_GOODS_104001601 = 104001601;
  /** Goods id of the universal passive-skill book (higher qualities). */
  static TID_GOODS_11 = 313401601;
  /** Goods id: ticket of a draw. */
  static TID_GOODS_13 = 313501601;
  /** Goods id of the magic-disk draw. */
  static TID_GOODS_15 = 313601601;
  /** Goods id: money type 4 (share money). */
  static TID_GOODS_16 = 301901617;
  /** Goods id of the gold-rune compose material. */
  static TID_GOODS_17 = 313701601;
  /** Goods id: money type 5 (goal shop). */
  static TID_GOODS_18 = 340701601;
  /** Goods id: ticket of the treasure draw. */
  static TID_GOODS_19 = 313801601;
  /** Goods id of the strengthen stone. */
  static TID_GOODS_2 = 313201601;
  /** Goods id: money type 13 (cross-server shop). */
  static TID_GOODS_20 = 302001601;
  /** Goods id given by the spend-rebate tiers. */
  static TID_GOODS_21 = 313901601;
  /** Goods id: money type 21 (couple coin). */
  static TID_GOODS_22 = 104101601;
  /** Goods id of the big-skill soul pill. */
  static TID_GOODS_302801601 = 302801601;
  /** Goods id of the big-skill aptitude pill. */
  static TID_GOODS_302801602 = 302801602;
  /** Goods id of the soul-force experience. */
  static TID_GOODS_305701601 = 305701601;
  /** Goods id of the soul fusion goods. */
  static TID_GOODS_305801601 = 305801601;
  /** Goods id of a mount key goods. */
  static TID_GOODS_310001501 = 310001501;
  /** Goods id shown as second reward of the FF mountain's period 1. */
  static TID_GOODS_333118000 = 333118000;
  /** Goods id that restores the tale boss count. */
  static TID_GOODS_500420001 = 500420001;
  /** Goods id with its own recharge-gift effect. */
  static TID_GOODS_639423701 = 639423701;
  /** Goods id with its own recharge-gift effect. */
  static TID_GOODS_639517701 = 639517701;
  /** Goods id of the dragon ball. */
  static TID_GOODS_DRAGON = 314101601;
  /** Goods id: currency of the dragon shop. */
  static TID_GOODS_SHOP = 314201601;
  /** Goods id of the chat horn. */
  static TID_HORN_ID = 314801601;
  /** Goods id of the jade (money type 6). */
  static TID_JADE_ID = 101201601;
  /** Goods id of the knight soul. */
  static TID_KNIGHT_SOUL = 314901601;
  /** Goods id of the mount soul pill. */
  static TID_MOUNT = 315101601;
  /** Goods id of the points (money type 2). */
  static TID_POINT_ID = 100201601;
  /** Goods id of the prestige item. */
  static TID_PRESTIGE = 315201601;
  /** Goods id of the rename card. */
  static TID_RENAME_CARD = 315301601;
  /** Goods id of the perfect-star stone. */
  static TID_STAR_1 = 315401601;
  /** Goods id of the talisman soul. */
  static TID_TALISMAN_SOUL = 315501601;
  /** Goods id of the Valentine's dice. */
  static TID_VALENTINES_ID1 = 315601601;
  /** Goods id of the holiday points. */
  static TIPS_GOODS_102401601 = 102401601;
  /** Goods id with its own recharge-gift effect. */
  static TIPS_GOODS_200180001 = 200180001;
  /** Goods id that stands for a held archery box. */
  static TIPS_GOODS_300255001 = 300255001;
  /** Goods id: money type 16. */
  static TIPS_GOODS_301901603 = 301901603;
  /** Goods id: money type 24. */
  static TIPS_GOODS_301901620 = 301901620;
  /** Goods id: money type 19 (spirit). */
  static TIPS_GOODS_302501601 = 302501601;
  /** Goods id: money type 23. */
  static TIPS_GOODS_302502601 = 302502601;
  /** Goods id that lights the privilege trial's go button. */
  static TIPS_GOODS_340201502 = 340201502;
  /** Chapter that opens the titles. */
  static TITLE_CH = 6;
  /** With matchRelation: button type to the button types grouped under it. */
  static TOPTOOL_BAR_BTN_GROUP: { matchRelation: Record<string, string[]> } = { matchRelation: {} };
  /** Top-bar button type to the chapter from which it shows, and whether it stands in the rows below the others. */
  static TOPTOOL_BAR_CONF: Record<string, { chapter?: number; isSpec?: boolean }> = {};
  /** Chapter that opens the trigger boxes. */
  static TRIGGER_BOX = 10;
  /** Rebirth count that opens the turn-up boss. */
  static TURNUP_BOSS_RL = 1;
  /** Chapter that opens the turn-up screen. */
  static TURNUP_CH = 7;
  /** Option values (0 = all, then kinds): filter of the auction's demon category. */
  static VENDUE_DEMON_CONFIG: number[] = [0, 1, 2, 3, 4];
  /** Option values (0 = all, then quality levels): filter of the auction's equipment categories. */
  static VENDUE_EQUIP_CONFIG: number[] = [0, 5, 4, 3, 2];
  /** Chapter from which rewarded video is offered. */
  static VIDEO_AD = 6;
  /** Attack count of a VIP boss whose record has none. */
  static VIP_BOSS_NUM = 3;
  /** Chapter that opens the VIP screen. */
  static VIP_CH = 2;
  /** Chapter that opens the wealth dish. */
  static WEALTH_DISH_CH = 11;
  /** VIP grade that opens wealth-dish pool 1. */
  static WEALTH_DISH_VIP = 1;
  /** Weekday number to the week's calendar entries. */
  static WEEK_CALENDAR: Record<number, { nameList: string[] }> = {};
  /** Highest wild-tendons grade. */
  static WILD_TENDONS_MAX_GRADE = 44;
  /** Wild-tendons grades per stage (at least 11). */
  static WILD_TENDONS_STAGE_MAX_GRADE = 11;
  /** Display info of the wings' skill. */
  static WING_SKILL_INFO: SkillInfo | null = null;
  /** Goods id of the wing soul. */
  static WING_SOUL = 316901601;
  /** Chapter at which the first-share button disappears. */
  static WX_FIRST_SHARE_CHARTER = 12;
  /** Share index: WeChat share texts. */
  static WX_SHARE_TXT: string[] = [
    'Come and cultivate with me!',
    'Help me through the next realm!',
    'Gifts for new disciples!',
  ];
  /** Share index: image files under icons/shareImg/. */
  static WX_SHARE_URLS: string[] = ['1.jpg', '2.jpg', '3.jpg'];
  /** Total seconds of the YMG team copy. */
  static YMG_TOTAL_TIME = 600;
  /** VIP grade that opens the god-spirit copy before its conditions. */
  static YUANSHEN_MAP_VIP = 6;
  /** Goods id of the zedling's percentage pill. */
  static ZEDLING_PCTPILL = 311901601;
  /** Highest level shown by the treasure shop. */
  static ZHENBAO_SHOP_MAX_GRADE = 200;
  /** Rebirth grade that opens perfect star-up. */
  static ZHULING = 4;
  /** Goods id of the first luck stone of soul casting. */
  static ZHU_STORE = 316101601;
}
