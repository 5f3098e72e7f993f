import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { freeSweeps } from './sweeps.ts';

/** The sweeps of today, and what the last one brought. */
export class RaidManager {
  /** Used today. */
  count = 0;
  /** Sweeps that bring better gear. */
  purpleSweep = 0;
  exp = 0;
  gold = 0;
  cul = 0;
  /** Pieces of gear, and gold pigs. */
  eq = 0;
  gwz = 0;

  /** Another one costs nothing today. */
  get hasFree(): boolean {
    return this.count < freeSweeps();
  }

  init(): void {
    DispatcherManager.addListener(KsEvent.UPDATE_HOUR24, this.__newDayHandler, this);
  }

  private __newDayHandler(): void {
    this.count = 0;
    DispatcherManager.dispatch(GEvent.RAID_INFO_UPDATE);
  }
}
