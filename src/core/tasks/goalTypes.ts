/** What the goal of a day can be about. Its texts, its picture and the way there go by the number. */
export const GoalType = {
  SKILLS: 1,
  LEVEL: 2,
  POWER: 5,
  STRENGTHENING: 7,
  GEMS: 11,
  STARS: 12,
  TALISMANS: 14,
  PETS: 15,
  WEAPONS: 16,
  WINGS: 17,
  CHAPTERS: 18,
  PARTNERS: 20,
} as const;
