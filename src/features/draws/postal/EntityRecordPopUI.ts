import { TurntableRecords } from '#activities/turntables/TurntableRecords';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';

/** What is on its way to the player. */
export class EntityRecordPopUI extends TurntableRecords {
  protected readonly event = GEvent.ENTITY_REWARD_EVENT;

  protected get state() {
    return App.entityReward.entityRewardVO;
  }
}
