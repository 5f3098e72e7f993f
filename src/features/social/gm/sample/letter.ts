/*
 * Holds the letter that comes with goods from a game master, in both languages. The texts get ids
 * in a row from the reserved first one.
 */
import { reserveIds } from '#content/define';

const FIRST = reserveIds('noticetemp', 'letters of game masters');

/** English and German, in the order of their ids. */
const WORDS = [
  ['Something of yours', 'Etwas, das dir gehört'],
  [
    'A game master has put this into your letter. Should you wonder why: it was you who wrote to us.',
    'Das hat dir ein Spielleiter in diesen Brief gelegt. Falls du dich fragst, warum: Du hattest uns geschrieben.',
  ],
] as const;

/**
 * If FIRST were 500, the title would be 500 and the body 501, which is what LETTER names. Changing
 * the order of WORDS would swap them.
 */
export const letters = WORDS.map(([text], index) => ({ tid: FIRST + index, text }));
/**
 * The English text is the key and the German one its value.
 */
export const lettersInGerman = Object.fromEntries(WORDS);

export const LETTER = { title: String(FIRST), text: String(FIRST + 1) };
