/**
 * A record that works something out from its fields, such as a red dot, whenever one of them is assigned. `init`
 * gives the fields their first values and registers them. A subclass declares them without a value: one given there
 * comes after `init`.
 */
export class BindingVo {
  constructor() {
    this.init();
  }

  protected init(): void {}

  protected register(field: keyof this & string): void {
    let value = this[field];
    Object.defineProperty(this, field, {
      get: () => value,
      set: (next) => {
        value = next;
        this.updateStatus();
      },
      enumerable: true,
      configurable: true,
    });
  }

  protected updateStatus(): void {}
}
