/*
 * Plays the cards through a running game: goods are put into the bag, buttons are tapped, and then
 * requests, records, tips and red points are compared. Before each test a fresh game starts at
 * chapter 27 with an empty list of tips. The first two tests follow one card and one whole kind;
 * the others look at star costs and at the chapter gate.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Label, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { cardLevels, cardStars, cardsOf, cardTypes } from './growth.ts';
import { cardTrail } from './sample.ts';

ownRows();

const { sendTalisman, sendKnightUpgrade } = Outgoing.TalismanMsgProxy;
const { TID_TALISMAN_SOUL: SOUL } = StaticData;
const [HOUSEHOLD, CHAOS] = [1, 5];
/**
 * The first card of the first kind, so its goods are those of cardTrail[0].
 */
const KETTLE = 1;
const kettle = () => templateOf(cardLevels, KETTLE) as UpgradeTemp;

let game: TestGame;
let tips: string[];

/**
 * Leaves exactly this many in the bag: what is held is paid away first, so a count of 0 empties
 * it. Time then passes, so that the change has arrived before the next step.
 */
async function hold(tid: number, count: number): Promise<void> {
  pay(game.player, { tid, count: held(game.player, tid) });
  give(game.player, { tid, count });
  await game.advance(100);
}

/**
 * Lets time pass after the tap, so that the request, its answer and the redraw are done before a
 * test looks.
 */
async function press(part: string): Promise<void> {
  game.tap(part);
  await game.advance(500);
}

/**
 * Gives undefined, and no error, where the part is not on the stage.
 */
const textOf = (part: string) => (findPart(game.stage, part) as Label | undefined)?.text;

beforeEach(async () => {
  game = await startGame({ startAs: { chapter: 27 } });
  tips = [];
  // Tips land in the list and not on the screen, so that the tests can compare their texts.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
});

test('a card is activated, rises as far as its star lets it, and goes on with the next one', async () => {
  const { checkTalismanAuxByTemp: calls, checkTalismanAuxStartByTemp: stars } = RedPointUtils;
  expect(calls(kettle())).toBe(false);
  await hold(cardTrail[0].tid, 1);
  // One card in the bag makes both call, since the rule for the card also says yes when just its
  // star can be taken.
  expect([calls(kettle()), stars(kettle())]).toEqual([true, true]);
  await game.open('TalismanAuxFrame');
  await game.advance(300);
  await press('partList.0');
  expect(findPart(game.stage, 'upBtn')).toBeUndefined();
  const { hp } = attributesOf(game.player);
  // Emptied, so that the comparison below sees just what this press sends.
  game.sent.length = 0;
  await press('upgradeBtn');
  expect(game.sent).toEqual([[sendTalisman, 1, KETTLE]]);
  const { tailsmanAuxInfos: levels, tailsmanAuxUpInfos } = App.talisman;
  expect([levels[KETTLE], tailsmanAuxUpInfos[KETTLE]]).toEqual([1, 1]);
  expect(attributesOf(game.player).hp).toBeGreaterThan(hp);

  await hold(SOUL, 100);
  // The single card went into the first star, so no second star can follow, while the souls are
  // enough for a level.
  expect([calls(kettle()), stars(kettle())]).toEqual([true, false]);
  await press('upgradeBtn');
  expect([game.sent.at(-1), App.talisman.tailsmanAuxInfos[KETTLE]]).toEqual([[sendKnightUpgrade, KETTLE], 2]);
  // The cap of the first star
  App.talisman.tailsmanAuxInfos = { [KETTLE]: 10 };
  // One star allows ten levels, so at level 10 the card stops calling although souls are left.
  game.receive(31037, { tailsmanAuxInfos: { [KETTLE]: 10 } });
  expect(calls(kettle())).toBe(false);
  const { length } = game.sent;
  await press('upgradeBtn');
  // The count of requests is the same as before: the press ends in a tip, and nothing goes to the
  // server.
  expect([tips.at(-1), game.sent.length]).toEqual([Language.getString('knight024'), length]);
  expect(textOf('costTxt2')).toBe('Needs Kettle That Listens ×1 (0/1)');
  await hold(cardTrail[0].tid, 1);
  await press('upBtn');
  // The second star moves the cap from 10 to 20, so the level can rise again.
  expect([cardStars.grade(App.talisman, KETTLE), calls(kettle())]).toEqual([2, true]);

  // Whoever lacks souls is shown where to get them, and the card goes.
  await hold(SOUL, 0);
  await press('upgradeBtn');
  expect(findPart(game.stage, 'upBtn')).toBeUndefined();
  expect(game.warnings).toEqual([]);
});

test('one press activates all cards that are there, and their kind rises with their levels', async () => {
  const cards = cardsOf(HOUSEHOLD);
  // Card numbers start at 1 and the trail starts at 0, hence the minus one.
  for (const card of cards) await hold(cardTrail[card - 1].tid, 1);
  await game.open('TalismanAuxFrame');
  await game.advance(300);
  game.sent.length = 0;
  await press('oneKeyBtn');
  // The one press sends a request for each card, in the order of their numbers.
  expect(game.sent).toEqual(cards.map((card) => [sendTalisman, 1, card]));
  expect(Object.keys(App.talisman.tailsmanAuxUpInfos).map(Number)).toEqual(cards);
  expect(textOf('conditionLab')).toBe('All card levels: 6/25');
  await press('upgradeBtn');
  expect(tips.at(-1)).toBe(Language.getString('cards_behind'));
  // Six cards at level 5 make 30, which is past the 25 that the first level of the kind asks for.
  game.receive(31037, { tailsmanAuxInfos: Object.fromEntries(cards.map((card) => [card, 5])) });
  expect(RedPointUtils.checkOneTalismanAuxType(HOUSEHOLD)).toBe(true);
  expect(textOf('conditionLab')).toBe('All card levels: 30/25');

  // Chaos has nothing to reach.
  const types = findPart(game.stage, 'groupList') as List;
  // Chaos is the last entry of the list, whatever its length.
  game.tap(`groupList.${(types.dataProvider?.length ?? 0) - 1}`);
  await game.advance(300);
  expect(findPart(game.stage, 'conditionLab')).toBeUndefined();
  expect([cardTypes.top(CHAOS), RedPointUtils.checkOneTalismanAuxType(CHAOS)]).toEqual([0, false]);
});

test('stars take the cards that the configuration tells, and never more than one of a rare kind', () => {
  const [{ tid }] = cardTrail;
  // The present star picks the amount: stars 0, 1, 2 and 9 ask for 1, 1, 2 and 5 cards.
  const costs = () => [0, 1, 2, 9].map((star) => costOf(cardStars, KETTLE, star));
  expect(costs()).toEqual([1, 1, 2, 5].map((count) => [{ tid, count }]));
  // With a qua of 7 the amount is one at each of these stars, even at star 9, which asked for five
  // before.
  Object.assign(TemplateManager.getGoodsTempsById(tid) ?? {}, { qua: 7 });
  expect(costs()).toEqual([1, 1, 1, 1].map((count) => [{ tid, count }]));
});

test('the page opens with its chapter', async () => {
  // One chapter too early. In the first test a single card was enough to call, so here it is the
  // chapter that holds it back.
  game = await startGame({ startAs: { chapter: StaticData.TALISMAN_AUX_CH - 1 } });
  await hold(cardTrail[0].tid, 1);
  expect(RedPointUtils.checkTalismanAuxByTemp(kettle())).toBe(false);
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open(UIConst.TALISMAN);
  game.tap('auxBtn');
  expect(tips).toEqual([Language.getString('public044', StaticData.TALISMAN_AUX_CH)]);
});
