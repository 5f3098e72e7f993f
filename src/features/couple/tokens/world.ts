/*
 * Keeps the tokens of each player on the server: level, activation, stars and the coins of
 * couples. Requests to raise go through two growth books, which read with stateOf and write into
 * the slice, after which raised informs both partners. Activation is handled separately, because
 * it is paid with jade or granted by the VIP grade. The partner's stars are looked up whenever the
 * state is built and aren't stored with the player, so a change on one side has to be told to the
 * other as well.
 */
import { partsOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { pay } from '#server/core/bag';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { role, tellAttributes } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { marriage, marriedDays, ofPartner, partnerOf, tellCouple } from '../core/sample/couples.ts';
import { Activation, Op, type Tokens, tokenLevel, tokenLevels, tokenStars } from './growth.ts';
import { activation, loveGives, ownGives } from './rules.ts';
import { COINS, PETALS, STARS } from './sample.ts';

type Stars = Record<number, number>;

const { CpMsgProxy: Tell } = Incoming;
const { cpTkoken } = Outgoing.CpMsgProxy;

/** Days in which the strongest made-up partner brings each token one star further. */
const A_STAR = 6;
/** What foes leave from the chapter on in which players may marry. */
const DROPS = { from: 41, road: 4, boss: 100, count: 3 };

export const tokens = slice('coupleTokens', () => ({
  level: 0,
  active: 0,
  stars: {} as Stars,
  coins: 0,
}));

/** The first kind leads, and the others follow. */
function starsAfter({ strength }: MadeUpPlayer, days: number): Stars {
  // With strength 1 on day 12 this is 1 + 12 / 6 = 3, so the kinds get 3, 2 and 1 stars. With
  // strength 0.5 it is 2, which gives 2, 1 and 0. The clamp keeps later kinds from going below
  // zero and early ones from passing STARS.
  const reached = 1 + (strength * days) / A_STAR;
  return Object.fromEntries(
    partsOf(tokenStars).map((kind, index) => [
      kind,
      Math.min(STARS, Math.max(0, Math.floor(reached - index))),
    ]),
  );
}

/** Whoever is single again keeps them, but nobody has anything of them alone. */
function stateOf(player: Player): Tokens {
  const { level, active, stars } = tokens(player);
  const isWed = marriage(player).partner ? 1 : 0;
  const love = ofPartner(player, (role) => tokens(role).stars, starsAfter) ?? {};
  // A single player is told active 0 although the slice keeps its value, so the activation counts
  // again with the next marriage.
  return { isWed, cpTokenInfo: { g_1: level, active: isWed && active, own: stars, love } };
}

function tell(player: Player): void {
  player.send(Tell.updataCpToken, { ...stateOf(player).cpTokenInfo, itemCount: tokens(player).coins });
}

/** Something was raised: it counts for the partner, too. */
function raised(player: Player): void {
  tell(player);
  tellCouple(player);
  const { role: partner } = partnerOf(player) ?? {};
  // A made-up partner or one who is away has no session to send to. Nothing is lost by that, since
  // their state is built anew when it is next read.
  if (!partner?.session) return;
  tell(partner);
  tellAttributes(partner);
  tellCouple(partner);
}

const stars: GrowthBook<Tokens> = growthBook(tokenStars, {
  state: stateOf,
  write: (player, grades) => {
    // Merges the new grades into the record, so kinds that aren't among them keep their stars.
    Object.assign(tokens(player).stars, grades);
    raised(player);
  },
});

const levels: GrowthBook<Tokens> = growthBook(tokenLevel, {
  state: stateOf,
  ways: [tokenLevels],
  write: (player, grades) => {
    // The level is a single number, so the first value of the grades is taken and its key dropped.
    [tokens(player).level] = Object.values(grades);
    raised(player);
  },
});

function activate(player: Player, op: unknown, way: unknown): void {
  if (op !== Op.ACTIVATE || tokens(player).active) return;
  const { jade, vip } = activation();
  // The order matters: payJade takes the jade while it tests, so it must come after the check for
  // a partner and must not run on the VIP way. Any way other than VIP counts as paying.
  if (!marriage(player).partner) player.notice('cpToken13');
  else if (way === Activation.VIP ? role(player).vipGrade < vip : !payJade(player, jade))
    player.notice('cpToken6', jade, vip);
  else {
    tokens(player).active = 1;
    raised(player);
    // raised sends attributes to the partner alone, so the player's own follow here.
    tellAttributes(player);
  }
}

const payJade = (player: Player, count: number) => pay(player, { tid: StaticData.TID_JADE_ID, count });

function attributes(player: Player): Record<string, number> {
  const { isWed, cpTokenInfo } = stateOf(player);
  if (!isWed) return {};
  const given = [ownGives(cpTokenInfo), loveGives(cpTokenInfo)];
  const sum: Record<string, number> = {};
  for (const [name, value] of given.flatMap((one) => Object.entries(one))) {
    // The rules call power p1, while the attributes of a player call it cap. Renaming before
    // adding lets one's own share and the partner's fall into one sum: 30 and 10 would make cap
    // 40.
    const field = name === 'p1' ? 'cap' : name;
    sum[field] = (sum[field] ?? 0) + value;
  }
  return sum;
}

export default defineWorld({
  requests: joinRequests(stars, levels, { requests: { [cpTkoken]: activate } }),
  attributes,
  bonds: (player) => attributes(player).cap ?? 0,
  // A real partner's stars come from their slice, a made-up one's are worked out from the asker's
  // day, and without either there are none.
  tokenStars: ({ role: partner, madeUp }, asker) =>
    partner ? tokens(partner).stars : madeUp ? starsAfter(madeUp, asker.day) : {},

  purses: {
    [COINS]: {
      // These coins are a plain number in the slice, so each change has to be told here, where
      // tell sends them as itemCount.
      held: (player) => tokens(player).coins,
      add: (player, amount) => {
        tokens(player).coins += amount;
        tell(player);
      },
    },
  },

  login: { counters: tell },

  coupled: (player) => {
    // Whoever begins as married has raised them meanwhile.
    if (marriage(player).partner && marriedDays(player) > 0) {
      // Set before tell runs below, so that the message already carries it. A marriage of zero
      // days skips this block and begins without activation.
      tokens(player).active = 1;
      stars.grown(player);
      levels.grown(player);
    }
    tell(player);
    tellAttributes(player);
  },

  drops: [{ goods: [PETALS], ...DROPS }],
});
