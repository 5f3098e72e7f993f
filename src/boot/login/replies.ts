import { engineLog, httpGet } from '#engine';

const TIMEOUT = 10_000;

/** The record in a reply. Nothing when there was no reply, or something else came, such as the page of a proxy. */
export function readReply<Reply extends object>(text: string | undefined): Reply | undefined {
  if (text === undefined) return undefined;
  try {
    const reply = JSON.parse(text);
    if (typeof reply === 'object' && reply) return reply;
  } catch {}
  engineLog.warn('The login server sent something that is no record.');
  return undefined;
}

/** Sends a request once: for what must not happen twice, or can wait until the player tries again. */
export async function askOnce<Reply extends object>(url: string): Promise<Reply | undefined> {
  const answer = await httpGet(url, { tries: 1, timeout: TIMEOUT });
  return answer.ok ? readReply<Reply>(answer.text) : undefined;
}
