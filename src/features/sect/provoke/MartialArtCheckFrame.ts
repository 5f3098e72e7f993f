/*
 * Calls MartialArtMsgProxy.provoke() for its data and fills its three labels whenever
 * MARTIALT_PROVOKE_LOG arrives. The listener stays on, so a later log overwrites the labels,
 * though showLog leaves a label alone where the log has no entry.
 */
import { GEvent } from '#core/tables/GEvent';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import type { ProvokeLog } from '../state/protocol.ts';
import { showLog } from './logText.ts';

/** The last provocations, in words. */
export class MartialArtCheckFrame extends PopUI {
  declare logLab1: Label;
  declare logLab2: Label;
  declare logLab3: Label;

  override initEvent(): void {
    this.listen(GEvent.MARTIALT_PROVOKE_LOG, (log: readonly ProvokeLog[]) =>
      showLog([this.logLab1, this.logLab2, this.logLab3], log),
    );
  }

  override initData(): void {
    MartialArtMsgProxy.provoke();
  }
}
