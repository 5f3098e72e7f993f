type Fields = Record<string, unknown>;

/** Copies of plain data, whole and joined. Null counts as an object without members. */
export class ObjectTwoUtil {
  static deepCopy<T>(value: T): T {
    if (Array.isArray(value)) return ObjectTwoUtil.copyArray(value) as T;
    return typeof value === 'object' ? (ObjectTwoUtil.copyObJ(value as Fields | null) as T) : value;
  }

  static copyArray<T>(list: readonly T[]): T[] {
    return list.map((item) => ObjectTwoUtil.deepCopy(item));
  }

  static copyObJ(source: Fields | null): Fields {
    return ObjectTwoUtil.addCopyObJ(source, {});
  }

  /** Lays the source over the target, member by member; what the source lacks stays. */
  static addDeepCopy(source: unknown, target?: unknown): unknown {
    if (Array.isArray(source)) return ObjectTwoUtil.addCopyArray(source, target as unknown[] | undefined);
    return typeof source === 'object'
      ? ObjectTwoUtil.addCopyObJ(source as Fields | null, target as Fields)
      : source;
  }

  static addCopyArray(source: readonly unknown[], target?: unknown[]): unknown[] {
    const list = Array.isArray(target) ? target : [];
    source.forEach((item, index) => {
      list[index] = ObjectTwoUtil.addDeepCopy(item, list[index]);
    });
    return list;
  }

  static addCopyObJ(source: Fields | null, target?: Fields): Fields {
    if (!source) return target ?? {};
    const object = target && typeof target === 'object' ? target : {};
    for (const key of Object.keys(source)) {
      // A member of this name would exchange the target's class.
      if (key !== '__proto__') object[key] = ObjectTwoUtil.addDeepCopy(source[key], object[key]);
    }
    return object;
  }
}
