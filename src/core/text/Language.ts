import { parseMarkup, type TextRun } from '#engine';
import { zup } from '../zup.ts';
import { escapeMarkup, Markup, quoted } from './escapeMarkup.ts';
import type { TextOf, TextValue, ValuesOf } from './TextTable.ts';

type Texts = Record<string, string | Record<string, string>>;

const PLACEHOLDER = '{}';

/** The texts of the chosen language, by key. */
export class Language {
  static readonly LANGUAGE = 'zh_cn';

  private static texts?: Texts;
  private static readonly reported = new Set<string>();

  constructor() {
    zup.warn('new');
  }

  /** Takes the language table. The first one stays. */
  static init(texts: Texts): void {
    Language.texts ??= texts;
  }

  /**
   * The text of a key, with its placeholders filled in order. A key without text gives the empty text. Values are
   * plain: in a text with markup their own signs show as they are, unless the value comes from `markup`.
   */
  static getString<Key extends string | number>(key: Key, ...values: ValuesOf<`${Key}`>): TextOf<`${Key}`> {
    const text = Language.texts?.[String(key)] ?? '';
    if (typeof text !== 'string') return text as TextOf<`${Key}`>;
    const filled = Language.fill(text, values);
    if (text && (values.length ? filled.surplus : text.includes(PLACEHOLDER))) {
      Language.report(`The text "${key}" does not take ${values.length} values: ${text}`);
    }
    return filled.text as TextOf<`${Key}`>;
  }

  /**
   * The text of a key for `textFlow`. Its own markup counts; values are plain even in a text that has none, unless they
   * come from `markup`: they may be names that players have chosen.
   */
  static getFlow<Key extends string | number>(key: Key, ...values: ValuesOf<`${Key}`>): TextRun[] {
    const safe = values.map((value) => (value instanceof Markup ? value : quoted(value)));
    return parseMarkup(String(Language.getString(key, ...(safe as unknown as ValuesOf<`${Key}`>))));
  }

  /** The text as it is written, for callers that fill it themselves. */
  static getPattern(key: string | number): string {
    const text = Language.texts?.[key];
    return typeof text === 'string' ? text : '';
  }

  /** One text of an entry that holds several. */
  static getStringByKey(key: string, inner: string | number): string | undefined {
    const text = Language.texts?.[key];
    return typeof text === 'object' ? text[inner] : '';
  }

  /** Puts values in place of `{}`, one by one; a value may bring a place for the next one. */
  static fill(text: string, values: readonly TextValue[]): { text: string; surplus: boolean } {
    const isMarkup = text.includes('</');
    let surplus = false;
    for (const value of values) {
      const plain = isMarkup && !(value instanceof Markup) ? escapeMarkup(value) : String(value);
      const place = text.indexOf(PLACEHOLDER);
      if (place < 0) surplus = true;
      else text = text.slice(0, place) + plain + text.slice(place + PLACEHOLDER.length);
    }
    return { text, surplus };
  }

  private static report(fault: string): void {
    if (Language.reported.has(fault)) return;
    Language.reported.add(fault);
    zup.warn(fault);
  }
}
