import { Language } from '#core/text/Language';
import type { TextKeys } from '#core/text/textKeys';
import { Button, type Label } from '#engine';

/** Texts without values. */
type PlainKey = { [Key in keyof TextKeys]: TextKeys[Key] extends 0 ? Key : never }[keyof TextKeys];

/** Writes the texts that never change onto labels and buttons, by the names of the parts. */
export function writeTexts<Part extends string>(
  view: Readonly<Record<NoInfer<Part>, Label | Button>>,
  texts: Readonly<Record<Part, PlainKey>>,
): void {
  for (const name of Object.keys(texts) as Part[]) {
    const part: Label | Button = view[name];
    const text = Language.getPattern(texts[name]);
    if (part instanceof Button) part.label = text;
    else part.text = text;
  }
}
