// What happens before the game, and where:
//   start/    from the page to the first picture: configuration, platform, language
//   login/    the login server, who logs in (`LoadingManager`), the backdrop (`LoginBackView`), notices
//   screens/  language, servers, roles, agreements and the other dialogs on the way
//   loading/  the progress frame, the game's files, the hand-over to the game
//   base/     what all these screens are built on
// The room is the first that a player loads, so it imports nothing but the engine. It reaches the platform through
// `platform.ts` and the game's code through `gameCode.ts`; `src/main.ts` and `src/game.ts` fill these in.
import type { PayLimits, RoleReport } from './records.ts';
import type { Configuration } from './tavrel.ts';

/** Constants and flags of the time before the game. The game reads them when it takes over. */
export class LoadingConst {
  // ── versions ──
  /** Of the resources; part of their names. */
  static VER = '';
  /** Of the templates, with "_" before it. */
  static VER_TEMP = '';
  /** Of the templates that the phone app carries. */
  static readonly LOCAL_VER_TEMP = '_132';
  /** Review number of this build; above the live client's it runs against the test servers. */
  static LOCAL_VER_XYX = 0;
  /** Review number of the live client. */
  static SERVER_VER_XYX = 0;
  static ONLINE_XYX = 0;
  /** Build number; ends the address of every picture shown before the game. */
  static LOCAL_ROUTE: number | string = 0;

  // ── addresses ──
  static configData: Configuration = {};
  /** The resource root as configured. */
  static res_urlS = '';
  /** The resource root in use, with the language in it. */
  static res_url = '';
  static readonly HTTP_HEAD = 'https://';
  static ISHTTPS = false;
  static IOS_APP_LOAD = '';
  static IOS_APP_PAY = '';

  // ── device and host ──
  static IS_MOBILE = false;
  static IS_PC = false;
  static IS_YOUKU = false;
  static IS_MZ = false;
  static IS_UCGAME = false;
  static IS_WXGAME = false;
  static IS_QQGAME = false;
  static IS_NATIVE_APP = false;
  static IS_WX_AUDIT = false;
  static isIosTest = false;
  static readonly MOBILE_FRAME_RATE = 60;

  // ── this run ──
  static DEBUG = false;
  /** Resources come from the configured root, without a folder for the language. */
  static LOCALITY = false;
  /** The configuration fixes the language. */
  static IS_LANGUAGE = false;
  static LANGUAGE = '';
  /** The texts of "loading_lang_json", once they are there. */
  static language: Record<string, string> | undefined;
  /** Path of the language list below the resource root. */
  static readonly LANGUDAGEINFO = 'data/languages.json';
  static SERVER_NAME = '';
  /** The list of servers was shown in this log-in. */
  static IS_GUNFU = false;
  /** The chosen server has players already. */
  static ISGUNFU = false;
  static IS_JUMP_CREATE = false;
  /** A new role sees the show of its spirit root. */
  static ISSHOWLINGGEN = false;
  static reportData: RoleReport | undefined;
  static iosHidePayUIData: PayLimits | undefined;

  // ── resource groups ──
  /** Texts and pictures that every screen before the game needs. */
  static readonly LOADING = 'loading';
  static readonly SELECTSERVER = 'selectserver';
  static readonly SELECTROLE = 'selectrole';
  static readonly USERAGREE_GROUP = 'useragree';

  static readonly PRIVACY_KEY = 'privacyConsent';

  // ── pictures of the backdrop, by the name it keeps them under ──
  static readonly LOADING_BG = 'loading_bg';
  static readonly LOADING_BIG_BACK = 'loading_big_back';
  static readonly LOADING_CR_BIG_BACK = 'loading_cr_big_back';
  static readonly LOADING_AD_IMG = 'loading_ad_img';
  static readonly LOADING_BANNER = 'loading_banner';
  static readonly LOADING_BG_ISNEW = 'loading_bg_isnew';
  static readonly LOADING_QQGAME_GUIDE = 'loading_qqgame_guide';
  static readonly LOADING_VEK_GUIDE = 'loading_vek_guide';
  static readonly PROG_BACK = 'prog_back';
  static readonly PROG_THUMB = 'prog_thumb';
  static readonly PROG_THUMB_RUN = 'prog_thumb_run';

  static readonly LOADING_QQGAME_GUIDE_URL = 'eui_asset/Loading/loading_qqgame_guide.png';
  static readonly LOADING_VEK_GUIDE_URL = 'eui_asset/Loading/loading_vek_guide.png';
  static readonly PROG_BACK_URL = 'eui_asset/Loading/prog_back.png';
  static readonly PROG_THUMB_URL = 'eui_asset/Loading/prog_thumb.png';
  static readonly PROG_THUMB_RUN_URL = 'eui_asset/Loading/prog_thumb_run.png';

  // ── keys of texts ──
  static readonly VERSION = 'load1';
  static readonly SELECT_SERVER_TIP = 'load5';
  static readonly MSG_3 = 'load13';
  static readonly MSG_4 = 'load12';
  static readonly HISTORY_SERVER = 'load14';
  static readonly SERVER = 'load15';
  static readonly GET_ERROR = 'load16';
  static readonly NOTICE_ISNULL = 'load17';
  static readonly NOTICE_CLOSE = 'load18';
  /** A text of its own, not a key. */
  static readonly MSG_2 = '资源加载失败，请重试';

  /** Moves the resource root in use to the folder of the player's language. */
  static useLanguage(): void {
    const { LOCALITY, LANGUAGE, res_urlS } = LoadingConst;
    LoadingConst.res_url =
      LOCALITY || !LANGUAGE ? res_urlS : res_urlS.replace('resource', `resource_${LANGUAGE}/`);
  }

  /** Releases whatever has a `dispose`, and takes it off the display. */
  static disposeObject(object: unknown): void {
    (object as { dispose?(): void } | null | undefined)?.dispose?.();
  }

  /** The length of a role name: letters, digits and "_" count 1, ideographs 2. */
  static getStringLength(text: string): number {
    return [...text].reduce((length, letter) => length + (letter <= '\u00ff' ? 1 : 2), 0);
  }
}

/** Codes of the languages that the code itself names. */
export const LanuageType = { zh_HANS: 'zh_hans' } as const;
