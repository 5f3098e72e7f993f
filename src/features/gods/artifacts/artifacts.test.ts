/*
 * Plays the artifact popups and the three skill popups of the gods in a started game. State comes
 * in either as messages through game.receive or by changing the test server's own player. The
 * tests then press buttons by their ids and compare the labels, the client's tables and the
 * requests that went out.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give } from '#server/core/bag';
import { startGame, type TestGame } from '#test/startGame';
import { godTemplate } from '../core/gods.ts';
import { gods } from '../core/sample/godBooks.ts';
import { ARTIFACT_STAR, ARTIFACT_STEP, artifactGoods } from '../core/sample/gods.ts';

const { GodWillMsgProxy: In } = Incoming;
const { sendGodArtifactInfo, sendGodWillMaster, sendTenMountSkillUpgrade } = Outgoing.GodWillMsgProxy;
/** The first god who owns an artifact. */
const [KEEPER, LANTERN] = [3, 1];

let game: TestGame;
/**
 * The requests sent under one id, with their arguments; an empty list proves that a press asked
 * for nothing.
 */
const asked = (id: number) => game.sent.filter(([own]) => own === id);
/**
 * The game has to move on by 300 before the parts of the popup are read.
 */
const popup = async (name: string, record: unknown) => {
  await App.ui.popupByName(null, name, record);
  await game.advance(300);
};

// Stars are counted over all steps, ten to a step, but the row lights those of the present step:
// 27 stars at step 3 leave 7 after the first 20. With 20 stars step 2 is full and waits for the
// next step, while step 3 has just begun. Cases without lit expect no star row.
it.each([
  { step: 0, stars: 0, shows: ['activeBtn'] },
  { step: 1, stars: 0, shows: ['autoUpBtn'], lit: 0 },
  { step: 2, stars: 20, shows: ['nextBtn'] },
  { step: 3, stars: 20, shows: ['autoUpBtn'], lit: 0 },
  { step: 3, stars: 27, shows: ['autoUpBtn'], lit: 7 },
  { step: 10, stars: 100, shows: ['maxLab'], lit: 10 },
])('offers what an artifact of step $step with $stars stars takes', async ({ step, stars, shows, lit }) => {
  game = await startGame();
  game.receive(In.godWillInfo, { [`s_${KEEPER}`]: 2 });
  // The prefix tells the tables apart: s_ carries the step, the bare number the stars, and gp_ the
  // points, here 100 to a star.
  game.receive(In.godArtifactInfo, {
    [`s_${LANTERN}`]: step,
    [LANTERN]: stars,
    [`gp_${LANTERN}`]: 100 * stars,
  });
  await popup('GodArtifactPopUI', godTemplate(MasterType.GOD, KEEPER));
  // Exactly one of the four may be there, so a second button left standing fails the test too.
  expect(['activeBtn', 'autoUpBtn', 'nextBtn', 'maxLab'].filter((name) => game.part(name))).toEqual(shows);
  expect((game.part('starImageGroup') as unknown as { stars: number } | undefined)?.stars).toBe(lit);
  expect(!!game.part('costLine')).toBe(shows[0] !== 'maxLab');
});

it('activates an artifact, fills a step with stars and takes the next one', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 120, vip: 9, gods: 3 } });
  const { godwill } = App;
  // Gods who have come long ago have theirs. This one has just been found.
  const record = gods(game.player);
  for (const table of [record.grStepDic, record.grGradeDic, record.grGpDic]) delete table[LANTERN];
  // With the god at step 1 the dot must stay off, although the goods given below would pay for the
  // activation.
  record.gwStepDic[KEEPER] = 1;
  // Reloading builds a new App.godwill, so the one read before is stale and own is taken afresh.
  game = await startGame({ reload: game });
  const own = App.godwill;
  const [shards] = artifactGoods;
  give(
    game.player,
    [shards.tid, ARTIFACT_STAR, ARTIFACT_STEP].map((tid) => ({ tid, count: 200 })),
  );
  await game.advance(100);
  expect([own === godwill, RedPointUtils.checkGodArtifac(LANTERN)]).toEqual([false, false]);
  // Sets the server's record and the client's table together, since no message tells the client of
  // this change.
  own.gwStepDic[KEEPER] = gods(game.player).gwStepDic[KEEPER] = 2;
  expect(RedPointUtils.checkGodArtifac(LANTERN)).toBe(true);
  await game.open('GroomView');
  App.ui.open('GroomView', KEEPER);
  await game.advance(300);
  await game.press('artifactBtn');
  await game.press('activeBtn');
  expect([own.grStepDic[LANTERN], own.getGodArtifactSkillLevel({ p3: LANTERN })]).toEqual([1, 1]);
  // A single try adds 10 points, which is not yet a star.
  await game.press('singUpBtn');
  expect([own.grGradeDic[LANTERN] ?? 0, own.grGpDic[LANTERN]]).toEqual([0, 10]);
  // This button goes on until the next star, so ten presses fill the first step.
  for (let star = 1; star <= 10; star++) {
    await game.press('autoUpBtn');
    expect(own.grGradeDic[LANTERN]).toBe(star);
  }
  await game.press('nextBtn');
  expect([own.grStepDic[LANTERN], asked(sendGodArtifactInfo)]).toEqual([
    2,
    [[sendGodArtifactInfo, 1, LANTERN]],
  ]);
  // It tells of the step that was taken, although the answer is there.
  expect([game.textOf('nowNext.nowLab'), game.textOf('nowNext.nextLab')]).toEqual(['+1', '+2']);
});

it('explains the battle skill of a god at any step', async () => {
  game = await startGame();
  // A missing label and an empty one both become undefined, so the expectations needn't tell them
  // apart.
  const open = async (step: number) => {
    await popup('GodWillBattleTip', App.tip.createBattleVo(step, KEEPER, 0));
    const texts = ['skillName', 'currLab', 'nextLab', 'desc'].map((name) => game.textOf(name) || undefined);
    await game.press('closeBtn');
    return texts;
  };
  const waits = Language.getString('god_artifact15');
  expect(await open(0)).toEqual(['First Light', undefined, 'Next: Lv.1', waits]);
  expect(await open(4)).toEqual(['First Light', 'Lv.4', 'Next: Lv.5', undefined]);
  expect(await open(10)).toEqual(['First Light', 'Lv.10', undefined, undefined]);

  const effect = async () => {
    await popup('GodWillBattleTip', App.tip.createBattleVo(4, KEEPER, 1));
    const text = game.textOf('currAttrLab');
    await game.press('closeBtn');
    return text;
  };
  expect(await effect()).toBe('Strikes along with 8.5% of your strength, for 8 seconds');
  // The artifact's first step adds its own share to the effect, written behind the god's: 8.5
  // becomes 8.5+2.
  game.receive(In.godArtifactInfo, { [`s_${LANTERN}`]: 1 });
  expect(await effect()).toBe('Strikes along with 8.5+2% of your strength, for 8 seconds');
});

it('raises the call with the number of gods', async () => {
  game = await startGame();
  const notices = vi.spyOn(App.msgtip, 'show');
  // Brings the first gods at step 1: a count of 2 sends s_1 and s_2.
  const come = (count: number) =>
    game.receive(
      In.godWillInfo,
      Object.fromEntries(Array.from({ length: count }, (_, god) => [`s_${god + 1}`, 1])),
    );
  game.receive(In.skillUpdateInfo, { sg: 1 });
  come(1);
  await popup('GodWillSkillPopUI', true);
  expect([game.textOf('skillName'), game.textOf('nextLab')]).toEqual([
    'Call to the Gods Lv.1',
    'Needs 2 gods (1/2)',
  ]);
  // One god is too few for grade 2, so the press gives a notice and sends nothing.
  await game.press('upBtn');
  expect([notices.mock.lastCall?.[0], asked(sendTenMountSkillUpgrade)]).toEqual([
    Language.getString('godwill24'),
    [],
  ]);
  come(2);
  await game.advance(100);
  await game.press('upBtn');
  expect(asked(sendTenMountSkillUpgrade)).toHaveLength(1);
  // Grade 5 is the last, so the next grade and the button both disappear.
  game.receive(In.skillUpdateInfo, { sg: 5 });
  expect([game.part('nextLab'), game.part('upBtn')]).toEqual([undefined, undefined]);
});

it('raises the master of a god with all six pieces', async () => {
  game = await startGame();
  const notices = vi.spyOn(App.msgtip, 'show');
  // Levels go to the pieces in order, beginning with piece 1, and the master stays in phase 1.
  const wear = (...levels: number[]) =>
    game.receive(In.godWillEquipInfo, {
      [KEEPER]: Object.fromEntries(levels.map((level, piece) => [piece + 1, level])),
      [`m_${KEEPER}`]: 1,
    });
  wear(2, 2, 2, 2, 2, 1);
  await popup('GodWillTipPopUi', { skillType: KEEPER });
  expect([game.textOf('skillName'), game.textOf('currAttrLab'), game.textOf('nextLab')]).toEqual([
    'God Master Stage 1',
    'God attributes +2%',
    'Stage 2 (5/6)',
  ]);
  // The sixth piece is still at level 1, so the press names the level it lacks and sends nothing.
  await game.press('upBtn');
  expect([notices.mock.lastCall?.[0], asked(sendGodWillMaster)]).toEqual([
    Language.getString('godwill19', 2),
    [],
  ]);
  wear(2, 2, 2, 2, 2, 2);
  expect(RedPointUtils.checkGodWillMaster(KEEPER)).toBe(true);
  await game.press('upBtn');
  expect(asked(sendGodWillMaster)).toEqual([[sendGodWillMaster, null, KEEPER]]);
});
