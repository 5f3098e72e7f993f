import { LoadingConst } from '#boot/LoadingConst';
import type { RoleReport } from '#boot/records';
import { getUrlParameter } from '#boot/tavrel';
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';

/** What the platform takes for a payment, as the game server orders it. The game reads it for its report only. */
export interface PaymentParameters {
  prepayId?: string;
  /** Tenths of the currency unit. */
  starCurrency?: number;
  cp_orderno?: string;
  object_id?: string | number;
  object_name?: string;
  object_desc?: string;
  timestamp?: number | string;
}

const AWY = '爱微游';
const USUAL_KIND = 3;
/** The platform's kinds of talk, by the channel of the chat. */
const CHAT_KINDS: Record<number, number> = { 2: 4, 4: 1, 8: 3, 11: 1, 12: 1, 13: 5 };

const couple = neighbour('cp', { isMarried: false as boolean, partnerName: '' });

export function orderReport(payment: PaymentParameters): object {
  const { prepayId, starCurrency = 0, cp_orderno, object_id, object_name, object_desc, timestamp } = payment;
  return {
    qq_prepayId: prepayId,
    total_fee: (starCurrency / 10).toFixed(2),
    cp_orderno,
    object_id,
    object_name,
    object_desc,
    timestamp,
  };
}

/** The player as platforms want a role reported. */
export function roleReport(): RoleReport {
  const { playerVo, player } = App;
  return {
    ...LoadingConst.reportData,
    areaId: String(playerVo.serverID),
    areaName: playerVo.areaname,
    roleId: String(playerVo.uid),
    roleName: playerVo.name,
    roleLevel: playerVo.grade,
    vipGrade: playerVo.vipGrade,
    moneyNum: playerVo.fjade,
    roleTurnup: player.turnupInfo.grade,
    rolePower: player.playerAttrsInfo.cap,
    createTime: String(playerVo.ctime),
  };
}

export function chatReport(text: string, channel: number): object {
  const { serverID, name, loginip } = App.playerVo;
  return {
    serverid: serverID,
    uid: getUrlParameter('openid'),
    nick: name,
    fromch: AWY,
    touid: null,
    tonick: couple.isMarried ? couple.partnerName : '',
    toch: AWY,
    msg: text,
    ip: loginip,
    type: CHAT_KINDS[channel] ?? USUAL_KIND,
  };
}
