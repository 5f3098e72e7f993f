import { imageOf, type Person } from '#core/chat/sample/people';
import type { Player } from '#server/Player';

/** Whom the server finds to fight needs some skills: the first ones that everybody learns. */
const SKILLS = { 1: 1, 2: 1, 3: 1 };

/** Somebody's copy, for `App.campaign.addRobot`: its `head` tells the sex. */
export function mirrorOf({ role, madeUp, sex }: Person, asker: Player) {
  return { ...imageOf((role ?? madeUp)!, asker), type: 0, head: sex, skillmap: SKILLS };
}
