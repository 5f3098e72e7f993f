import { game as sample } from '#content/load';
import { Phrases } from '#content/Phrases';
import type { TextKey } from '#core/text/TextTable';
import type { Player } from '../Player.ts';

const known = new Map<string, Phrases>();

/** What the sample world says in words of its own, as a player reads it. Features translate it by their `phrases`. */
export function inTongueOf({ record: { language = '' } }: Player, words: string): string {
  if (!Object.hasOwn(sample.world.phrases, language)) return words;
  const phrases =
    known.get(language) ??
    new Phrases(sample.world.phrases[language], sample.world.texts[language]?.number_marks);
  known.set(language, phrases);
  return phrases.find(words) ?? words;
}

/** A text of the game by its key, as a player reads it. */
export const textFor = ({ record: { language = '' } }: Player, key: TextKey): string =>
  String(sample.world.texts[language]?.[key] ?? englishOf(key));

export const englishOf = (key: TextKey): string => String(sample.world.texts.en_us[key]);

/** What somebody has said, as a player hears it: made-up players speak his language, real ones are left as typed. */
export const saidTo = (hearer: Player, speaker: unknown, words: string): string =>
  hearer.game.players.get(Number(speaker)) ? words : inTongueOf(hearer, words);
