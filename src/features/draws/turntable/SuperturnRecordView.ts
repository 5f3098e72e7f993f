import { TurntableRecords } from '#activities/turntables/TurntableRecords';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';

/** Prizes for watching videos. */
const VIDEOS = 20158;

/** What the player has won at the wheel. It opens with the type of the activity. */
export class SuperturnRecordView extends TurntableRecords {
  protected readonly event = GEvent.SUPER_TURN_UPDATE;

  protected get state() {
    return App.superTurn.superTurnVO;
  }

  protected override draw(type?: unknown): void {
    this.completeSkin();
    this.titleLab.text = Language.getString(Number(type) === VIDEOS ? 'sharevideo11' : 'superturn01');
  }
}
