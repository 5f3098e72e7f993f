/*
 * Serves the addresses beside the game: two scripts for the page, and two calls that change a
 * player. Both calls go through `answer`, which runs the work as a turn of the game and turns its
 * boolean into `c`, 1 or 0. Without `pretends` the scripts are still served, but neither call does
 * anything.
 */
import type { Page, World } from '../World.ts';
import source from './demoPlatform.js?raw';
import { lastOrder, payOut } from './orders.ts';
import { takeAccount } from './vouched.ts';

/** The channel's name, as `platform` in the client's configuration has it. The client adds a version. */
const SCRIPT = '/js/tavrel.sdk_demo';
const MODULE = '/platform/demoPlatform.js';
const PAY = '/platform/pay';
const ACCOUNT = '/platform/account';

const startScript = (pretends: boolean) =>
  `import('${MODULE}').then(({ startOnPage }) => startOnPage(${pretends}));`;

/** What the pretend platform answers beside the game; nothing for other addresses. */
export function platformPage(
  { game, login, pretends }: Pick<World, 'game' | 'login' | 'pretends'>,
  path: string,
  query: URLSearchParams,
): Page | undefined {
  const answer = (work: string, act: () => boolean): Page => {
    // `&&` keeps the turn from running at all unless `pretends` is set.
    const done = pretends && game.turns.run(work, act);
    return { status: 200, type: 'application/json', body: JSON.stringify({ c: done ? 1 : 0 }) };
  };
  if (path.startsWith(SCRIPT)) return script(startScript(pretends));
  if (path === MODULE) return script(source);
  if (path === PAY)
    return answer('a payment', () => {
      const [player] = login.rolesOf(query.get('player'));
      // A named order wins. Otherwise the player's last one at `cents` is taken, or the last at
      // whatever price when `cents` is missing.
      return payOut(
        game,
        query.get('order') ?? (player && lastOrder(player, Number(query.get('cents')))) ?? '',
      );
    });
  if (path === ACCOUNT)
    return answer('an account', () => takeAccount(login.rolesOf(query.get('player')), query));
  return undefined;
}

function script(body: string): Page {
  return { status: 200, type: 'text/javascript; charset=utf-8', body };
}
