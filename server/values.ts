/** A request that no client of ours would send. The session logs it, and nothing changes. */
export class BadRequest extends Error {}

/** A whole number, by default not negative. An empty position reads as 0. */
export function whole(value: unknown, least = 0, most = Number.MAX_SAFE_INTEGER): number {
  const number = value ?? 0;
  if (typeof number !== 'number' || !Number.isInteger(number) || number < least || number > most) {
    throw new BadRequest(
      `expected a whole number from ${least} to ${most}, not ${JSON.stringify(value)?.slice(0, 100)}`,
    );
  }
  return number;
}

export function text(value: unknown, most = 1000): string {
  if (typeof value !== 'string' || value.length > most) {
    throw new BadRequest(
      `expected a text of at most ${most} characters, not ${JSON.stringify(value)?.slice(0, 100)}`,
    );
  }
  return value;
}

export function record(value: unknown): Record<string, unknown> {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) {
    throw new BadRequest(`expected a record, not ${JSON.stringify(value)?.slice(0, 100)}`);
  }
  return value as Record<string, unknown>;
}
