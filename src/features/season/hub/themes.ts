/** Each season belongs to a beast, which rules its land and waits there as its boss. Then they begin anew. */
export const THEMES = [
  { name: 'season_tiger', beast: 'boss_tiger_2' },
  { name: 'season_phoenix', beast: 'boss_phoenix_2' },
  { name: 'season_qilin', beast: 'boss_qilin_3' },
  { name: 'season_dragon', beast: 'boss_dragon_5' },
] as const;

/** Seasons count from 1. */
export const themeOf = (season: number) => THEMES[(Math.max(1, season) - 1) % THEMES.length];
