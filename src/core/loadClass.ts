import { page, requestFile, transport } from '#engine';

type Class = new (...values: never[]) => object;

/**
 * Code that arrives when it is first needed: `() => import('./MailFrame.ts')`. The class is the module's member that is
 * named like the file. Whoever has the class already may hand it over instead.
 */
export type Load<Type extends Class = Class> = () => Promise<Type | Record<string, unknown>>;

/** Code that comes only with a new page: an update has taken the old one's away, or the browser has given it up. */
export class OldPageError extends Error {}

/** The class of a file. With several classes in it, the name tells which. */
export async function loadClass<Type extends Class>(load: Load<Type>, name = ''): Promise<Type> {
  const loaded = await transport.code(load).catch((error) => loadAgain(load, error));
  if (isClass(loaded)) return loaded as Type;
  const classes = Object.values(loaded).filter(isClass);
  const found = loaded[name] ?? (classes.length === 1 ? classes[0] : undefined);
  if (!found) throw new Error(`No class ${name} among ${Object.keys(loaded).join(', ')}`);
  return found as Type;
}

/** Tries once more as soon as there is a connection. */
async function loadAgain<Loaded>(load: () => Promise<Loaded>, error: unknown): Promise<Loaded> {
  if (!page.address) throw error;
  await requestFile(page.address);
  return transport.code(load).catch(() => {
    throw new OldPageError('The page is too old for its code.', { cause: error });
  });
}

export function isClass(value: unknown): value is Class {
  return typeof value === 'function' && /^class\b/.test(Function.prototype.toString.call(value));
}
