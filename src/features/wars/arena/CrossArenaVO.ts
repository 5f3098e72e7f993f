import { App } from '#core/App';
import { ConfigConst } from '#core/tables/ConfigConst';
import { type FinalsGroup, type FinalsRecord, Ladder, type LadderLog, Status } from './protocol.ts';
import { numberOf, numbersOf, stageAt, supportAt } from './rules.ts';

/** The ladder of all servers and its finals, as the player sees them. */
export class CrossArenaVO {
  /** Of the contest; beyond 1 there is a last one. */
  period = 0;
  stage = 1;
  cro1v1_score = 0;
  count = 0;
  buy = 0;
  /** Towards the boxes. */
  victory = 0;
  /** Whom the player has supported: a digit for each round, beginning with the last one. */
  support = 0;
  status: number = Status.LADDER;
  /** The second at which the ladder, or a round, is over or begins. */
  time = 0;
  tt: number = Ladder.NONE;
  round = 0;
  /** The fights of the round have begun. */
  isOn = false;
  group: FinalsGroup[] = [];
  /** By group: when its records came, and what they are. */
  readonly recordInfo = {
    utime: {} as Record<number, number>,
    list: {} as Record<number, readonly FinalsRecord[]>,
  };
  /** Seconds of the day. */
  ladder_time = 73_800;
  finals_time = 43_200;
  mstand: Record<string, number> = {};
  log: LadderLog[] = [];
  /** Whom the player has liked in the ranking of the season. */
  click_like: (number | string)[] = [];

  /** A search runs. */
  matching = false;
  result = 0;
  /** One fight follows the other. */
  autoState = false;

  get maxCount(): number {
    return numberOf(ConfigConst.CROSS_ARENA_MAXCOUNT);
  }

  get maxBuy(): number {
    return numberOf(ConfigConst.CROSS_ARENA_MAXBUY);
  }

  get buyPoint(): number {
    return numberOf(ConfigConst.CROSS_ARENA_BUYPOINT);
  }

  get scoreArr(): number[] {
    return numbersOf(ConfigConst.CROSS_ARENA_SCORE);
  }

  get winCountArr(): number[] {
    return numbersOf(ConfigConst.CROSS_ARENA_TOTAL_WIN);
  }

  /** What the next stage takes; 0 on the last one. */
  get targetScore(): number {
    return this.scoreArr[this.stage] ?? 0;
  }

  /** The choice of this round; 0 for none. */
  get roundSupport(): number {
    return supportAt(this.support, this.round);
  }

  getStageByScore(score: number): number {
    return stageAt(score, this.scoreArr);
  }

  /** Finalists who are out. Each fight leaves one more. */
  get beaten(): number {
    return (this.group ?? []).flatMap(({ o }) => o ?? []).filter(({ lost }) => lost).length;
  }

  /** The player's place in his group of the finals, from 0 on; -1 for whoever isn't there. */
  getSelfInfo(): number {
    return this.getSelfGroup()?.o.findIndex(isOwn) ?? -1;
  }

  getSelfGroup(): FinalsGroup | null {
    return this.group?.find(({ o }) => o?.some(isOwn)) ?? null;
  }

  /** How many support somebody. */
  getStandByUid(uid: number | string): number {
    return this.mstand?.[uid] || 0;
  }
}

const isOwn = ({ u }: { u: number | string }) => String(u) === String(App.playerVo.uid);
