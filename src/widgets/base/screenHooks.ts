import { DispatcherManager } from '#core/events/DispatcherManager';
import type { EventListener } from '#core/events/GDispatcher';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { type Component, type DisplayObject, Events, Tween, theme } from '#engine';

type ComponentClass<T extends Component> = new () => T;

/**
 * What screens and rows have in common. When the skin is ready, `initView`, `initEvent` and `initData` run, in this
 * order and once. Skin parts are declared with `declare` or `!`, so that they start without a value.
 */
export function screenHooks<T extends Component>(Base: ComponentClass<T>) {
  // A mixin's base must be a plain constructor type; what T adds comes back with the result.
  const Plain = Base as unknown as ComponentClass<Component>;

  class Hooked extends Plain {
    skinComplete = false;
    private _initFinish = false;
    private _destory = false;
    private heard: [name: string, listener: EventListener][] = [];

    constructor() {
      super();
      this.once(Events.SKIN_COMPLETE, this.__skinCompleteHandler, this);
    }

    /** The hooks may run: the skin's parts are there. */
    get initFinish(): boolean {
      return this._initFinish;
    }

    /** It has been disposed. */
    get destory(): boolean {
      return this._destory;
    }

    /** What is built in code alone calls this itself, at the end of its constructor. */
    __skinCompleteHandler(): void {
      this.skinComplete = true;
      this.init();
    }

    init(): void {
      if (!this.skinComplete || this._initFinish || this._destory) return;
      this._initFinish = true;
      this.initView();
      this.initEvent();
      this.initData();
    }

    /** Texts, renderers, child objects. */
    initView(): void {}

    /** Listeners on parts; `listen` for the game's events. */
    initEvent(): void {}

    /** Shows what the managers know. */
    initData(): void {}

    /** Undoes what `initEvent` registered elsewhere than on parts and by `listen`. */
    removeEvent(): void {}

    /** Hears an event of the game for as long as this lives. */
    listen(name: string, listener: EventListener): void {
      this.heard.push([name, listener]);
      DispatcherManager.addListener(name, listener, this);
    }

    override dispose(): void {
      if (this._destory) return;
      this._destory = true;
      if (this._initFinish) this.removeEvent();
      for (const [name, listener] of this.heard) DispatcherManager.removeListener(name, listener, this);
      this.heard = [];
      Tween.removeTweens(this);
      this.dispatch(GEvent.DISPOSE);
      const family: DisplayObject[] = [];
      this.collectFamily(family);
      super.dispose();
      // What code has added ends as well, however deep it lies: animations would run on unseen.
      for (const member of family) if (member !== this) GObj.disposeObject(member);
    }
  }

  return Hooked as unknown as new () => Hooked & T;
}

/** A component with the hooks. */
export type Hooked<T extends Component> = InstanceType<ReturnType<typeof screenHooks<T>>>;

/** The skin with the name of the object's class, or of the nearest class it extends. What is built in code has none. */
export function ownSkin(object: object): string | undefined {
  for (let type = object.constructor; type.name; type = Object.getPrototypeOf(type)) {
    const path = theme.pathOf(type.name);
    if (theme.get(path)) return path;
  }
  return undefined;
}
