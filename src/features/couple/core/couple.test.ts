/*
 * Checks the couple from both ends. Some tests hand messages to the client with `game.receive` and
 * read what `App.cp` makes of them; others call the sample server's functions or send a request,
 * then let time run with `game.advance` before they compare the client with the server's
 * `marriage` record. The last tests start a second game from the first with `reload`, to see what
 * a new login mends or keeps.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel } from '#core/chat/channels';
import { TemplateManager } from '#core/data/TemplateManager';
import { CpRingVO } from '#core/player/CpRingVO';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { roleOf } from '#scene/observers/roles';
import { give, held } from '#server/core/bag';
import { fighterOf } from '#server/core/mapFighters';
import type { Player } from '#server/Player';
import { startGame } from '#test/startGame';
import { CpMsgProxy } from './CpMsgProxy.ts';
import { Proposal } from './protocol.ts';
import { accept, marriage, obstacle, ofPartner, part, partnerOf, suitorsOf, wed } from './sample/couples.ts';

const { CpMsgProxy: In } = Incoming;
/**
 * Without a partner the message has no `ct`, `wooer` or partner fields, so the client must come to
 * its zeros by itself.
 */
const single = { isWed: 0, body: 1, cap: 0 };
const married = { isWed: 1, body: 1, cap: 90, partner: 7, partnerName: 'Li', partnerSex: 2, wooer: 2 };

it('reads a ring by the names and texts of the server, and keeps the ring of each player', async () => {
  // The grade comes as a string and must end up as the number 12; in `skill`, `3=2` means grade 2
  // for skill 3.
  const ring = new CpRingVO().take({ ringgrade: '12', luckgrade: 4, cap: 700, skill: '{3=2,5=1}' });
  expect(ring).toMatchObject({ grade: 12, goodmanGrade: 4, cap: 700 });
  // A second `take` adds to the first: the empty `skill` leaves grades 2 and 1 standing, and
  // without a name the id 8 serves as one.
  ring.take({ skill: '{}', gp_1: 9, myuserid: 8 });
  expect([ring.skillGrade[3], ring.skillGrade[5], ring.goodmanValue, ring.roleName]).toEqual([2, 1, 9, '8']);

  const game = await startGame();
  CpMsgProxy.sendAskForOthersInfo(9);
  expect(game.sent).toEqual([[30081, 9]]);
  game.receive(593, { clickuserid: 9, marry: { ringgrade: 2, wifename: 'Li' } });
  // An answer without `marry` stores no ring, so 8 stays undefined, while 9 is found by number and
  // by string alike.
  game.receive(593, { clickuserid: 8, player: { name: 'Yun' } });
  expect(App.cp.getOtherRingInfo('9')).toMatchObject({ grade: 2, wifeName: 'Li' });
  expect([App.cp.getOtherRingInfo(8), App.chat.playerInfoList[9].cpInfo.grade]).toEqual([undefined, 2]);
});

it('plays the wedding when somebody marries, not when he comes back', async () => {
  const game = await startGame();
  const play = vi.spyOn(CpMsgProxy, 'starYahuaMc').mockReturnValue(undefined);
  const open = vi.spyOn(App.ui, 'open').mockReturnValue(true);
  game.receive(In.updataCpInfo, married);
  // The first message after the start already says married. That is somebody coming back, so
  // nothing plays.
  expect([play.mock.calls.length, App.cp.ringInfo.wifeName]).toEqual([0, 'Li']);
  game.receive(In.updataCpInfo, single);
  // Who it was is still known, but he is no partner.
  expect(App.cp).toMatchObject({ isMarried: false, partnerName: 'Li', ct: 0, currentCpDay: 0 });
  expect(App.cp.ringInfo.wifeName).toBeNull();
  game.receive(In.updataCpInfo, married);
  // Of the three married messages only the one that follows `single` counts as a wedding; this
  // repeated one adds no second call.
  game.receive(In.updataCpInfo, married);
  expect([play.mock.calls.length, open.mock.calls]).toEqual([1, [[UIConst.CPFRAME]]]);
  vi.spyOn(App.msgtip, 'show').mockReturnValue(undefined as never);
  // The divorce message alone must make him single; no `updataCpInfo` follows it here.
  game.receive(In.updataCpdivorce, { name: 'Li' });
  expect([App.cp.isMarried, App.cp.ringInfo.wifeName]).toEqual([false, null]);
});

it('tells how a post and a proposal have ended, and fills the wall in place', async () => {
  const game = await startGame();
  const tip = vi.spyOn(App.msgtip, 'show').mockReturnValue(undefined as never);
  // Four results make three tips: 1, -13 and 105 have texts, while 4 is in no table and must stay
  // silent.
  for (const [id, res] of [
    [In.resultPost, 1],
    [In.resultPost2, -13],
    [In.resultPost, 4],
    [In.resultPropose, 105],
  ])
    game.receive(id, { res });
  expect(tip.mock.calls.map(([text]) => text)).toEqual(
    (['Cp9', 'cp112', 'Cp111'] as const).map((key) => Language.getString(key)),
  );
  // The array is taken before any page arrives. The comparison at the end then shows that pages
  // refill this same array, so whoever holds it sees the new entries.
  const wall = App.cp.cpCrossWallInfo;
  const page = { pageNum: 2, pageSize: 8, totalPage: 3, totalSize: 17, status: 1, activity: 1 };
  game.receive(In.updataCrossWallInfo, { ...page, data: [{ uid: 3 }, { uid: 4 }] });
  expect([wall.length, App.cp.crossPageNum, App.cp.crossTotalSize]).toEqual([2, 2, 17]);
  game.receive(In.updataCrossWallInfo, { ...page, data: [] });
  expect([wall, App.cp.cpCrossWallInfo === wall]).toEqual([[], true]);
});

it('counts the pieces of the suit that are owned, and the power of its stars', async () => {
  const game = await startGame();
  const { cpSuitInfo } = App.cp;
  App.player.fashionInfo[13] = 4;
  // Only the middle piece is owned, so the cost is the second price alone: 0 + 1314 + 0.
  expect([cpSuitInfo.getSuitGrades(), cpSuitInfo.allBuy, cpSuitInfo.hadCost]).toEqual([
    [0, 4, 0],
    false,
    1314,
  ]);
  expect(cpSuitInfo.cp).toBe(0);
  // Two stars of its own and one of both are looked up separately, at `attrid + 2` and `attrid +
  // 1`, and added. The 3 pieces in `cb` give no power.
  game.receive(In.updateCpsuit, { grade: 2, cb: 3, cs: 1 });
  const { attrid = 0 } = TemplateManager.upgradeTempCate.getTempByParams(MasterType.COUPLE_SUIT, 1, 1) ?? {};
  const powers = [2, 1].map((stars) => Number(TemplateManager.getAttriTempsById(attrid + stars)?.p1 ?? 0));
  expect(cpSuitInfo.cp).toBe(powers[0] + powers[1]);
});

it('marries two roles, and parts them at a price', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const { player } = game;
  const other = game.world.game.createRole(1, 'Evening Bell', 2, { chapter: 60 });
  expect(obstacle(player, other.id)).toBeUndefined();
  // The other role proposes, which makes the player the one who was asked: his `wooer` is 2. The
  // price of the divorce below depends on it.
  wed(other, player.id);
  await game.advance(200);
  expect([partnerOf(player)?.name, partnerOf(other)?.name]).toEqual(['Evening Bell', player.name]);
  expect([App.cp.isMarried, App.cp.partnerName, App.cp.wooer]).toEqual([true, 'Evening Bell', 2]);
  // Both read it over each other's heads.
  const readOver = (one: Player) =>
    roleOf({ id: one.id, ...fighterOf(one, { x: 0, y: 0 }).looks }).partnerName;
  expect([App.playerVo.partnerName, readOver(other)]).toEqual(['Evening Bell', player.name]);
  // The suitor is free, so it is the player's own marriage that stands in the way.
  expect(obstacle(player, suitorsOf(player)[0].id)).toBe(Proposal.HAS_PARTNER);
  // The partner is a played role, so the first function answers; the 0 would come from a made-up
  // partner.
  expect(
    ofPartner(
      player,
      (role) => role.id,
      () => 0,
    ),
  ).toBe(other.id);

  // On the first day whoever was asked pays for leaving.
  give(player, { tid: StaticData.TID_POINT_ID, count: 555 });
  // Counted after the gift, so that the difference below is exactly the 555 paid.
  const rich = held(player, StaticData.TID_POINT_ID);
  CpMsgProxy.sendDivorce();
  await game.advance(200);
  expect([App.cp.isMarried, marriage(other).partner, held(player, StaticData.TID_POINT_ID)]).toEqual([
    false,
    0,
    rich - 555,
  ]);
  expect([App.playerVo.partnerName, readOver(other)]).toEqual(['', '']);
  expect(obstacle(player, suitorsOf(player)[0].id)).toBe(Proposal.DIVORCED);
  // The clock moves in milliseconds. After a full day `parted + WAIT` is no longer later than now,
  // and the player may marry again.
  game.player.game.clock.moveBy(DAY_SECONDS * 1000);
  expect(obstacle(player, suitorsOf(player)[0].id)).toBeUndefined();
});

it('takes what the marriage gave along with it', async () => {
  const game = await startGame({ startAs: { chapter: 200, day: 30, married: 20 } });
  const { playerAttrsInfo: attributes } = App.player;
  expect(attributes.coupletogetherrate).toBeGreaterThan(0);
  // Called directly, `part` takes neither points nor luck; those belong to the request for a
  // divorce.
  part(game.player);
  await game.advance(200);
  expect(attributes.coupletogetherrate).toBe(0);
});

it('ends the marriage with somebody who is gone', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  // A made-up suitor has no role to bind, so `accept` writes the marriage for the player alone,
  // with `wooer` 2.
  accept(game.player, suitorsOf(game.player)[0].id);
  await game.advance(200);
  expect([App.cp.isMarried, App.cp.wooer]).toEqual([true, 2]);
  // Nobody has this id. The login after the reload finds no such partner and has to end the
  // marriage.
  marriage(game.player).partner = 123;
  await startGame({ reload: game });
  expect([App.cp.isMarried, marriage(game.player).partner]).toEqual([false, 0]);
});

it('lets a made-up partner answer, and keeps what the two have said', async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 2 } });
  const said = () => App.chat.marryList.map(({ name, text }) => [name, text]);
  ChatMsgProxy.sendChatMsg(Channel.MARRIAGE, 'Hello!');
  // Long enough for the made-up partner's answer to arrive after the player's own line.
  await game.advance(4000);
  const talk = said();
  expect(talk.map(([name]) => name)).toEqual([game.player.name, App.cp.partnerName]);
  await startGame({ reload: game });
  expect(said()).toEqual(talk);
});
