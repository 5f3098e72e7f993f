type Class = new (...values: never[]) => object;

/**
 * Code that arrives when it is first needed: `() => import('./MailFrame.ts')`. The class is the module's member that is
 * named like the file. Whoever has the class already may hand it over instead.
 */
export type Load<Type extends Class = Class> = () => Promise<Type | Record<string, unknown>>;

/** The class of a file. With several classes in it, the name tells which. */
export async function loadClass<Type extends Class>(load: Load<Type>, name = ''): Promise<Type> {
  const loaded = await load();
  if (isClass(loaded)) return loaded as Type;
  const classes = Object.values(loaded).filter(isClass);
  const found = loaded[name] ?? (classes.length === 1 ? classes[0] : undefined);
  if (!found) throw new Error(`No class ${name} among ${Object.keys(loaded).join(', ')}`);
  return found as Type;
}

export function isClass(value: unknown): value is Class {
  return typeof value === 'function' && /^class\b/.test(Function.prototype.toString.call(value));
}
