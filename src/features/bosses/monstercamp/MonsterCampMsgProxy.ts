/*
 * Connects the camps' messages with the client's state and its events. Messages that merely
 * replace state are described in a table, which names the record they go into and the events that
 * follow. The others have handlers here, which store what must last and pass the rest on with the
 * event. State lives in App.monsterCamp, not in this class, and requests to the server are static,
 * so callers need no instance.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { Owners } from './MonsterCampManager.ts';
import { Camp } from './rules.ts';

const { MonsterCampMsgProxy: Tell } = Incoming;
const { MonsterCampMsgProxy: Ask } = Outgoing;

/** Whose the bosses of the player's map are. */
export interface OwnersMessage {
  bosses?: Owners;
  devils?: Owners;
}

/** What the player has won on his map, and how many lucky bosses are left for him today. */
export interface RewardMessage {
  goods?: readonly (Amount & { p1?: number | string })[];
  luckCount?: number;
}

/** A hunt is over: what the owner of the boss has won, and what all have who struck it. */
export interface HuntResult {
  /**
   * Only these two camps end in a hunt's result, which is why the handler can choose between just
   * two events.
   */
  kind: typeof Camp.DEVIL | typeof Camp.SENIOR;
  items1?: readonly { tid: number; ct: number }[];
  items2?: readonly { tid: number; ct: number }[];
}

/** What the first value of a request about the senior bosses asks for. */
export const SeniorOp = { LOOK: 1, LEAVE: 2, BUY: 3, INSPIRE: 5, REVIVE: 6, PASS: 7 } as const;

/** A lucky boss has come to the map: its id. */
export const LUCKY_BOSS = 'MONSTER_CAMP_LUCKY_BOSS';

const raise = (event: string, value?: unknown) => DispatcherManager.dispatch(event, value);

declare module '#core/net/bodies' {
  interface Bodies {
    [Tell.monscampBelongUpdate]: OwnersMessage;
    [Tell.monscampBossUpdate]: { lucky?: number };
    [Tell.monsterCampReward]: RewardMessage;
    [Tell.monsterDevilEnd]: HuntResult;
    [Tell.monsterDevilBoss]: Partial<typeof App.monsterCamp.devilBossInfo>;
    [Tell.monsterMemberCount]: Partial<typeof App.monsterCamp>;
    /**
     * Partial, because a message may bring only some of the manager's fields.
     */
    [Tell.seniorVipBoss]: Partial<typeof App.monsterCamp>;
  }
}

export class MonsterCampMsgProxy extends stateMessages({
  [Tell.monsterDevilBoss]: { record: () => App.monsterCamp.devilBossInfo, event: GEvent.MONSTER_DEVIL_BOSS },
  [Tell.monsterMemberCount]: {
    // Events are given by field here, so views of the head count and of the devil's map can listen
    // separately.
    record: () => App.monsterCamp,
    event: { memberCount: GEvent.MONSTER_MEMBER_COUNT, devilMapInfo: GEvent.MONSTER_DEVIL_MAPINFO },
  },
  [Tell.seniorVipBoss]: {
    // Count, purchases and inspirations share one event; its listeners have to read all three
    // again, as it doesn't tell which has changed.
    record: () => App.monsterCamp,
    event: {
      senior_vip_boss: GEvent.SENIOR_VIP_BOSS,
      senior_vip_winner: GEvent.SENIOR_VIP_BOSS_WINNER,
      senior_vip_count: GEvent.SENIOR_VIP_BOSS_TIMES,
      senior_vip_bought: GEvent.SENIOR_VIP_BOSS_TIMES,
      senior_vip_hurt: GEvent.SENIOR_VIP_BOSS_TIMES,
    },
  },
}) {
  protected override addEvent(): void {
    // The override replaces the inherited method, so this call is needed for whatever that one
    // sets up.
    super.addEvent();
    this.hear(Tell.monscampBelongUpdate, this.__belongHandler);
    // The id is stored nowhere; whoever isn't listening at this moment misses it.
    this.hear(Tell.monscampBossUpdate, ({ lucky }: { lucky?: number }) => raise(LUCKY_BOSS, lucky));
    this.hear(Tell.monsterCampReward, this.__rewardHandler);
    this.hear(Tell.monsterDevilEnd, (result: HuntResult) =>
      raise(result.kind === Camp.DEVIL ? GEvent.MONSTER_DEVIL_END : GEvent.SENIOR_VIP_BOSS_END, result),
    );
  }

  private __belongHandler({ bosses, devils }: OwnersMessage): void {
    const { bossBelongDic, devilBelongDic } = App.monsterCamp;
    // Both dictionaries are dealt with before the first event, so a listener to either sees the
    // owners of bosses and devils from the same message.
    this.oto(bosses, bossBelongDic);
    this.oto(devils, devilBelongDic);
    if (bosses) raise(GEvent.MONSCAMP_BELONG_UPDATE);
    if (devils) raise(GEvent.MONSCAMP_DEVIL_BELONG_UPDATE);
  }

  private __rewardHandler({ goods, luckCount }: RewardMessage): void {
    // Compared with undefined because 0 is a real value: it says that no lucky boss is left today.
    if (luckCount !== undefined) {
      App.monsterCamp.luckCount = luckCount;
      raise(GEvent.MONSTER_CAMP_LUCK);
    }
    // Goods travel with the event alone, and an empty list raises none.
    if (goods?.length) raise(GEvent.MONSTER_CAMP_REWARD, goods);
  }

  static readonly sendRevival = request(Ask.sendRevival);
  static readonly getDevilBossInfo = request<[bossUid: number | string]>(Ask.getDevilBossInfo);
  /**
   * The first value is one of SeniorOp; the second is optional, since not every operation needs
   * one.
   */
  static readonly sendSeniorVip = request<[op: number, value?: number]>(Ask.sendSeniorVip);
}
