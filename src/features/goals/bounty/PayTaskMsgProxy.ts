import { App } from '#core/App';
import { Channel } from '#core/chat/channels';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { ObjectUtil } from '#core/ObjectUtil';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { enterMap } from '#scene/enterMap';
import { type RobotMessage, robotOf } from '#scene/fighters/robotOf';
import { Alert } from '#widgets/dialogs/Alert';
import { askInTurn } from '#widgets/dialogs/askInTurn';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';
import type { Bounty } from './bounties.ts';
import type { Board } from './PayTaskManager.ts';

const { PayTaskMsgProxy: In } = Incoming;
const { PayTaskMsgProxy: Out } = Outgoing;

/** What befalls the bounties of others. */
const Notice = { PUBLISHED: 1, NEW_BOUNTIES: 4 } as const;

interface NoticeMessage {
  bt?: number;
  /** Who has published the bounty, who has taken it, and who is to be beaten. */
  rel?: string;
  rec?: string;
  kname?: string;
}

/** The opponent of a fight, or the players that a search has found. */
interface SearchMessage {
  i?: RobotMessage;
  l?: readonly SeatPlayer[];
}

/** The house itself speaks. */
const HOUSE = { urt: 1, hfrm: 1, head: 9990, vip: 2, grade: 200, p1: 1 } as const;

const ask = request<[op: number | null, tid: null, amount: null, record: object | string]>;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.message1105]: NoticeMessage;
    [In.message1107]: SearchMessage;
    [In.message1104]: Board & { z?: Bounty };
    [In.message1106]: { code: number };
    [In.message1109]: { cv?: number; vrp?: number };
  }
}

export class PayTaskMsgProxy extends MessageProxy {
  /** The first bounties of a run are news. */
  private isfirst = true;

  protected override addEvent(): void {
    this.hear(In.message1104, this.__boardHandler);
    this.hear(In.message1105, this.__noticeHandler);
    this.hear<{ code: number }>(In.message1106, ({ code }) => {
      msgTip(Language.getString(`paytask_tips${code}`));
      // Whoever has asked waits no longer.
      DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE_ITEM);
    });
    this.hear(In.message1107, this.__searchHandler);
    this.hear<{ cv?: number; vrp?: number }>(In.message1109, ({ cv, vrp }) => {
      // Told twice, it is still unread.
      App.paytask.isred ||= cv !== vrp;
      DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE_ITEM);
    });
  }

  private __boardHandler(message: Board & { z?: Bounty }): void {
    const { taskInfo } = App.paytask;
    const { z: changed, ...board } = message;
    if (changed) {
      taskInfo.i = taskInfo.i?.map((task) => (String(task.id) === String(changed.id) ? changed : task));
      ObjectUtil.oto(changed, taskInfo);
      DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE_ITEM, changed);
      return;
    }
    ObjectUtil.oto(board, taskInfo);
    DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE);
    if (!this.isfirst || !taskInfo.i?.length) return;
    this.isfirst = false;
    App.paytask.newtask = true;
  }

  private __noticeHandler({ bt, rel = '', rec = '', kname = '' }: NoticeMessage): void {
    if (!bt) return;
    if (bt === Notice.PUBLISHED || bt === Notice.NEW_BOUNTIES) {
      App.paytask.newtask = true;
      DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE);
      DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE_ITEM);
    }
    if (bt === Notice.NEW_BOUNTIES) return;
    const names = bt === Notice.PUBLISHED ? [rel, kname] : [rec, rel, kname];
    const text = Language.getString(`paytask_chat0${bt}`, ...names);
    const line = App.chat.getOneChatVo();
    Object.assign(line, HOUSE, { op: Channel.WORLD, name: Language.getString('18'), text });
    App.chat.checkACChat(line);
    DispatcherManager.dispatch(GEvent.CHAT_UPDATE, line);
    App.chat.addOneChatVo(line);
    askInTurn({ text, flag: Alert.YES });
  }

  private __searchHandler({ i: opponent, l: found }: SearchMessage): void {
    if (opponent) meet(opponent);
    else if (found?.length) void App.ui.popupByName(UIConst.CHAT, 'SetTaskSearchView', found);
    else msgTip(Language.getString('paytask_tips22_1'));
  }

  /** 1 asks for the board, 2 for the state of the announcements. */
  static readonly requestInfo = request<[kind: 1 | 2]>(Out.requestInfo);

  static receiveTask(id: Bounty['id']): void {
    ask(Out.receiveTask)(null, null, null, String(id));
  }

  /** 1 publishes a bounty, 2 takes it back. The amount of a fight is its price. */
  static readonly setTask = request<
    | [op: 1, tid: number, amount: number, target?: { uid: number | string }]
    | [op: 2, tid: null, amount: null, task: { id: Bounty['id'] }]
  >(Out.setTask);

  /** 1 searches for somebody by name, 2 begins the fight of a bounty. */
  static checkTask(op: 1 | 2, _none: null, what: { id: Bounty['id']; n?: string }): void {
    ask(Out.checkTask)(op, null, null, what);
  }

  /** 1 hands goods in, 2 claims the reward. */
  static getAwardTask(op: 1 | 2, task: { id: Bounty['id'] }): void {
    ask(Out.getAwardTask)(op, null, null, task);
  }

  /** How the fight of a bounty has ended. */
  static readonly fightOver = request<[won: 0 | 1]>(Out.fightOver);
}

/** The player goes to meet somebody's mirror image. Whoever can't leave stays where he is, and may try again. */
function meet(opponent: RobotMessage): void {
  App.paytask.pvos.splice(0, Number.POSITIVE_INFINITY, robotOf(opponent, true));
  enterMap(StaticData.PAYTASK_MAP_ID, { back: ['PayTaskFrame'] });
}
