/** Caps of the growth systems. The resource "config_data_json" replaces members at start. */
export class MaxLevel {
  /** Top grade of title goods. */
  static BIG_APPELL_MAX_LEVEL = 10;
  /** Level cap of a big-skill ball. */
  static BIG_SKILL_MAX_LEVEL = 100;
  /** Chat blacklist size. */
  static BLACKLIST_LIMIT = 50;
  /** Soul-casting cap at the peak. */
  static CASTATTR_MAX_LEVEL = 300;
  /** Soul-casting cap before the peak. */
  static CASTATTR_NORMAL_LEVEL = 100;
  /** Most materials of a compose recipe. */
  static COMP_MATE_COUNT = 4;
  /** Top double-repair grade (shown as MAX). */
  static CP_REPAIR_MAX = 100;
  /** Height of a match-three cell in pixels. */
  static EIL_HEIGHT = 79;
  /** Width of a match-three cell in pixels. */
  static EIL_WIDTH = 79;
  /** Step from which a colour piece composes no further. */
  static EQUIP_TURN_LEVEL = 12;
  /** Ordinary cap of equipment evolution. */
  static EVOLUTION_NORMAL = 30;
  /** Player level below which simulated bulletins play. */
  static FAKE_BULLETIN_LEVEL = 60;
  /** Family recruitment messages a day. */
  static FAMILY_RECRUIT_MAX_COUNT = 10;
  /** Gem master cap at the peak. */
  static GEMSTONE_MAX = 20;
  /** Gem master cap before the peak. */
  static GEMSTONE_NORMAL = 12;
  /** Cap of the god-suit casting master. */
  static GODCAST_MAX_LEVEL = 20;
  /** Top step of a god-suit part. */
  static GOD_SUIT_LV = 12;
  /** Top level of a companion skill. */
  static IMM_SKILL_MAX_LEVEL = 10;
  /** Highest level of the big star images. */
  static IMM_STAR = 5;
  /** Strengthen cap at the peak. */
  static INTENSIFY_MAX_LEVEL = 500;
  /** Strengthen cap before the peak. */
  static INTENSIFY_NORMAL_LEVEL = 300;
  /** Highest knight-collection star. */
  static KNIGHT_CLL_MAX = 10;
  /** Highest knight star (also of auxiliary talismans). */
  static KNIGHT_STAR_MAX_LEVEL = 10;
  /** Magic-practice grades per stage for the top grade. */
  static MAGIC_UPGRADE_MAX_LEVEL = 10;
  /** Number of couple gift tiers. */
  static MARRY_GIFT_MAX = 5;
  /** Top phase of a master tier. */
  static MASTER_MAX_LEVEL = 20;
  /** Columns of the match-three board. */
  static MAX_COLS = 7;
  /** Rows of the match-three board. */
  static MAX_ROWS = 7;
  /** Largest count of one compose or resolve request. */
  static MERGE_MAX_NUM = 99;
  /** Top level of a passive skill. */
  static PAS_MAX_LEVEL = 100;
  /** Goods grade handled by the peak equipment rule. */
  static PEAK_DIAMOND = 13;
  /** Top grade of the weapon and wings groups. */
  static PINION_MAX_LEVEL = 100;
  /** Ordinary cap of the player level. */
  static PLAYER_NORMAL_MAX_LEVEL = 1000;
  /** Highest prestige grade. */
  static PRESTIGE_MAX_LEVELA = 30;
  /** Last rebirth count of the normal range. */
  static REVOLVE_LEFE_NORMAL_STEP = 9;
  /** Highest rebirth grade. */
  static REVOLVE_LIFE_MAX_LEVEL = 37;
  /** Last rebirth grade before the peak. */
  static REVOLVE_LIFE_NORMAL_LEVEL = 27;
  /** Cap of the soul-year master. */
  static SOULYEAR_MAX_LEVEL = 20;
  /** Normal eat cap of soul 1. */
  static SOUL_EAT_NORMAL_1 = 100;
  /** Normal eat cap of soul 2. */
  static SOUL_EAT_NORMAL_2 = 100;
  /** Normal eat cap of soul 3. */
  static SOUL_EAT_NORMAL_3 = 100;
  /** Top grade of special equipment. */
  static SPECIAL_EQUIP_MAX_LEVEL = 100;
  /** Star master cap at the peak. */
  static STAR_MAX = 20;
  /** Star master cap before the peak. */
  static STAR_NORMAL = 12;
  /** Strengthen master cap at the peak. */
  static STRENGTHEN_MAX = 20;
  /** Strengthen master cap before the peak. */
  static STRENGTHEN_NORMAL = 12;
  /** Top tendons level. */
  static TENDONS_MAX_LEVEL = 80;
  /** Top turn-up grade. */
  static TURNUP_MAX_LEVEL = 60;
  /** Star-up cap at the peak. */
  static UPSTAR_MAX_LEVEL = 30;
  /** Star-up cap before the peak. */
  static UPSTAR_NORMAL_LEVEL = 15;
  /** VIP grade the recharge page treats as the top. */
  static VIP_LOW_MAX_LEVEL = 20;
  /** Levels of a wealth-dish pool. */
  static WEALTH_DISH_LEVEL = 5;
}
