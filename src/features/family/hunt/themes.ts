import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';

const THEMES = [
  { name: 'fm_8', effect: 'fm_12' },
  { name: 'fm_9', effect: 'fm_13' },
  { name: 'fm_10', effect: 'fm_14' },
  { name: 'fm_11', effect: 'fm_15' },
] as const;

/** In percent: what the theme favours, and all the rest. */
const FAVOURED = 500;
const OTHERS = 50;

/** The theme of the family's hunt in words, and what the one after it will do. */
export function currentTheme(): { icon: string; name: string; effect: string; next: string } | undefined {
  const number = App.familyHunter.damageTheme;
  const theme = THEMES[number - 1];
  if (!theme) return undefined;
  const effectOf = ({ effect }: (typeof THEMES)[number]) => Language.getString(effect, FAVOURED, OTHERS);
  return {
    icon: IconManager.getFamilyhunt(`fo_damage_${number}`),
    name: Language.getString(theme.name),
    effect: effectOf(theme),
    next: effectOf(THEMES[number % THEMES.length]),
  };
}
