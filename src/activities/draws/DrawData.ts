import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { heldCount } from '#core/goods/held';
import type { RewardSteps } from '#core/growth/rewardSteps';
import type { ChatVO } from '#core/player/ChatVO';
import type { Activity } from '../Activity.ts';
import type { FunnyVo } from '../FunnyVo.ts';
import { DrawNews, type DrawRules } from './DrawRules.ts';
import { ladderOf } from './ladder.ts';

/** A notice with its tokens, as the server keeps them. */
export type DrawRecord = Partial<ChatVO>;

/** What the server tells of a draw: what has changed. */
export interface DrawMessage {
  /** The type of its activity. */
  type: number;
  /** The places won. */
  levels?: number[];
  onePrice?: number;
  score?: number;
  awardCount?: number;
  charge?: number;
  selfRecords?: DrawRecord[];
  crossRecords?: DrawRecord[];
  /** Above 0: the server refuses. */
  failure?: number;
}

/** The player's state in a kind of draws. It outlives the activity. */
export class DrawData {
  readonly type: number;
  /** Of one draw, in money. */
  onePrice = 0;
  /** What the last draw has won, until it was shown: places, of which some may stand there several times. */
  levels: number[] = [];
  /** Ten draws at once were confirmed before. */
  prompt = false;
  /** Points; where draws are paid for by what was recharged, what is left of that. */
  score = 0;
  /** Draws that the player has earned by recharging, and what was recharged in all. */
  awardCount = 0;
  charge = 0;
  selfRecords: DrawRecord[] = [];
  crossRecords: DrawRecord[] = [];
  /** `GApp.timer` when the prizes of others were last asked for. */
  crossTime = 0;

  constructor(
    { type }: Activity,
    readonly rules: DrawRules,
  ) {
    this.type = type;
    this.onePrice = rules.money?.price ?? rules.earned?.price ?? 0;
  }

  getFunnyId(): number {
    return App.funny.getFunnyDataByType(this.type)?.id ?? 0;
  }

  /** The rewards for points: how far the player is, and which were claimed. */
  get ladder(): RewardSteps {
    return ladderOf(this.rules, this.rules.earned?.saved ? this.charge : this.score, this.claims);
  }

  get targetScore(): number {
    return this.ladder.next?.need ?? 0;
  }

  get canReceiveStageBox(): boolean {
    return this.ladder.claimable.length > 0;
  }

  /** How often the player can draw without money. */
  get drawsLeft(): number {
    const { ticket } = this.rules;
    return ticket ? heldCount(ticket) : Math.floor(this.awardCount);
  }

  take({ type: _type, failure = 0, ...news }: DrawMessage): void {
    Object.assign(this, news);
    const kind = news.selfRecords ? DrawNews.OWN : news.crossRecords ? DrawNews.OTHERS : DrawNews.STATE;
    DispatcherManager.dispatch(this.rules.event, kind, failure);
  }

  /** What was won last. It is told once. */
  takeLevels(): number[] {
    const { levels } = this;
    this.levels = [];
    return levels;
  }

  private get claims(): number {
    return App.player.stageBoxState[`${this.rules.ladder?.kind}_${this.getFunnyId()}`] ?? 0;
  }
}

/** Something waits for the player: a draw that is paid for by a ticket, or a reward for points. */
export function mayDraw({ data }: DrawRules, record: FunnyVo): boolean {
  const { drawsLeft, canReceiveStageBox } = App.funny[data];
  return (record.isProcessing && drawsLeft > 0) || (record.isInTime && canReceiveStageBox);
}
