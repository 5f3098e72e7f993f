// Signs that stay with what follows them, and signs that stay with what stands before them.
const OPENING = '（「『【《〈〔［｛([“‘"\'';
const CLOSING =
  '、。，．！？；：）」』】》〉〕］｝…—～·ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ々,.!?;:%)\\]”’"\'';
const WIDE_SIGNS = '（「『【《〈〔［｛、。，．！？；：）」』】》〉〕］｝';
const IDEOGRAPH = '\\p{Script=Han}\\p{Script=Hiragana}\\p{Script=Katakana}';
const SPACE = ' \\t\\u3000\\u200b';

const wordPattern = new RegExp(
  [
    // A letter word may break after its hyphen.
    `[${OPENING}]*(?:[${IDEOGRAPH}]|[^${SPACE}${IDEOGRAPH}${WIDE_SIGNS}-]*\\p{L}-(?=\\p{L})|[^${SPACE}${IDEOGRAPH}${WIDE_SIGNS}]+)[${CLOSING}]*[${SPACE}]*`,
    `[${WIDE_SIGNS}]+[${SPACE}]*`,
    `[${SPACE}]+`,
  ].join('|'),
  'gu',
);

/** Scripts that write without spaces, where only a dictionary knows the words. */
const unspaced = /[\p{Script=Thai}\p{Script=Lao}\p{Script=Khmer}\p{Script=Myanmar}]/u;

const words = new Intl.Segmenter(undefined, { granularity: 'word' });
const graphemes = new Intl.Segmenter(undefined, { granularity: 'grapheme' });

/** Cuts a line of text where it may wrap. Spaces stay with the word before them; joined, the pieces give the text. */
export function splitWords(text: string): string[] {
  const pieces = text.match(wordPattern) ?? [];
  if (!unspaced.test(text)) return pieces;
  return pieces.flatMap((piece) =>
    unspaced.test(piece) ? Array.from(words.segment(piece), ({ segment }) => segment) : [piece],
  );
}

/** What a reader sees as single characters: an emoji or a letter with its marks is one. */
export function splitCharacters(text: string): string[] {
  return Array.from(graphemes.segment(text), ({ segment }) => segment);
}
