import { passives } from '../core/growth/forms.ts';

/** What something that a form knows by itself does at a level, in words; before the first one, what that will do. */
export const passiveEffect = (passive: number, level: number): string =>
  String(passives.attributes?.(passive, Math.max(level, 1))?.desc ?? '');
