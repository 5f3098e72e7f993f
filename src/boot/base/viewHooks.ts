import { type Component, type DisplayObject, Events, Tween } from '#engine';

type ComponentClass<T extends Component> = new () => T;

/**
 * What screens and rows have in common: `initView`, `initEvent` and `initData` run once, in this order, when the view is
 * complete. That is as `GObj.create` has made it, as it enters the stage, or earlier by `complete(view)`, and always
 * after all constructors. Skin parts are declared with `declare` or `!`, so that they start without a value.
 */
export function viewHooks<T extends Component>(Base: ComponentClass<T>) {
  // A mixin's base must be a plain constructor type; what T adds comes back with the result.
  const Plain = Base as unknown as ComponentClass<Component>;

  class Hooked extends Plain {
    /** The parts are there. */
    skinComplete = false;
    private _initFinish = false;
    private _destory = false;

    constructor() {
      super();
      this.once(Events.SKIN_COMPLETE, this.__skinCompleteHandler, this);
    }

    /** The hooks may run, or have run. */
    get initFinish(): boolean {
      return this._initFinish;
    }

    /** It has been disposed. */
    get destory(): boolean {
      return this._destory;
    }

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

    /** Listeners. */
    initEvent(): void {}

    /** Shows what is known. */
    initData(): void {}

    /** Undoes what `initEvent` registered elsewhere than on parts. */
    removeEvent(): void {}

    /** Ends the view with all that it holds. */
    override dispose(): void {
      if (this._destory) return;
      this._destory = true;
      if (this._initFinish) this.removeEvent();
      Tween.removeTweens(this);
      this.ending();
      const offspring: DisplayObject[] = [];
      this.collectOffspring(offspring);
      super.dispose();
      // What code has added ends as well, however deep it lies: animations would run on unseen.
      for (const member of offspring) this.release(member);
    }

    /** Runs while the view still has its place and its listeners. */
    protected ending(): void {}

    protected release(member: DisplayObject): void {
      member.dispose();
    }
  }

  return Hooked as unknown as new () => Hooked & T;
}

/** A component with the hooks. */
export type View<T extends Component = Component> = InstanceType<ReturnType<typeof viewHooks<T>>>;

/** Builds a view now. For those that are spoken to before they are shown: `complete(new LoadingAlert())`. */
export function complete<T extends Component>(view: T): T {
  view.completeSkin();
  return view;
}
