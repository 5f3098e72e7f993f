/*
 * Checks where a line may wrap, with a bar marking each break in the expected strings, and that
 * signs made of several code points stay whole.
 */
import { expect, it } from 'vitest';
import { splitCharacters, splitWords } from './splitWords.ts';

// The Thai case relies on the word dictionary behind Intl.Segmenter.
it.each([
  ['Claim 3,482 gold (today) now!', 'Claim |3,482 |gold |(today) |now!'],
  ['a well-known −5, 3-4', 'a |well-|known |−5, |3-4'],
  ['第12章，玉谷的“山灵”（7/12）。', '第|12|章，|玉|谷|的|“山|灵”|（7/12）。'],
  ['你好, world (好)', '你|好, |world |(好)'],
  ['  。。。 x', '  |。。。 |x'],
  ['สวัสดีครับ ok', 'สวัสดี|ครับ| |ok'],
  ['', ''],
])('lets %s wrap only where a reader expects it', (text, pieces) => {
  expect(splitWords(text).join('|')).toBe(pieces);
});

it('keeps signs whole that are written with several codes', () => {
  expect(splitCharacters('👨‍👩‍👧👍🏽é')).toEqual(['👨‍👩‍👧', '👍🏽', 'é']);
});
