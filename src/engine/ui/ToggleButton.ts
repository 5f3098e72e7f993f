import type { DisplayObject, Texture } from '../display/index.ts';
import { Events } from '../events/index.ts';
import { Button } from './Button.ts';
import type { Image } from './Image.ts';

type Source = Texture | string | null;

/** A button that stays in or out. `seleletDisplay` shows one picture while selected and another while not. */
export class ToggleButton extends Button {
  declare seleletDisplay: Image | undefined;
  protected override readonly lookName: string = 'ToggleButton';
  /** Off: a tap changes nothing by itself. */
  autoToggle = true;
  private _selected = false;
  private _selIcon: Source = null;
  private _unselIcon: Source = null;

  constructor() {
    super();
    // On the tap event, so that a listener of higher priority can stop it and code can raise it.
    this.addEventListener(Events.TOUCH_TAP, this.toggle, this);
  }

  get selected(): boolean {
    return this._selected;
  }

  set selected(selected: boolean) {
    const next = Boolean(selected);
    if (next === this._selected) return;
    this._selected = next;
    this.showSelection();
    this.invalidateState();
    this.dispatch('propertyChange', 'selected');
  }

  get selIcon(): Source {
    return this._selIcon;
  }

  set selIcon(icon: Source) {
    this._selIcon = icon;
    if (this._selected) this.showSelection();
  }

  get unselIcon(): Source {
    return this._unselIcon;
  }

  set unselIcon(icon: Source) {
    this._unselIcon = icon;
    if (!this._selected) this.showSelection();
  }

  override partAdded(name: string, part: DisplayObject): void {
    super.partAdded(name, part);
    if (name === 'seleletDisplay') this.showSelection();
  }

  override getCurrentState(): string {
    const state = super.getCurrentState();
    return this._selected && !this.skinState ? `${state}AndSelected` : state;
  }

  private showSelection(): void {
    if (this.seleletDisplay) this.seleletDisplay.source = this._selected ? this._selIcon : this._unselIcon;
  }

  private toggle(): void {
    if (!this.autoToggle) return;
    this.selected = !this._selected;
    this.dispatch(Events.CHANGE);
  }
}
