import { DispatcherManager } from '../events/DispatcherManager.ts';
import { neighbour } from '../neighbours.ts';
import { ComConst } from '../tables/ComConst.ts';
import { GEvent } from '../tables/GEvent.ts';

/** Owned things by id, with their grades. */
type Owned = Record<string, number>;

const flash = neighbour('flash', { using: false });
const darkSeries = neighbour('darkSeries', { bsTatus: false });

/**
 * The player's own record, under the server's names. Messages are copied onto it, so it may hold more than is
 * written here; what only one feature reads is declared by that feature.
 */
export class PlayerVO {
  // Who it is
  uid = 0;
  name = '';
  serverID = 0;
  areaname = '';
  /** The server's mark before the name. */
  ssite = '';
  loginip = '';
  /** Seconds. */
  ctime = 0;
  logintime = 0;
  /** The server's opening, in milliseconds. */
  openServerTime = 0;
  /** The first-run scene is behind the player; `newPlay` says so of the moment of the log-in. */
  newbie: number | boolean = 0;
  newPlay: number | boolean = 0;
  /** 1 and 2 are game masters. */
  urt = 0;
  inner = 0;
  /** The player may not write in the chat. */
  isforb = 0;

  // How far it is
  grade = 0;
  chapter = 1;
  /** Experience. */
  gp = 0;
  /** Skill points. */
  sp = 0;
  relife = 0;
  apgrade = 1;
  vipGrade = 0;
  vipGp = 0;
  fairyism = 0;
  fcul = 0;
  elf_spirit: number | string = 0;
  beastStage = 0;
  /** The quality of the fairy items that merge by themselves; 0 for none. */
  fairyauto = 0;

  // Money: coins, gold, jade and fairy coins
  gold = 0;
  point = 0;
  fjade = 0;
  fcon = 0;

  // Recharges
  charge = 0;
  allcharge = 0;
  allchargeRmb = 0;
  monthcharge = 0;
  daycharge = 0;
  cardcharge = 0;
  realcharge = 0;
  canCharge = 0;
  extvipgp = 0;

  // Days and rewards
  days = 0;
  onlinedaytime = 0;
  award = 0;
  vipaward = 0;
  acvalue = 0;
  acbox = 0;
  chbox = 0;
  isopen = 0;

  // Its sect
  fid = 0;
  duty = 0;
  fgrade = 0;
  within = 0;
  isSect = 0;

  // What others see
  /** The worn title. */
  apid = 0;
  head: Owned = {};
  frame: Owned = {};
  chatBubble: Owned = {};
  emoticon: Owned = {};
  theme: Owned = {};
  currentHead = 0;
  currentFrame = 0;
  currBubble = 0;
  curTheme = 0;
  spirit = '';
  bs = '';
  ring = '';
  b: string | number = '';
  w: string | number = '';
  wing: string | number = '';
  petName = '';
  fereName = '';
  fireName = '';
  partnerName = '';
  petSkill = 0;
  sfs = 0;
  speed: string | number = '';
  topCou = 0;
  cross_fly_top = 0;
  wealth_top = 0;
  couples_top = 0;
  celebrity_top = 0;
  senrei_top = 0;
  allCharm = 0;
  overcome_disaster = '0';
  icons = '0';

  // Flags of features
  openDict: Record<string, unknown> = {};
  dso = 0;
  isGuideModel = 0;
  isFrequency = 0;
  wxSubCount = 0;
  useJade = 0;
  supPas = 0;
  heroCard = 0;
  hasAnswer = false;
  hadFeedBack = false;
  lgInfo = { isOpen: false, hasPrivilege: false, startTime: 0 };

  _init = false;
  private _sex = 0;

  /** 1 male, 2 female. The review build has men only. */
  get sex(): number {
    return ComConst.IS_WX_AUDIT ? 1 : this._sex || 1;
  }

  set sex(sex: number) {
    this._sex = sex;
  }

  get isGM(): boolean {
    return this.urt === 1 || this.urt === 2;
  }

  get isInner(): boolean {
    return this.inner === 1 || this.inner === 2;
  }

  /** The player is transformed. */
  get isBs(): boolean {
    return !!(flash.using || darkSeries.bsTatus);
  }

  get allRmb(): number {
    return this.realcharge;
  }

  /** The record is complete: the game hears it once. */
  init(): void {
    if (this._init) return;
    this._init = true;
    DispatcherManager.dispatch(GEvent.INIT_PLAYER_INFO);
  }
}
