/*
 * Plays the mounts and the rankings of looks in a started game, with taps on one side and the
 * server's records on the other. Most cases open the window through start, tap their way on, and
 * then compare the messages sent, the tips shown and the state that App holds. The camp cases
 * start the game themselves, because they need a later day and chapter. Since game and tips are
 * shared by all cases, helpers such as tap work on the game that was started last.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Bag } from '#core/goods/bags';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { DisplayObject, List } from '#engine';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { attributesOf } from '#server/core/records';
import { warOf } from '#server/core/rooms';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { Camp } from '../../bosses/monstercamp/rules.ts';
import { mapOf } from '../../bosses/monstercamp/sample.ts';
import type { LookOwner } from '../core/greatState.ts';
import type { NineImmortalsFrame } from '../core/NineImmortalsFrame.ts';
import { MOUNT_DANS } from '../core/sample/arts.ts';
import { trails } from '../core/sample/greats.ts';
import { mountLine } from '../core/sample/lines.ts';
import type { RankedOwner } from './NineRankItemRenderer.ts';
import { pieceAt } from './sample.ts';
import { TenMountToolBar } from './TenMountToolBar.ts';

ownRows();

const { MOUNT, WEAPON_SKIN } = MasterType;
const { ImmortalMsgProxy: Ask, PlayerMsgProxy: AskPlayer } = Outgoing;
/**
 * Taken by position: the immortals are the first trail, the mounts the fourth.
 */
const [immortals, , , mounts] = trails;
const [IMMORTALS, MOUNTS] = [0, 1];

let game: TestGame;
let tips: string[];
beforeEach(() => {
  // The spy in start writes to whatever array the variable holds, so a new one is enough to begin
  // without old tips.
  tips = [];
});

/**
 * startAs is spread last, so a case can replace day and chapter as well as add goods.
 */
async function start(tab: number, page: number, startAs: StartAs = {}): Promise<void> {
  game = await startGame({ startAs: { day: 10, chapter: 15, ...startAs } });
  // Tips are caught instead of shown, so that their wording can be compared.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  const frame = await game.open<NineImmortalsFrame>(UIConst.NINE_IMMORTAL, tab, page);
  // The pages are imported when the tab opens, so they are not there at once.
  await game.until(() => frame.currView, 'the pages');
  await game.advance(200);
}

const partOf = (part: string) => findPart(game.stage, part);
const textOf = (part: string) => (partOf(part) as { text?: string })?.text;
/**
 * A part that doesn't exist counts as hidden.
 */
const isThere = (part: string) => partOf(part)?.visible ?? false;

async function tap(part: string | DisplayObject): Promise<void> {
  game.tap(part);
  // Lets the game run on, so that answer and redrawing are done before the next line looks.
  await game.advance(200);
}

it('activates a mount, rides and feeds it, and learns the skill that all of them have', async () => {
  const [{ token, part }] = mounts;
  await start(MOUNTS, 0, { goods: `${token}x1|${MOUNT_DANS.first}x2|${MOUNT_DANS.second}x1` });
  // Drops what was sent while starting; the comparison below is exact and allows just the two
  // taps.
  game.sent.length = 0;
  await tap('stepBtn');
  await tap('wearBtn');
  expect(game.sent).toEqual([
    [AskPlayer.sendMountActive, part],
    [AskPlayer.sendMountActiveUse, part],
  ]);
  expect([App.playerVo.m, App.skinManager.getTenMountCount()]).toEqual(['40516', 1]);
  expect(App.player.tenMountCap).toBeGreaterThan(0);

  // Taken after mounting and before feeding, so that the rise further down comes from the food.
  const { cap } = attributesOf(game.player);
  await tap('medianBtn1');
  await tap('allUseBtn');
  await tap('closeBtn');
  // Both pieces of the first food are eaten at once; the second button was not touched, so its
  // count stays 0.
  expect([1, 2].map((kind) => App.skinManager.getMountDanCount(kind as 1 | 2, part))).toEqual([2, 0]);
  expect(attributesOf(game.player).cap).toBeGreaterThan(cap);

  expect(RedPointUtils.checkTenmountSkillRp()).toBe(true);
  await tap('skillBtn');
  await tap('upBtn');
  // One mount is enough for the first grade but not for the second: the dot goes out, and another
  // tap brings a tip instead of a grade.
  expect([App.skinManager.tenmountSkillGrade, RedPointUtils.checkTenmountSkillRp()]).toEqual([1, false]);
  await tap('upBtn');
  expect(tips.at(-1)).toBe(Language.getString('tenmount23'));
  expect(game.warnings).toEqual([]);
});

it('puts the best pieces on a mount that is there, and leaves the others in the bag', async () => {
  const [{ token, part }] = mounts;
  // The first number is the place, counted from 0: plain and better both go on place 1, bell on
  // place 6. The better one is left out of the goods on purpose.
  const [plain, better, bell] = [pieceAt(0, 0), pieceAt(0, 2), pieceAt(5, 1)];
  await start(MOUNTS, 1, { goods: `${token}x1|${plain}x1|${bell}x1` });
  // False although two fitting pieces lie in the bag, since the mount isn't active yet.
  expect(RedPointUtils.checkTenmountEquip(App.imm.getImmInfoByType(MOUNT)!.stempDict[part]!)).toBe(false);
  await tap('equipBtn');
  expect(tips).toEqual([Language.getString('public010')]);
  // Activated by message, which spares the way to the other page and back.
  App.socket.sendArgs(AskPlayer.sendMountActive, part);
  await game.advance(100);
  await tap('equipBtn');
  const worn = () => App.goods.getGoodsListByBagType(Bag.TEN_MOUNTS).map(({ tid, p1 }) => [tid, Number(p1)]);
  // The mark of a worn piece is ten times the mount plus the place: for mount 3 the two would be
  // 31 and 36. harnessOf takes it apart again by division and remainder.
  expect(worn()).toEqual([
    [plain, 10 * part + 1],
    [bell, 10 * part + 6],
  ]);
  await tap('equipBtn');
  expect(tips.at(-1)).toBe(Language.getString('looks_harness_best'));

  // Nobody puts on what he doesn't have.
  App.socket.sendArgs(Ask.sendTenMountEquip, part, [better]);
  // Asked past the button, the server has to refuse by itself; the two worn pieces stay.
  await game.advance(100);
  expect(worn()).toHaveLength(2);
});

// With a number before the bar the demand counts, and this player doesn't meet it. With words
// there it holds nobody back.
it.each([
  ['3|Third Guard', 'Third Guard'],
  ['Some stable|Third Guard', undefined],
])('activates a mount that asks for "%s" unless the player stands too low', async (need, refusal) => {
  const [{ token, part }] = mounts;
  await start(MOUNTS, 0, { goods: `${token}x1` });
  // Written straight into the loaded template, so both kinds of demand can be tried on the same
  // mount.
  App.imm.getImmInfoByType(MOUNT)!.stempDict[part]!.p6 = need;
  await tap('stepBtn');
  expect([tips.at(-1), App.skinManager.getTenMountCount()]).toEqual(
    refusal ? [Language.getString('looks_from', refusal), 0] : [undefined, 1],
  );
});

/**
 * Scores fall by one with each rank, so the list is in order as it stands: the 25th has 976.
 */
const owners = (count: number, type: string): LookOwner[] =>
  Array.from({ length: count }, (_, index) => ({
    uid: 900 + index,
    name: `Owner ${index + 1}`,
    rank: index + 1,
    score: 1000 - index,
    type,
  }));

// Each row gives the owners, the places behind the first, and his name. Without a ranking there
// are no places; a short one is filled up to two; 5 owners leave 4 behind the first; 25 are cut to
// 19, which makes twenty with him.
it.each([
  [undefined, 0, undefined],
  [0, 2, undefined],
  [1, 2, 'Owner 1'],
  [5, 4, 'Owner 1'],
  [25, 19, 'Owner 1'],
])('shows the first of %s owners, and %i places behind him', async (count, rows, first) => {
  await start(IMMORTALS, 1);
  // Somebody leads the ranking that was on show before.
  const [before, { part }] = immortals;
  // An undefined count leaves the key out altogether, which is not the same as an empty list.
  const ranks = { [before.part]: owners(3, 'x'), ...(count !== undefined && { [part]: owners(count, 'x') }) };
  game.receive(Incoming.ImmortalMsgProxy.nineRankInfo, { nineRankDic: ranks });
  await game.advance(100);
  await tap((partOf('itemList.itemList') as List).getRendererAt(1) as DisplayObject);
  const places = (partOf('rankList') as List).dataProvider!;
  expect(places).toHaveLength(rows);
  // With nobody in first place the button is hidden, and the expression gives false instead of a
  // name.
  expect(isThere('worshipBtn') && textOf('firstPlace.nameLab')).toBe(first ?? false);
  const last = rows ? (places.getItemAt(rows - 1) as RankedOwner) : undefined;
  // The first is shown apart, so the last row holds rank rows + 1: row 4 has rank 5, row 19 has
  // rank 20. With fewer owners than that the last row is vacant.
  expect(last?.rankVo?.rank).toBe(count && count > rows ? rows + 1 : undefined);
});

it('worships the owners of a look once a day, while there are worships left', async () => {
  await start(IMMORTALS, 1);
  const [{ part }] = immortals;
  expect(RedPointUtils.checkNineRankRedPoint(WEAPON_SKIN)).toBe(true);
  const cards = (partOf('itemList.itemList') as List).dataProvider!;
  expect(cards.getItemAt(0)).toMatchObject({ dot: true });
  game.sent.length = 0;
  await tap('firstPlace.worshipBtn');
  const [first, second] = App.skinManager.nineRankDic[part]!;
  // One message, for the first owner, and the 1 at its end goes with him.
  expect(game.sent).toEqual([[Ask.sendWorshipInfo, WEAPON_SKIN, part, first.uid, 1]]);
  expect([App.skinManager.nineWc, App.skinManager.nineHavedWorship]).toEqual([4, { [part]: 1 }]);
  // The same look again on the same day: refused with a tip.
  await tap('firstPlace.worshipBtn');
  expect(tips.at(-1)).toBe(Language.getString('nineimmortal15'));

  // Whoever knows an old ranking worships nobody, and learns who stands there now.
  App.skinManager.nineRankDic = {};
  // The second owner together with a 3, which doesn't fit the ranking as the server has it.
  App.skinManager.sendWorshipInfo(WEAPON_SKIN, part, second.uid, 3);
  await game.advance(100);
  // Still 4 as before, so nothing was used up, and the ranking emptied above has been filled again
  // by the answer.
  expect([App.skinManager.nineWc, App.skinManager.nineRankDic[part]?.[1].uid]).toEqual([4, second.uid]);
  // Sets the worships left to none by message instead of spending them one by one.
  game.receive(Incoming.ImmortalMsgProxy.nineRankInfo, { nineWc: 0 });
  game.sent.length = 0;
  await tap('firstPlace.worshipBtn');
  expect([tips.at(-1), game.sent]).toEqual([Language.getString('nineimmortal13'), []]);
  // Rule and card have to agree: the dot is gone from both.
  expect([RedPointUtils.checkNineRankRedPoint(WEAPON_SKIN), cards.getItemAt(0)]).toEqual([
    false,
    expect.objectContaining({ dot: false }),
  ]);
});

it('ranks the player as he stands, also after he has come back from raising a look', async () => {
  const [{ token }] = immortals;
  await start(IMMORTALS, 1, { goods: `${token}x1` });
  const owners = () => Object.values(App.skinManager.nineRankDic).flatMap((one) => one ?? []);
  const isRanked = () => owners().some(({ uid }) => Number(uid) === game.player.id);
  // The length is checked too, for an empty ranking would also be one without the player.
  expect([owners().length > 0, isRanked()]).toEqual([true, false]);
  // Away to the page that raises looks and back again. The ranking seen before is out of date by
  // then and has to be fetched once more.
  await tap('pageBtn1');
  await tap('stepBtn');
  await tap('pageBtn2');
  expect(isRanked()).toBe(true);
});

it('is worshipped by others each day, which makes a look stronger', async () => {
  const [{ token, part }] = immortals;
  await start(IMMORTALS, 0, { goods: `${token}x1` });
  await tap('stepBtn');
  // Taken after the look was raised, so that raising it can't explain the gain below.
  const { cap } = attributesOf(game.player);
  // Moves the server's clock on by a day; the time that follows lets the new day be worked
  // through.
  game.player.game.moveBy(24 * 3_600_000);
  await game.advance(2000);
  expect(App.skinManager.nineWcount[part]).toBeGreaterThan(0);
  expect(attributesOf(game.player).cap).toBeGreaterThan(cap);
});

it('ranks those who fight together in the mountains, for riders of great mounts, and has a chest for their master', async () => {
  game = await startGame({ startAs: { day: 20, chapter: 200 } });
  // Watched from before the fight, so that no comment is missed.
  const comments = vi.spyOn(App.barrage, 'add');
  App.scene.enter(mapOf(Camp.TOGETHER, 1));
  const { uiLayer } = App.layer;
  // Found by its class, since it lies among the other children of the layer.
  const barThere = () => uiLayer.children.find((one) => one instanceof TenMountToolBar) as TenMountToolBar;
  await game.until(() => !!barThere(), 'the bar');
  await game.advance(500);
  // A lower index is drawn earlier and so lies beneath the bottom bar.
  expect(uiLayer.getChildIndex(barThere())).toBeLessThan(uiLayer.getChildIndex(BottomToolsBar.instance));
  const { posts, warriors } = warOf(game.player)!;
  // Far more than others can do in that time, which puts the player first.
  warriors.get(game.player.id)!.damage = 10 ** 9;
  await tap(barThere().rankBtn);
  await game.advance(300);
  const rows = (partOf('rankList') as List).dataProvider!;
  expect([rows.length, textOf('myRankTxt')]).toEqual([20, 'My rank: 1']);

  const { tenMountCampinfo } = App.skinManager;
  // Makes the player master on the client's side alone, with the chest not yet taken. The rest is
  // spread in because the popup also reads masterMsg from it.
  game.receive(Incoming.ImmortalMsgProxy.nineRankInfo, {
    tenMountCampinfo: { ...tenMountCampinfo, masterId: game.player.id, masterAward: 0 },
  });
  await tap('boxBtn');
  game.sent.length = 0;
  await tap('getBtn');
  // Looks for the one message among all that were sent, as the fight goes on meanwhile.
  expect(game.sent.map(([id]) => id)).toContain(Ask.getTenmountMasterReward);

  // Whoever does most is told to all once a boss has fallen.
  posts[0].attr.lefthp = 1;
  await game.advance(4000);
  expect(comments).toHaveBeenCalledWith(1, expect.objectContaining({ type: 1001, name: game.player.name }));
});

it('makes the strongest rider master of the camp at once, with a chest each day', async () => {
  game = await startGame({ startAs: { day: 20, chapter: 200 } });
  const camp = () => App.skinManager.tenMountCampinfo;
  const [{ part, token }, ...others] = mounts;
  // Written into the server's grades directly, which passes over the choice of a master: two lines
  // on, somebody else still holds the camp.
  Object.assign(mountLine.gradesOf(game.player), Object.fromEntries(others.map((one) => [one.part, 10])));
  await game.hold(token, 1);
  expect(camp().masterId).not.toBe(game.player.id);
  // Raised in the regular way, and this is what makes the server compare the riders again.
  mountLine.book.raise(game.player, part);
  await game.advance(100);
  expect(camp().masterId).toBe(game.player.id);

  App.socket.sendArgs(Ask.getTenmountMasterReward);
  await game.advance(100);
  // Taking the chest marks it as taken, and the next day clears the mark.
  expect(camp().masterAward).toBe(1);
  game.player.game.moveBy(24 * 3_600_000);
  await game.advance(2000);
  expect(camp().masterAward).toBe(0);
});
