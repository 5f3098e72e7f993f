/** The chapters that lie behind a player who reads a level of the script. */
export const LEVEL_CHAPTERS = [22, 26, 32, 40, 60, 80, 110, 150] as const;
export const TOP_LEVEL = LEVEL_CHAPTERS.length;

/** Levels that open something; `StaticData` has those that other features ask for. */
export const SCRIPT_LEVEL = { furnace: 1, array: 3 } as const;

/** The rivers that the board can show, as lands of a scene, and the level that brings each. The first is always there. */
export const RIVERS = [
  { land: 'moon', level: 0, name: 'script_river_moon' },
  { land: 'lotus', level: 5, name: 'script_river_lotus' },
  { land: 'maple', level: 6, name: 'script_river_maple' },
  { land: 'peach', level: 7, name: 'script_river_peach' },
  { land: 'heaven', level: 8, name: 'script_river_heaven' },
] as const;

export const landPicture = (land: string): string => `scene/${land}-river-pavilion-script.jpg`;
export const riverPicture = (river: number): string => landPicture((RIVERS[river] ?? RIVERS[0]).land);
export const riverName = (river: number) => (RIVERS[river] ?? RIVERS[0]).name;
