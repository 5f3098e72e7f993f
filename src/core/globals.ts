import { neighbour } from './neighbours.ts';
import { grouped } from './text/marked.ts';
import { zup } from './zup.ts';

/** The value as a whole number; the fraction is dropped toward zero. */
export function int(value: number | string): number {
  return Math.trunc(Number(value)) || 0;
}

/** A value as players read it. Ids are no numbers: `String` writes them. */
export function toChars(value: unknown): string {
  return typeof value === 'number' ? grouped(value) : String(value);
}

/** Whether an optional value is there. The number 0 is a value, the empty text is none. */
export function usable<T>(value: T | null | undefined | ''): value is T {
  return value !== undefined && value !== null && value !== '';
}

/** Reports data that does not fit together; the caller goes on with its negative answer. */
export function errorNull(text: string): void {
  zup.warn(text);
}

export function trace(...values: unknown[]): void {
  zup.debug(...values);
}

const notice = neighbour('msgtip', { show: (text: string): void => zup.debug(text) });

/** Shows a text as a floating notice. */
export function msgTip(text: string): void {
  notice.show(text);
}
