import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { isopen } from '#core/gates/switches';
import { whenConnected } from '#core/net/whenConnected';
import type { BountyTemp } from '#core/tables/templates';
import type { RobotVO } from '#scene/fighters/RobotVO';
import { type Bounty, Kind, NOTICE_READ, readLimits, State } from './bounties.ts';

/** The board as the server tells it: what a message lacks stays as it was. */
export interface Board {
  /** The bounties on it. */
  i?: Bounty[];
  /** Those that the player has published. */
  r?: Bounty[];
  /** How many the player may still take, and publish. */
  bgc?: number;
  bsc?: number;
}

const BOARD_SWITCH = 1144;
const NOTICE_SWITCH = 1149;

type Templates = Readonly<Record<string, BountyTemp>>;

/** The bounties that players publish for one another. */
export class PayTaskManager {
  readonly taskInfo: Board = {};
  readonly conDict = readLimits();
  /** The opponent of the fight under way. */
  readonly pvos: RobotVO[] = [];
  private hasNews = false;
  private hasNotice = false;
  private readonly templates = new Map<number, Templates>();

  /** There are bounties that the player has not seen. Forgotten while the board is closed. */
  get newtask(): boolean {
    this.hasNews &&= isopen(BOARD_SWITCH);
    return this.hasNews;
  }

  set newtask(hasNews: boolean) {
    this.hasNews = hasNews;
  }

  /** There is an announcement that the player has not read. */
  get isred(): boolean {
    this.hasNotice &&= isopen(NOTICE_SWITCH);
    return this.hasNotice;
  }

  set isred(hasNotice: boolean) {
    this.hasNotice = hasNotice && isopen(NOTICE_SWITCH);
  }

  /** The player has opened the announcement. It lights nothing any more, after a reload neither. */
  readNotice(): void {
    if (this.isred) whenConnected(() => App.socket.sendArgs(NOTICE_READ));
    this.isred = false;
  }

  get actTask(): Templates {
    return this.templatesOf(Kind.ACT);
  }

  get collectTask(): Templates {
    return this.templatesOf(Kind.COLLECT);
  }

  get fightTask(): Templates {
    return this.templatesOf(Kind.FIGHT);
  }

  /** By their ids. */
  templatesOf(kind: number): Templates {
    let found = this.templates.get(kind);
    if (!found) {
      const all = Object.entries(TemplateManager.allTemplateData?.bountyordertemp ?? {});
      found = Object.fromEntries(all.filter(([, { mt }]) => mt === kind));
      this.templates.set(kind, found);
    }
    return found;
  }

  /** The bounty of a template. */
  getOneTaskVo(tid: number): Partial<Bounty> {
    return this.taskInfo.i?.find((task) => task.tid === tid) ?? {};
  }

  /** The latest one of a kind that the player has published and nobody has done yet. */
  getOneMyTaskByType(kind: number): Partial<Bounty> {
    const own = this.taskInfo.r?.filter(
      ({ s, tid }) => !s && TemplateManager.getBoYoTempsById(tid)?.mt === kind,
    );
    return own?.sort(this.taskSort)[0] ?? {};
  }

  /** The latest first. */
  taskSort({ lt: one = 0 }: Bounty, { lt: other = 0 }: Bounty): number {
    return other - one;
  }

  /** How many bounties the player holds. */
  getCurrTaskNum(): number {
    return this.taskInfo.i?.filter((task) => isTaker(task) && task.s !== State.REWARDED).length ?? 0;
  }
}

/** Whether the player has taken a bounty. */
export function isTaker({ ruid }: Bounty): boolean {
  return !!ruid && String(ruid) === String(App.playerVo.uid);
}
