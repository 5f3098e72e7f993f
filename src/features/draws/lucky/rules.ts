import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';

/** What can be won, in `previewtemp`. */
export const PRIZES = [82, 1] as const;

export const SWITCH = 1011;

export const isPlaying = (): boolean =>
  SwitchHelps.isopen(SWITCH, false) && App.luckyDraw.endTime > App.clock.serverSecond;
