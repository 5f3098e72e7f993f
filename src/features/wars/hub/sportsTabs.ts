/**
 * The places of the contests. The feature that owns one adds its view:
 *
 *     tabs: { [UIConst.SPORTS]: [{ ...sportsTabs.harry, id: 'HarryView', view: … }] }
 */
export const sportsTabs = {
  sect: { index: 0, button: 'sectBtn', label: 'sect_provoke' },
  arena: { index: 1, button: 'ganasBtn', label: 'sports_arena' },
  harry: { index: 2, button: 'harryBtn', label: 'sports_harry' },
  cross: { index: 3, button: 'crossBtn', label: 'sports_cross' },
  couple: { index: 4, button: 'cpArenaBtn', label: 'sports_couples' },
} as const;
