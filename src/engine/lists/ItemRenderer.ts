import { Component } from '../ui/Component.ts';

/** A row of a list, or a cell that shows one record by itself. */
export class ItemRenderer<T = unknown> extends Component {
  /** The place of its item in the list's collection. */
  itemIndex = -1;
  #data!: T;
  #selected = false;
  #pressed = false;

  get data(): T {
    return this.#data;
  }

  /** Redraws each time, also for the same object, whose fields may have changed. */
  set data(item: T) {
    this.#data = item;
    this.dataChanged();
  }

  get selected(): boolean {
    return this.#selected;
  }

  set selected(selected: boolean) {
    if (selected === this.#selected) return;
    this.#selected = selected;
    this.invalidateState();
  }

  /** A finger is on it. Its list sees to that. */
  get pressed(): boolean {
    return this.#pressed;
  }

  set pressed(pressed: boolean) {
    if (pressed === this.#pressed) return;
    this.#pressed = pressed;
    this.invalidateState();
  }

  /** Shows `data`. Can be called before there is any, and before the skin is ready. */
  dataChanged(): void {}

  override getCurrentState(): string {
    if (this.skinState !== undefined) return this.skinState;
    if (!this.enabled) return 'disabled';
    const state = this.#pressed ? 'down' : 'up';
    return this.#selected ? `${state}AndSelected` : state;
  }

  /** The gaps between its parts belong to the row. */
  protected override takesTouchAt(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }
}
