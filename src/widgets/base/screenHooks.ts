import type { View } from '#boot/base/viewHooks';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { EventListener } from '#core/events/GDispatcher';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { type DisplayObject, Events, theme } from '#engine';

/** What the game's screens and rows have beyond plain views: its events, its object factory, and a skin by their name. */
export function screenHooks<T extends View>(Base: new () => T) {
  // A mixin's base must be a plain constructor type; what T adds comes back with the result.
  const Plain = Base as unknown as new () => View;

  class Hooked extends Plain {
    private heard: [name: string, listener: EventListener][] = [];

    /** Hears events of the game, one or a list of them, for as long as this lives. */
    listen(names: string | readonly string[], listener: EventListener): void {
      for (const name of typeof names === 'string' ? [names] : names) {
        this.heard.push([name, listener]);
        DispatcherManager.addListener(name, listener, this);
      }
    }

    /** Acts whenever the part is tapped. */
    onTap(part: DisplayObject, act: () => void): void {
      part.addEventListener(Events.TOUCH_TAP, () => act.call(this));
    }

    protected override get defaultSkin() {
      return ownSkin(this) ?? super.defaultSkin;
    }

    protected override ending(): void {
      for (const [name, listener] of this.heard) DispatcherManager.removeListener(name, listener, this);
      this.heard = [];
      this.dispatch(GEvent.DISPOSE);
    }

    protected override release(member: DisplayObject): void {
      GObj.disposeObject(member);
    }
  }

  return Hooked as unknown as new () => Hooked & T;
}

/** A view with the hooks. */
export type Hooked<T extends View> = InstanceType<ReturnType<typeof screenHooks<T>>>;

/** The skin with the name of the object's class, or of the nearest class it extends. What is built in code has none. */
function ownSkin(object: object): string | undefined {
  for (let type = object.constructor; type.name; type = Object.getPrototypeOf(type)) {
    const path = theme.pathOf(type.name);
    if (theme.get(path)) return path;
  }
  return undefined;
}
