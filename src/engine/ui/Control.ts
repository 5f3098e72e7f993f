import type { SkinData } from '../skin/data.ts';
import { Component } from './Component.ts';
import { theme } from './theme.ts';

/** A component of many looks. Unless it names a skin, its kind says which look of the theme it wears. */
export abstract class Control<Kind extends string = string> extends Component {
  /** The first half of the names of its looks, as in "Button.primary". */
  protected abstract readonly lookName: string;
  #kind = 'plain' as Kind;

  get kind(): Kind {
    return this.#kind;
  }

  set kind(kind: Kind) {
    if (kind === this.#kind) return;
    this.#kind = kind;
    if (!this.skinName) this.skinChanged();
  }

  protected override get defaultSkin(): string | SkinData | undefined {
    return theme.lookOf(this.lookName, this.#kind);
  }
}
