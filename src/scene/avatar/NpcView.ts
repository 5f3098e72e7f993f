import { BattleAvatarView } from './BattleAvatarView.ts';

/** A monster, or somebody who belongs to the map. */
export class NpcView extends BattleAvatarView {}
