import { afterEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { clock, page as tab } from '#engine';
import { CpMsgProxy } from '#features/couple/core/CpMsgProxy';
import { wed } from '#features/couple/core/sample/couples';
import { FamilyMsgProxy } from '#features/family/state/FamilyMsgProxy';
import { Office } from '#features/family/state/protocol';
import { admit, contribute, familyOf, leaderOf } from '#features/family/state/sample/families';
import { ApprenticeshipMsgProxy } from '#features/mentoring/ApprenticeshipMsgProxy';
import { Op } from '#features/mentoring/protocol';
import { join, self } from '#features/mentoring/sample/school';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import type { Friend } from '../Friend.ts';
import { startGame, type TestGame } from '../startGame.ts';
import { differences, lookAt, some } from './facts.ts';
import { enter, viewer, wantedPages } from './pages.ts';

const NOON = Date.UTC(2024, 0, 1, 4);
/** Pages that count down, and those that name others each time. */
const CHANGING = ['WxFirstSharePopUi', 'FriendRecommendView', 'GoldRatFrame'];
/** Rankings, and whom one could challenge, may be five minutes old, with the names of that time. */
const OTHERS = /^(\w*Rank(Row|Item)|TaskLeaderView\.rankLab|\w*ProvokeItem\.name)/;
/** What tasks count. Money is told by the platform, and standing by itself. */
const DEEDS = Object.values(Deed).filter((kind) => kind !== Deed.CHARGE && kind !== Deed.RISE);
/** Milliseconds after which everybody has been told of what adds up. */
const TOLD = 7000;
const RENAME = 1;

const MUCH = 'does much';
/** He has asked the friend's family to take him. */
const STRANGER = 'takes him into the family';

/** What a partner does who leads the player's family, and learns from him. */
const acts: Record<string, (friend: Friend, uid: number) => void> = {
  [MUCH]: (friend) => {
    const { player } = friend;
    contribute(player, 300);
    for (const kind of DEEDS) deed(player, kind, 300);
    friend.does(() => ApprenticeshipMsgProxy.sendTeacherPupil(Op.OFFER_TEA));
  },
  'takes another name': (friend) => {
    give(friend.player, { tid: StaticData.TID_RENAME_CARD, count: 1 });
    friend.send(Outgoing.CommonMsgProxy.reNameAndSex, RENAME, 'NewMoon');
  },
  'breaks with him': (friend, uid) => {
    friend.does(() => CpMsgProxy.sendDivorce());
    friend.does(() => FamilyMsgProxy.sendExpel(uid));
    friend.does(() => ApprenticeshipMsgProxy.sendTeacherPupil(Op.PART, uid));
  },
  [STRANGER]: (friend, uid) => friend.does(() => FamilyMsgProxy.sendAgree(uid)),
};

const pages = wantedPages().filter(({ name }) => !CHANGING.includes(name));
/** A few pages are asked one thing each, those that were named all of them. */
const isNamed = !!process.env.PAGES;
const cases = pages.flatMap(({ name }, index) =>
  Object.keys(acts).flatMap((act, turn) =>
    isNamed || turn === index % Object.keys(acts).length ? [[name, act] as const] : [],
  ),
);
afterEach(() => vi.restoreAllMocks());

function stay(): void {
  vi.spyOn(App.scene, 'enter').mockReturnValue();
  vi.spyOn(tab, 'reload').mockReturnValue();
}

async function meet(game: TestGame, isStranger: boolean): Promise<Friend> {
  if (isStranger) {
    const friend = await game.friend({ family: Office.LEADER });
    familyOf(friend.player)!.requests[game.player.id] = game.world.game.clock.second();
    return friend;
  }
  const friend = await game.friend({ family: 0 });
  const family = familyOf(game.player);
  if (family) {
    family.offices[leaderOf(family)] = Office.MEMBER;
    admit(game.player, family, friend.player.id, Office.LEADER);
  }
  wed(game.player, friend.player.id);
  join(self(game.player), self(friend.player));
  return friend;
}

/** What a friend does while a page is open stands there at once, and not only after a reload. */
it.each(cases)('%s shows at once when a friend %s', async (name, act) => {
  clock.setDate(NOON);
  const isStranger = act === STRANGER;
  const game = await startGame({ startAs: { ...viewer, family: isStranger ? 0 : Office.DEPUTY } });
  const friend = await meet(game, isStranger);
  // The wedding leads to the hub of couples.
  await game.advance(2500);
  stay();
  const open = await enter(game, name);
  if (!open) return;
  acts[act](friend, game.player.id);
  await game.advance(TOLD);
  if (!open.stage) return;
  game.stage.layoutNow();
  const live = lookAt(open);

  vi.restoreAllMocks();
  const again = await startGame({ reload: game });
  await again.advance(500);
  stay();
  const anew = await enter(again, name);
  if (!anew) return;
  const { old, missing } = differences(live, anew);
  // Who leads a ranking, and how far ahead, may be as old, and a friend overtakes many.
  if (act === MUCH && [...old, ...missing].some((fact) => fact.startsWith('RankBoard'))) return;
  const news = [old, missing].map((facts) => facts.filter((fact) => !OTHERS.test(fact)));
  const complaint = `still says ${some(news[0])} ## after a reload ${some(news[1])}`;
  expect(news.flat().length ? complaint : undefined).toBeUndefined();
});
