import type { DisplayObject } from '../display/index.ts';
import { type EngineEvent, EventDispatcher, Events } from '../events/index.ts';

/** A toggle button, or any cell that can show that it is the chosen one. */
export type Selectable = DisplayObject & { selected: boolean; autoToggle?: boolean };

/**
 * Buttons of which one is selected. A player's choice raises CHANGING first, with the index asked for; whoever prevents
 * it keeps the old selection, and nothing has flickered. CHANGE follows each change, also one made by code.
 */
export class ToggleButtonGroup extends EventDispatcher {
  /** The screen that the group belongs to. */
  frameid: string | undefined;
  /** Raises CHANGE also when the selected button is tapped again. */
  forceCallBack = false;
  private buttons: Selectable[] = [];
  private tabIds: (string | undefined)[] = [];
  private selected = -1;

  /** A button keeps its index, also while it is off the display. */
  addToggleButton(button: Selectable, tabId?: string): void {
    if (this.buttons.includes(button)) return;
    this.buttons.push(button);
    this.tabIds.push(tabId);
    // The group decides, so the button must not turn by itself.
    if ('autoToggle' in button) button.autoToggle = false;
    button.selected = false;
    button.addEventListener(Events.TOUCH_TAP, this.tapped, this);
  }

  removeAllButton(): void {
    for (const button of this.buttons) button.removeEventListener(Events.TOUCH_TAP, this.tapped, this);
    this.buttons = [];
    this.tabIds = [];
    this.selected = -1;
  }

  /** −1: none. */
  get selectedIndex(): number {
    return this.selected;
  }

  set selectedIndex(index: number) {
    const next = index in this.buttons ? index : -1;
    if (next === this.selected) return;
    this.select(next);
    this.dispatch(Events.CHANGE);
  }

  get currSelectedButton(): Selectable | undefined {
    return this.buttons[this.selected];
  }

  get currButtonNum(): number {
    return this.buttons.length;
  }

  getButtonByIndex(index: number): Selectable | undefined {
    return this.buttons[index];
  }

  getIndexByButton(button: Selectable): number {
    return this.buttons.indexOf(button);
  }

  getTabId(index: number): string | undefined {
    return this.tabIds[index];
  }

  dispose(): void {
    this.removeAllButton();
    this.removeAllListeners();
  }

  private select(index: number): void {
    this.selected = index;
    for (const [place, button] of this.buttons.entries()) button.selected = place === index;
  }

  private tapped(event: EngineEvent): void {
    const index = this.buttons.indexOf(event.currentTarget as Selectable);
    if (index === this.selected) {
      if (this.forceCallBack) this.dispatch(Events.CHANGE);
      return;
    }
    if (!this.dispatch(Events.CHANGING, index, false, true)) return;
    this.select(index);
    this.dispatch(Events.CHANGE);
  }
}
