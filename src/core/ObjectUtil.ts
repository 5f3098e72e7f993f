type Fields = Record<string, unknown>;

export class ObjectUtil {
  /** Copies every field of source onto target, through the target's accessors. Fields the source lacks stay. */
  static oto(source: object | null | undefined, target: object): void {
    if (!source) return;
    for (const key of Object.keys(source)) {
      // Messages come from outside: a field of this name would exchange the record's class.
      if (key !== '__proto__') (target as Fields)[key] = (source as Fields)[key];
    }
  }

  /** An independent copy of what JSON can carry; null for anything but an object. */
  static deepClone<T>(value: T): T | null {
    return value && typeof value === 'object' ? (JSON.parse(JSON.stringify(value)) as T) : null;
  }

  static clearObjectKey(object: object | null | undefined): void {
    for (const key of Object.keys(object ?? {})) delete (object as Fields)[key];
  }
}
