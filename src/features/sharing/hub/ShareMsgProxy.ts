import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GApp } from '#core/GApp';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type {
  DogzShareVo,
  GodFriendVo,
  Invited,
  RedExcract,
  ShareProgress,
  ShareRedbag,
  ShareVo,
} from './records.ts';

const { ShareMsgProxy: Out } = Outgoing;

/** What has changed. */
export interface ShareState {
  vo?: Partial<ShareVo>;
  godFriendVo?: Partial<GodFriendVo>;
  payerArr?: Invited[];
  dogzShareVo?: Partial<DogzShareVo>;
  goldBeanData?: Invited[];
  redbagList?: ShareRedbag[];
  shareTasks?: ShareProgress;
  redExcractVo?: RedExcract;
}

/** How each part of a message reaches the manager, and who hears of it. */
const PARTS: {
  [Name in keyof ShareState]-?: { take: (part: NonNullable<ShareState[Name]>) => unknown; event: string };
} = {
  vo: { take: (vo) => Object.assign(App.share.vo, vo), event: GEvent.SHARED_INFO_UPDATE },
  godFriendVo: {
    take: (vo) => Object.assign(App.share.godFriendVo, vo),
    event: GEvent.SHARE_GODFRIEND_UPDATE,
  },
  payerArr: {
    take: (friends) => {
      App.share.payerArr = App.share.payerArr.map((_, place) => friends[place] ?? {});
    },
    event: GEvent.SHARE_GODFRIEND_UPDATE,
  },
  dogzShareVo: {
    take: (vo) => Object.assign(App.share.dogzShareVo, vo),
    event: GEvent.SHARE_DOGZ_UPDATE,
  },
  goldBeanData: {
    take: (friends) => {
      App.share.goldBeanData = friends;
    },
    event: GEvent.SHARE_DOGZ_UPDATE,
  },
  redbagList: {
    take: (list) => Object.assign(App.share.redbagList, { list, utime: GApp.timer }),
    event: GEvent.SHARE_REDBAG_UPDATE,
  },
  shareTasks: {
    take: (tasks) => Object.assign(App.share.shareTasks, { tasks, utime: GApp.timer }),
    event: GEvent.SHARE_TASK_UPDATE,
  },
  redExcractVo: { take: takeExcract, event: GEvent.SHARED_INFO_UPDATE },
};

/** Pages follow each other; the first one begins anew. */
function takeExcract({ data, ...more }: RedExcract): void {
  const { redExcractVo } = App.share;
  Object.assign(redExcractVo, more);
  if (data) redExcractVo.data = more.pageNum === 1 ? data : [...(redExcractVo.data ?? []), ...data];
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.ShareMsgProxy.sharedInfoUpdate]: ShareState;
  }
}

export class ShareMsgProxy extends MessageProxy {
  static readonly requestUpdateCount = request<[_: null]>(Out.requestUpdateCount);
  static readonly getReward = request<[_: null, index: number]>(Out.getReward);
  static readonly getDayShareReward = request(Out.getDayShareReward);
  static readonly getDogzShareReward = request(Out.getDogzShareReward);
  /** Claims what so many helping friends bring. */
  static readonly getGodFriendReward = request<[index: number]>(Out.getGodFriendReward);
  /** 1 asks how the tasks stand, 2 claims one. */
  static readonly requestShareTask = request<[op: 1] | [op: 2, tid: number]>(Out.requestShareTask);
  /** 1 asks for the red bags, 2 takes one. */
  static readonly receiveShareRedbag = request<[op: 1] | [op: 2, id: number]>(Out.receiveShareRedbag);
  static readonly requestShareRank = request(Out.requestShareRank);
  /** 0 asks for a page of friends, 1 takes out what their red bags hold. */
  static readonly sendRedExcract = request<[kind: 0, page: number, pageSize: number] | [kind: 1]>(
    Out.sendRedExcract,
  );
  /** Leaves the number by which a returning player gets his gift. */
  static readonly sendGobackSharePlayerInfo = request<[{ qqcode: string }]>(Out.sendGobackSharePlayerInfo);

  protected override addEvent(): void {
    this.hear(Incoming.ShareMsgProxy.sharedInfoUpdate, this.__sharedInfoHandler);
  }

  /** All parts come first: who hears of one may read the others. */
  private __sharedInfoHandler(body: ShareState): void {
    const events = new Set<string>();
    for (const [name, { take, event }] of Object.entries(PARTS)) {
      const part = body[name as keyof ShareState];
      if (!part) continue;
      (take as (part: object) => void)(part);
      events.add(event);
    }
    for (const event of events) DispatcherManager.dispatch(event);
  }
}
