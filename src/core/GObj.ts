type Class<T = object> = abstract new (...values: never[]) => T;
type Concrete<T> = new (value: never) => T;

interface Pooled {
  recycle(): void;
}

const pools = new Map<Class, Set<object>>();

/** A new game takes nothing from the pools of the last one. */
export function emptyPools(): void {
  for (const pool of pools.values()) pool.clear();
}

/** Makes and releases the game's objects; the classes that a fight needs by the hundred are used again. */
export class GObj {
  /**
   * A pooled instance when its class has one, else a new one. A screen's skin is built here, after all
   * constructors, so that its parts exist before the first call from outside.
   */
  static create<T extends object>(type: new (value: never) => T, value?: unknown): T {
    const pool = pools.get(type);
    if (pool?.size) {
      const [instance] = pool;
      pool.delete(instance);
      return instance as T;
    }
    const made =
      value === undefined
        ? new (type as unknown as new () => T)()
        : new (type as Concrete<T>)(value as never);
    (made as { completeSkin?(): void }).completeSkin?.();
    return made;
  }

  /** Releases whatever it is given: into its pool, or by its own `dispose`. Nothing happens to anything else. */
  static disposeObject(value: unknown): void {
    if (!value || typeof value !== 'object') return;
    const pool = pools.get(value.constructor as Class);
    if (pool) {
      if (pool.has(value)) return;
      (value as Pooled).recycle();
      pool.add(value);
    } else {
      (value as { dispose?(): void }).dispose?.();
    }
  }

  static addPools(type: new (...values: never[]) => Pooled): void {
    if (!pools.has(type)) pools.set(type, new Set());
  }

  static getQualifiedClassName(classOrInstance: object): string {
    return typeof classOrInstance === 'function' ? classOrInstance.name : classOrInstance.constructor.name;
  }
}
