import { BattleAvatarView } from './BattleAvatarView.ts';

/** A player's figure, or a robot's. */
export class RoleView extends BattleAvatarView {}
