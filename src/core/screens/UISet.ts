import { isClass, loadClass } from '../loadClass.ts';
import type { FrameClass, FrameLoad, PopupClass, PopupLoad, ViewRecord } from './Frame.ts';

type Callback<Values extends unknown[], Answer = void> = (...values: Values) => Answer;

export interface Bar {
  /** Shows the bar, or puts it away, as the map that was entered wants it. */
  enterMap?(mapId: number, barState: unknown): void;
}

/** What the screen manager knows of screens before the first one opens. */
export class UISet {
  /** An open frame that is opened again takes the new parameters instead of closing. */
  reopenFrame = false;

  protected readonly frameLoads = new Map<string, () => Promise<FrameClass>>();
  protected readonly popupLoads = new Map<string, () => Promise<PopupClass>>();
  protected readonly views = new Map<string, ViewRecord>();
  protected readonly coexisting = new Set<string>();
  protected readonly firstOpen = new Set<string>();
  protected readonly bars: Bar[] = [];
  protected openCheck: Callback<[string], boolean> = () => true;
  protected openViewCheck: Callback<[string], boolean> = () => true;
  protected tabCheck: Callback<[string, number, boolean?], boolean> = () => true;
  protected firstOpened: Callback<[string]> = () => {};
  protected existFrame: Callback<[boolean]> = () => {};
  protected loading: { show(): void; hide(): void } = { show() {}, hide() {} };

  setConfig(options: { reopenFrame?: boolean }): void {
    Object.assign(this, options);
  }

  /** The code of a frame may come later, with its art. */
  addFrame(id: string, frame: FrameClass | FrameLoad): void {
    this.frameLoads.set(id, async () => (isClass(frame) ? frame : loadClass(frame, id)));
  }

  /** A popup that lower rooms open by its name. */
  addPopUI(name: string, popup: PopupClass | PopupLoad): void {
    this.popupLoads.set(name, async () => (isClass(popup) ? popup : loadClass(popup, name)));
  }

  addView(view: ViewRecord): void {
    this.views.set(view.id, view);
  }

  addCoexistFrame(id: string): void {
    this.coexisting.add(id);
  }

  addFristOpen(id: string): void {
    this.firstOpen.add(id);
  }

  addBar(bar: Bar): void {
    if (!this.bars.includes(bar)) this.bars.push(bar);
  }

  setOpenCheck(check: Callback<[string], boolean>, receiver?: unknown): void {
    this.openCheck = check.bind(receiver);
  }

  setOpenViewCheck(check: Callback<[string], boolean>, receiver?: unknown): void {
    this.openViewCheck = check.bind(receiver);
  }

  setTabCheck(check: Callback<[string, number, boolean?], boolean>, receiver?: unknown): void {
    this.tabCheck = check.bind(receiver);
  }

  setFristOpen(callback: Callback<[string]>, receiver?: unknown): void {
    this.firstOpened = callback.bind(receiver);
  }

  /** Told after each open and close whether a frame is open. */
  setExistFrame(callback: Callback<[boolean]>, receiver?: unknown): void {
    this.existFrame = callback.bind(receiver);
  }

  setLoading(spinner: { show(): void; hide(): void }): void {
    this.loading = spinner;
  }

  isRegistered(id: string): boolean {
    return this.frameLoads.has(this.frameIdOf(id));
  }

  /** The frame and the tab that a tab's own id stands for. */
  getView(id: string): ViewRecord | undefined {
    return this.views.get(id);
  }

  /** Whether a frame may be opened. If not, the player reads why. */
  mayOpen(frame: string): boolean {
    return this.openCheck(frame);
  }

  /** Whether the tab of a frame may be shown; with `tell` the player reads why not. */
  mayShowTab(frame: string, index: number, tell = true): boolean {
    return this.tabCheck(frame, index, tell);
  }

  protected frameIdOf(id: string): string {
    return this.views.get(id)?.fid ?? id;
  }
}
