/** Separators of configuration texts, and the flags of this run, which the log-in sets. */
export class ComConst {
  /** Currency code. */
  static CNY = 'CNY';
  /** Debug build flag; overwritten at log-in. */
  static DEBUG = true;
  /** Effect prefix. */
  static EFF = 'eff';
  /** Start-up flag. */
  static GAME_REPLACE = false;
  /** Overwritten at log-in. */
  static ISHTTPS = false;
  /** Overwritten at log-in. */
  static IS_MOBILE = false;
  /** Platform flag. */
  static IS_MQQ = false;
  /** Overwritten at log-in. */
  static IS_QQGAME = false;
  /** Platform flag. */
  static IS_TOLVANE = false;
  /** Platform flag. */
  static IS_TXVIDEO = false;
  /** Platform flag. */
  static IS_WANBA = false;
  /** Overwritten at log-in. */
  static IS_WXGAME = false;
  /** Review build; overwritten at log-in. */
  static IS_WX_AUDIT = false;
  /** Platform flag. */
  static IS_WX_MJB = false;
  /** Marker text. */
  static NOT_CREATE_OBJ = 'not now!';
  /** Zero. */
  static NULL_INT = 0;
  /** Empty text, clears labels. */
  static NULL_STRING = '';
  /** When set, level-up effects are not played. */
  static RES_MOBILE = false;
  /** Resource root; overwritten at log-in. */
  static RES_URL = 'resource/';
  /** Between the values of one group. */
  static SPL1 = ',';
  /** Between groups. */
  static SPL2 = '|';
  /** Separator. */
  static SPL3 = ';';
  /** Between hours and minutes. */
  static SPL4 = ':';
  /** Inside keys built from parts. */
  static SPL5 = '_';
  /** Between range ends and date parts. */
  static SPL6 = '-';
  /** When not 0, pet and companion damage formulas return it. */
  static TEST_DAMAGE = 0;
  /** Resource version; overwritten at log-in. */
  static VER = '';
  /** Template version; overwritten at log-in. */
  static VER_TEMP = '';
  /** Payment kind. */
  static WEIXINPAY = 'weixinpay';
  /** Suffix of image resource keys. */
  static _PNG = '_png';
}
