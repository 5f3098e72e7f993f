import { zup } from './zup.ts';

type Class<T = object> = new () => T;

const instances = new Map<Class, object>();

/** Reports the second construction of a class that is meant to exist once. */
function singleton(stored: object | undefined): void {
  if (stored) zup.warn(`${stored.constructor.name} was constructed twice`);
}

/**
 * The one instance of a service class, made on first use. Its `init` runs after all constructors, when the
 * instance can be reached already, so that two services may use each other in `init`.
 */
export function instanceOf<T extends object>(service: Class<T>): T {
  const stored = instances.get(service);
  if (stored) return stored as T;
  const made = new service();
  singleton(instances.get(service));
  instances.set(service, made);
  (made as { init?(): void }).init?.();
  return made;
}

/** Ends all services, for a second game in one process. Only tests start one. */
export function forgetServices(): void {
  for (const service of instances.values()) (service as { end?(): void }).end?.();
  instances.clear();
}
