import type { WorldFeature } from '../defineWorld.ts';

type Requests = NonNullable<WorldFeature['requests']>;

/** The answers of several books, some of which hear the same request. Each answers only what is meant for it. */
export function joinRequests(...books: readonly { requests: Requests }[]): Requests {
  const ids = new Set(books.flatMap(({ requests }) => Object.keys(requests).map(Number)));
  return Object.fromEntries(
    [...ids].map((id) => [
      id,
      (player, ...values) => {
        for (const { requests } of books) requests[id]?.(player, ...values);
      },
    ]),
  ) satisfies Requests;
}
