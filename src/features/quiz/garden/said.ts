import { QUICK } from './rules.ts';

/** What people say in the garden, in English and German; players can say it, too. */
export const said = [
  ['What a quiet evening', 'Was für ein ruhiger Abend'],
  ['Follow me, I know this one!', 'Mir nach, das weiß ich!'],
  ['Who ate the last peach?', 'Wer hat den letzten Pfirsich gegessen?'],
  ['See you at the pool', 'Wir sehen uns am Teich'],
] as const;

type Texts = Record<(typeof QUICK)[number], string>;

/** The same as texts of a language, by its place above. */
export const saidIn = (language: 0 | 1): Texts =>
  Object.fromEntries(QUICK.map((key, index) => [key, said[index][language]])) as Texts;
