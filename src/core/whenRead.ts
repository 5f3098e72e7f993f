/** Gives a record a member that is worked out when it is first read; who writes it first spares that. */
export function whenRead<Owner extends object, Name extends keyof Owner>(
  owner: Owner,
  name: Name,
  make: () => Owner[Name],
): void {
  const settle = (value: Owner[Name]) =>
    Object.defineProperty(owner, name, { value, writable: true, enumerable: true, configurable: true });
  Object.defineProperty(owner, name, {
    get: () => settle(make())[name],
    set: settle,
    enumerable: true,
    configurable: true,
  });
}
