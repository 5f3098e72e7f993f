import { App } from '#core/App';
import { hasBit } from '#core/hasBit';
import { WAVE_STEPS } from './rules.ts';

/** The waves that bring something, as the player stands with them. */
export const waveSteps = () =>
  WAVE_STEPS.map((wave, index) => ({
    wave,
    index,
    isReached: App.demonsInvade.info.wave >= wave,
    isClaimed: hasBit(App.demonsInvade.info.claimed, index),
  }));

export const mayClaimWave = (): boolean =>
  waveSteps().some(({ isReached, isClaimed }) => isReached && !isClaimed);
