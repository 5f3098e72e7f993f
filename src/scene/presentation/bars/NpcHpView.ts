import { instanceOf } from '#core/services';
import type { FighterRecord } from '../../battle/records.ts';

/** The life of the foe that the player fights: a monster or a boss. */
export class NpcHpView {
  static get instance(): NpcHpView {
    return instanceOf(NpcHpView);
  }

  show(_record: FighterRecord): void {}

  /** After each hit, for the record on show. */
  progress(_record: FighterRecord): void {}

  hide(): void {}
}
