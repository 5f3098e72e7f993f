import type { DisplayObject } from '#engine';
import type { Load } from '../loadClass.ts';

/** A tab with an id of its own: opening that id opens its frame and shows the tab. */
export interface ViewRecord {
  id: string;
  fid: string;
  index: number;
}

/** What the screen manager requires of a frame. */
export interface Frame extends DisplayObject {
  readonly id: string;
  /** False while the manager holds the frame, true once its disposal has begun. */
  __zup_dispose__?: boolean;
  /** Whether the manager puts it on the UI layer. */
  showFrame(): boolean;
  preData(...values: unknown[]): void;
  $updateTab?(view: ViewRecord, ...values: unknown[]): void;
  $initViewByData?(view: ViewRecord): void;
}

export interface Popup extends DisplayObject {
  preData(...values: unknown[]): void;
  /** Puts it on its layer. */
  show(): void;
}

export type FrameClass = new (id: string) => Frame;
export type PopupClass<T extends Popup = Popup> = new () => T;
export type FrameLoad = Load<FrameClass>;
export type PopupLoad = Load<PopupClass>;
