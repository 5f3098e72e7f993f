/**
 * A role that starts further on. Players say it in the address of the page, `?startAs=day:30,chapter:200,vip:5`, and
 * tests and tools as a record. Which fields there are is up to the features (`starts` of their `world.ts`).
 */
export type StartAs = Record<string, string | number>;

/** `{ day: 30, vip: 5 }` as `day:30,vip:5`. */
export function startText(start: StartAs): string {
  return Object.entries(start)
    .map(([name, value]) => `${name}:${value}`)
    .join(',');
}

export function parseStart(text: string): [name: string, value: string][] {
  return text
    .split(',')
    .filter(Boolean)
    .map((field) => {
      const colon = field.indexOf(':');
      return colon < 0 ? [field, ''] : [field.slice(0, colon), field.slice(colon + 1)];
    });
}
