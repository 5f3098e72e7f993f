import { StaticData } from '#core/tables/StaticData';
import { Follower } from './Follower.ts';

/** Gods and mythical animals stand in a half circle behind the role. */
const RADIUS = 140;
const BETWEEN = Math.PI / 5;

/** A god or a mythical animal that has come for a while. */
export class GodWillHandler extends Follower {
  override isFar = true;

  /** Takes its place; both sides are filled from the middle. */
  initStart(): void {
    const place = this._avo?.gid ?? 1;
    const angle = Math.floor(place / 2) * BETWEEN * (place % 2 ? -1 : 1);
    this.station = [RADIUS * Math.cos(angle), RADIUS * Math.sin(angle)];
    this.show();
  }

  /** They strike one after the other, each in a way of its own. */
  override attack(foe: Parameters<Follower['attack']>[0] = null, index = 1): void {
    const { SKILL_INFO_COMMON: looks } = StaticData;
    this.look = looks[index % looks.length] ?? null;
    super.attack(foe, index);
  }
}
