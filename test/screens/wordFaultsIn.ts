import { game } from '#content/load';
import { Phrases } from '#content/Phrases';
import { type Container, type DisplayObject, Label } from '#engine';

/** Four digits and more without marks, an English point before decimals, a blank before the percent sign, an x as a sign. */
const NUMBERS = [
  /(?<![\d.,])\d{4,}(?![\d.,]*\d)/,
  /(?<![\d.])\d+\.\d{1,2}(?![\d.])/,
  /\d %/,
  /(?<![A-Za-z])x\d/,
];

/** Places that nobody has filled: values, words that depend on them, hours. */
const UNFILLED = /\{(\}|[^{}]*\|[^{}]*\}|([1-7]@)?\d{1,2}:\d\d\})/;

/** Names that players have chosen, and whom one writes to for help. */
const NAMES = ['Nine Peaks', '10000'];

/** The number of a role is a name, too. */
const ROLE = /(?<!\d)1\d{5}(?!\d)/g;

/** What a player of this language would find wrong with the words on a screen. */
export function wordFaultsIn(language: string): (view: DisplayObject) => string[] {
  const { phrases, texts } = game.world;
  const known = new Phrases(phrases[language], texts[language].number_marks);
  const own = new Set([...Object.values(phrases[language]), ...NAMES]);
  /** The plurals of all words that texts bend by their number. */
  const many = [...Object.values(texts[language]), ...own].flatMap((text) =>
    [...String(text).matchAll(/\{([^{}|]+)\|([^{}|]+)\}/g)].flatMap(([, one, more]) =>
      one === more || !/^\p{L}+$/u.test(more) ? [] : more,
    ),
  );
  const oneOfMany = new RegExp(`(?<![\\d.,])1 (${[...new Set(many)].join('|')})(?!\\p{L})`, 'u');

  const faultsIn = (text: string) => [
    ...(!own.has(text) && (known.whole(text) ?? text) !== text
      ? [`"${text}" is "${known.whole(text)}"`]
      : []),
    ...(oneOfMany.test(text) ? [`"${text}" has one of many`] : []),
    ...(UNFILLED.test(text) ? [`"${text}" has a place that nobody has filled`] : []),
    ...(!own.has(text) && NUMBERS.some((kind) => kind.test(text.replace(ROLE, '')))
      ? [`"${text}" has a number in another manner`]
      : []),
  ];
  return (view) => [...new Set(wordsOn(view))].flatMap(faultsIn);
}

function wordsOn(part: DisplayObject): string[] {
  if (!part.visible) return [];
  const own = part instanceof Label ? [part.text.trim()] : [];
  return [...own, ...((part as Container).children ?? []).flatMap(wordsOn)];
}
