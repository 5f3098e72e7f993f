import type { DisplayObject, Texture } from '../display/index.ts';
import { Events } from '../events/index.ts';
import { Button } from './Button.ts';
import type { Image } from './Image.ts';
import { theme } from './theme.ts';

type Source = Texture | string | null;

/** A button that stays in or out. `seleletDisplay` shows one picture while selected and another while not. */
export class ToggleButton extends Button {
  declare seleletDisplay: Image | undefined;
  protected override readonly lookName: string = 'ToggleButton';
  /** Off: a tap changes nothing by itself. */
  autoToggle = true;
  #selected = false;
  #selIcon: Source = null;
  #unselIcon: Source = null;

  constructor() {
    super();
    // On the tap event, so that a listener of higher priority can stop it and code can raise it.
    this.addEventListener(Events.TOUCH_TAP, this.#toggle, this);
  }

  get selected(): boolean {
    return this.#selected;
  }

  set selected(selected: boolean) {
    const next = Boolean(selected);
    if (next === this.#selected) return;
    this.#selected = next;
    this.#showSelection();
    this.invalidateState();
    this.dispatch('propertyChange', 'selected');
  }

  get selIcon(): Source {
    return this.#selIcon;
  }

  set selIcon(icon: Source) {
    this.#selIcon = icon;
    if (this.#selected) this.#showSelection();
  }

  get unselIcon(): Source {
    return this.#unselIcon;
  }

  set unselIcon(icon: Source) {
    this.#unselIcon = icon;
    if (!this.#selected) this.#showSelection();
  }

  override partAdded(name: string, part: DisplayObject): void {
    super.partAdded(name, part);
    if (name === 'seleletDisplay') this.#showSelection();
  }

  override getCurrentState(): string {
    const state = super.getCurrentState();
    return this.#selected && !this.skinState ? `${state}AndSelected` : state;
  }

  /** Looks that only buttons have serve toggle buttons, too. */
  protected override get defaultSkin(): string {
    const own = theme.lookOf(this.lookName, this.kind);
    return theme.get(own) ? own : theme.lookOf('Button', this.kind);
  }

  #showSelection(): void {
    if (this.seleletDisplay) this.seleletDisplay.source = this.#selected ? this.#selIcon : this.#unselIcon;
  }

  #toggle(): void {
    if (!this.autoToggle) return;
    this.selected = !this.#selected;
    this.dispatch(Events.CHANGE);
  }
}
