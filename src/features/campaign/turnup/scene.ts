/** The type of the maps of the reborn's bosses. */
export const TURNUP_MAP = 12;

/** Who has hurt a reborn's boss most in the player's last fight against one. Fights against others don't count here. */
export const REBORN_DAMAGE = 'reborn_damage';

/** Claims for what damage brings go by this kind of stage box. */
export const DAMAGE_BOX = 9;

/** What the places of the ranking bring: four for each boss. */
export const PLACES = 4;
export const placePrize = (boss: number, place: number) =>
  `52_${Math.min(10 * boss + place, 10 * boss + PLACES)}`;
export const stagePrize = (boss: number, stage: number) => `turnup_stage_${10 * boss + stage + 1}`;
