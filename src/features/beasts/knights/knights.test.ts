/*
 * Plays the feature through a test game: it gives goods on the server's side, presses buttons on
 * the client's side, and compares the requests sent, the tips shown and the record that results. A
 * fresh game starts before each test, and `tips` collects the messages from then on. Where playing
 * up to a state would take long, the test pushes that state as a server message instead. The waits
 * between the steps give messages and views time to arrive.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { listedKnights } from './cards.ts';
import { collLevels, knightLevels, knightsOf, knightTypes, paintFor } from './growth.ts';
import { KnightCollCardRank } from './KnightCollCardRank.ts';
import { standardTrail } from './sample.ts';
import { maskTrail, PAINT } from './sampleCards.ts';

ownRows();

const { knightInfoUpdate, knightCollCardRank } = Incoming.KnightMsgProxy;
const { sendCollKnightUpgrade, sendCollKnightRank, sendKnightOp } = Outgoing.KnightMsgProxy;
const { TID_KNIGHT_SOUL: SOUL, KNIGHT_CH } = StaticData;
const MASKS = MasterType.KNIGHT_COLLECTION_CARD;
/**
 * All three are 1 but number different things: an order, a knight and a mask.
 */
const [GATE, OX, THUNDER] = [1, 1, 1];

let game: TestGame;
let tips: string[];

/**
 * Sets the stock to exactly `count`: whatever the player holds is paid first, so earlier gifts do
 * not add up. With 0 the bag ends up without these goods.
 */
async function hold(tid: number, count: number): Promise<void> {
  pay(game.player, { tid, count: held(game.player, tid) });
  give(game.player, { tid, count });
  await game.advance(100);
}

/**
 * Can be called again inside a test to replace the game, for instance to begin in a later chapter.
 * The stub looks `tips` up when it runs, so it writes into the newest list.
 */
async function play(start: object): Promise<void> {
  game = await startGame({ startAs: start as never });
  tips = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

// The lowest chapter that passes the gate, which asks for at least `KNIGHT_CH`.
beforeEach(() => play({ chapter: KNIGHT_CH }));

test('a knight calls only for more souls than his next level takes', async () => {
  const ox = templateOf(knightLevels, OX) as UpgradeTemp;
  expect(RedPointUtils.checkKnightByTemp(ox)).toBe(false);
  await hold(standardTrail[0].tid, 1);
  expect([RedPointUtils.checkKnightByTemp(ox), RedPointUtils.checkKnightType()]).toEqual([true, true]);
  await game.open(UIConst.KNIGHT);
  await game.advance(300);
  await game.press('partList.0');
  await game.press('upgradeBtn');
  // One request for a star does two things for a sleeping knight: he gets his first star and his
  // first level.
  expect(game.sent).toEqual([[sendKnightOp, 1, OX]]);
  expect([App.knight.knightUpInfos[OX], App.knight.knightInfos[OX]]).toEqual([1, 1]);
  // The tenth level takes one soul, the one after it two.
  game.receive(knightInfoUpdate, { knightInfos: { [OX]: 9 } });
  await hold(SOUL, 1);
  // With one soul the level can be paid, yet the dot stays off because nothing would be left. The
  // second soul turns it on.
  expect([canRaise(knightLevels, OX), RedPointUtils.checkKnightByTemp(ox)]).toEqual([true, false]);
  await hold(SOUL, 2);
  expect(RedPointUtils.checkKnightByTemp(ox)).toBe(true);

  // At the cap of his star, whoever lacks souls as well is shown where to get these.
  game.receive(knightInfoUpdate, { knightInfos: { [OX]: 10 } });
  await game.press('upgradeBtn');
  expect([game.sent, tips]).toEqual([[], [Language.getString('knight024')]]);
  await hold(SOUL, 0);
  await game.press('upgradeBtn');
  expect([game.part('starView'), tips.at(-1)]).toEqual([undefined, 'Sources: Bosses, tasks and events']);
});

test('an order rises with all of its knights, and makes each of them stronger', async () => {
  await play({ chapter: 60 });
  // Read before anything is raised, so it is the sum of knight levels that the first press lacks
  // and the later one has reached.
  const need = App.knight.KnightTypeLimit(GATE, App.knight.knightTypeInfos[GATE] + 1);
  await hold(SOUL, 9999);
  // Knights count from 1 and the trail from 0, hence the subtraction.
  for (const knight of knightsOf(GATE)) await hold(standardTrail[knight - 1].tid, 99);
  await game.open('KnightCardView');
  await game.advance(300);
  await game.press('upgradeBtn');
  // Souls are plentiful at this point, so the tip proves that the levels of the knights hold the
  // order back, not its price.
  expect([game.sent, tips]).toEqual([[], [Language.getString('knights_behind')]]);
  for (const knight of knightsOf(GATE)) {
    // These requests go straight to the socket, which spares choosing each knight on the page. The
    // star has to come first, as it wakes the knight whose levels follow.
    App.socket.sendArgs(sendKnightOp, 1, knight);
    for (let level = 0; level < 12; level++)
      App.socket.sendArgs(Outgoing.KnightMsgProxy.sendKnightUpgrade, knight);
  }
  await game.advance(300);
  expect(App.knight.getKnightLv(GATE)).toBeGreaterThanOrEqual(need);
  // A pair: the knight's own power, kept in the record under a `cap_` key beside the levels, and
  // the power of the player as the server reckons it. The loop below compares them place by place,
  // so both must grow.
  const powerOf = () => [App.knight.knightInfos[`cap_${OX}`], attributesOf(game.player).cap];
  const before = powerOf();
  await game.press('upgradeBtn');
  expect(game.sent).toEqual([[sendKnightOp, 2, GATE]]);
  for (const [index, power] of powerOf().entries()) expect(power).toBeGreaterThan(before[index]);
  expect(knightTypes.grade(App.knight, GATE)).toBeGreaterThan(0);
});

test('a secret knight shows once his standard is found, and stays', async () => {
  // The last knight of this order is the hidden one. The fallback 0 merely satisfies the type.
  const secret = knightsOf(GATE).at(-1) ?? 0;
  expect(listedKnights(GATE)).not.toContain(secret);
  await hold(standardTrail[secret - 1].tid, 1);
  expect(listedKnights(GATE)).toContain(secret);
  // With the goods gone again, his level in the record is the one reason left to list him.
  await hold(standardTrail[secret - 1].tid, 0);
  game.receive(knightInfoUpdate, { knightInfos: { [secret]: 1 } });
  expect(listedKnights(GATE)).toContain(secret);
});

test('a mask takes more paint with each level, up to the cap of its star', async () => {
  const template = templateOf(collLevels, THUNDER) as UpgradeTemp;
  const own = template.p5;
  // The fifth number of the second part is the rate: 100000 / 10000 = 10. The template is the
  // shared object itself, so its own value is put back before the game goes on.
  template.p5 = '1|0,0,0,0,100000';
  // The factor is 20 × 10 × 0.020833 = 4.1666. At level 0 it is multiplied by 1, which rounds to
  // 4. At level 1 the bracket is 0.998776 + 1, giving 8.33 and so 8. At level 100 it has grown to
  // about 95.07, giving 396.
  expect([0, 1, 2, 10, 100].map((level) => paintFor(THUNDER, level))).toEqual([4, 8, 12, 46, 396]);
  template.p5 = own;

  await hold(PAINT, 100);
  await hold(maskTrail[0].tid, 1);
  await game.open('KnightMaskView');
  await game.advance(300);
  // Paint alone raises nothing that sleeps.
  expect(RedPointUtils.checkSingleUpgradeRedHandlere(template)).toBe(false);
  // The first press spends the mask's goods and wakes it at star 1 and level 1. The next one takes
  // paint and leads to level 2.
  await game.press('upgradeBtn');
  expect([App.knight.singleStar[THUNDER], App.knight.collKnightInfo[THUNDER]]).toEqual([1, 1]);
  await game.advance(200);
  await game.press('upgradeBtn');
  expect([game.sent, App.knight.collKnightInfo[THUNDER]]).toEqual([[[sendCollKnightUpgrade, THUNDER]], 2]);
  expect(tips.at(-1)).toBe(Language.getString('knight30'));
  // Level 10 is where the first star ends. The press then sends nothing and shows the limit text
  // that `growth.ts` sets for both collections.
  game.receive(knightInfoUpdate, { collKnightInfo: { [THUNDER]: 10 } });
  await game.press('upgradeBtn');
  expect([game.sent, tips.at(-1)]).toEqual([[], Language.getString('knight035')]);
});

test('the ranking of a card is asked for once in two minutes, and tells how the player stands', async () => {
  const show = (card: number) => {
    // Emptied first, so that `asked` sees only what this opening sends.
    game.sent.length = 0;
    const popup = App.ui.popup(null, KnightCollCardRank);
    popup.setRankList(MASKS, card);
    return popup;
  };
  const asked = () => game.sent.filter(([id]) => id === sendCollKnightRank);
  const first = show(THUNDER);
  expect(asked()).toEqual([[sendCollKnightRank, THUNDER, MASKS]]);
  await game.advance(300);
  expect(first.rankList.dataProvider?.length).toBeGreaterThan(3);
  // Pushes an answer with an empty list, so just the player's own standing differs from call to
  // call. Order -1 means no place in the list: with a score of 0 he is not ranked, with a score
  // above 0 he stands beyond the places listed.
  const own = (order: number, score: number) => {
    game.receive(knightCollCardRank, { masType: MASKS, subType: THUNDER, list: [], order, score });
    return first.myRankTxt.text;
  };
  expect([own(-1, 0), own(-1, 12), own(7, 12)]).toEqual([
    'My rank: Not ranked',
    'My rank: 200+',
    'My rank: 7',
  ]);
  // Another card's answer changes nothing here.
  game.receive(knightCollCardRank, { masType: MASKS, subType: 2, list: [], order: 3, score: 9 });
  expect(first.myRankTxt.text).toBe('My rank: 7');
  first.dispose();
  // Opened again within the two minutes, the popup makes do with the answer it has and sends
  // nothing.
  show(THUNDER).dispose();
  expect(asked()).toEqual([]);
  // One second more than two minutes, so the earlier answer has run out.
  await game.advance(121_000);
  show(THUNDER);
  expect(asked()).toHaveLength(1);
});

test('the ranking of a card comes although the connection was lost, and follows what its owner does', async () => {
  await hold(maskTrail[0].tid, 2);
  await game.open('KnightMaskView');
  await game.advance(300);
  // Requests fall silent before the button is pressed, so the ranking cannot have come before the
  // connection is lost.
  game.silence('requests');
  await game.press('rankBtn');
  await game.loseConnection();
  expect(game.textOf('myRankTxt')).toMatch(/^My rank/);
  await game.press('closeBtn');
  await game.press('upgradeBtn');
  expect(App.knight.singleStar[THUNDER]).toBe(1);
  await game.press('rankBtn');
  // The test waits no two minutes here. The new star of the mask is what makes the popup ask
  // again.
  expect(game.sent).toEqual([[sendCollKnightRank, THUNDER, MASKS]]);
});
