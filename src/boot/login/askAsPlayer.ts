import { getAllURLParam } from '../tavrel.ts';
import { LoadingErrorType } from './LoadingErrorType.ts';
import { LoadingManager } from './LoadingManager.ts';
import { askOnce } from './replies.ts';
import { getRecentUrl, recentParameters } from './urls.ts';

type Reply = { c?: number } | readonly unknown[];

/**
 * Asks the login server something about the player. A log-in runs out while its page is left open, and when the server
 * begins anew: then the player is logged in again without a word, and the question repeated.
 */
export async function askAsPlayer<Answer extends Reply>(url: () => string): Promise<Answer | undefined> {
  const reply = await askOnce<Answer>(url());
  return reply && hasRunOut(reply) && (await logInAgain()) ? askOnce<Answer>(url()) : reply;
}

/** Whom the server doesn't know has no list of servers. */
function hasRunOut(reply: Reply): boolean {
  return 'length' in reply ? !reply.length : reply.c === LoadingErrorType.TYPE_9;
}

async function logInAgain(): Promise<boolean> {
  const reply = await askOnce<{ c?: number; openid?: string }>(
    getRecentUrl(recentParameters(getAllURLParam())),
  );
  if (reply?.c !== LoadingErrorType.TYPE_1 || !reply.openid) return false;
  LoadingManager.instance.userData.threePlatformId = reply.openid;
  return true;
}
