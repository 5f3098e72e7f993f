import type { PlatformWord } from '#platform/game/openSdk';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Hears when the platform has said something new of a player's account. */
    vouched?: (player: Player) => void;
  }
}

/** What the player has at the platform. */
interface Standing {
  /** The level of the VIPs there, and the grade of a blue diamond. */
  vip: number;
  diamond: number;
}

const accounts = slice('platform', () => ({
  says: {} as { [Test in PlatformWord]?: boolean },
  standing: { vip: 0, diamond: 0 } as Standing,
}));

const MOST = 7;

/** Whether the platform has said this of the player's account: `vouches(player, 'isAuthen')`. */
export const vouches = (player: Player, test: PlatformWord): boolean => accounts(player).says[test] === true;

/** What the platform has last said of it in numbers. */
export const standingAt = (player: Player): Readonly<Standing> => accounts(player).standing;

/** The platform says so now. Only it may: no request of the client leads here. */
export function vouch(player: Player, test: PlatformWord, holds = true): void {
  accounts(player).says[test] = holds;
  tellAll(player);
}

/** The same with all that it knows of an account, for each of its roles. Answers whether there is any. */
export function takeAccount(roles: readonly Player[], query: URLSearchParams): boolean {
  const tests = (query.get('is') ?? '').split(',').filter((name) => /^(get)?[Ii]s[A-Z]\w{1,20}$/.test(name));
  const number = (name: string) => Math.min(Math.max(Math.trunc(Number(query.get(name))) || 0, 0), MOST);
  for (const player of roles) {
    const account = accounts(player);
    account.says = Object.fromEntries(tests.map((test) => [test, true]));
    account.standing = { vip: number('vip'), diamond: number('diamond') };
    tellAll(player);
  }
  return roles.length > 0;
}

function tellAll(player: Player): void {
  for (const vouched of player.game.contributions('vouched')) vouched(player);
}
