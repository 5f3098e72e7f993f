/*
 * Plays the couple wall through a running game: notes, proposals by name, the wall of all servers,
 * weddings and divorce. The tests act by pressing buttons, by `CpMsgProxy` or by calling the
 * world's handlers, and move the game's clock on with `advance`. They then compare tips, labels
 * and `App.cp` on the player's side with `marriage` on the server's side. Tips are collected from
 * the moment `listen` is called, so it has to run before the action whose tips matter.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { company } from '#core/chat/sample/people';
import { WORD } from '#core/common/word';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { mailBook } from '#server/core/mailBook';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { Alert } from '#widgets/dialogs/Alert';
import { CpMsgProxy } from '../core/CpMsgProxy.ts';
import { Proposal, Wall } from '../core/protocol.ts';
import { marriage, part, suitorsOf, wed } from '../core/sample/couples.ts';
import { isWallOpen } from './rules.ts';

/**
 * Replaces `App.msgtip.show`, so tips land in the returned array and not on the screen. The array
 * goes on filling after the return, which lets a test compare it at the very end.
 */
function listen(): string[] {
  const tips: string[] = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  return tips;
}
const texts = (...keys: TextKey[]) => keys.map((key) => Language.getString(key));

/**
 * Waits until `noteList` is there, then 300 ms more. Asking for the page also starts the 40
 * seconds of `court`, which tests that wait long must reckon with.
 */
async function openWall(game: TestGame, ...tab: unknown[]): Promise<TabFrame> {
  const frame = await game.open(UIConst.CP_WALLFRAME, ...tab);
  await game.until(() => findPart(game.stage, 'noteList'), 'the wall');
  await game.advance(300);
  return frame as unknown as TabFrame;
}

it('hangs a note on the wall, for which somebody asks within a minute, while it waits for friends', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const tips = listen();
  await openWall(game);
  await game.press('postBtn');
  expect([tips, game.textOf('noteList.0.nameLab')]).toEqual([texts('Cp9'), game.player.name]);
  // 30 seconds are past the 25 after which the best match answers a note, but short of the 40 of
  // `court`. So the one proposal found here is due to the note.
  await game.advance(30_000);
  const [{ uid }] = App.cp.proposals;
  // The proposal has taken row 0 and moved the player's own note down to row 1, where it stays
  // until the wedding.
  expect([App.cp.isMarried, game.textOf('noteList.1.nameLab')]).toEqual([false, game.player.name]);
  await game.press('noteList.0.acceptBtn');
  // `wooer` is 1 for whoever asked and 2 for whoever was asked; here the player said yes.
  expect([App.cp.wooer, marriage(game.player).partner]).toEqual([2, uid]);
  await game.until(() => App.ui.getUIById(UIConst.CPFRAME), 'the hub');
});

it('tells suitors who come too late, and lets them ask somebody else on the same day', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const women = [
    await game.friend({ chapter: 60 }, 'EveningBell'),
    await game.friend({ chapter: 60 }, 'Reed'),
  ];
  for (const one of women) one.does(() => CpMsgProxy.sendSeek(game.player.name));
  await game.advance(200);
  await openWall(game);
  // Row 0 holds the proposal that came first, EveningBell's. The wedding runs `endProposals`,
  // which sends word to Reed.
  await game.press('noteList.0.acceptBtn');
  const [, late] = women;
  expect([App.cp.partnerName, late.told(WORD)]).toEqual(['EveningBell', ['wall_too_late', game.player.name]]);
  game.world.game.createRole(1, 'Cedar', 1, { chapter: 60 });
  late.does(() => CpMsgProxy.sendSeek('Cedar'));
  // Reed has already asked once today, which would give `TODAY`. `endProposals` has set her
  // `soughtOn` back to 0, so the second request goes out.
  expect(late.told(Incoming.CpMsgProxy.resultPropose)).toEqual({ res: Proposal.SENT });
});

it('keeps away whoever is blocked, and writes to whoever is left while away', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const other = await game.friend({ chapter: 60 }, 'EveningBell');
  other.does(() => ChatMsgProxy.sendAddBlackList({ uid: game.player.id, name: '' }));
  const tips = listen();
  // `seekResult` finds that the other one has blocked the player and answers `IMPOSSIBLE`, shown
  // as CP61. Her list of proposals stays empty.
  CpMsgProxy.sendSeek('EveningBell');
  await game.advance(100);
  expect([tips, other.told<{ data: [] }>(Incoming.CpMsgProxy.updataWallInfo)?.data]).toEqual([
    texts('CP61'),
    [],
  ]);
  // `wed` is called directly, so the block doesn't matter. She leaves before the parting, and so
  // the news has to be found in her mail.
  wed(game.player, other.player.id);
  other.leave();
  part(game.player);
  expect(mailBook(other.player).mails.at(-1)?.params).toEqual([game.player.name]);
});

it('marries whoever answers a note, once he is sure', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const tips = listen();
  await openWall(game);
  const name = game.textOf('noteList.0.nameLab');
  await game.press('noteList.0.answerBtn');
  expect(App.cp.isMarried).toBe(false);
  // The tap on `answerBtn` merely opens the question; the request goes out with the yes.
  game.tap(Alert.instance.yesBtn);
  await game.advance(200);
  // The player took the first step, yet his `wooer` is 2: `answerNote` treats the writer of the
  // note as the one who asked.
  expect([App.cp.partnerName, App.cp.wooer, tips]).toEqual([name, 2, texts('CP41')]);
});

it('lets two roles find each other by name: one asks, and the other says no or yes', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const other = game.world.game.createRole(1, 'Evening Bell', 2, { chapter: 60 });
  const third = game.world.game.createRole(1, 'Morning Bell', 2, { chapter: 60 });
  const tips = listen();
  const { requests } = (await import('./world.ts')).default;
  // Calls the handler with `from` as the sender. It ignores the three nulls; the name comes after
  // them.
  const ask = (from: typeof other, name: string) =>
    requests?.[Outgoing.CpMsgProxy.sendSeek](from, null, null, null, name);
  // `findByName` compares in lower case, so the name in capitals still finds the player.
  for (const from of [other, third]) ask(from, game.player.name.toUpperCase());
  await game.advance(200);
  expect(App.cp.proposals.map(({ name }) => name)).toEqual(['Evening Bell', 'Morning Bell']);
  await openWall(game);
  await game.press('noteList.0.refuseBtn');
  expect([App.cp.proposals.length, App.cp.isMarried]).toEqual([1, false]);
  await game.press('noteList.0.acceptBtn');
  expect([App.cp.partnerName, App.cp.wooer, marriage(third).wooer]).toEqual(['Morning Bell', 2, 1]);
  // Had the other one said yes in the same moment, this one would have come too late for his own wedding.
  requests?.[Outgoing.CpMsgProxy.sendWallReply](game.player, third.id, 1);
  await game.advance(200);
  // The second CP41 comes from `isWed`. The wedding has emptied the proposals, so without that
  // check the late yes would be answered with `WITHDRAWN`.
  expect([tips, App.cp.proposals]).toEqual([texts('CP41', 'CP41'), []]);
});

it('finds made-up players by name, too, one a day', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const tips = listen();
  const [, second, third] = suitorsOf(game.player);
  const stranger = company(game.player.realm).find(({ sex }) => sex === game.player.sex)!;
  for (const name of ['', stranger.name, second.name, second.name, third.name]) {
    CpMsgProxy.sendSeek(name);
    await game.advance(50);
  }
  // In order: the empty name, a stranger of the same sex, a suitor who is asked, the same one
  // again, and another on the same day. The stranger doesn't use up the day, as `seek` notes it
  // down for `SENT` alone.
  expect(tips).toEqual(texts('Cp109', 'CP61', 'Cp110', 'Cp111', 'Cp108'));
  // The suitor says yes after 12 seconds. This time the player has asked, hence `wooer` 1.
  await game.advance(15_000);
  expect([App.cp.partnerName, App.cp.wooer]).toEqual([second.name, 1]);
});

it('opens the wall of all servers by the hour, to whoever is far enough', async () => {
  // Both ends belong to the opening hours: 600 is ten past midnight, 85,800 is ten to midnight.
  expect([599, 600, 85_800, 85_801].map(isWallOpen)).toEqual([false, true, true, false]);
  const game = await startGame({ startAs: { chapter: 60, vip: 3 } });
  const tips = listen();
  const hour = vi.spyOn(DateUtil, 'getAmTime').mockReturnValue(599);
  const frame = await openWall(game);
  expect(frame.tabIndex).toBe(1);
  await game.press('crossCpWallBtn');
  hour.mockReturnValue(600);
  await game.press('crossCpWallBtn');
  // The press at 599 fails for the hour, the one at 600 for the grade. Both leave the tab at 1.
  expect([tips, frame.tabIndex]).toEqual([texts('cp112', 'Cp105'), 1]);
  App.playerVo.grade = 365;
  await game.press('crossCpWallBtn');
  expect(frame.tabIndex).toBe(0);
});

it('names the price of a divorce to each of the two, and lets nobody leave who lacks it', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const tips = listen();
  const other = game.world.game.createRole(1, 'Evening Bell', 2, { chapter: 60 });
  wed(other, game.player.id);
  await game.until(() => App.ui.getUIById(UIConst.CPFRAME), 'the hub');
  // One less than the price of 555, so that the first try fails by the smallest margin and the
  // second, with exactly 555, succeeds.
  await game.hold(StaticData.TID_POINT_ID, 554);
  await game.press('divorceBtn');
  await game.until(() => findPart(game.stage, 'descLab1'), 'the price');
  expect([game.textOf('descLab2'), game.textOf('descLab3')]).toEqual([
    Language.getString('CP50', 100),
    Language.getString('CP47', 555),
  ]);
  const leave = async () => {
    await game.press('divorceBtn');
    game.tap(Alert.instance.yesBtn);
    await game.advance(200);
  };
  await leave();
  expect([tips, App.cp.isMarried]).toEqual([texts('CP57'), true]);
  await game.hold(StaticData.TID_POINT_ID, 555);
  await leave();
  expect([App.cp.isMarried, marriage(other).partner]).toEqual([false, 0]);
});

it('shows a note that somebody else hangs up while it is read', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const friend = await game.friend({}, 'Reed');
  await openWall(game);
  friend.does(() => CpMsgProxy.sendWallPost(Wall.SERVER, 'Who drinks tea?'));
  // `post` sends the page to the writer alone, so the open wall has to ask again by itself within
  // these 16 seconds. Notes of real roles stand before made-up ones, which puts Reed in row 0.
  await game.advance(16_000);
  expect(game.textOf('noteList.0.nameLab')).toBe('Reed');
});
