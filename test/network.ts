import { transport } from '#engine/net/transport';

/** What an address answers: a file, an HTTP status, or nothing at all (null). */
export type Answers = Record<string, string | Uint8Array | number | null>;

/** Answers all requests from a table, which a test may change; other addresses are missing. Lists what was asked. */
export function serve(answers: Answers): string[] {
  const asked: string[] = [];
  transport.http = async ({ url }) => {
    asked.push(url);
    const answer = url in answers ? answers[url] : 404;
    if (answer === null) return new Promise(() => {});
    return typeof answer === 'number' ? { status: answer, body: '' } : { status: 200, body: answer };
  };
  return asked;
}

/** Lets all that waits for answers go on. */
export async function settle(): Promise<void> {
  for (let turn = 0; turn < 50; turn++) await Promise.resolve();
}
