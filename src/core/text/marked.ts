import { Language } from './Language.ts';

/** A number as English writes it, "12,400.5", with the marks of the player's language: "number_marks" names both. */
export function marked(number: string): string {
  const [point = '.', group = ','] = Language.getPattern('number_marks') ?? '';
  return number.replace(/[.,]/g, (mark) => (mark === '.' ? point : group));
}
