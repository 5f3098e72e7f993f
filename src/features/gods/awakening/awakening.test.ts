/*
 * Plays the three pages through a started game: it opens a view, presses its parts and compares
 * texts, notices and requests. Levels are set in two ways. tell feeds the client a message as if
 * the server had sent it, while hold changes the bag on the server and lets time pass until the
 * client knows. Each test calls start first, since the helpers work on the game and the spy that
 * it puts in place.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, pay } from '#server/core/bag';
import type { StartAs } from '#server/startAs';
import { startGame, type TestGame } from '#test/startGame';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { messageOf } from '../core/formMessage.ts';
import { awakeningParts, type FormRecord } from '../core/forms.ts';
import { awakenings } from '../core/growth/awakening.ts';
import { FORM_GOODS } from '../core/sample/forms.ts';

const { FlashMsgProxy: Ask } = Outgoing;
const TIGER = 1;

let game: TestGame;
/**
 * Watches the notices without replacing them; start sets it anew for each game.
 */
let notices: ReturnType<typeof vi.spyOn>;
const lastNotice = () => notices.mock.lastCall?.[0];
/**
 * Takes just the changed fields, so a test can move one level and leave the others.
 */
const tell = (changes: Partial<FormRecord>) =>
  game.receive(Incoming.FlashMsgProxy.flashUp, messageOf(changes));
/**
 * The first entry of a sent message is its id. An empty result proves that the client held the
 * request back.
 */
const asked = (id: number) => game.sent.filter(([own]) => own === id);

const held = (tid: number) => App.goods.getGoodsCount(tid);
/** Leaves so much of some goods in the bag. */
async function hold(tid: number, count: number): Promise<void> {
  // Exact amounts let a test stand right on the edge between enough and one too few.
  const more = count - held(tid);
  if (more > 0) give(game.player, { tid, count: more });
  else if (more < 0) pay(game.player, { tid, count: -more });
  await game.advance(100);
}

async function start(startAs?: StartAs): Promise<void> {
  game = await startGame({ startAs });
  notices = vi.spyOn(App.msgtip, 'show');
}
/**
 * A player far enough on that the pages are open and the levels are above their start.
 */
const FAR_ON = { day: 10, chapter: 216, vip: 9, gods: 1 };

it('awakens a form once all four parts are a level on', async () => {
  await start();
  const levels = (...each: number[]) =>
    Object.fromEntries(awakeningParts(TIGER).map((one, index) => [one, each[index]]));
  // Three parts are above the form's level 2 and the last is level with it, so exactly one is
  // missing.
  tell({ godInfo: { [TIGER]: 2 }, godItemInfo: levels(3, 3, 3, 2) });
  await game.open('FlashAwakeView');
  await game.advance(100);
  await game.press('awakeBtn');
  expect([lastNotice(), asked(Ask.upGod)]).toEqual([Language.getString('flash30'), []]);
  // Having form 2 does not help form 1, but it changes the notice from having no form at all to
  // lacking this one.
  tell({ upInfo: { 2: 1 } });
  await game.press('awakeBtn');
  expect(lastNotice()).toBe(Language.getString('flash42'));
  tell({ upInfo: { [TIGER]: 1 } });
  expect([game.textOf('lvLab'), game.textOf('tipLabel')]).toEqual(['Awakening Lv.2', 'Parts ready: 3/4']);
  await game.press('awakeBtn');
  expect([lastNotice(), asked(Ask.upGod)]).toEqual([Language.getString('flash43'), []]);

  tell({ godItemInfo: levels(3, 3, 3, 3) });
  expect([game.textOf('tipLabel'), RedPointUtils.checkAwakeRedPoint(TIGER)]).toEqual([
    'All parts ready (4/4)',
    true,
  ]);
  await game.press('awakeBtn');
  expect(asked(Ask.upGod)).toEqual([[Ask.upGod, TIGER]]);
  // At level 10 the button and the line on the parts go, and the notice of the top comes.
  tell({ godInfo: { [TIGER]: 10 } });
  expect([game.part('awakeBtn'), game.part('tipLabel'), !!game.part('maxGradeLab')]).toEqual([
    undefined,
    undefined,
    true,
  ]);
});

it('raises a part only with all that it costs', async () => {
  await start(FAR_ON);
  const [breath] = awakeningParts(TIGER);
  const { flash } = App;
  const level = flash.getGodItemLv(breath);
  expect(level).toBeGreaterThan(3);
  await game.open('FlashAwakeView');
  await game.advance(100);
  const cost = amountsOf(awakenings.cost(breath, level, undefined as never));
  const { bone, blood } = FORM_GOODS;
  // Everything is there but one piece of blood, so the refusal can come from that alone.
  for (const { tid, count } of cost) await hold(tid, tid === blood ? count - 1 : count);
  await game.press('partList.0');
  expect([game.textOf('currLab'), game.textOf('nextLab')]).toEqual(['Total Bonus', 'Next Bonus']);
  await game.press('upBtn');
  expect([lastNotice(), asked(Ask.upGodItem), RedPointUtils.checkGodItemRedPoint(breath)]).toEqual([
    Language.getString('flash41'),
    [],
    false,
  ]);
  await hold(blood, held(blood) + 1);
  await game.press('upBtn');
  // The bag held exactly the cost, so nothing of the bone is left.
  expect([flash.getGodItemLv(breath), held(bone)]).toEqual([level + 1, 0]);
});

// Levels 9 and 10 stand on both sides of a stage: 9 has nine stars and a closed first lesson, 10
// has none and opens it. Level 25 shows that the second waits for stage 3.
it.each([
  { lv: 0, stage: '0', stars: 0, lessons: ['Unlocks at stage 1', 'Unlocks at stage 3'] },
  { lv: 9, stage: '0', stars: 9, lessons: ['Unlocks at stage 1', 'Unlocks at stage 3'] },
  { lv: 10, stage: '1', stars: 0, lessons: ['Lesson of Stone Lv.0', 'Unlocks at stage 3'] },
  { lv: 25, stage: '2', stars: 5, lessons: ['Lesson of Stone Lv.0', 'Unlocks at stage 3'] },
])('shows a training of level $lv', async ({ lv, stage, stars, lessons }) => {
  await start();
  // A reply out of step has less experience than the level took.
  tell({ upInfo: { [TIGER]: 1 }, traInfo: { 1: { lv, exp: 0 } } });
  await game.open('FlashTraView');
  await game.advance(100);
  // The bar has to stop at 0 here instead of going below it.
  expect([
    game.textOf('lvLab'),
    (game.part('starGroup') as unknown as { stars: number }).stars,
    [0, 1].map((lesson) => game.textOf(`skillList.${lesson}.nameLab`)),
    (game.part('proBar.proBar') as unknown as { value: number }).value,
  ]).toEqual([stage, stars, lessons, 0]);
});

it('trains all forms as far as the goods go, and learns what a stage has opened', async () => {
  await start(FAR_ON);
  const { flash } = App;
  const { training, lesson } = FORM_GOODS;
  await game.open('FlashTraView');
  await game.advance(100);
  await hold(training, 0);
  // Replaced, so that the dialog on where to get the goods does not open over the page and the
  // next button can be pressed.
  const ways = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  for (const button of ['oneBtn', 'tenBtn']) {
    await game.press(button);
    expect([asked(Ask.upGradeTra), ways.mock.lastCall?.[0]]).toEqual([[], training]);
    ways.mockClear();
  }
  const [level, exp] = [flash.getTraLv(1), flash.getTraExp(1)];
  // Two are enough for the small button but not for a level, so the dot stays off. One press takes
  // one of them and brings 10 experience.
  await hold(training, 2);
  expect(RedPointUtils.checkFlashTraUpRedPoint()).toBe(false);
  await game.press('oneBtn');
  expect([asked(Ask.upGradeTra), flash.getTraExp(1), held(training)]).toEqual([
    [[Ask.upGradeTra, 2, 1]],
    exp + 10,
    1,
  ]);
  await hold(training, 500);
  expect(RedPointUtils.checkFlashTraUpRedPoint()).toBe(true);
  await game.press('tenBtn');
  // The earlier request is no longer in the list by now, so just the one of the big button is
  // compared.
  expect([asked(Ask.upGradeTra), flash.getTraLv(1)]).toEqual([[[Ask.upGradeTra, 3, 1]], level + 1]);

  const known = flash.getTraSkillLv(1);
  await hold(lesson, flash.getTraSkillCount(known));
  expect(RedPointUtils.checkFlashTraOneSkill(1)).toBe(true);
  await game.press('skillList.0');
  await game.press('upBtn');
  expect([flash.getTraSkillLv(1), held(lesson)]).toEqual([known + 1, 0]);
  await game.press('closeBtn');
  // The last one opens with a stage that is still far.
  await game.press('skillList.3');
  expect([game.textOf('gradeTxt'), game.part('upBtn')]).toEqual(['Unlocks at stage 9', undefined]);
});

it('raises the talents of a constellation in turn', async () => {
  await start(FAR_ON);
  const { flash } = App;
  await hold(FORM_GOODS.talent, 20);
  await game.open('FlashTalView');
  await game.advance(100);
  // Kept from before the raise, because the order of the page changes with the levels and dots has
  // to go on asking about the same two.
  const [first, second] = flash.getFlashTalInfo(1);
  const dots = () => [first, second].map((talent) => RedPointUtils.checkFlashTalOneSkill(talent, 1));
  expect(dots()).toEqual([true, false]);
  await game.press('itemList.1');
  expect([game.textOf('gradeTxt'), game.part('upgradeBtn')]).toEqual([
    Language.getString('forms_other_talent'),
    undefined,
  ]);
  // The button of the page is pressed next, so the popup has to go first.
  await game.press('closeBtn');
  await game.press('upBtn');
  // One level on the first talent passes the turn, and with it the dot, to the second.
  expect([flash.getTalSkillLv(first), dots()]).toEqual([1, [false, true]]);
  await game.press('pageList.1');
  expect(game.textOf('maxLab')).toBe('Needs an awakening of level 6');
});
