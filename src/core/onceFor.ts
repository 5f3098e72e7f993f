/** Looks something up once for each game, realm or other object that it is asked of, and keeps it for as long as that lives. */
export function onceFor<Of extends object, Found extends object>(find: (of: Of) => Found): (of: Of) => Found {
  const known = new WeakMap<Of, Found>();
  return (of) => {
    const found = known.get(of) ?? find(of);
    known.set(of, found);
    return found;
  };
}
