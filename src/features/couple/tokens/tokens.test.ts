/*
 * Plays the tokens of a couple through the real screens against the game's own server code, from
 * activation to stars, sharing and shop. Most cases open the token tab with start, press parts by
 * their names and then compare the client's App.cp with what the server's bag holds. Time has to
 * be advanced after goods change on the server, so that the client hears of it before the next
 * press. The rules for sharing are checked directly on a hand-made token state.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { coupleTabs } from '../hub/coupleTabs.ts';
import { tokenStars } from './growth.ts';
import { loveGives, ownGives } from './rules.ts';
import { COINS, keepsakeOf, offerOf, PETALS } from './sample.ts';
import { skillWords } from './skill.ts';

/**
 * Kinds of tokens, used as keys in the own and love records. Both are among the listed kinds 1 to
 * 3.
 */
const [KNOT, UMBRELLA] = [1, 2];
const JADE = StaticData.TID_JADE_ID;

/**
 * Opens the token tab and waits for its skill button, so that a case can press parts at once. The
 * given fields override the defaults. Without married the player is single, while married: 0 means
 * wed for zero days, with nothing activated yet. Tips are collected instead of shown, in the order
 * in which they come.
 */
async function start(startAs: object): Promise<{ game: TestGame; tips: string[] }> {
  const game = await startGame({ startAs: { chapter: 60, day: 5, ...startAs } });
  const tips: string[] = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open(UIConst.CPFRAME, coupleTabs.token.index);
  await game.until(() => findPart(game.stage, 'skillBtn'), 'the tokens');
  return { game, tips };
}

it('is activated for jade or by the VIP grade, raised with petals, and gains stars with its like', async () => {
  const { game, tips } = await start({ married: 0 });
  const { player } = game;
  // All jade is taken away first, so that neither the jade nor the VIP way is open and the dot
  // stays off.
  pay(player, { tid: JADE, count: held(player, JADE) });
  await game.advance(200);
  expect(RedPointUtils.checkAllCpTokenRedPoint()).toBe(false);
  await game.press('activateBtn');
  expect(tips).toEqual([Language.getString('cpToken6', 520, 4)]);
  // 600 covers the price of 520. The press alone spends nothing: the alert has to be confirmed,
  // and only then is the difference of 520 expected.
  give(player, { tid: JADE, count: 600 });
  await game.advance(200);
  const jade = held(player, JADE);
  await game.press('activateBtn');
  game.tap(Alert.instance.yesBtn);
  await game.advance(300);
  expect([App.cp.checkCpTokenIsActive(), jade - held(player, JADE)]).toEqual([true, 520]);

  // With 12 petals at one petal a level, a single press leads to level 1 with 11 left, and the
  // automatic one spends those 11 to reach level 12.
  await game.hold(PETALS, 12);
  give(player, { tid: keepsakeOf(KNOT), count: 1 });
  await game.advance(200);
  expect(RedPointUtils.checkOneCpTokenRedPoint(KNOT)).toBe(true);
  const power = () => App.player.playerAttrsInfo.cap;
  // Read after the activation but before anything is raised. The later difference must therefore
  // equal what level and stars give, one's own share and the partner's together.
  const before = power();
  await game.press('levelBtn');
  expect([App.cp.cpTokenInfo.g_1, held(player, PETALS)]).toEqual([1, 11]);
  await game.press('autoBtn');
  expect([App.cp.cpTokenInfo.g_1, held(player, PETALS)]).toEqual([12, 0]);
  await game.press('myTokenBtn');
  await game.until(() => findPart(game.stage, 'upgradeBtn'), 'the popup');
  await game.press('upgradeBtn');
  expect([App.cp.getMyCpTokenStar(KNOT), RedPointUtils.checkOneCpTokenRedPoint(KNOT)]).toEqual([1, false]);
  const { cpTokenInfo } = App.cp;
  expect(power() - before).toBe((ownGives(cpTokenInfo).p1 ?? 0) + (loveGives(cpTokenInfo).p1 ?? 0));

  // The second game starts from what the first has stored, which proves that level and star
  // outlast the session.
  const again = await startGame({ reload: game });
  await again.until(() => App.cp.cpTokenInfo.g_1 === 12, 'the tokens');
  expect(App.cp.getMyCpTokenStar(KNOT)).toBe(1);
});

it("counts a partner's stars as far as one's own go, and nothing of them alone", async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 0 } });
  const info = { g_1: 0, active: 1, own: { [KNOT]: 2, [UMBRELLA]: 5 }, love: { [KNOT]: 9, [UMBRELLA]: 1 } };
  game.receive(Incoming.CpMsgProxy.updataCpToken, info);
  // Replaces the partner's stars and keeps one's own, so that two results differ by nothing else.
  const sharedWith = (love: Record<number, number>) => loveGives({ ...info, love }).p1;
  // For each kind the lower count decides: 9 against one's own 2 counts as 2, and 1 against 5
  // stays 1.
  expect(loveGives(info).p1).toBe(sharedWith({ [KNOT]: 2, [UMBRELLA]: 1 }));
  expect(sharedWith({})).toBe(0);
  // One that is still to come is neither listed nor counted.
  const { parts = [] } = tokenStars;
  expect(parts).toEqual([1, 2, 3]);
  // Kind 4 isn't among the parts, so its three stars add nothing, and level 0 adds nothing either.
  expect(ownGives({ ...info, own: { 4: 3 } }).p1).toBe(0);
});

it('leads a single player to the marriage, from the popup of a token, too', async () => {
  const { game, tips } = await start({});
  await game.press('activateBtn');
  await game.until(() => findPart(game.stage, 'gotoWallBtn'), 'the marriage');
  await game.press('tokenBtn');
  await game.press('myTokenBtn');
  await game.until(() => findPart(game.stage, 'upgradeBtn'), 'the popup');
  await game.press('upgradeBtn');
  await game.until(() => findPart(game.stage, 'gotoWallBtn'), 'the marriage again');
  // The popup has to be gone once the marriage opens, or it would lie over the wall. Each of the
  // two attempts leaves the same tip.
  expect(findPart(game.stage, 'upgradeBtn')).toBeUndefined();
  expect(tips).toEqual(Array(2).fill(Language.getString('cpToken13')));
});

it('shows the world a token that has a star, and says in short what the skill does', async () => {
  const { game, tips } = await start({ married: 0, chapter: 90 });
  await game.press('showBtn');
  expect(tips).toEqual([Language.getString('cpToken5')]);
  // The state is pushed straight to the client, as the server would send it, which spares the
  // raising.
  game.receive(Incoming.CpMsgProxy.updataCpToken, { own: { [KNOT]: 3 }, g_1: 34 });
  const shown = vi.fn();
  // From here on nothing reaches the server: the mock keeps the arguments, and they are flattened
  // because the message lies nested within them.
  App.socket.sendArgs = shown as never;
  await game.press('showBtn');
  expect(shown.mock.calls.flat(3)).toContainEqual(
    expect.objectContaining({
      mt: MasterType.COUPLE_TOKEN_KIND,
      st: KNOT,
      gr: 3,
      star: 3,
      sumCap: 1000,
      sw: 1,
    }),
  );
  expect(skillWords({ desc: '{1}' })).toBe('0.075');
  // A percent sign after the placeholder turns 0.075 into 7.5%. The second line, whose placeholder
  // is {3}, is left out of the short text.
  expect(skillWords({ desc: 'Tokens: {1}%\nChildren: {3}‰' })).toBe('Tokens: 7.5%');
});

it('sells tokens for the coins of couples', async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 0 } });
  const { player } = game;
  give(player, { tid: COINS, count: 100 });
  const { shopid, price } = offerOf(KNOT);
  ShopMsgProxy.sendShopBuyGoods(shopid, 2);
  await game.advance(200);
  // Two pieces are bought, so twice the price leaves the purse and two keepsakes arrive.
  expect([heldCount(COINS), heldCount(keepsakeOf(KNOT))]).toEqual([100 - 2 * price, 2]);
});
