/*
 * Runs the server side of a war in which the sect that holds a realm's throne defends it against
 * the others, and of what the throne brings afterwards. The throne record of the realm is shared:
 * the sides, both rankings, the worship and the winner's bonuses are read from it, while each
 * player's own record holds the daily reward, the worship mark and the score. During a war the
 * hooks under `wars` turn blows, kills and help into score, and `over` closes the war. The whole
 * world is exported behind the `isGrown` gate.
 */
import { personOf } from '#core/chat/sample/people';
import { getCap } from '#core/data/fightingPower';
import type { Ranking } from '#core/ranks/world';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { SceneType } from '#scene/SceneType';
import { give } from '#server/core/bag';
import { behindGate } from '#server/core/behindGate';
import { joinWorlds } from '#server/core/joinWorlds';
import { tellAttributes } from '#server/core/records';
import type { Standing } from '#server/core/warRoom';
import type { Warrior } from '#server/core/warriors';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { sectOf, sectOfFolk } from '../../sect/state/sample/sects.ts';
import { cheer } from '../../social/comments/streaks.ts';
import { DayReward, honourOf, isExposed, lessonsOf, Preview, Side } from './rules.ts';
import {
  claimBox,
  earn,
  finish,
  goodsOf,
  posts,
  revival,
  taken,
  tellScores,
  welcome,
} from './sample/battle.ts';
import {
  type Fighter,
  gradeOfWinner,
  isGrown,
  isOn,
  own,
  tellBoxes,
  tellReign,
  throneOf,
  windowNames,
  windows,
} from './sample/reign.ts';

const { HarryManager: AskThrone, HarryMsgProxy: Ask } = Outgoing;
const { HarryMsgProxy: Tell } = Incoming;

/** How many fight, most of them made up. */
const CROWD = 24;
const GATHERING = 5;
const LASTS = 240;
const SHELTER = 3;
/** The experience that each worship is worth. */
const LESSON = 250;
const PLACES = 50;

/**
 * Only a post carries an `owner` key, so its presence tells a post from a warrior.
 */
const isPost = (one: Warrior | Standing): one is Standing => 'owner' in one;
const isWinner = (player: Player) => throneOf(player.realm).uid === player.id;

function claimDay(player: Player): void {
  // Nothing is given unless the reward waits. The mark changes before the goods are handed over,
  // so a repeated request finds CLAIMED and stops here. The lapse `sectWar` claims through this
  // method too.
  if (own(player).day !== DayReward.WAITS) return;
  own(player).day = DayReward.CLAIMED;
  give(player, goodsOf(Preview.DAY), { show: true });
  tellBoxes(player);
}

function worship(player: Player): void {
  // One bow a day, until `newDay` clears the mark, and none while `isOn` holds for the player.
  if (!isGrown(player) || own(player).worshipped || isOn(player)) return;
  own(player).worshipped = 1;
  const throne = throneOf(player.realm);
  // The count rises before the reward is worked out, so the bow itself counts: with 3 bows so far,
  // this one makes 4 and gives 250 * 4 = 1000 experience.
  throne.admired++;
  give(player, { tid: StaticData.TID_EXP_ID, count: LESSON * throne.admired });
  // The count belongs to the whole realm, so everyone online there is told, not just the one who
  // bowed.
  for (const one of player.game.players.online(player.realm.id)) {
    tellReign(one);
    // Whoever is bowed to is stronger for it.
    if (isWinner(one)) tellAttributes(one);
  }
}

/** Players may take another name after the war. */
const nameOf = (player: Player, { uid, name }: Fighter) => personOf(player, uid)?.name ?? name;

function ranking(player: Player): Ranking {
  const { fighters } = throneOf(player.realm);
  // The place is sought among all fighters, not just the 50 listed, so a player can be told place
  // 57 without being in the list. Whoever did not fight gets -1 + 1 = 0, and with it a score of 0.
  const place = fighters.findIndex(({ uid }) => uid === player.id) + 1;
  // Ranks come from the position in `fighters`, so that list has to be in order of score already.
  const list = fighters
    .slice(0, PLACES)
    .map((one, index) => ({ ...one, name: nameOf(player, one), rank: index + 1 }));
  return { list, place, score: fighters[place - 1]?.score ?? 0 };
}

/** Each sect under the name of its best fighter. */
function sectRanking(player: Player): Ranking {
  const { fighters, fid: winner } = throneOf(player.realm);
  // Every sect gets a row, even one that nobody fought for: it then has uid 0, no name and a score
  // of 0.
  const sects = StaticData.MARTIALART_LIST.map((fid) => {
    const members = fighters.filter((one) => one.fid === fid);
    const score = members.reduce((sum, one) => sum + one.score, 0);
    // `filter` keeps the order, so the first member is the best one as long as `fighters` is
    // sorted by score.
    const [best] = members;
    const name = best ? nameOf(player, best) : '';
    return { uid: best?.uid ?? 0, name, fid, score, p1: fid === winner ? 1 : 0 };
  });
  // The sect that holds the throne comes first whatever its score; the others follow by their
  // sums. With 300 for the holder and 500 for another, the holder still has rank 1.
  const list = sects
    .sort((a, b) => b.p1 - a.p1 || b.score - a.score)
    .map((one, index) => ({ ...one, rank: index + 1 }));
  const place = list.findIndex(({ fid }) => fid === sectOf(player)) + 1;
  return { list, place, score: list[place - 1]?.score ?? 0 };
}

const war = defineWorld({
  windows,
  /** `harry:1` opens the first war of the day now. */
  powers: { harry: ({ game }, hour) => game.calendar.openNow(windowNames[whole(Number(hour), 1, 5) - 1]) },
  screenData: { HarryFrame: tellReign },
  login: {
    counters(player) {
      if (own(player).war) tellBoxes(player);
      player.send(Tell.scoreData, { tsc: own(player).score });
    },
  },
  lapses: { sectWar: { name: 'harry_entry', claim: claimDay } },
  newDay(player) {
    // Both marks are cleared before the player is told, so that the message already shows the new
    // day.
    Object.assign(own(player), { day: DayReward.NONE, worshipped: 0 });
    tellReign(player);
  },
  rankings: { [RankType.harry_uscore]: ranking, [RankType.harry_fscore]: sectRanking },

  requests: {
    [Ask.getScoreBox]: (player, _nothing, score) => claimBox(player, whole(score, 1)),
    [Ask.getDay]: claimDay,
    [AskThrone.sendWorship]: worship,
  },

  attributes(player): Record<string, number> {
    // The bonus grows with the bows before the throne, and only its winner has it. No bonus yields
    // an empty record, not zeros.
    const given = isWinner(player) ? honourOf(throneOf(player.realm).admired) : 0;
    if (!given) return {};
    const sum = { hp: given, atk: given, atkmax: given };
    return { ...sum, cap: getCap({ tid: 0, ...sum }) };
  },
  experience: (player) => (isWinner(player) ? lessonsOf(gradeOfWinner(player)) : 0),

  wars: {
    [SceneType.SECT_BATTLE]: {
      shared: true,
      sides: 2,
      sideOf: (player) => sideOf(player, sectOf(player)),
      sideOfMadeUp: (one, player) => sideOf(player, sectOfFolk(one)),
      crowd: CROWD,
      shelter: SHELTER,
      // An undefined refusal lets the player in. A missing sect is named before a war that isn't
      // on.
      refusal: (player) => (!sectOf(player) ? 'harry13' : isOn(player) ? undefined : 'harry14'),
      waits: () => GATHERING,
      goesOn: true,
      lasts: () => LASTS,
      posts,
      isExposed: (war, post) => isExposed(post, war.posts),
      revival,
      came: welcome,
      struck: (_war, by, at) => {
        if (isPost(at)) earn(by, 'blow');
      },
      // `by` may be missing, and then nobody earns the kill, but the helpers are still rewarded.
      fell: (war, _victim, by, helpers) => {
        if (by) {
          earn(by, 'kill');
          cheer(war, by);
        }
        for (const helper of helpers) earn(helper, 'help');
      },
      taken,
      second: (war) => {
        // The start is announced only in the first second after the opening, whereas the scores go
        // out on each call.
        if (war.now - war.opensAt <= 1) war.tell(Tell.harryBattleStart, undefined);
        tellScores(war);
      },
      over: (war) => {
        const [{ realm }] = war.fighters;
        finish(war, throneOf(realm).fid);
      },
    },
  },
});

/**
 * There are more sects than sides: the holder of the throne defends alone, and all others attack
 * together. Made-up fighters are placed by the same rule, with the player's realm deciding.
 */
const sideOf = ({ realm }: Player, sect: number) =>
  sect === throneOf(realm).fid ? Side.DEFEND : Side.ATTACK;

export default defineWorld(joinWorlds(behindGate(isGrown, tellReign), war));
