import { type Component, Events } from '#engine';

type ComponentClass<T extends Component> = new () => T;

/**
 * What screens and rows before the game have in common: `initView`, `initEvent` and `initData` run once, in this
 * order, when the view is complete. That is as it enters the stage, or earlier by `complete(view)`, and always after
 * all constructors, so that fields may have initial values.
 */
export function viewHooks<T extends Component>(Base: ComponentClass<T>) {
  // A mixin's base must be a plain constructor type; what T adds comes back with the result.
  const Plain = Base as unknown as ComponentClass<Component>;

  class Hooked extends Plain {
    /** The view may be built. */
    skinComplete = false;
    /** The hooks have run. */
    initFinish = false;
    /** It has been disposed. */
    destory = false;

    constructor() {
      super();
      this.once(Events.SKIN_COMPLETE, this.__skinCompleteHandler, this);
    }

    init(): void {
      if (!this.skinComplete || this.initFinish || this.destory) return;
      this.initFinish = true;
      this.initView();
      this.initEvent();
      this.initData();
    }

    /** Builds the parts. */
    initView(): void {}

    /** Listens to them. */
    initEvent(): void {}

    /** Shows what is known. */
    initData(): void {}

    /** Ends the view with all that it holds. */
    override dispose(): void {
      if (this.destory) return;
      this.destory = true;
      for (const child of [...this.children]) child.dispose();
      super.dispose();
    }

    private __skinCompleteHandler(): void {
      this.skinComplete = true;
      this.init();
    }
  }

  return Hooked as unknown as new () => Hooked & T;
}

/** Builds a view now. For those that are spoken to before they are shown: `complete(new LoadingAlert())`. */
export function complete<T extends Component>(view: T): T {
  view.completeSkin();
  return view;
}
