/*
 * Copies the server's sweep message into App.raid and announces it, and sends the sweep requests.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

/**
 * The field gp is stored as exp; gold and gp are taken over except when they are zero.
 */
export class RaidMsgProxy extends stateMessages({
  [Incoming.RaidMsgProxy.message99]: {
    record: () => App.raid,
    fields: {
      cul: {},
      count: {},
      purpleSweep: {},
      eq: {},
      gwz: {},
      gold: { except: 'zero' },
      gp: { to: 'exp', except: 'zero' },
    },
    event: GEvent.RAID_INFO_UPDATE,
  },
}) {
  static readonly sendraid = request<[operation: number]>(Outgoing.RaidMsgProxy.sendraid);
}
