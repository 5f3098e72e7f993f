interface Pattern {
  readonly wording: RegExp;
  readonly translation: string;
}

const PLACE = '{}';
/** Numbers and their like, also Roman ones, and names of players, which are one word with two capitals. */
const NO_WORD = /^(?:[^A-Za-z]*|[IVXLC]+|[A-Z][a-z]+[A-Z]\w*)$/;
/** How much a wording says by itself. */
const wordsOf = (wording: string) => wording.replaceAll(PLACE, '').length;
const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/**
 * Puts plain data into another language, text by text, by the English wording. `{}` in a wording stands for a part,
 * which is translated in its turn where it is known; lists (`a,b|c`) are translated piece by piece.
 */
export class Phrases {
  private readonly known: Map<string, string | undefined>;
  private readonly found = new Map<string, string | undefined>();
  /** Those that say most come first. */
  private readonly patterns: readonly Pattern[];

  /** The marks are those of numbers: that before decimals, and that between thousands. */
  constructor(
    phrases: Record<string, string>,
    private readonly marks: unknown = '.,',
  ) {
    const entries = Object.entries(phrases);
    this.known = new Map(entries.filter(([wording]) => !wording.includes(PLACE)));
    this.patterns = entries
      .filter(([wording]) => wording.includes(PLACE))
      .sort(([one], [other]) => wordsOf(other) - wordsOf(one))
      .map(([wording, translation]) => ({
        wording: new RegExp(`^${wording.split(PLACE).map(escaped).join('(.+?)')}$`),
        translation,
      }));
  }

  /** The translation of a text, or nothing when it has none. */
  find(text: string): string | undefined {
    if (!this.found.has(text)) this.found.set(text, this.whole(text) ?? this.fromPattern(text, () => true));
    return this.found.get(text);
  }

  /** One that leaves no word of the other language behind. */
  whole(text: string): string | undefined {
    if (!this.known.has(text)) {
      const isWhole = (part: string) => NO_WORD.test(part) || this.whole(part) !== undefined;
      this.known.set(text, this.fromPattern(text, isWhole) ?? this.fromList(text));
    }
    return this.known.get(text);
  }

  translate<Data>(data: Data): Data {
    if (typeof data === 'string') return (this.find(data) ?? data) as Data;
    if (Array.isArray(data)) return data.map((value) => this.translate(value)) as Data;
    if (typeof data !== 'object' || data === null) return data;
    return Object.fromEntries(
      Object.entries(data).map(([key, value]) => [key, this.translate(value)]),
    ) as Data;
  }

  /** By the wording that says most, among those whose parts all pass. */
  private fromPattern(text: string, passes: (part: string) => boolean): string | undefined {
    // Most texts of the data are ids and numbers.
    if (!/[A-Za-z] |^[A-Z]/.test(text)) return undefined;
    for (const { wording, translation } of this.patterns) {
      const parts = wording.exec(text)?.slice(1);
      if (!parts?.every(passes)) continue;
      return parts.reduce(
        (filled, part) => filled.replace(PLACE, () => this.find(part) ?? this.withMarks(part)),
        translation,
      );
    }
    return undefined;
  }

  /** "1,040.5" as its language writes it. */
  private withMarks(part: string): string {
    if (!/^\d{1,3}(,\d{3})*(\.\d+)?$/.test(part)) return part;
    const [point, comma] = String(this.marks);
    return part.replace(/[.,]/g, (mark) => (mark === '.' ? point : comma));
  }

  private fromList(text: string): string | undefined {
    // The signs between the pieces stand at the odd places.
    const pieces = text.split(/([,|])/);
    if (pieces.length < 2) return undefined;
    const found = pieces.map((piece, i) => (i % 2 ? undefined : this.find(piece)));
    if (!found.some((piece) => piece !== undefined)) return undefined;
    return found.map((piece, i) => piece ?? pieces[i]).join('');
  }
}
