import { WORD } from '#core/common/word';
import type { ValuesOf } from '#core/text/TextTable';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';

/** So many are kept for somebody who is away, the latest ones. */
const KEPT = 5;
/** Milliseconds until whoever comes back sees the road, and until a word has made room for the next one. */
const READS = 3000;

type Word = [key: string, ...values: string[]];
const words = slice('words', () => ({ left: [] as Word[] }));

/**
 * Lets a player read what somebody else has done: at once, or when he comes back.
 *
 *     leaveWord(holder, 'mines_taken', player.name);
 */
export function leaveWord<Key extends string>(player: Player, key: Key, ...values: ValuesOf<Key>): void {
  if (player.session) {
    player.notice(key, ...values);
    return;
  }
  const word: Word = [key, ...values.map(String)];
  const own = words(player);
  const others = own.left.filter((one) => one.join() !== word.join());
  own.left = [...others, word].slice(-KEPT);
}

/** Tells whoever has come back what was left for him, one thing after the other. */
export function readWords(player: Player): void {
  if (!words.seen(player).left.length) return;
  player.game.clock.after(READS, () => {
    const word = player.session && words(player).left.shift();
    if (!word) return;
    player.send(WORD, word);
    readWords(player);
  });
}
