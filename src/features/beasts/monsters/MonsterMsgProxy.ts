/*
 * Carries everything about monsters between the server and App.monster. The grade message is
 * described as a table: its fields are written to the record, and each raises the event that pages
 * listen for. The parade message goes to the manager's queue, and the beans' reward opens a popup.
 * Requests go out through the static senders.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { MonsterOp, RAISE_ALL } from './growth.ts';
import type { MonsterManager, Parade } from './MonsterManager.ts';

const { MonsterMsgProxy: In } = Incoming;
const { MonsterMsgProxy: Ask } = Outgoing;

/** Raised with what came to the door. */
export const DOOR_OPENED = 'monsterDoorOpened';

/** A table comes with the entries that have changed. */
const merged = { merge: true } as const;

/**
 * Kept inside the module so that others go through sendScatterBeans, which also notes the time.
 */
const scatter = request<[paradeUid: number | string]>(Ask.sendScatterBeans);
/**
 * One message serves several actions: the first number says which, the second how many.
 */
const operation = request<[op: number, what: number]>(Ask.message31030);

declare module '#core/net/bodies' {
  interface Bodies {
    [In.message31043]: Parade;
    [In.beanRewardUpate]: readonly Amount[];
    [In.monsterGradeUpdate]: Partial<MonsterManager>;
  }
}

export class MonsterMsgProxy extends stateMessages<{ [In.monsterGradeUpdate]: MonsterManager }>({
  [In.monsterGradeUpdate]: {
    // A function, so App.monster is looked up when the record is asked for and not while this
    // module loads.
    record: () => App.monster,
    fields: {
      monsterUpInfo: merged,
      monsterStarInfo: merged,
      monsterTypeInfos: merged,
      monsterUpgardeCapInfo: merged,
      monsterStarCapInfo: merged,
      cap: {},
      parterCount: {},
      yRank: {},
      monsterSummonInfo: {},
      won: {},
    },
    event: {
      monsterUpInfo: GEvent.MONSTER_GRADE_UPDATE,
      monsterUpgardeCapInfo: GEvent.MONSTER_GRADE_UPDATE,
      monsterStarInfo: GEvent.MONSTER_STAR_UPDATE,
      monsterStarCapInfo: GEvent.MONSTER_STAR_UPDATE,
      monsterTypeInfos: GEvent.MONSTER_GROUP_UPDATE,
      cap: GEvent.MONSTER_GROUP_UPDATE,
      parterCount: GEvent.MONSTER_GROUP_UPDATE,
      yRank: GEvent.MONSTER_GROUP_UPDATE,
      monsterSummonInfo: GEvent.MONSTER_SUMMON_INFO,
      won: DOOR_OPENED,
    },
  },
}) {
  static readonly sendMonsterStar = request<[monster: number]>(Ask.sendMonsterStar);
  static readonly sendRaiseAll = request<[master: number]>(RAISE_ALL);
  static readonly sendBarrage = request<[paradeUid: number | string, text: string]>(Ask.sendBarrage);
  /** Without a flag the parade was seen to its end. */
  static readonly sendAwardMonsterParade = request<[uid: number | string, name: string, skipped?: 0 | 1]>(
    Ask.sendAwardMonsterParade,
  );

  static sendScatterBeans(paradeUid: number | string): void {
    // Noted as the request goes out, without waiting for an answer, so that MonsterIcon holds back
    // the next tap at once.
    App.monster.lastScatterBeanTime = App.clock.serverSecond;
    scatter(paradeUid);
  }

  /** Puts so many honey cakes before the door. */
  static readonly sendLure = (cakes: number): void => operation(MonsterOp.LURE, cakes);
  /**
   * The number is how often to draw, not what it costs; the page works out the price.
   */
  static readonly sendMonsterLottery = (times: 1 | 10): void => operation(MonsterOp.SUMMON, times);

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.message31043, (parade: Parade) => App.monster.paradeComes(parade));
    // The event goes out without the goods; these reach only the popup, which gets them through
    // preData.
    this.hear(In.beanRewardUpate, (won: Amount[]) => {
      DispatcherManager.dispatch(GEvent.BEAN_REWARD_UPATE);
      void App.ui.popupByName(null, 'MonsterRewardPopui', won);
    });
  }
}
