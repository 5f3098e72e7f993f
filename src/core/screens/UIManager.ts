import { type DisplayObject, type EngineEvent, Events, now, resources } from '#engine';
import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { GObj } from '../GObj.ts';
import { neighbour } from '../neighbours.ts';
import { instanceOf } from '../services.ts';
import { GEvent } from '../tables/GEvent.ts';
import { SoundIds } from '../tables/SoundIds.ts';
import { zup } from '../zup.ts';
import type { Frame, FrameClass, Popup, PopupClass } from './Frame.ts';
import { LayerManager } from './LayerManager.ts';
import { isDoubleTap } from './secondTap.ts';
import { tellNotLoaded } from './tellNotLoaded.ts';
import { UISet } from './UISet.ts';

/** A frame that was asked for. */
interface Request {
  id: string;
  params: unknown[];
  /** The popups from which it was asked for. */
  popups: readonly DisplayObject[];
  /** What opens once it is closed. */
  next?: FollowUp;
}

/** A popup whose code is on its way. */
interface PopupRequest {
  name: string;
  params: unknown[];
  popup: Promise<Popup | null>;
}

/** A screen that opens later: a frame, or a popup by its class. */
interface FollowUp {
  uid: string;
  pop: PopupClass | null;
  params: unknown[];
}

interface MapEntry extends FollowUp {
  /** Opens on entering its own map, or else on entering any other one. */
  isEnter: boolean;
}

const avatars = neighbour('avatarLayer', { visible: true as boolean });

/**
 * Opens and closes the screens. A frame's art and code load under a spinner; then it takes the place of the open
 * frame, unless the two may coexist. Opening an open frame closes it, but one that lies under another comes to light, a
 * popup always leads to the frame, and so does the id of a tab. Popups don't stay over what they have led to.
 */
export class UIManager extends UISet {
  private readonly frames = new Map<string, Frame>();
  private readonly popups = new Map<string, Set<DisplayObject>>();
  /** What lay under a popup that no frame owns. */
  private readonly grounds = new WeakMap<DisplayObject, Frame | undefined>();
  private readonly popupRequests = new Set<PopupRequest>();
  private readonly followUps = new Map<string, FollowUp>();
  private readonly mapEntries = new Map<number, MapEntry>();
  private readonly topViews = new Set<DisplayObject>();
  /** Resource groups that were loaded for a frame. */
  private readonly groups = new Set<string>();
  /** The request whose frame is loading. A later request takes its place. */
  private request: Request | null = null;
  /** When the last frame came. */
  private shownAt = 0;
  /** The popups that were open as the present tap began. They close if it leads to a frame. */
  private tapped: readonly DisplayObject[] = [];
  /** The present tap has opened a frame. */
  private isLeading = false;

  constructor() {
    super();
    const { topLayer } = LayerManager.instance;
    topLayer.addEventListener(Events.TOUCH_TAP, this.popupTapped, this, true);
    topLayer.addEventListener(Events.TOUCH_TAP, this.popupHeard, this);
  }

  static get instance(): UIManager {
    return instanceOf(UIManager);
  }

  get existUI(): boolean {
    return this.frames.size > 0;
  }

  /** Of several frames that coexist, the one in front. */
  getExistUIFrame(): Frame | undefined {
    return [...this.frames.values()].at(-1);
  }

  /** A frame was asked for and still loads. */
  get isOpening(): boolean {
    return this.request !== null;
  }

  getUIById(id: string): Frame | undefined {
    return this.frames.get(id);
  }

  hasUI(id: string): boolean {
    return this.frames.has(id);
  }

  /** The popups that are open over a frame: its own, and those that opened there without an owner. */
  popupsOf(id: string): DisplayObject[] {
    const frame = this.frames.get(id);
    const { screens } = LayerManager.instance.topLayer;
    const others = screens.filter((popup) => frame && this.grounds.get(popup) === frame);
    return [...(this.popups.get(id) ?? []), ...others].filter(({ stage }) => stage);
  }

  /** Opens a frame, or the frame of a tab. Answers whether the gates let it. */
  open(id: string, ...params: unknown[]): boolean {
    return this.isAllowed(id) && this.openFrame(id, params);
  }

  /** The same, but a frame that is open stays and takes the parameters. */
  lead(id: string, ...params: unknown[]): boolean {
    const open = this.frames.get(this.frameIdOf(id));
    if (!open) return this.open(id, ...params);
    this.uncover(open);
    this.feed(open, id, params);
    return true;
  }

  openMain(id: string, ...params: unknown[]): boolean {
    return this.open(id, ...params);
  }

  /** Opens the first frame; the second follows when that one closes and no other is open. */
  openObiterClose(id: string, next: string, pop: PopupClass | null = null, ...params: unknown[]): void {
    if (this.isAllowed(id)) this.openFrame(id, [], { uid: next, pop, params });
  }

  /** The frame that was just asked for leads back: once it has closed and no other is open, this screen opens again. */
  comeBackTo(id: string): void {
    if (this.request) this.request.next ??= { uid: id, pop: null, params: [] };
  }

  /** Queues a screen for a later map entry: the way back to where the player left for a map. */
  enterMapOpenUI(
    mapId: number,
    id: string,
    pop: PopupClass | null = null,
    isEnter = false,
    ...params: unknown[]
  ): void {
    this.mapEntries.set(mapId, { uid: id, pop, params, isEnter });
  }

  /** The player goes elsewhere: what waited for the way back from a map, or from any, stays closed. */
  forgetWayBack(mapId?: number): void {
    for (const [queued, { isEnter }] of this.mapEntries)
      if (queued === mapId || (mapId === undefined && !isEnter)) this.mapEntries.delete(queued);
  }

  /** A screen is closed to the player from now on, also as the way back from a map. */
  forgetWaysTo(id: string): void {
    for (const [mapId, { uid }] of this.mapEntries) if (uid === id) this.mapEntries.delete(mapId);
  }

  /** The scene has entered a map: its bars show, and the screens that waited for it open. */
  $enterMap(mapId: number, barState?: unknown): void {
    if (!mapId) return;
    for (const bar of this.bars) bar.enterMap?.(mapId, barState);
    for (const view of this.topViews) LayerManager.instance.addToLayer(view, LayerManager.TOP);
    for (const [queued, entry] of [...this.mapEntries]) {
      if ((queued === mapId) !== entry.isEnter) continue;
      this.mapEntries.delete(queued);
      this.openFollowUp(entry);
    }
  }

  addTopUISwitchMap(view: DisplayObject): void {
    this.topViews.add(view);
  }

  removeTopUISwitchMap(view: DisplayObject): void {
    this.topViews.delete(view);
  }

  close(target: string | Frame | null | undefined, reopen = true): void {
    avatars.visible = true;
    if (!target) return;
    const id = this.frameIdOf(typeof target === 'string' ? target : target.id);
    const next = this.followUps.get(id);
    this.destroyFrame(id);
    const follows = !!next && reopen && !this.existUI && this.openFollowUp(next);
    this.existFrame(follows || this.existUI);
    DispatcherManager.dispatch(GEvent.CLOSE_FRAME_DESTORY, id);
  }

  /** Closes every frame, also one that still loads, and opens nothing in their place. What waits for a map entry keeps waiting. */
  closeAll(): void {
    this.isLeading = true;
    this.followUps.clear();
    if (this.request) this.loading.hide();
    this.request = null;
    for (const id of [...this.frames.keys()]) this.close(id, false);
  }

  /** Shows a popup. It closes with the frame that owns it. A first parameter of null is left out. */
  popup<T extends Popup>(owner: string | null, type: PopupClass<T>, ...params: unknown[]): T {
    return App.socket.asking(() => this.makePopup(owner, type, params));
  }

  private makePopup<T extends Popup>(owner: string | null, type: PopupClass<T>, params: unknown[]): T {
    const popup = GObj.create(type);
    try {
      popup.preData(...(params[0] === null || params[0] === undefined ? params.slice(1) : params));
    } catch (error) {
      // It will never be shown, and must not go on listening to the game.
      GObj.disposeObject(popup);
      throw error;
    }
    this.pop(owner, type.name, popup);
    return popup;
  }

  /** Shows a popup of another room by its name, once its code is there. Whoever taps twice until then gets one. */
  popupByName(owner: string | null, name: string, ...params: unknown[]): Promise<Popup | null> {
    for (const request of this.popupRequests)
      if (request.name === name && isSameList(request.params, params)) return request.popup;
    const popup = this.loadPopup(owner, name, params).finally(() => this.popupRequests.delete(request));
    const request = { name, params, popup };
    this.popupRequests.add(request);
    return popup;
  }

  private async loadPopup(owner: string | null, name: string, params: unknown[]): Promise<Popup | null> {
    const load = this.popupLoads.get(name);
    if (!load) {
      zup.warn(`No popup has the name ${name}`);
      return null;
    }
    const ownerIsOpen = this.frames.has(owner ?? '');
    const type = await load().catch((error) => {
      zup.warn(`${name} could not be loaded.`, error);
      tellNotLoaded(error);
    });
    // What closed meanwhile takes its popup along.
    const isLate = ownerIsOpen && !this.frames.has(owner ?? '');
    if (!type || isLate) return null;
    try {
      return this.popup(owner, type, null, ...params);
    } catch (error) {
      zup.warn(`${name} could not be opened.`, error);
      tellNotLoaded(error);
      return null;
    }
  }

  hasPopup(name: string): boolean {
    return this.popupLoads.has(name);
  }

  /** Shows a popup that its caller has made and filled. */
  pop(owner: string | null, _name: string, popup: Popup): void {
    // A popup that finds nothing to show disposes itself.
    if (popup.disposed) return;
    this.grounds.set(popup, owner ? undefined : this.getExistUIFrame());
    if (owner) {
      const owned = this.popups.get(owner) ?? new Set();
      this.popups.set(owner, owned.add(popup));
    }
    popup.show();
  }

  /** Frees what was loaded for frames that never opened, since another one was asked for meanwhile. */
  gc(): void {
    for (const id of [...this.groups]) {
      if (!this.frames.has(id) && this.frameIdOf(this.request?.id ?? '') !== id) this.freeGroup(id);
    }
  }

  private isAllowed(id: string): boolean {
    return this.views.has(id) ? this.openViewCheck(id) : this.openCheck(id);
  }

  private openFollowUp({ uid, pop, params }: FollowUp): boolean {
    if (!pop) return this.openFrame(uid, params);
    this.popup(null, pop, null, ...params);
    return false;
  }

  private openFrame(id: string, params: unknown[], next?: FollowUp): boolean {
    const frameId = this.frameIdOf(id);
    const load = this.frameLoads.get(frameId);
    if (!load) {
      zup.warn(`UIManager's _uiClz has no id :${frameId}`);
      return false;
    }
    const open = this.frames.get(frameId);
    if (open) {
      this.request = null;
      this.loading.hide();
      if (this.uncover(open) || this.reopenFrame || this.views.has(id) || this.tapped.length) {
        if (next) this.followUps.set(frameId, next);
        this.feed(open, id, params);
        // Whoever taps its button once more just as it comes has not seen it yet.
      } else if (!isDoubleTap(this.shownAt)) this.close(frameId, false);
      return true;
    }
    if (this.firstOpen.delete(frameId)) this.firstOpened(frameId);
    const request = { id, params, popups: this.tapped, next };
    this.request = request;
    this.loading.show();
    this.groups.add(frameId);
    void this.load(frameId, load, request);
    return true;
  }

  /** Closes the frames that have opened over another one. Answers whether there were any. */
  private uncover(frame: Frame): boolean {
    const open = [...this.frames];
    const over = open.slice(open.findIndex(([, one]) => one === frame) + 1);
    for (const [id] of over) this.destroyFrame(id);
    return over.length > 0;
  }

  /** A frame that can't be had, or that fails as it is built, must not leave the player behind the spinner. */
  private async load(frameId: string, load: () => Promise<FrameClass>, request: Request): Promise<void> {
    let isWanted = false;
    try {
      const art = resources.isGroupLoaded(frameId) || resources.loadGroup(frameId);
      const [type] = await Promise.all([load(), art]);
      isWanted = this.request === request;
      if (isWanted)
        App.socket.asking(() => {
          const frame = GObj.create(type, frameId);
          this.show(frame, request);
          return frame;
        });
    } catch (error) {
      zup.warn(`${frameId} could not be opened.`, error);
      if (!isWanted && this.request !== request) return;
      this.request = null;
      this.loading.hide();
      if (this.frames.has(frameId)) this.close(frameId, false);
      tellNotLoaded(error);
    }
  }

  private show(frame: Frame, { id, params, popups, next }: Request): void {
    const frameId = this.frameIdOf(id);
    this.request = null;
    this.loading.hide();
    // It found nothing to show. What is open stays.
    if (frame.disposed) return;
    if (!this.coexisting.has(frameId)) for (const other of [...this.frames.keys()]) this.destroyFrame(other);
    frame.__zup_dispose__ = false;
    frame.addEventListener(GEvent.DISPOSE, this.frameDisposed, this);
    this.frames.set(frameId, frame);
    this.shownAt = now();
    if (next) this.followUps.set(frameId, next);
    placeFrame(frame);
    if (frame.showFrame()) LayerManager.instance.addToLayer(frame, LayerManager.UI, LayerManager.VEIL);
    this.feed(frame, id, params, true);
    for (const popup of popups) GObj.disposeObject(popup);
    // With what it was opened with there is nothing to show, either.
    if (frame.disposed) return;
    avatars.visible = false;
    App.sound.playEffect(SoundIds.OPEN);
    this.existFrame(true);
  }

  private feed(frame: Frame, id: string, params: unknown[], isNew = false): void {
    this.isLeading = true;
    const view = this.views.get(id);
    if (view) frame.$initViewByData?.(view);
    // Tabs have chosen the first one by themselves; other screens may wait for this to show anything.
    if (params.length || (isNew && !frame.$updateTab)) frame.preData(...params);
    if (view) frame.$updateTab?.(view, ...params);
  }

  private popupTapped(): void {
    this.tapped = LayerManager.instance.topLayer.screens;
    this.isLeading = false;
  }

  /** Popups that led to a frame which is on its way stay until it is there. */
  private popupHeard(): void {
    if (this.isLeading) for (const popup of this.tapped) GObj.disposeObject(popup);
    this.tapped = [];
  }

  /** A frame may end itself: most close buttons do. */
  private frameDisposed(event: EngineEvent): void {
    const frame = event.currentTarget as Frame;
    if (frame.__zup_dispose__) return;
    frame.__zup_dispose__ = true;
    this.close(frame);
  }

  private destroyFrame(id: string): void {
    this.followUps.delete(id);
    const frame = this.frames.get(id);
    if (!frame) return;
    this.frames.delete(id);
    for (const popup of this.popups.get(id) ?? []) GObj.disposeObject(popup);
    this.popups.delete(id);
    if (!frame.__zup_dispose__) {
      frame.__zup_dispose__ = true;
      GObj.disposeObject(frame);
    }
    this.freeGroup(id);
  }

  private freeGroup(id: string): void {
    this.groups.delete(id);
    resources.destroy(id);
  }
}

const isSameList = (one: readonly unknown[], other: readonly unknown[]) =>
  one.length === other.length && one.every((value, place) => isSame(value, other[place]));

/** Each tap may make a record of its own, which says the same. Lists are what was won, maybe twice. */
function isSame(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  if (!one || !other || typeof one !== 'object' || typeof other !== 'object' || Array.isArray(one))
    return false;
  const [fields, others] = [Object.entries(one), new Map(Object.entries(other))];
  return (
    one.constructor === other.constructor &&
    fields.length === others.size &&
    fields.every(([name, value]) => others.has(name) && others.get(name) === value)
  );
}

/** From 172 to 762 on the stage. */
const LOW_FRAME = 590;
const LOW_MIDDLE = 27;

/** A frame without a place of its own stands in the middle. */
function placeFrame(frame: Frame): void {
  const { x, y, left, right, top, bottom, horizontalCenter, verticalCenter } = frame;
  const isPlaced = [left, right, top, bottom, horizontalCenter, verticalCenter].some(
    (edge) => edge !== undefined,
  );
  if (!isPlaced && !x && !y) frame.horizontalCenter = frame.verticalCenter = 0;
  // Purse, power and bag stay in sight around a frame that leaves them room.
  if (frame.verticalCenter === 0 && frame.preferredSize.height <= LOW_FRAME)
    frame.verticalCenter = LOW_MIDDLE;
}
