import { App } from '#core/App';
import { instanceOf } from '#core/services';
import { Outgoing } from '#core/tables/messages';
import type { HarryResults, HarryScore, HarryVO } from './rules.ts';

/** The war of the sects. `App.harry` */
export class HarryManager {
  harryVo: HarryVO = { winner: { b: '', w: '' } };
  harryScoreVo: HarryScore = {};
  /** Claimed boxes, a bit each. */
  harryBoxRes = 0;
  harryResultsVo: HarryResults | undefined;
  /** The sect that defends; nothing until somebody reigns. */
  defFid: number | undefined;
  /** The war is on. */
  start = false;
  /** The second of the last wave in which the fallen rose. */
  lastReliveTime = 0;

  static get instance(): HarryManager {
    return instanceOf(HarryManager);
  }

  init(): void {
    this.harryVo = { winner: { b: 'roleI', w: 'roleI' } };
    this.harryScoreVo = {};
    this.harryBoxRes = 0;
  }

  sendWorship(): void {
    App.socket.sendArgs(Outgoing.HarryManager.sendWorship);
  }
}
