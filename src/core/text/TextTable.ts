import type { Markup } from './escapeMarkup.ts';
import type { TextKeys } from './textKeys.ts';

/** Entries that hold one text for each inner key. */
export interface NestedTexts {
  attr_name: Record<string, string>;
  attr_rate_name: Record<string, string>;
  attr_color: Record<string, string>;
  qua_name: Record<string, string>;
}

type PlainTexts = { [Key in keyof TextKeys as TextKeys[Key] extends 0 ? Key : never]: true };
/** The keys of texts that need no values. */
export type PlainText = keyof PlainTexts;

declare module '#engine/ui/Label' {
  interface TextNames extends PlainTexts {}
}

/** The key of a text: the type of every field that names one. Keys that come from elsewhere are cast where they do. */
export type TextKey = keyof TextKeys;

/** The texts of one language. */
export type TextTable = Record<keyof TextKeys, string> & NestedTexts;

/** A language that has no words yet for some keys: the English texts stand in. */
export type PartialTextTable = Partial<TextTable>;

export type TextValue = string | number | Markup;

type Values<Count> = Count extends 0
  ? []
  : Count extends 1
    ? [TextValue]
    : Count extends 2
      ? [TextValue, TextValue]
      : Count extends 3
        ? [TextValue, TextValue, TextValue]
        : TextValue[];

/**
 * The values that a text takes: a known key takes its own number, and one that is put together at run time, as in
 * `seat_${place}`, any.
 */
export type ValuesOf<Key extends string> = [TextKey] extends [Key]
  ? TextValue[]
  : Key extends TextKey
    ? Values<TextKeys[Key]>
    : Key extends keyof NestedTexts
      ? []
      : TextValue[];

/** Names what the compiler refuses. */
interface NoTextHasTheKey<Key> {
  noTextHasTheKey: Key;
}

/** A key, unless the compiler sees that no text has it. */
export type KnownKey<Key extends string | number> = string extends `${Key}`
  ? NoTextHasTheKey<Key>
  : [Found<`${Key}`>] extends [never]
    ? NoTextHasTheKey<Key>
    : Key;

/** Those of several keys that there are, or may be. */
type Found<Key extends string> = Key extends TextKey | keyof NestedTexts
  ? Key
  : IsFixed<Key> extends true
    ? never
    : Key;

/** Whether a type is one fixed text, and not a pattern. */
type IsFixed<Key extends string> = Record<never, 1> extends Record<Key, 1> ? false : true;

/** What is stored under a key. */
export type TextOf<Key> = Key extends keyof NestedTexts ? NestedTexts[Key] : string;
