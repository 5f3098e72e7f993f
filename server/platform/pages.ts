import type { GameServer } from '../GameServer.ts';
import type { Page } from '../World.ts';
import source from './demoPlatform.js?raw';
import { payOut } from './orders.ts';

/** The channel's name, as `platform` in the client's configuration has it. The client adds a version. */
const SCRIPT = '/js/tavrel.sdk_demo';
const MODULE = '/platform/demoPlatform.js';
const PAY = '/platform/pay';

const START = `import('${MODULE}').then(({ demoPlatform, pageHost }) =>
  tavrelOpenSdk.setPlatformSdk(demoPlatform(pageHost)));`;

/** What the pretend platform answers beside the game; nothing for other addresses. */
export function platformPage(game: GameServer, path: string, query: URLSearchParams): Page | undefined {
  if (path.startsWith(SCRIPT)) return script(START);
  if (path === MODULE) return script(source);
  if (path !== PAY) return undefined;
  const paid = game.turns.run('a payment', () => payOut(game, query.get('order') ?? ''));
  return { status: 200, type: 'application/json', body: JSON.stringify({ c: paid ? 1 : 0 }) };
}

function script(body: string): Page {
  return { status: 200, type: 'text/javascript; charset=utf-8', body };
}
