/*
 * Plays magic practice in a started game and checks it from both ends: the requests that leave the
 * client and the records and goods that come of them. A test usually sets up a player with
 * practising(), fixes the goods with hold(), opens the window with open() and then taps its parts.
 * That order matters, since practising() overwrites the record on the server and empties the
 * client's stages, which would undo earlier steps. Game time moves on through advance(), so
 * answers and windows are awaited with it. Many tests clear `sent` right before the deed, so that
 * the comparison sees nothing of the set-up.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { cardOfMadeUp, personOf } from '#core/chat/sample/people';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { SceneView } from '#widgets/figure/SceneView';
import { MagicPracticeInfo, mainExperience } from './MagicPracticeManager.ts';
import { PILL, REIKI } from './sample.ts';
import { gradeScale } from './scale.ts';

const { MagicPracticeMsgProxy: Tell, RankMsgProxy: TellRank } = Incoming;
const { MagicPracticeMsgProxy: Ask, ImmortalMsgProxy: AskWorship, RankMsgProxy: AskRank } = Outgoing;

/** The requests but for those of the rankings, which are asked for anew after what the player does. */
const deedsOf = ({ sent }: TestGame) => sent.filter(([id]) => id !== AskRank.getRankList);

const JADE = StaticData.TID_JADE_ID;

/**
 * Gives undefined when the part is not on the stage, so a missing label fails a comparison instead
 * of throwing.
 */
const textOf = (game: TestGame, part: string) => (findPart(game.stage, part) as Label | undefined)?.text;

/**
 * Sets the exact count instead of adding to it: whatever is held is paid away first. A count of 0
 * just leaves the player without any.
 */
async function hold(game: TestGame, tid: number, count: number): Promise<void> {
  pay(game.player, { tid, count: held(game.player, tid) });
  if (count) give(game.player, { tid, count });
  await game.advance(100);
}

/** A player who has practised nothing but the main path, up to some grade. */
async function practising(grade = 0, vip = 0): Promise<TestGame> {
  // Chapter 60 lies well past the opening chapter, so the window can be opened without further
  // set-up.
  const game = await startGame({ startAs: { chapter: 60, vip } });
  // Grade and experience have to agree, so gp_1 is the very experience at which the grade begins,
  // with nothing gathered towards the next.
  const fresh = { g_1: grade, gp_1: mainExperience(grade), reiki: 0, sepNum: 0, gat2_1: 0 };
  // This replaces the fields in the server's own record. The client learns nothing of it until the
  // message below.
  Object.assign(
    game.player.slice('magicPractice', () => ({})),
    {
      info: fresh,
      stageInfo: {},
      passSkillDict: {},
    },
  );
  const { magicPractice } = App;
  // The message that follows carries the main path only, so stages the client already knows are
  // taken out by hand, from the same object.
  for (const stage of Object.keys(magicPractice.stageInfo)) delete magicPractice.stageInfo[stage];
  game.receive(Tell.magicPracticeInfo, fresh);
  return game;
}

/**
 * Taps the named parts one after the other. The pause before each tap lets the window or page
 * opened by the last one appear, and the final pause does so for the test.
 */
async function open(game: TestGame, ...taps: string[]): Promise<void> {
  await game.open(UIConst.MAGIC_PRACTICE);
  for (const part of taps) {
    await game.advance(300);
    game.tap(part);
  }
  await game.advance(300);
}

/**
 * The spy swallows the tips and remembers them. A test creates it after its set-up, so that
 * earlier tips do not count.
 */
const tips = () => vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
// Spies on shared objects such as App.msgtip would otherwise go on into the next test.
beforeEach(() => vi.restoreAllMocks());

// The rows sit around the grades where the step changes its formula, 45 and 60. Up to 60 there are
// twelve runs whose steps add up to 1625, times five grades makes 8125. Grade 61 adds one step of
// 720, and grade 66 lies one step of 960 beyond the five of 720.
test.each([
  [0, 0],
  [5, 25],
  [10, 100],
  [45, 2725],
  [46, 2965],
  [60, 8125],
  [61, 8845],
  [66, 8125 + 5 * 720 + 960],
])('grade %i lies %i from the start', (grade, scale) => {
  expect(gradeScale(grade)).toBe(scale);
});

test('the main path counts stages, stars and the way to the next one', async () => {
  await startGame();
  // Needs no message: the getters work out everything from these two fields. Without a second
  // argument the experience is that of the grade's beginning, hence the zeros for currExp below.
  const at = (g_1: number, gp_1 = mainExperience(g_1)) => {
    const { stage, currGrade, needExp, currExp } = Object.assign(new MagicPracticeInfo(), { g_1, gp_1 });
    return [stage, currGrade, needExp, currExp];
  };
  expect(at(0, 40)).toEqual([1, 0, 100, 40]);
  // Ten grades make a stage, so grade 25 is the third stage with five stars.
  expect(at(25)).toEqual([3, 5, 1500, 0]);
  expect(at(45)).toEqual([5, 5, 4800, 0]);
  // Grade 70 would begin an eighth stage, but the count stays at the seventh, with no stars.
  expect(at(70)).toEqual([7, 0, 24_000, 0]);
});

test('messages fill the records, and their events come in order', async () => {
  const game = await startGame();
  const heard = vi.fn();
  const { MAGIC_PRACTICE_MAIN_UP: UP, MAGIC_PRACTICE_UPDATE: UPDATE } = GEvent;
  const { MAGIC_PRACTICE_STAGE_UP: STAGE_UP, MAGIC_PRACTICE_STAGE_UPDATE: STAGE_UPDATE } = GEvent;
  const events = [UP, UPDATE, STAGE_UP, STAGE_UPDATE, GEvent.MAGIC_PRACTICE_PASS_SKILL_UPDATE];
  for (const event of events) DispatcherManager.addListener(event, () => heard(event));
  const stage = { act: 1, use: 1, g: { 1: 2 }, gp: {}, cap: 5 };
  // A message with a new grade announces the step up before the general update. The next one, with
  // reiki alone, brings just the update.
  game.receive(Tell.magicPracticeInfo, { g_1: 12 });
  game.receive(Tell.magicPracticeInfo, { reiki: 3 });
  // The `upgrade` flag travels beside the stages and must not be taken for one. It adds the
  // stage-up event ahead of the update, once for both stages.
  game.receive(Tell.magicPracticeStageInfo, { 4: stage, 5: stage, upgrade: 1 });
  game.receive(Tell.passSkillInfo, { g_224: 1, cap: 5 });
  // An info message without a body must raise no event, which is why six events are expected from
  // five messages.
  game.receive(Tell.magicPracticeInfo);
  expect(heard.mock.calls.flat()).toEqual([UP, UPDATE, UPDATE, STAGE_UP, STAGE_UPDATE, events[4]]);
  const { magicPractice } = App;
  // The skill is stored under its bare number, and the `cap` beside it does not become a skill.
  expect([magicPractice.passSkillDict, magicPractice.actStageNum]).toEqual([{ 224: 1 }, 3]);
  expect(magicPractice.getStageActCost(4, 3)).toBe('101201601,100');
  expect(magicPractice.getStageActCost(4, 9)).toBeUndefined();
  // What is active takes reiki, whatever had activated it.
  game.receive(Incoming.PlayerMsgProxy.initPlayerInfo, { fjade: 77 });
  // Layer 1 is active and counts the 3 reiki told above. Layer 2 is not, so what counts for it is
  // the jade that would activate it, 77.
  expect([1, 2].map((layer) => magicPractice.getStageLevelCostNum(4, layer))).toEqual([3, 77]);
});

test('a stage of which only the active layers are told has them at grade 0', async () => {
  const game = await practising(30);
  await open(game, 'stageBtn2');
  // No `g`, `gp` or `use` here: the window has to cope with their absence.
  game.receive(Tell.magicPracticeStageInfo, { 4: { act: 1 } });
  await game.advance(100);
  expect(textOf(game, 'nowLab')).toBe('+0');
  expect(game.warnings).toEqual([]);
});

test('a held button lights star after star, until the reiki is gone', async () => {
  const game = await practising();
  // The first five stars cost 100 each and the sixth 300, so 1000 reiki reach grade 6 with 200
  // left over as experience towards the seventh.
  await hold(game, REIKI, 1000);
  await open(game);
  const before = attributesOf(game.player).hp;
  game.sent.length = 0;
  const button = findPart(game.stage, 'upGradeBtn') as Button;
  // The button repeats for as long as it is held, so the touch stays down while the time passes.
  button.dispatch(Events.TOUCH_BEGIN);
  await game.advance(3000);
  button.dispatch(Events.TOUCH_END);
  expect(deedsOf(game)).toEqual(Array.from({ length: 4 }, () => [Ask.sendUpGrade, 2, 1, 1]));
  const { g_1, currExp, reiki } = App.magicPractice.info;
  expect([g_1, currExp, reiki]).toEqual([6, 200, 0]);
  expect((findPart(game.stage, 'starGroup') as unknown as { stars: number }).stars).toBe(6);
  expect(attributesOf(game.player).hp).toBeGreaterThan(before);
  // With no reiki left nothing can be raised, so the dot has to go out as well.
  expect(RedPointUtils.checkMPracticeReikiRedPoint()).toBe(false);
  expect(game.warnings).toEqual([]);
});

test('layers are activated in order, practised, taught, and worn by the figure', async () => {
  // Grade 30 is the first at which stage 4, the first branch stage, is open.
  const game = await practising(30);
  // The first layer costs 100 reiki. With 90 the client answers with a tip and sends nothing.
  await hold(game, REIKI, 90);
  await hold(game, JADE, 0);
  await open(game, 'stageBtn2');
  const told = tips();
  game.sent.length = 0;
  game.tap('actBtn');
  expect([told.mock.lastCall, game.sent]).toEqual([[Language.getString('magic_practice25')], []]);
  // After the 100 for the layer, 10,000 remain for practising it further down.
  await hold(game, REIKI, 10_100);
  game.tap('actBtn');
  await game.advance(300);
  expect(game.sent).toEqual([[Ask.sendStageAct, 4]]);
  expect(App.magicPractice.stageInfo[4]).toMatchObject({ act: 1, use: 1 });

  // The next one costs jade, and the one behind it waits.
  const layers = findPart(game.stage, 'itemList') as List;
  // The list counts from 0 and the layers from 1, so this is the third layer, while the second is
  // not yet active.
  layers.selectedIndex = 2;
  layers.dispatch(Events.CHANGE);
  expect(textOf(game, 'actDescLab')).toBe(Language.getString('magic_practice24'));
  await hold(game, JADE, 50);
  layers.selectedIndex = 1;
  layers.dispatch(Events.CHANGE);
  // The layer next in line asks whether it can be activated. The 50 jade are exactly its price, as
  // the zero afterwards shows.
  expect(RedPointUtils.checkMPraceiceStageTypeRedPoint(4, 2)).toBe(true);
  game.tap('actBtn');
  await game.advance(300);
  expect([App.magicPractice.stageInfo[4]?.act, held(game.player, JADE)]).toEqual([2, 0]);

  game.tap('illusionBtn');
  await game.advance(300);
  expect(App.magicPractice.stageInfo[4]?.use).toBe(2);
  game.tap('stageBtn1');
  await game.advance(300);
  const shown = (findPart(game.stage, 'sceneView') as unknown as { scene: SceneView['scene'] }).scene;
  // The companion's model is made of beast and quality. Layer 2 has quality 5, hence flame_5.
  expect(shown.company?.[0]).toBe('flame_5');

  // Practised far enough, the first layer teaches a skill.
  game.tap('stageBtn2');
  layers.selectedIndex = 0;
  layers.dispatch(Events.CHANGE);
  const button = findPart(game.stage, 'upGradeBtn') as Button;
  button.dispatch(Events.TOUCH_BEGIN);
  await game.advance(12_000);
  button.dispatch(Events.TOUCH_END);
  // Grade 5 is what the first passive skill asks for.
  expect(App.magicPractice.stageInfo[4]?.g[1]).toBeGreaterThanOrEqual(5);
  const power = App.magicPractice.stageInfo[4]?.cap;
  game.tap('passiveSkillGroup.0');
  await game.advance(300);
  game.sent.length = 0;
  game.tap('upBtn');
  await game.advance(300);
  // Skill 17 is the lesson of stage 4, layer 1: sixteen numbers go to the layers themselves, and
  // the lessons follow.
  expect(game.sent).toEqual([[Ask.sendPassSkill, 1, 17]]);
  // Learning sends the skills alone and no stage, so the power told for the stage stays as it was.
  expect([App.magicPractice.passSkillDict, App.magicPractice.stageInfo[4]?.cap]).toEqual([{ 17: 1 }, power]);
  expect(game.warnings).toEqual([]);
});

test('a stage that has not opened says so', async () => {
  // One grade short of stage 4.
  const game = await practising(29);
  await open(game, 'stageBtn2');
  expect(textOf(game, 'actDescLab')).toBe(Language.getString('magic_practice23', 'Stage 4'));
  expect([findPart(game.stage, 'actBtn'), findPart(game.stage, 'upGradeBtn')]).toEqual([
    undefined,
    undefined,
  ]);
  // Asks the server directly, past the missing button, to show that it refuses by itself and does
  // not even begin a record for the stage.
  game.world.game.answer(game.player, Ask.sendStageAct, [4]);
  expect(App.magicPractice.stageInfo[4]).toBeUndefined();
});

test('pills, separations and gifts of friends', async () => {
  const game = await practising(30, 3);
  await hold(game, PILL, 7);
  await open(game, 'attrPillBtn');
  game.sent.length = 0;
  game.tap('allUseBtn');
  await game.advance(300);
  expect(game.sent).toEqual([[Ask.sendSwallowPill, 2, 1, 7]]);
  expect([App.magicPractice.info.gat2_1, held(game.player, PILL)]).toEqual([7, 0]);
  expect(RedPointUtils.checkMPracticePillRedPoint()).toBe(false);
  game.tap('closeBtn');
  await game.advance(300);

  expect(RedPointUtils.checkMPracticeSeparateRedPoint()).toBe(true);
  game.tap('separateBtn');
  await game.advance(300);
  game.tap('itemList.0.separateBtn');
  await game.advance(300);
  expect(App.magicPractice.info.sepNum).toBe(1);
  // The next one asks for a higher VIP grade.
  expect(RedPointUtils.checkMPracticeSeparateRedPoint()).toBe(false);
  game.tap('closeBtn');
  await game.advance(300);

  // They gather while the player is away, though not without end.
  await hold(game, REIKI, 0);
  // Nine hours would make 27 portions of twenty minutes, but no more than 5 gather.
  game.world.game.moveBy(9 * 3_600_000);
  await game.advance(500);
  expect([App.magicPractice.transmitInfo.rtn, RedPointUtils.checkMPraceiceTransmitRedPoint()]).toEqual([
    5,
    true,
  ]);
  game.tap('transmitBtn');
  await game.advance(300);
  game.sent.length = 0;
  game.tap('collectBtn');
  await game.advance(300);
  expect(deedsOf(game)).toEqual([[Ask.sendTransmit, 1, 0, null, 0]]);
  // Five portions of 100 make 500, and the separation just made adds a fifth, so 600 arrive.
  expect([App.magicPractice.info.reiki, App.magicPractice.transmitInfo.rtn]).toEqual([600, 0]);
});

test('the first of a ranking is worshipped once a day', async () => {
  const game = await practising(30);
  await open(game, 'MagicPracticeRankViewBtn');
  expect(RedPointUtils.getMagicRankPoint()).toBe(true);
  const first = App.rank.getData('rank_mxxxmain_1')?.list[0];
  const { madeUp: leader } = personOf(game.player, Number(first?.uid)) ?? {};
  const card = leader && cardOfMadeUp(leader, game.player);
  // The ranking and the card of a made-up player are worked out separately from strength and day,
  // so their grades must agree.
  expect(first).toMatchObject({ mxxx_1: (card?.mxxx as { g_1?: number } | undefined)?.g_1 });
  game.sent.length = 0;
  game.tap('worshipBtn');
  await game.advance(300);
  expect(game.sent).toEqual([[AskWorship.sendWorshipInfo, 141, 4, first?.uid, 1]]);
  expect([App.skinManager.worshipNum, RedPointUtils.checkGodMagicRankPoint('rank_mxxxmain_1')]).toEqual([
    1,
    false,
  ]);
  const told = tips();
  game.tap('worshipBtn');
  expect(told).toHaveBeenCalledWith(Language.getString('nineimmortal15'));
  const rows = findPart(game.stage, 'rankList') as List;
  // The first stands apart from the list, which therefore has one row fewer.
  expect(rows.dataProvider?.length).toBe(StaticData.MAGIC_PRACTICE_MAX_RANK - 1);

  // Whoever leads stands there without the button.
  const own = { uid: App.playerVo.uid, name: 'I', rank: 1, score: 9, mxxx_1: 40, mxxx_4: 1 };
  game.receive(TellRank.rankUpdateData, { type: 'rank_mxxxmain_1', list: [own], order: 1, score: 9 });
  expect(findPart(game.stage, 'worshipBtn')).toBeUndefined();
  expect(textOf(game, 'myRankLab')).toBe(Language.getString('magic_practice40', 1));
  // Order 0 stands for a player without a place.
  game.receive(TellRank.rankUpdateData, { type: 'rank_mxxxmain_1', list: [], order: 0 });
  expect(textOf(game, 'myRankLab')).toBe(Language.getString('magic_practice41'));
});

test('whoever worships somebody who is no longer first sees who is', async () => {
  const game = await practising(30);
  await open(game, 'MagicPracticeRankViewBtn');
  const told = tips();
  const [first, second] = App.rank.getData('rank_mxxxmain_1')?.list ?? [];
  // The client is made to believe that the second leads, as if its ranking had grown old.
  const old = [{ ...second, rank: 1 }];
  game.receive(TellRank.rankUpdateData, { type: 'rank_mxxxmain_1', list: old, order: 0, score: 0 });
  await game.press('worshipBtn');
  // The server compares with its own ranking, refuses without counting a worship, and sends the
  // true order. That is why the same button reaches the right one next time.
  expect([told.mock.lastCall, App.skinManager.worshipNum]).toEqual([
    [Language.getString('rank_has_changed')],
    0,
  ]);
  await game.press('worshipBtn');
  expect(game.sent).toEqual([[AskWorship.sendWorshipInfo, 141, 4, first.uid, 1]]);
  expect(App.skinManager.worshipNum).toBe(1);

  // Whoever leads later on the same day waits for the next one, and no dot asks for him.
  const friend = await game.friend();
  Object.assign(
    friend.player.slice('magicPractice', () => ({})),
    { info: new MagicPracticeInfo(), stageInfo: { 4: { act: 1, use: 1, g: { 1: 500 }, gp: {} } } },
  );
  await game.advance(60_000);
  RankMsgProxy.getRankList('rank_mxxxmain_1');
  await game.advance(300);
  // The server marks the ranking itself as done for today, whoever leads it, so the new leader
  // brings no dot.
  expect([
    App.rank.getData('rank_mxxxmain_1')?.list[0].name,
    RedPointUtils.checkGodMagicRankPoint('rank_mxxxmain_1'),
  ]).toEqual([friend.player.name, false]);
});

test('the door asks for chapter and god script, and its dot with it', async () => {
  const game = await practising();
  await hold(game, REIKI, 10);
  // With 0 the god script never holds the player back, so what refuses below is the chapter alone.
  StaticData.GODSCRIPT_A_SURNAME_LV = 0;
  App.playerVo.chapter = 29;
  const told = tips();
  SwitchHelps.openMagicPractice();
  expect([told.mock.lastCall, RedPointUtils.checkMPracticeRedPoint()]).toEqual([
    [Language.getString('public044', 30)],
    false,
  ]);
  App.playerVo.chapter = 30;
  // The 10 reiki held are enough for a dot, so the gates alone decide the outcome here.
  expect(RedPointUtils.checkMPracticeRedPoint()).toBe(true);
  StaticData.GODSCRIPT_A_SURNAME_LV = 99;
  expect(RedPointUtils.checkMPracticeRedPoint()).toBe(false);
});

test('all of it is there after a reload', async () => {
  const game = await practising(30);
  await hold(game, REIKI, 500);
  await open(game, 'stageBtn2', 'actBtn');
  const again = await startGame({ reload: game });
  // Activating the first layer took 100 of the 500 reiki.
  expect(App.magicPractice.info).toMatchObject({ g_1: 30, reiki: 400 });
  expect(App.magicPractice.stageInfo[4]).toMatchObject({ act: 1, use: 1 });
  expect(again.warnings).toEqual([]);
});
