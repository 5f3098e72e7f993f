import { Language } from '#core/text/Language';

/** What the server says of an activity: words, or the key of a text that the game has in every language. */
export function words(text: number | string | undefined): string {
  return Language.withHours(Language.getPattern(text ?? '') || String(text ?? ''));
}
