import { App } from '#core/App';
import { teamBonus } from '../../campaign/palace/team.ts';

/** What the player's team adds to his blows, in percent; those of his family who are with him add more. */
export const teamStrength = (): number => teamBonus() + App.team.addFamHurt * App.team.getFamMemberCount();
