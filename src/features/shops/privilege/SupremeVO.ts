import { App } from '#core/App';

/** The privilege cards that the player owns, and the peak card with its end. */
export class SupremeVO {
  isSilver = false;
  isGold = false;
  isPoint = false;
  // Their rewards are taken.
  isgetSilver = false;
  isgetGold = false;
  isgetPoint = false;
  isactivationSuccess = 0;

  isGetPeak = false;
  /** The server's second at which it ends. */
  peakCardpastTime = 0;
  peakCardLvl = 0;
  peakCardExp = 0;
  // What its level brings
  peakCardDayGet = 0;
  peakCardOutDoor = 0;
  peakCardquipExp = 0;
  peakCardCpGet = 0;

  get isPeakCard(): boolean {
    return this.peakCardpastTime - App.clock.serverSecond > 0;
  }
}
