/*
 * Runs the server's side of the hijacking: the ladder with its skills, the strongboxes and the
 * boss maps. Requests are bounded first and then change the player's outlaw record, after which
 * the new state is sent back. The war room calls the hooks in contest for entry, bosses, revival
 * and spoils. When a boss falls, share pays those who struck it, notes its return for the realm
 * and tells everybody online there. The stages climbed, kept as serverLv, tie it together: they
 * open maps, set the odds and give attributes.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf, type Cost } from '#core/goods/enough';
import { freeRolls } from '#core/seededRandom';
import { HijackingConst } from '#core/tables/HijackingConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { drawBook } from '#server/core/drawBook';
import { foeOf } from '#server/core/foes';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { attributesOf, outlaws, role, tellAttributes } from '#server/core/records';
import { warOf } from '#server/core/rooms';
import type { Post, Standing, WarRoom, WarRow } from '#server/core/warRoom';
import type { Warrior } from '#server/core/warriors';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { hijackingSkills } from './growth.ts';
import type { OutlawMessage } from './HijackingMsgProxy.ts';
import {
  bossMaps,
  chanceOf,
  DrawKind,
  LadderOp,
  levelAndStage,
  levelTemplate,
  MOST,
  MOST_HAULS,
  PVE_MAP,
  PVP_MAP,
  STAGES,
  targetOf,
} from './rules.ts';
import { COIN, chapterOf, KEY, lairs, rankGives, treasures } from './sample.ts';

/**
 * The names are seen from the client: Outgoing is what players ask, Incoming is what they are
 * told.
 */
const { HijackingMsgProxy: Ask } = Outgoing;
const { HijackingMsgProxy: Tell } = Incoming;

const luck = freeRolls();

const hauls = slice('hijackingHauls', () => ({ today: 0 }));

/** The second at which each boss of the realm that has fallen comes back. */
const fallen = slice('hijackingBosses', () => ({ backAt: {} as Record<number, number> }));

/** The level that a player has come to, which other places ask for, too. */
export const rankOf = (player: Player): number => levelAndStage(outlaws(player).serverLv)[0];

// The ladder

function stateOf(player: Player): OutlawMessage {
  const { serverLv, blessing: gp_1, skills } = outlaws(player);
  const [level, stage] = levelAndStage(serverLv);
  // Every level up to the current one is first entered as complete, and the current one is then
  // overwritten with its real stage. With 25 stages climbed this gives 10, 10 and 5, and 25 under
  // the key 0.
  const passed = Object.fromEntries(Array.from({ length: level }, (_, index) => [index + 1, STAGES]));
  const left = MOST_HAULS - hauls.seen(player).today;
  // Somebody who has not begun is at level 0, which would overwrite the total under that key, so
  // level 1 is shown with 0 stages instead.
  return { 0: serverLv, ...passed, [level || 1]: stage, gp_1, skills, hauls: left };
}

const tell = (player: Player, act = 0): void => player.send(Tell.hijacking, { ...stateOf(player), act });

function climb(player: Player, level: number): void {
  const own = outlaws(player);
  const template = levelTemplate(level);
  // Only the level that is next may be tried: with 10 stages climbed that is level 2. Payment is
  // the last check, so a refused attempt costs nothing.
  if (!template || own.serverLv >= MOST || level !== targetOf(own.serverLv)) player.notice('imm21');
  else if ((attributesOf(player).cap ?? 0) < Number(template.p8)) player.notice('hijack_weak');
  else if (!pay(player, template.cost)) player.notice('public015');
  else {
    // From the third stage on the chance starts at 60 percent and grows by 10 with each failure,
    // so after four failures the next attempt is certain. A success sets the blessing back to 0.
    const isLucky = luck.chance(chanceOf(own.serverLv, own.blessing));
    own.serverLv += isLucky ? 1 : 0;
    own.blessing = isLucky ? 0 : own.blessing + 1;
    if (isLucky) tellAttributes(player);
  }
  // The answer goes out after a refusal, too, and its act of 1 sets it apart from an ordinary
  // update.
  tell(player, 1);
}

const skillBook = growthBook(hijackingSkills, {
  state: outlaws,
  write(player, grades) {
    // The new grades are merged in, so skills that are not among them keep theirs.
    Object.assign(outlaws(player).skills, grades);
    tell(player);
  },
});

// The strongboxes

const prizes = treasures.flatMap((strip, index) =>
  strip.map(([tid, count, weight]) => ({ goods: { tid, count }, weight, great: index === 0 })),
);

const strongbox = (name: string, price: (count: number) => Cost) =>
  drawBook({
    name,
    prizes: () => prizes,
    price: (_player, count) => price(count),
    // The places are positions in prizes, whose first entries are the great ones.
    won: (player, places) => {
      const won = places.map((place) => prizes[place].goods);
      player.send(Tell.hijackingShop, { is_first_comsume: Number(outlaws(player).hasDrawn), won });
    },
  });

const costs = (name: string) => amountsOf(TemplateManager.getConfigValue(name));
/**
 * There are two prices, one for ten draws and one for a single draw.
 */
const byKeys = strongbox('hijacking', (count) =>
  costs(count === 10 ? 'HIJACKING_COST_10' : 'HIJACKING_COST_1'),
);
const byJade = strongbox('hijackingJade', () => costs('HIJACKING_JADE'));

function draw(player: Player, kind: number, count: number): void {
  const own = outlaws(player);
  // Any count other than 10 is treated as a single draw.
  if (kind === DrawKind.GOODS) byKeys.draw(player, count === 10 ? 10 : 1);
  else if (own.hasDrawn) player.notice('hj_29');
  else {
    // The answer tells that the day's draw is gone.
    own.hasDrawn = true;
    // The result replaces the mark set above, so a draw that answers false does not use up the
    // day.
    own.hasDrawn = byJade.draw(player);
  }
}

const tellDraws = (player: Player): void =>
  player.send(Tell.hijackingShop, { is_first_comsume: Number(outlaws(player).hasDrawn) });

// The boss maps

const mapRow = (mapId: number) => bossMaps().findIndex(({ mapid }) => mapid === mapId);

/** A boss has the life of so many, since many fight it. */
const LIVES = { [PVE_MAP]: 4, [PVP_MAP]: 5 };
const RETURNS = 60;

function posts(player: Player, mapId: number): Post[] {
  // This needs a map that has a lair. For others mapRow gives -1, and refusal turns those down.
  const { bosses, type } = lairs[mapRow(mapId)];
  // The times are stored by share under the post's id and looked up here by ten times the map id
  // plus the position from 1. For the second boss of map 4502 that is 45022, and both must agree.
  const { backAt } = fallen(player.realm);
  return bosses.map(([name, , res], index) => ({
    ...foeOf({ name, res }, role(player).chapter, LIVES[type]),
    returns: RETURNS,
    backAt: backAt[mapId * 10 + index + 1],
  }));
}

/** For each map whether a boss is up, or when the next one is. */
function bossStates(player: Player): string[] {
  const { backAt } = fallen(player.realm);
  const now = player.game.clock.second();
  return lairs.map(({ bosses }, index) => {
    const { mapid = 0 } = bossMaps()[index];
    // A boss that has not fallen yet has no time and counts as 0, which means it is up.
    const times = bosses.map((_, place) => backAt[mapid * 10 + place + 1] ?? 0);
    const first = Math.min(...times);
    // A map counts as empty only while all its bosses are away. At second 1000, return times of
    // 1030 and 1010 give 0_1010, while 1030 and 0 give 1_0.
    return first > now ? `0_${first}` : '1_0';
  });
}

/**
 * Without a list all bosses are told, as for somebody who has just come. A change of owner sends
 * only the boss concerned.
 */
const tellOwners = (war: WarRoom, posts: readonly Standing[] = war.posts): void =>
  war.tell(Tell.bossBelong, Object.fromEntries(posts.map(({ id, owner }) => [id, owner])));

/** Where all fight together, all are paid. Elsewhere the owner has it, and who has helped goes home with a few coins. */
function share(war: WarRoom, post: Standing, owner: Warrior | undefined): void {
  const { goods, type } = lairs[mapRow(war.map.mapId)];
  for (const player of war.strikersOf(post)) {
    const isWinner = type === PVE_MAP || owner?.player === player;
    // Whoever has carried off the day's most gets the few coins as well, even as owner or on the
    // common map.
    const mayCarry = isWinner && hauls(player).today < MOST_HAULS;
    war.reward(player, mayCarry ? goods : { tid: COIN, count: 3 }, { show: true });
    if (!mayCarry) continue;
    deed(player, Deed.BOSS);
    // The count rises before it is compared, so the notice comes once, with the twelfth haul.
    if (++hauls(player).today === MOST_HAULS) player.notice('hijack_laden');
    tell(player);
  }
  // The realm is taken from anybody in the room, since the room itself is not asked for it.
  const [someone] = war.players;
  if (!someone) return;
  // This must be stored before the loop below, because bossStates reads it.
  fallen(someone.realm).backAt[post.id] = post.backAt;
  // Others look at the hideouts, and would pay for a way to nobody.
  for (const player of war.game.players.online(someone.realm.id))
    player.send(Tell.updateBossHp, bossStates(player));
}

const revivalPrice = (): Cost => amountsOf(TemplateManager.getConfigValue('REBORN_ITEM'));

/**
 * Both kinds of map share these rules, and the common map only sets its sides to 1. The revival
 * time is read once on loading, and a missing or zero value becomes 60.
 */
const contest: WarRow = {
  shared: true,
  sides: 0,
  crowd: 10,
  equal: true,
  revival: Number(TemplateManager.getConfigValue('REBORN_TIME')) || 60,
  shelter: 3,
  refusal(player, { mapId }) {
    const row = mapRow(mapId);
    // There are maps of this kind where nobody has his lair.
    if (row < 0 || outlaws(player).serverLv < (bossMaps()[row].conval ?? 0)) return 'hijack_closed';
    // Only the first map costs something, and for the others pay is not even called. The stages
    // are checked before, so nobody pays for a closed map. No answer means that the player may
    // enter.
    return row > 0 || pay(player, costs('OVERCOME_DISASTER_BOSS_COST')) ? undefined : 'public015';
  },
  posts: (player, { mapId }) => posts(player, mapId),
  paidRevival: (player) => {
    const isPaid = pay(player, revivalPrice());
    if (!isPaid) player.notice('moneyType6');
    return isPaid;
  },
  came: (war) => tellOwners(war),
  taken: (war, post) => tellOwners(war, [post]),
  beaten: share,
};

const own = {
  requests: {
    [Ask.hijackingRequest]: (player: Player, op: unknown, level: unknown) => {
      // The bound lies one above the last level because targetOf names that level for whoever has
      // climbed all. The attempt then ends in a notice.
      if (op === LadderOp.CLIMB) climb(player, whole(level, 1, HijackingConst.C_MAX_HJ_LEVEL + 1));
    },
    [Ask.hijackingDraw]: (player: Player, kind: unknown, count: unknown) =>
      draw(player, whole(kind, 1, 2), whole(count, 1, 10)),
    [Ask.mapBuyBorn]: (player: Player) => {
      const war = warOf(player);
      // A player in no war, or in one of another kind, is passed over.
      if (war?.map.type === PVE_MAP || war?.map.type === PVP_MAP) war.buyRevival(player);
    },
    [Ask.hijackingHp]: (player: Player) => player.send(Tell.updateBossHp, bossStates(player)),
  },
};

export default defineWorld({
  marks: (player) => ({ overcome_disaster: String(rankOf(player)) }),

  requests: joinRequests(own, skillBook),
  attributes(player) {
    const sum = { ...rankGives(outlaws(player).serverLv) };
    // The skills are added to what the ladder gives. A name that the ladder lacks, such as def,
    // has to start from 0, or the sum would not be a number.
    for (const [name, value] of Object.entries(skillBook.attributes(player)))
      sum[name] = (sum[name] ?? 0) + value;
    return sum;
  },
  login: {
    counters(player) {
      tell(player);
      tellDraws(player);
      player.send(Tell.updateBossHp, bossStates(player));
    },
  },
  newDay(player) {
    // Both marks are cleared before the messages, which report them.
    outlaws(player).hasDrawn = false;
    hauls(player).today = 0;
    tell(player);
    tellDraws(player);
  },
  grown(player) {
    const { chapter } = role(player);
    let level = 0;
    // Finds the highest level whose chapter has been reached. Chapter 90 gives level 3, as that
    // stands at 88 and level 4 at 96.
    while (level < HijackingConst.C_MAX_HJ_LEVEL && chapterOf(level + 1) <= chapter) level++;
    // Below chapter 72 not even the first level is reached, and the player gets nothing.
    if (!level) return;
    // All levels before are complete and four stages of this one are climbed, so level 3 makes 24.
    outlaws(player).serverLv = (level - 1) * STAGES + 4;
    skillBook.grown(player);
    give(player, [
      { tid: COIN, count: 30 },
      { tid: KEY, count: 3 },
    ]);
  },
  /** `hijacking:25`: so many stages climbed. */
  starts: {
    hijacking: (player, stages) => {
      outlaws(player).serverLv = whole(Number(stages), 0, MOST);
    },
  },
  drops: [
    { goods: [COIN], from: 70, boss: 100, count: 4 },
    { goods: [KEY], from: 70, boss: 25 },
  ],
  wars: { [PVE_MAP]: { ...contest, sides: 1 }, [PVP_MAP]: contest },
});
