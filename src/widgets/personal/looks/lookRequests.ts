import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { request } from '#core/net/request';
import { Outgoing } from '#core/tables/messages';
import { FRAME, HEAD, type LookKind } from './lookKinds.ts';

const wearLook = request<[master: number, subType: number]>(Outgoing.PersonalMsgProxy.wearLook);

/** What players ask for their looks. */
export const lookRequests = {
  /** Uses an owned look. Heads and frames have requests of their own. */
  wear(kind: LookKind, subType: number): void {
    if (kind === HEAD) CommonMsgProxy.headAndSex(subType);
    else if (kind === FRAME) CommonMsgProxy.frameAndSex(subType);
    else wearLook(kind.master, subType);
  },

  /** Unlocks a look with one of its goods, or raises it by a grade. */
  unlock: request<[goodsId: number, count: 1]>(Outgoing.GoodsMsgProxy.useGoods),
};
