import { TextField } from '../text/index.ts';
import { theme } from './theme.ts';

/**
 * The names of the game's text styles:
 * `declare module '#engine/ui/Label' { interface TextStyles { title: true } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the game
export interface TextStyles {}

/** The keys of the game's texts that need no values: `declare module '#engine/ui/Label' { interface TextNames { … } }`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the game
export interface TextNames {}

export class Label extends TextField {
  #styleName: keyof TextStyles | undefined;

  /** Sets all that the style names; what is set afterwards holds. The theme has it as "Label.title". */
  get style(): keyof TextStyles | undefined {
    return this.#styleName;
  }

  set style(name: keyof TextStyles | undefined) {
    this.#styleName = name;
    if (name) Object.assign(this, theme.require(theme.lookOf('Label', name)).props);
  }

  /** Shows the game's text of that key. */
  set textKey(key: keyof TextNames) {
    this.text = theme.textOf(key);
  }
}
