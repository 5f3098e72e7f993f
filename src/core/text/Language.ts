import { parseMarkup, type TextRun } from '#engine';
import { zup } from '../zup.ts';
import { escapeMarkup, Markup, quoted } from './escapeMarkup.ts';
import { withOwnHours } from './hours.ts';
import { grouped, marked, setMarks } from './marked.ts';
import type { KnownKey, TextOf, TextValue, ValuesOf } from './TextTable.ts';

type Texts = Record<string, string | Record<string, string>>;

const PLACEHOLDER = '{}';

/** Numbers, and texts that are one, such as "92.26%". */
function withMarks(value: TextValue): TextValue {
  if (typeof value === 'number') return grouped(value);
  return typeof value === 'string' && /^[+-]?\d+\.\d\d?%?$/.test(value) ? marked(value) : value;
}

/** The words that fit a value, up to the next one: "{point|points}". */
function chosen(text: string, value: TextValue): string {
  const end = text.indexOf(PLACEHOLDER);
  const own = end < 0 ? text : text.slice(0, end);
  const isOne = Number(value) === 1;
  return own.replace(/\{([^{}|]*)\|([^{}|]*)\}/g, isOne ? '$1' : '$2') + text.slice(own.length);
}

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
    if (Language.texts) return;
    Language.texts = texts;
    setMarks(String(texts.number_marks ?? ''));
  }

  /**
   * The text of a key, with its placeholders filled in order. A key without text gives the empty text. Values are
   * plain: in a text with markup their own signs show as they are, unless the value comes from `markup`. Hours of the
   * server, "{20:00}" in the text, are written as the player's own.
   */
  static getString<Key extends string | number>(
    key: KnownKey<Key>,
    ...values: ValuesOf<`${Key}`>
  ): TextOf<`${Key}`> {
    const pattern = Language.texts?.[String(key)] ?? '';
    if (typeof pattern !== 'string') return pattern as TextOf<`${Key}`>;
    const text = Language.withHours(pattern);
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
  static getFlow<Key extends string | number>(key: KnownKey<Key>, ...values: ValuesOf<`${Key}`>): TextRun[] {
    const safe = values.map((value) => (typeof value === 'string' ? quoted(value) : value));
    return parseMarkup(String(Language.getString(key, ...(safe as unknown as ValuesOf<`${Key}`>))));
  }

  /** The text as it is written, for callers that fill it themselves. */
  static getPattern(key: string | number): string {
    const text = Language.texts?.[key];
    return typeof text === 'string' ? text : '';
  }

  /** A text in which hours of the server are marked, "{20:00}" or "{4@20:00}", with those of the player's clock. */
  static withHours(text: string): string {
    return withOwnHours(text, (day) => Language.getPattern(`calendar_${day}`));
  }

  /** One text of an entry that holds several. */
  static getStringByKey(key: string, inner: string | number): string | undefined {
    const text = Language.texts?.[key];
    return typeof text === 'object' ? text[inner] : '';
  }

  /**
   * Puts values in place of `{}`, one by one; a value may bring a place for the next one. Numbers get the marks of the
   * language. Ids are no numbers: give them as texts. What follows a value can depend on it: "{} {day|days}".
   */
  static fill(text: string, values: readonly TextValue[]): { text: string; surplus: boolean } {
    const isMarkup = text.includes('</');
    let surplus = false;
    for (const value of values) {
      const place = text.indexOf(PLACEHOLDER);
      // What stands within a tag is for the game, not for the player.
      const isRead = text.lastIndexOf('<', place) <= text.lastIndexOf('>', place);
      const written = isRead ? withMarks(value) : value;
      const plain = isMarkup && !(written instanceof Markup) ? escapeMarkup(written) : String(written);
      if (place < 0) surplus = true;
      else text = text.slice(0, place) + plain + chosen(text.slice(place + PLACEHOLDER.length), value);
    }
    return { text, surplus };
  }

  private static report(fault: string): void {
    if (Language.reported.has(fault)) return;
    Language.reported.add(fault);
    zup.warn(fault);
  }
}
