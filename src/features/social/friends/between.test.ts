/*
 * Checks how the deeds of one player reach another: as a tip at once, without being taken for an
 * answer to his own request, and later if he was away. `game` runs the player's own client and
 * `friend` is a second player in the same family, who acts through `does`. Messages need time to
 * travel, so the tests move it on with `game.advance` before they look at what came of a step.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { WORD } from '#core/common/word';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { wed } from '#features/couple/core/sample/couples';
import { give } from '#server/core/bag';
import { leaveWord } from '#server/core/word';
import type { Friend } from '#test/Friend';
import { startGame, type TestGame } from '#test/startGame';
import { ImmortalMsgProxy } from '../../companions/core/ImmortalMsgProxy.ts';
import { CpArenaMsgProxy } from '../../couple/arena/CpArenaMsgProxy.ts';
import { Op } from '../../couple/arena/rules.ts';
import { FamilyMsgProxy } from '../../family/state/FamilyMsgProxy.ts';
import { Office } from '../../family/state/protocol.ts';
import { admit, familyOf, leaderOf } from '../../family/state/sample/families.ts';
import { cards } from '../../festivals/blessings/sample/goods.ts';

const { WEAPON_SKIN, MOUNT, MAGIC_PRACTICE_STAGE } = MasterType;
const STAGE = 4;

let game: TestGame;
let friend: Friend;

beforeEach(async () => {
  // Otherwise the spy on the tips would live on into the next case, with the calls it has already
  // counted.
  vi.restoreAllMocks();
  const start = { day: 13, vip: 5, godScript: 8, cpArena: 1 };
  // Far enough to lead in some rankings.
  game = await startGame({ startAs: { ...start, chapter: 400, family: 1 } });
  friend = await game.friend({ ...start, chapter: 100, family: 0 }, 'SuLing');
  // The gift of a card and the test of offices need both players in one family, with the friend as
  // a plain member.
  admit(game.player, familyOf(game.player)!, friend.player.id, Office.MEMBER);
});

/** Worships the player, wherever he stands in the rankings of a line. */
async function worship(master: number, rank: string): Promise<void> {
  // The ranking has to arrive before `rankDic` can be read, hence the wait after it.
  ImmortalMsgProxy.getNineRankArgs(rank);
  await game.advance(100);
  const ranks = Object.entries(App.skinManager.rankDic(master));
  const places = ranks.flatMap(([part, owners = []]) => owners.map((owner) => ({ part, owner })));
  const own = places.filter(({ owner }) => Number(owner.uid) === game.player.id);
  // The player may stand in several parts, and his best place is taken: of ranks 3 and 1 it is 1.
  // If he stood in none, the test would fail here, on taking `undefined` apart.
  const { part, owner } = own.sort((a, b) => a.owner.rank - b.owner.rank)[0];
  friend.does(() => App.skinManager.sendWorshipInfo(master, Number(part), owner.uid, owner.rank));
}

/** Gives a card that the player has asked his family for. */
async function giveCard(card: number): Promise<void> {
  // The player's wish has to be known before the friend can answer it, and the friend needs a card
  // of his own to give away.
  App.socket.sendArgs(Outgoing.FamilyMsgProxy.message31035, card);
  await game.advance(100);
  give(friend.player, { tid: card, count: 1 });
  friend.does(() => FunnyMsgProxy.sendGoodsToOther(1, friend.player.id, game.player.id, { [card]: 1 }));
}

it.each<[string, () => unknown]>([
  ['worships an immortal', () => worship(WEAPON_SKIN, RankType.nine_super_weap_rank)],
  ['worships a mount', () => worship(MOUNT, RankType.ten_war_ride_rank)],
  [
    'worships the practice',
    () => {
      // Only the first of a stage can be worshipped.
      const practice = { stageInfo: {} as Record<number, { g: Record<string, number> }> };
      const { g } = game.player.slice('magicPractice', () => practice).stageInfo[STAGE];
      for (const layer of Object.keys(g)) g[layer] = 99;
      friend.does(() => App.skinManager.sendWorshipInfo(MAGIC_PRACTICE_STAGE, STAGE, game.player.id, 1));
    },
  ],
  ['gives a card of blessings', () => giveCard(cards[0])],
  [
    'enters the arena of couples',
    () => {
      // The arena is for couples, so the two have to be wed before the friend enters.
      wed(friend.player, game.player.id);
      friend.does(() => CpArenaMsgProxy.sendCpArenaOp(Op.ENTER));
    },
  ],
])('tells the player at once who %s', async (_what, act) => {
  const tips = vi.spyOn(App.msgtip, 'show');
  await act();
  await game.advance(300);
  // The arguments of all calls are laid into one list, so it doesn't matter which call brought the
  // text or in which place it stood.
  expect(tips.mock.calls.flat()).toContainEqual(expect.stringMatching(/^SuLing has /));
});

it('takes what others do for no answer to what the player has asked for', async () => {
  const owner = { disposed: false };
  // Nothing in this test raises an event of this name, so the waiting can't end by the awaited
  // answer.
  sendOnce(owner, () => {}, 'an answer');
  leaveWord(game.player, 'mines_taken', 'SuLing');
  await game.advance(100);
  expect(isWaiting(owner)).toBe(true);
  // Only its leader raises a family.
  FamilyMsgProxy.sendRaiseFamily();
  await game.advance(100);
  // What comes back for the player's own request ends the waiting, though the word about another
  // player before it did not.
  expect(isWaiting(owner)).toBe(false);
});

it('tells whoever was away what others have done meanwhile, one thing after the other', async () => {
  const own = familyOf(game.player)!;
  // The present leader steps down before the player takes over; with two leaders in the list
  // `leaderOf` might find the player himself.
  own.offices[leaderOf(own)] = Office.MEMBER;
  own.offices[game.player.id] = Office.LEADER;
  friend.leave();
  // Emptied after the friend has left, so that only what reaches him from then on is counted.
  friend.heard.length = 0;
  FamilyMsgProxy.sendOffice(friend.player.id, Office.LEADER);
  await game.advance(100);
  // The request above has made the friend the leader. The offices are turned round again so that
  // the player may expel him.
  own.offices[game.player.id] = Office.LEADER;
  own.offices[friend.player.id] = Office.MEMBER;
  FamilyMsgProxy.sendExpel(friend.player.id);
  await game.advance(100);
  wed(game.player, friend.player.id);
  friend.enter();
  // What is heard is a pair of an id and a body. For WORD the body is a list, and its first entry
  // names the news.
  const told = () => friend.heard.filter(([id]) => id === WORD).map(([, word]) => (word as string[])[0]);
  await game.advance(4000);
  // Three things have happened by now, but only the oldest may have been told. The next step has
  // to bring exactly one more.
  expect(told()).toEqual(['family_leads']);
  await game.advance(4000);
  expect(told()).toEqual(['family_leads', 'family_expelled']);
  await game.advance(4000);
  expect(told().at(-1)).toBe('couple_wed');
});
