import { platform } from '../platform.ts';
import type { ServerRecord } from '../records.ts';
import { askAsPlayer } from './askAsPlayer.ts';
import { LoadingManager } from './LoadingManager.ts';
import { getAllServerListUrl } from './urls.ts';

/** All servers there are now, by the names that the platform gives them; nothing when the login server fails. */
export async function askServers(): Promise<ServerRecord[] | undefined> {
  const reply = await askAsPlayer<ServerRecord[]>(() => getAllServerListUrl(LoadingManager.instance.openId));
  return Array.isArray(reply) ? platform.changeServerName(reply) : undefined;
}
