import { App } from '#core/App';
import { CondHelp } from '#core/gates/CondHelp';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import { Opens } from './opens.ts';

/** A function that is announced before it opens, as the table `functiontemp` has it. */
export interface FunctionTemp {
  /** Its bit at the server. */
  tid: number;
  name: string;
  /** What opens it: pairs of a kind and a need. */
  open: string;
  /** Its picture. */
  rurl: string;
  /** Players of this VIP grade have it already. */
  vip: number;
  /** What it brings when it opens: goods. */
  reward: string;
  hide?: boolean;
}

/** A function to come, and how the player stands with it. */
export class PreviewVo {
  readonly index: number;
  /** The reward is taken. */
  status = false;
  /** The player has been told that it is open. */
  board = false;
  hide: boolean;
  vip: number;
  rurl: string;
  open: string;
  readonly name: string;
  readonly reward: string;

  constructor({ tid, name, open, rurl, vip, reward, hide = false }: FunctionTemp) {
    this.index = tid;
    this.name = name;
    this.open = open;
    this.rurl = rurl;
    this.vip = vip;
    this.reward = reward;
    this.hide = hide;
  }

  get isOpen(): boolean {
    return this.needs.every(([kind, need]) => CondHelp.isReach(kind, need));
  }

  get openDesc(): string {
    const [kind, need] = this.needs[0] ?? [];
    return kind === Opens.CHAPTER ? Language.getString('task3', need) : '';
  }

  /** The same for the player to read, also where a level opens it. */
  get needText(): string {
    const [kind, need] = this.needs[0] ?? [];
    return kind === Opens.LEVEL ? Language.getString('news_level', need) : this.openDesc;
  }

  /** Its reward waits. */
  get isRed(): boolean {
    return !this.status && !this.hide && this.isOpen;
  }

  /** It is still to come. */
  get isShow(): boolean {
    return !this.status && !this.hide && !this.board && !this.isKnown && !this.isOpen;
  }

  /** It has opened, and the player is to hear of it. */
  get isBoard(): boolean {
    if (this.status || this.board || this.isKnown) return false;
    return this.needs.every(([kind, need]) => CondHelp.isOpenReach(kind, need));
  }

  private get isKnown(): boolean {
    return this.vip <= (App.vip.vipInfo.vipGrade || 0);
  }

  private get needs(): number[][] {
    return StringUtil.analysisConf2(this.open);
  }
}
