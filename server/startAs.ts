/**
 * A role that starts further on. Players say it in the address of the page, `?startAs=day:30,chapter:200,vip:5`, and
 * tests and tools as a record. Which fields there are is up to the features (`starts` of their `world.ts`).
 */
export type StartAs = Record<string, string | number>;

type Field = [name: string, value: string];

/** `{ day: 30, vip: 5 }` as `day:30,vip:5`. */
export function startText(start: StartAs): string {
  return Object.entries(start)
    .map(([name, value]) => `${name}:${value}`)
    .join(',');
}

/** Fields that the others build on. They are applied first, in this order. */
const STANDING = ['day', 'chapter', 'level', 'vip', 'rebirth', 'raised'];

/** The fields of a text: how far the player is, and then the rest. */
export function parseStart(text: string): { standing: Field[]; others: Field[] } {
  const fields = text
    .split(',')
    .filter(Boolean)
    .map((field): Field => {
      const colon = field.indexOf(':');
      return colon < 0 ? [field, ''] : [field.slice(0, colon), field.slice(colon + 1)];
    });
  return {
    standing: STANDING.flatMap((known) => fields.filter(([name]) => name === known)),
    others: fields.filter(([name]) => !STANDING.includes(name)),
  };
}
