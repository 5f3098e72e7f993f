/*
 * Supplies the shared paid-track popup with what a season's paid line holds and whether the player
 * owns it. The record's p1 is the season number behind both answers.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { PaidTrackPopup } from '#activities/PaidTrackPopup';
import { App } from '#core/App';
import { offerOf } from '../core/prices.ts';
import { levelsOf } from './track.ts';

/** The advanced track of a season. */
export class SeasonWarShowPopUi extends PaidTrackPopup {
  protected readonly offerOf = offerOf;

  protected paidBags({ p1 }: FunnyVo): FunnyBagData[] {
    // Levels without a paid box add nothing to the list.
    return levelsOf(Number(p1)).flatMap(({ s }) => s ?? []);
  }

  protected isBought({ p1 }: FunnyVo): boolean {
    return App.funny.seasonIsActive(Number(p1));
  }
}
