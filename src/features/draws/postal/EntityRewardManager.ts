import { TurntableVO } from '#activities/turntables/turntables';
import { instanceOf } from '#core/services';

/** The state of the wheel with real prizes. What a player types into its form is never kept here, or anywhere else. */
export class EntityRewardManager {
  static get instance(): EntityRewardManager {
    return instanceOf(EntityRewardManager);
  }

  readonly entityRewardVO = new TurntableVO();
  /** A form that asks for an address is open. */
  isShow = false;
}
