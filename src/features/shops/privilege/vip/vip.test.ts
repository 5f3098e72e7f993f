/*
 * Plays these screens and their rules through a running test game, from a tap on a part to the
 * messages sent, the state kept and the text shown. The variable game is shared by the helpers and
 * filled anew by visit, so a test has to call visit before it opens, taps or reads anything.
 * Server functions and mocks set up what would take long to reach by play. Afterwards the channel,
 * the url parameters and the mocks are put back.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { tavrel } from '#boot/tavrel';
import { App } from '#core/App';
import { ChannelType } from '#core/tables/ChannelType';
import { GuideConst } from '#core/tables/GuideConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Button, TextInput, ToggleButton } from '#engine';
import { held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { earnVip, giveVipPoints } from '#server/core/vip';
import { playChannel } from '#server/platform/playChannel';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { GOD_SKILL, vipSuits } from './sample.ts';

const SUBMIT = Outgoing.PlayerMsgProxy.sendSubmitSuperVip2;
/**
 * Game time granted after each popup or tap, so that answers can arrive and views can change
 * before a test looks.
 */
const ANSWER_MS = 700;
let game: TestGame;

async function visit(startAs: StartAs = { chapter: 2 }): Promise<void> {
  playChannel('demo');
  game = await startGame({ startAs });
  // Messages of the start are dropped, so that a later comparison with an empty list speaks of the
  // test's own steps alone.
  game.sent.length = 0;
}

async function popup(name: string): Promise<void> {
  void App.ui.popupByName(null, name);
  await game.advance(ANSWER_MS);
}

async function tap(part: string): Promise<void> {
  game.tap(part);
  await game.advance(ANSWER_MS);
}

/**
 * One boolean for each name, in the order asked, so a single comparison covers parts that exclude
 * each other.
 */
const sees = (...parts: string[]) => parts.map((part) => !!findPart(game.stage, part));
const said = () => game.textOf('msgTxt');

afterEach(() => {
  playChannel();
  // A zone key left behind would change which settings the next test reads for super VIPs.
  tavrel.urlParam = {};
  vi.restoreAllMocks();
});

it('sells the first recharge by any amount, and gives a gift on each of three days', async () => {
  await visit();
  await popup('FirstChargePopUi');
  expect(sees('payGroup', 'getBtn', 'getImg')).toEqual([true, false, false]);
  await tap('moneyBtnGroup.0.buyBtn');
  expect(sees('payGroup', 'getBtn', 'getImg')).toEqual([false, true, false]);
  await tap('getBtn');
  // State 1 is bit 0, the first day. The bag holds the scroll itself, not the goods that the
  // preview shows.
  expect([App.vip.firsrtChargeState, held(game.player, GOD_SKILL.given)]).toEqual([1, 1]);
  expect(sees('getBtn', 'getImg')).toEqual([false, true]);

  await tap('twoDayBtn');
  // Cleared after changing the tab, so the empty list proves that a claim before its time is
  // refused without asking the server.
  game.sent.length = 0;
  await tap('getBtn');
  expect([game.sent, said()]).toEqual([[], Language.getString('funny2')]);

  game.world.game.moveBy(1000 * DAY_SECONDS);
  await game.advance(1500);
  expect((game.part('getBtn') as Button).kind).toBe('main');
  const before = held(game.player, StaticData.TID_JADE_ID);
  await tap('getBtn');
  // Bits 0 and 1 make 3, and 150 jade is what the second day brings.
  expect([App.vip.firsrtChargeState, held(game.player, StaticData.TID_JADE_ID) - before]).toEqual([3, 150]);
});

it('opens on the first day with something to take', async () => {
  await visit();
  // The recharge lies two days back and only bit 0 is set, so the second and third gifts are both
  // due. The earlier one must be selected.
  game.receive(Incoming.PlayerMsgProxy.vipInfo, {
    hasFirstCharge: true,
    firsrtChargeState: 1,
    firstChargeTime: App.clock.serverSecond - 2 * DAY_SECONDS,
  });
  App.scene.enterWorld();
  await game.until(() => App.scene.scene, 'the map');
  await game.advance(1000);
  App.guide.do(GuideConst.ID_FIRST_CHARGE);
  await game.advance(ANSWER_MS);
  expect((game.part('twoDayBtn') as ToggleButton).selected).toBe(true);
});

it('shows the companion a star on in whole percent, and the god skill at work', async () => {
  await visit();
  // With a star more the companion counts 2200, with 0 more 2000, and 2200 / 2000 gives the 110%
  // expected below.
  vi.spyOn(App.imm, 'getFirstChargeNLCap').mockImplementation((_pet, more = 1) => (more ? 2200 : 2000));
  await popup('FirstChargeNextLevelPreView');
  expect([game.textOf('numView'), game.textOf('nameLab')]).toEqual(['110%', 'Snow Rabbit']);
  await tap('closeBtn');
  await popup('GodSkillPreviewPopUI');
  await tap('playBtn');
  expect(sees('playBtn')).toEqual([false]);
  await game.advance(5000);
  expect(sees('playBtn')).toEqual([true]);
});

it('asks nobody but the player', async () => {
  await visit();
  await popup('FirstDiscountPopUi');
  const lines = game.textOf('recordView_1')?.split('\n') ?? [];
  expect(lines.length).toBe(30);
  expect(lines.every((line) => line.includes(App.playerVo.name))).toBe(true);
  await tap('overGroup');
  expect(sees('overGroup')).toEqual([false]);
});

it('sends the first suit, all three pieces of it, to whoever earns its points in time, also by gifts', async () => {
  await visit();
  const sent = () => mailBook(game.player).mails.flatMap(({ goods }) => goods.map(({ tid }) => tid));
  const before = sent().length;
  earnVip(game.player, 999);
  expect(sent()).toHaveLength(before);
  giveVipPoints(game.player, 1);
  // The gifted point and this one complete the sum that 999 missed. The suit may come only once:
  // three more goods, not six.
  earnVip(game.player, 1);
  expect(sent()).toHaveLength(before + 3);
  expect(sent()).toEqual(expect.arrayContaining(Object.values(vipSuits[1])));
});

// An empty number, a malformed one, a missing part of the date and an impossible date each have a
// text of their own. A year of two digits counts as impossible.
it.each([
  [['', '1990', '05', '07'], 'supervip03'],
  [['1234', '1990', '05', '07'], 'supervip04'],
  [['1234567890123', '1990', '05', '07'], 'supervip04'],
  [['12a45', '1990', '05', '07'], 'supervip04'],
  [['12345', '1990', '', '07'], 'supervip01'],
  [['12345', '1990', '02', '30'], 'supervip02'],
  [['12345', '85', '02', '03'], 'supervip02'],
] as const)('refuses the details %j', async (values, fault) => {
  await visit();
  await game.open(UIConst.SUPER_VIP);
  fill(values);
  await tap('submitBtn');
  expect([game.sent.filter(([id]) => id === SUBMIT), said()]).toEqual([[], Language.getString(fault)]);
});

it('takes the details of a super VIP once, and shows them to nobody else', async () => {
  await visit();
  await game.open(UIConst.SUPER_VIP);
  fill(['123456789012', '1990', '05', '07']);
  await tap('submitBtn');
  // The month loses its leading zero on the way while the day keeps it, and the stored birthday
  // has the same form.
  expect(game.sent.filter(([id]) => id === SUBMIT)).toEqual([[SUBMIT, '123456789012', '1990-5-07']]);
  expect([App.ui.existUI, App.privilege.birthday2]).toEqual([false, '1990-5-07']);
  await game.open(UIConst.SUPER_VIP);
  await game.advance(ANSWER_MS);
  expect([sees('submitBtn'), (game.part('qqTxt') as TextInput).text]).toEqual([[false], '123456789012']);
});

/**
 * Values follow the order of the fields: number, year, month, day. Tests above can use this
 * constant because their bodies run after the whole module has been evaluated.
 */
const fill = (values: readonly string[]) => {
  for (const [index, name] of ['qqTxt', 'yearTxt', 'mouthTxt', 'dayTxt'].entries())
    (game.part(name) as TextInput).text = values[index];
};

// One below the threshold and exactly on it: reaching the sum is enough.
it.each([
  [79_999, [true, false]],
  [80_000, [false, true]],
])('has somebody look after whoever has recharged %i', async (total, shown) => {
  tavrel.urlParam = { zoneKey: ChannelType.KELB_DW };
  await visit();
  vi.spyOn(App.playerVo, 'allRmb', 'get').mockReturnValue(total);
  await popup('SuperVipXMPopUi');
  expect(sees('gotoBtn', 'haveImg')).toEqual(shown);
});
