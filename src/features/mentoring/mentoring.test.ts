/*
 * Plays mentoring from both ends: the client is reached through App and the screens, the server
 * through mentorship and the game's world. Tests press buttons or send requests with ask, let time
 * pass with advance, and then compare what the client was told with what the server keeps. A value
 * written straight into the server's records is not known to the client until a message brings it,
 * so such a change is followed by a request or by a message the test delivers itself. The last
 * test does without a client and drives a GameServer alone.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { company } from '#core/chat/sample/people';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Group } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { GameServer } from '#server/GameServer';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { ApprenticeshipMsgProxy } from './ApprenticeshipMsgProxy.ts';
import type { Member } from './ApprenticeVo.ts';
import { Op } from './protocol.ts';
import { mentorship } from './sample/school.ts';

const In = Incoming.ApprenticeshipMsgProxy;
/**
 * The first field of what the client sends, and also what world.game.answer needs to act for a
 * pupil who has no screen of his own.
 */
const ASK = Outgoing.ApprenticeshipMsgProxy.sendTeacherPupil;
const { sendTeacherPupil: ask } = ApprenticeshipMsgProxy;

const relation = () => App.apprentice.apprenticeVo;
/**
 * The returned array is the spy's own list of calls, so it goes on growing: said.at(-1) is the
 * latest tip at the moment it is read.
 */
const tips = () => vi.spyOn(App.msgtip, 'show').mockReturnValue(undefined as never).mock.calls;

/** What stands on the buttons that can be seen, by their names. */
const there = (game: TestGame, ...names: string[]) => names.filter((name) => findPart(game.stage, name));

it('reads who belongs to whom, and keeps the lists of the wall as screens hold them', async () => {
  const game = await startGame();
  // The own id decides the position: a teacher with id 7 makes the player a mentor (1), one with
  // id 8 makes him a pupil (2). The message below sends '7' as text, so ids must match across both
  // types.
  App.playerVo.uid = 7;
  const { wallInfo } = App.apprentice;
  const events: string[] = [];
  for (const event of [
    GEvent.APPRENTICE_SHIP_OFFER_TEA,
    GEvent.APPRENTICE_SHIP_TEA,
    GEvent.APPRENTICE_SHIP_WALL,
  ])
    DispatcherManager.addListener(event, () => events.push(event));
  // Out of order on purpose of the check below: pupil 2 came at 20 and pupil 3 at 30, so the lists
  // must come out as 2, 3.
  const studylist = [
    { userid: 3, entrancetime: 30 },
    { userid: 2, entrancetime: 20 },
  ];
  game.receive(In.apprenticeShipInfo, { myteacherinfo: { userid: '7' }, studylist });
  expect([relation().position, relation().studentlist.map(({ userid }) => userid)]).toEqual([1, [2, 3]]);
  expect(relation().studylist[0].userid).toBe(2);
  game.receive(In.apprenticeShipInfo, { myteacherinfo: { userid: 8 } });
  expect([relation().position, App.apprentice.isOpenTask()]).toEqual([2, true]);
  relation().teatimes = 1;
  game.receive(In.apprenticeShipOfferTea, 0);
  expect(relation().teatimes).toBe(0);

  // Screens may hold on to this array. A page is filled into the same one, while a single entry
  // from apprenticeShipWall puts a new array in its place and leaves the old one with its two
  // entries.
  const { infoList } = wallInfo;
  game.receive(In.sendtime, { infolist: [{ uid: 1 }, { uid: 2 }], page: 2, totalpage: 3, sendtime: 9 });
  expect([wallInfo.infoList === infoList, wallInfo]).toMatchObject([
    true,
    { page: 2, totlePage: 3, state: 1 },
  ]);
  game.receive(In.apprenticeShipWall, { uid: 5 });
  expect([wallInfo.infoList, infoList.length, wallInfo.state]).toEqual([[{ uid: 5 }], 2, 2]);
  // The two apprenticeShipInfo messages raise none of the three events listened for; only the tea
  // and the two wall messages do.
  expect(events).toEqual([
    GEvent.APPRENTICE_SHIP_OFFER_TEA,
    GEvent.APPRENTICE_SHIP_WALL,
    GEvent.APPRENTICE_SHIP_WALL,
  ]);
});

// Bit 0 of state stands for the first stage. With 700 learnt and 0b101 taken, the second stage is
// still open, so the target falls back to 300 although a later one is claimed. Once all four are
// taken, the target stays at the last, 1000, and nothing waits.
it.each<[string, Partial<Member>, target: number, waits: boolean]>([
  ['nothing learnt', {}, 100, false],
  ['the first stage', { ds: 120 }, 100, true],
  ['two stages, the first one claimed', { ds: 300, state: 0b1 }, 300, true],
  ['a gap behind a claimed one', { ds: 700, state: 0b101 }, 300, true],
  ['all claimed', { ds: 1000, state: 0b1111 }, 1000, false],
])('rewards the mentor of a pupil with %s', async (_, pupil, target, waits) => {
  await startGame();
  expect(App.apprentice.stagesFor(pupil).next?.need).toBe(target);
  expect(RedPointUtils.checkTeacherScorePoint(pupil)).toBe(waits);
});

it('searches by name, with or without the server before it', async () => {
  const game = await startGame({ startAs: { chapter: 60, vip: 6 } });
  const said = tips();
  await game.open('ApprenticeShipWallView');
  const other = company(game.player.realm).find(({ vip }) => vip === 7);
  const search = async (name: string) => {
    // The field is there only after the search has been opened, and a refused search leaves it
    // open, so the button is pressed just when needed.
    if (!findPart(game.stage, 'nameInput')) await game.press('seekBtn');
    const input = await game.until(() => findPart(game.stage, 'nameInput'), 'the search');
    Object.assign(input, { text: name });
    await game.press('confirmBtn');
    return game.sent.length;
  };
  // A blank name sends nothing and shows one tip. The search is awaited first, so the length is
  // read after the tip has come.
  expect([await search(' '), said.length]).toEqual([0, 1]);
  // Both spellings must arrive as the same full name: spaces around it are cut, and a missing S1.
  // is put before it.
  for (const typed of [` S1.${other?.name} `, `${other?.name}`]) {
    // The first round ends on its result, which has to be left before the second search can start.
    if (findPart(game.stage, 'backBtn')) await game.press('backBtn');
    await game.advance(200);
    expect(await search(typed)).toBe(1);
    expect(game.sent[0].slice(-1)).toEqual([`S1.${other?.name}`]);
  }
  expect(there(game, 'confirmBtn', 'backBtn')).toEqual(['backBtn']);
  expect(game.textOf('wallScroller.viewport.0.nameLab')).toBe(other?.name);
});

it('takes a newcomer from the wall to a mentor, through the lessons of a day, and keeps what he has learnt', async () => {
  const game = await startGame({ startAs: { chapter: 60, vip: 3 } });
  const said = tips();
  await game.open(UIConst.APPRENTICE_SHIP);
  expect(RedPointUtils.checkApprenticePoint()).toBe(true);
  await game.press('teacherBtn');
  // Grade 3 is too low to teach, and the tip names the grade that is needed.
  expect(said.at(-1)?.[0]).toContain('VIP 5');
  await game.press('searchBtn');
  await game.until(() => findPart(game.stage, 'answerBtn'), 'somebody on the wall');
  await game.press('answerBtn');
  expect(relation().position).toBe(2);
  // The wall is no place for pupils.
  await game.until(() => findPart(game.stage, 'offerBtn'), 'the tea');

  // Places beyond the mentor's VIP grade stay shut, and a pupil invites nobody.
  const open = (App.apprentice.unlockConfig ?? []).filter(
    (need) => need <= (relation().myteacherinfo?.vip ?? 0),
  );
  // Six seats are drawn whatever the mentor's grade. If his grade opens four of them, two must
  // show a lock.
  const locks = [0, 1, 2, 3, 4, 5].filter((seat) => findPart(game.stage, `studentList.${seat}.lockImg`));
  expect(locks).toHaveLength(6 - open.length);
  await game.press('studentList.5');
  expect(there(game, 'releaseBtn')).toEqual([]);

  await game.press('offerBtn');
  expect(game.sent).toEqual([[ASK, Op.OFFER_TEA, App.playerVo.uid, null, null, null]]);
  // The second press sends nothing, because the one cup of the day is already counted in teatimes.
  // The sent list covers the latest press alone, hence the empty array.
  await game.press('offerBtn');
  expect([game.sent, relation().teatimes]).toEqual([[], 1]);

  await game.press('ApprenticeShipTaskViewBtn');
  await game.until(() => findPart(game.stage, 'taskList'), 'the lessons');
  await game.advance(200);
  // The last box stands at the end of the bar.
  const boxes = (game.part('stepBar.boxGroup') as Group).children;
  expect(boxes.at(-1)?.x).toBe(444 - 60);
  await game.press('taskList.0.actionBtn');
  expect(relation().ds).toBe(20);
  // Some tasks can be done twice a day, and no more by a change of mentors.
  deed(game.player, Deed.BOSS, 3);
  await game.advance(100);
  await game.press('taskList.0.actionBtn');
  ask(Op.PART);
  await game.advance(100);
  // Parting ends the position but not the growth: the 20 from before and 15 more since the boss
  // deeds make 35.
  expect([relation().position, relation().ds, RedPointUtils.checkApprenticePoint()]).toEqual([0, 35, false]);
  // Joining a second mentor on the same day calls beginLessons, which returns early because
  // lessonsOf is already today. The tasks done therefore stay counted, and the deeds below can
  // complete only what is left of the day.
  ask(Op.ANSWER, company(game.player.realm).find(({ vip }) => vip > 5)?.id);
  await game.advance(100);
  expect([relation().position, relation().taskfinishmap]).toEqual([2, { 263: 1, 2: 1 }]);
  deed(game.player, Deed.BOSS, 9);
  await game.advance(100);
  const waiting = App.task.apprenticeTaskList.filter((task) => task.taskOver && !task.isComp);
  expect(waiting).toHaveLength(1);
});

it('pays the mentor once for each stage of a pupil, and for what was left over when he sets out', async () => {
  const game = await startGame({ startAs: { chapter: 60, vip: 6 } });
  const { world } = game;
  // A played role without a client. His notice is written straight into the record, so that he
  // stands on the wall and can be answered.
  const pupil = world.game.createRole(1, 'Evening Bell', 2, { chapter: 60, vip: 1 });
  mentorship(pupil).notice = { words: 'Teach me', teaches: false, time: 0 };
  ask(Op.ANSWER, pupil.id);
  await game.advance(100);
  expect([relation().position, relation().studscorelist]).toMatchObject([
    1,
    [{ name: 'Evening Bell', ds: 0 }],
  ]);

  // Enough for the stages at 100 and 300, but not for the fourth, so the request for stage 4 must
  // leave the mask at 0.
  mentorship(pupil).growth = 350;
  ask(Op.TEACHER_STAGE, pupil.id, null, 4);
  await game.advance(100);
  expect(relation().studscorelist[0].state).toBe(0);
  // The client still believes in the old growth, since the record was changed behind its back.
  // This message brings it the 350 that makes the box open.
  game.receive(In.apprenticeShipScore, { studscorelist: [{ ...relation().studscorelist[0], ds: 350 }] });
  await game.open('ApprenticeShipScoreView');
  await game.advance(200);
  await game.press('scoreList.0.boxBtn');
  const jade = App.playerVo.fjade;
  await game.press('getBtn');
  expect(game.sent).toEqual([[ASK, Op.TEACHER_STAGE, App.playerVo.uid, pupil.id, null, 1]]);
  // The request counts stages from 1, the mask from bit 0: stage 1 sets the mask to 1 and pays 15
  // jade.
  expect([relation().studscorelist[0].state, App.playerVo.fjade - jade]).toEqual([1, 15]);

  // Whoever leaves and comes back brings no second reward. What waited comes by mail.
  ask(Op.PART, pupil.id);
  // The pupil is gone by now, so this claim pays nothing. The second stage, which was still
  // waiting, is found in the mail instead.
  ask(Op.TEACHER_STAGE, pupil.id, null, 2);
  await game.advance(100);
  expect([relation().position, App.playerVo.fjade - jade]).toEqual([0, 15]);
  expect(mailBook(game.player).mails.at(-1)?.goods).toContainEqual({ tid: 101201601, count: 25 });
  mentorship(pupil).notice = { words: 'Again', teaches: false, time: 0 };
  ask(Op.ANSWER, pupil.id);
  await game.advance(100);
  // The mask went with the pupil as taught and was copied back by join: bits 0 and 1 give 3, one
  // for the claimed stage and one for the mailed one.
  expect(relation().studscorelist[0].state).toBe(3);

  // All four stages are reached, two of them already paid. The other two go into the graduate's
  // entry and are paid together with the farewell.
  mentorship(pupil).growth = 1000;
  world.game.answer(pupil, ASK, [Op.GRADUATE, pupil.id, null, null, null]);
  await game.advance(100);
  expect([mentorship(pupil).mentor, relation().studscorelist, relation().gradutelist]).toMatchObject([
    0,
    [],
    [{ userid: pupil.id }],
  ]);
  await game.press('ApprenticeShipGraduteViewBtn');
  await game.until(() => findPart(game.stage, 'graduteList'), 'the farewell');
  await game.advance(200);
  await game.press('graduteList.0.boxBtn');
  await game.press('getBtn');
  // 80 for the farewell, and two stages.
  expect([relation().position, App.playerVo.fjade - jade]).toEqual([0, 15 + 80 + 40 + 60]);
});

it('lets whoever is sent away keep what he has learnt, and the mentor drink the tea that waits', async () => {
  const game = await startGame({ startAs: { chapter: 60, vip: 6 } });
  const { player: pupil } = await game.friend({ vip: 1 });
  mentorship(pupil).notice = { words: 'Teach me', teaches: false, time: 0 };
  ask(Op.ANSWER, pupil.id);
  await game.advance(100);
  game.world.game.answer(pupil, ASK, [Op.OFFER_TEA, pupil.id, null, null, null]);
  ask(Op.PART, pupil.id);
  await game.advance(100);
  // The pupil claims no task himself, yet has his 20 after being sent away. The mentor has no
  // pupils left but keeps position 1, because endSchool does not let go of him while a cup waits.
  expect([mentorship(pupil).growth, relation().position, relation().gettea]).toEqual([20, 1, 1]);
  await game.open(UIConst.APPRENTICE_SHIP);
  await game.press('teaBtn');
  // With the last cup drunk nothing holds the position any longer, and the screen offers the
  // search again.
  expect([relation().gettea, relation().position, there(game, 'searchBtn')]).toEqual([0, 0, ['searchBtn']]);
});

it('lets somebody ask the player who looks at the wall, and takes no for an answer', async () => {
  const game = await startGame({ startAs: { chapter: 60, vip: 6 } });
  await game.open('ApprenticeShipWallView');
  // Nobody comes at a fixed moment, so this waits second by second, for a minute at most, and
  // stops at the first request.
  for (let second = 0; second < 60 && !relation().asks; second++) await game.advance(1000);
  await game.advance(1000);
  expect([relation().asks, there(game, 'refuseBtn')]).toEqual([1, ['refuseBtn']]);
  await game.press('wallScroller.viewport.0.refuseBtn');
  expect([relation().asks, relation().position, there(game, 'refuseBtn')]).toEqual([0, 0, []]);
});

it('leads nobody to a notice whose writer has long stayed away', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const friend = await game.friend({ vip: 6 });
  // Sent as the friend, with 1 for a notice that looks for pupils.
  friend.does(() => ask(Op.POST, 1, null, 'Come and learn'));
  game.world.game.left(friend.player);
  const isThere = async () => {
    // The list holds what the server last sent, so each look has to ask for the page anew.
    ask(Op.WALL, 1);
    await game.advance(100);
    return App.apprentice.wallInfo.infoList.some(({ uid }) => uid === friend.player.id);
  };
  expect(await isThere()).toBe(true);
  // The clock moves in milliseconds, while DAY_SECONDS counts seconds.
  game.world.game.moveBy(4 * DAY_SECONDS * 1000);
  expect(await isThere()).toBe(false);
});

it('brings a notice its answer, and a new pupil his first tea', async () => {
  const game = await startGame({ startAs: { chapter: 60, vip: 6 } });
  await game.open(UIConst.APPRENTICE_SHIP);
  await game.press('teacherBtn');
  await game.until(() => findPart(game.stage, 'releaseBtn'), 'the notice');
  await game.press('releaseBtn');
  ask(Op.WALL, 1);
  await game.advance(200);
  expect(App.apprentice.wallInfo.sendtime).toBeGreaterThan(0);
  // Long enough for somebody to answer and for his first cup, which join sets 15 seconds after his
  // arrival.
  await game.advance(45_000);
  expect([relation().position, relation().studylist.length, relation().gettea]).toEqual([1, 1, 1]);
  await game.press('teaBtn');
  expect([relation().gettea, RedPointUtils.checkApprenticeTaskPoint()]).toEqual([0, false]);
  // He learns from day to day, and has set out after two weeks.
  mentorship(game.player).pupils[0].since -= 13 * DAY_SECONDS;
  // Growth of a made-up pupil is worked out from since. With 13 days taken off and one more
  // passed, even the slowest has 20 + 14 * 90 = 1280, beyond the last stage at 1000.
  game.player.game.clock.moveBy(DAY_SECONDS * 1000);
  await startGame({ reload: game });
  expect([relation().studylist, relation().gradutelist.length]).toEqual([[], 1]);
});

it('tells a mentor whose places are all taken that nobody else can come', async () => {
  const game = await startGame({ startAs: { chapter: 60, vip: 7, mentor: 3 } });
  await game.open('ApprenticeShipWallView');
  await game.advance(200);
  expect([game.textOf('emptyLab'), there(game, 'teachBtn')]).toEqual(['All places for pupils are taken', []]);
  // Whoever has asked can only be told yes once somebody has left.
  const asks = company(game.player.realm).find(({ vip }) => !vip);
  // The request stays in the record but is not counted: askingOf leaves out whoever mayTeach would
  // refuse, here because the places are full. It shows up by itself after the parting below.
  mentorship(game.player).asked = [asks?.id ?? 0];
  ask(Op.WALL, 1);
  await game.advance(200);
  expect([relation().asks, there(game, 'refuseBtn')]).toEqual([0, []]);
  ask(Op.PART, relation().studylist[0].userid);
  ask(Op.WALL, 1);
  await game.advance(200);
  expect([relation().asks, there(game, 'teachBtn', 'refuseBtn')]).toEqual([1, ['teachBtn', 'refuseBtn']]);
});

it('brings a mentor who is away the tea of each day, until the pupils have set out', () => {
  const cupsAfter = (...absences: number[]) => {
    const game = new GameServer();
    const player = game.createRole(1, 'Wanderer', 1, { chapter: 60, mentor: 3 });
    // Each entry needs a key issued for the player; the connection itself only has to swallow what
    // is sent.
    const enter = () => game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
    enter();
    for (const days of absences) {
      game.left(player);
      game.moveBy(days * DAY_SECONDS * 1000);
      enter();
    }
    game.stop();
    return mentorship(player).cups;
  };
  // One absence of five days must bring as many cups as five of one day. That holds when each
  // missed morning is counted with the pupils' growth of that morning, as teaOf does, and not with
  // today's.
  expect(cupsAfter(5)).toBe(cupsAfter(1, 1, 1, 1, 1));
});
