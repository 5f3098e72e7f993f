/*
 * Plays the spirits' pages through a whole game, with taps on one side and the player's record on
 * the other. Most tests open a page with start, set the bag with hold, tap parts by their ids, and
 * then compare what was sent, what the client keeps and what the server has counted. The last one
 * asks the client's reckoning directly, without a page. The variables game and tips are shared by
 * the helpers, so start has to come before any of them is used.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { getGragonArtifactFighting } from '#core/data/fightingPower';
import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { costToNext } from '#core/growth/pointsProgress';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { spirits } from '../core/companions.ts';
import { GOODS, tokenOf } from '../core/sample/companions.ts';
import { lineOf } from '../core/sample/lineBooks.ts';
import { spiritOf, spiritSuit } from './growth.ts';
import { MOONSTONE, pieceGoods, piecesIn } from './sample.ts';

ownRows();

const { SPIRIT, SPIRIT_SUIT } = MasterType;
const { ImmortalMsgProxy: Ask } = Outgoing;
const [LEVELS, STARS, GEAR] = [0, 1, 2];

let game: TestGame;
let tips: string[];
beforeEach(() => {
  tips = [];
});

/**
 * Tips are caught before the page opens, so that none of them reaches the screen. The sent
 * messages are emptied last; otherwise those of login and opening would stand in the lists that
 * tests compare whole.
 */
async function start(page: number, startAs: StartAs): Promise<void> {
  game = await startGame({ startAs });
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open('SpiritPages', page);
  await game.advance(100);
  game.sent.length = 0;
}

/**
 * Read anew at every call, since a value kept from before a tap could be out of date.
 */
const line = () => App.imm.getImmInfoByType(SPIRIT)!;
const textOf = (part: string) => (findPart(game.stage, part) as { text?: string } | undefined)?.text;
const power = () => attributesOf(game.player).cap ?? 0;
const says = (...keys: TextKey[]) => keys.map((key) => Language.getString(key));

/**
 * Brings the bag to exactly this count, whatever was in it: with 5 held and 1 wanted, the change
 * given is -4.
 */
async function hold(tid: number, count: number): Promise<void> {
  give(game.player, { tid, count: count - held(game.player, tid) });
  await game.advance(100);
}
async function tap(part: string): Promise<void> {
  game.tap(part);
  await game.advance(500);
}

it('wakes the spirit with as much incense as its first level takes, and raises it from then on', async () => {
  await start(LEVELS, { chapter: 25 });
  const { food } = GOODS[SPIRIT];
  const [{ count }] = costToNext(spirits.level, SHARED);
  // One short of the price, to pin down the limit from below: no dot, and no buttons for raising
  // while the spirit sleeps.
  await hold(food, count - 1);
  // Single goods light no dot.
  expect([RedPointUtils.checkSpiritUpRedpoint(), findPart(game.stage, 'upGrop')]).toEqual([false, undefined]);
  await hold(food, count);
  expect(RedPointUtils.checkSpiritRedpoint()).toBe(true);
  const before = power();
  await tap('activityBtn');
  expect(game.sent).toEqual([[Ask.autoUpImm, SPIRIT]]);
  // Waking sets three things at once: the line's first level, the first spirit as the one in use,
  // and that spirit's first star.
  expect([line().grade, line().use, line().sgradeDict]).toEqual([1, 1, { 1: 1 }]);
  expect(App.playerVo.spirit).toBe('koi_0');
  expect(power()).toBeGreaterThan(before);

  await hold(food, 1000);
  await tap('singUpBtn');
  expect(line().grade).toBe(2);
  await tap('autoUpBtn');
  // One tap goes on through several levels until the incense is used up, where singUpBtn took a
  // single step.
  expect([line().grade > 5, held(game.player, food)]).toEqual([true, 0]);
  expect(game.warnings).toEqual([]);
});

// Two lanterns pay for the call and for one more star. The third tap finds none left: the stars
// stay at 2, and the alert names the lantern and the one that is lacking.
it('calls a spirit with its lantern, gives it stars, and lets it follow', async () => {
  await start(STARS, { chapter: 40 });
  const lacking = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  const moth = () => line().sgradeDict[2] ?? 0;
  await hold(tokenOf(SPIRIT, 2), 2);
  await tap('itemList.itemList.1');
  expect(textOf('sceneView.nameLab')).toBe('Moon Moth');
  await tap('upstarBtn');
  expect([moth(), tips]).toEqual([1, []]);
  await tap('upstarBtn');
  await tap('upstarBtn');
  expect([moth(), tips]).toEqual([2, says('imm23', 'imm22')]);
  expect(lacking.mock.calls).toEqual([[tokenOf(SPIRIT, 2), 1]]);
  expect(textOf('sceneView.valueLab')).toBe(
    String(getGragonArtifactFighting(line().stempDict[2], 2, MasterType.SPIRIT_SKIN)),
  );
  await tap('itemList.itemList.0');
  await tap('useBtn');
  expect([line().use, App.playerVo.spirit]).toEqual([1, App.imm.getImmAvatar(SPIRIT, 1)]);
});

it('evolves a spirit as far as its stars allow, into the shape that was foretold', async () => {
  await start(LEVELS, { chapter: 60 });
  const { sgradeDict, evoInfo } = lineOf(game.player, SPIRIT);
  // Levels are removed on the server and on the client separately, because the server sends
  // nothing about evolutions when there are none, and the client would keep its old ones.
  for (const kind of Object.keys(evoInfo)) delete evoInfo[kind];
  App.imm.spiritEvoDict = {};
  // Sets both sides to one star less than wanted and lets the server grant the last one for a
  // lantern. That reaches 14 stars without 14 requests, while the final step still takes the real
  // path.
  const stars = async (count: number) => {
    sgradeDict[1] = count - 1;
    line().sgradeDict[1] = count - 1;
    await hold(tokenOf(SPIRIT, 1), 1);
    App.socket.sendArgs(Ask.activateImmSkin, SPIRIT, 1);
    await game.advance(100);
  };
  await stars(1);
  await hold(MOONSTONE, 5);
  await tap('evolutionBtn');
  await tap('itemList.0');
  expect(textOf('conLab')).toBe('Needs: Ember Koi grade 2');
  // Five moonstones are in the bag, so it's the missing star alone that holds the button and the
  // dot back.
  expect([findPart(game.stage, 'upBtn'), RedPointUtils.checkSpiritUpOneRedPoint(1)]).toEqual([
    undefined,
    false,
  ]);

  await stars(2);
  // The spirit's base of 15 at 120 percent makes 18.
  expect([textOf('sceneView.valueLab'), textOf('numView')]).toEqual(['18', 'Strength 120%']);
  const before = power();
  await tap('upBtn');
  expect([tips, App.imm.getSpiritEvoLv(1), held(game.player, MOONSTONE)]).toEqual([
    says('soularmour12'),
    1,
    4,
  ]);
  // Two stars of 15 each give 30, and the evolution adds a fifth of that, 6. The page's 18 is for
  // one star, so the two numbers aren't meant to agree.
  expect(power() - before).toBe(Math.round(2 * 15 * 0.2));
  line().use = lineOf(game.player, SPIRIT).use = 1;
  expect(App.imm.getImmAvatar(SPIRIT, 1)).toBe('koi_2');

  await tap('preBtn');
  // The preview looks one evolution further: 15 at 145 percent is 21.75, shown as 22.
  expect([textOf('sceneView.valueLab'), textOf('numView')]).toEqual(['22', 'Strength 145%']);
  await tap('closeBtn');
  // Skips the evolutions between, again on both sides, so that a single raise leads to the last
  // one. There the closing text takes the place of a condition, and no button leads on.
  lineOf(game.player, SPIRIT).evoInfo[1] = 3;
  App.imm.spiritEvoDict[1] = 3;
  await stars(14);
  await tap('upBtn');
  expect([textOf('conLab'), findPart(game.stage, 'goBtn')]).toEqual([...says('soul74'), undefined]);
});

it('leads from an evolution that waits for stars to the spirit that lacks them', async () => {
  await start(LEVELS, { chapter: 60, companions: 1 });
  await tap('evolutionBtn');
  await tap('itemList.1');
  // The second evolution's spirit is looked up through spiritOf, as the number of an evolution
  // needn't be that of its spirit.
  const name = line().stempDict[spiritOf(2)]?.name ?? '';
  expect(textOf('conLab')).toContain(name);
  await tap('goBtn');
  expect([textOf('sceneView.nameLab'), findPart(game.stage, 'goBtn')]).toEqual([name, undefined]);
  // upstarBtn belongs to the star page, so finding it proves that the page has turned.
  expect(findPart(game.stage, 'upstarBtn')).toBeDefined();
});

it('puts a suit on, raises it piece by piece, and then its skill', async () => {
  await start(GEAR, { chapter: 25 });
  const suit = 1;
  const pieces = piecesIn(suit);
  // The later suits stay a secret.
  expect((findPart(game.stage, 'itemList') as { numChildren?: number })?.numChildren).toBe(2);
  expect(findPart(game.stage, 'reloadingBtn')).toBeUndefined();
  const worn = () => App.spirit.equipDict;
  // The first piece is held back, so that the suit stays one short of its ten.
  for (const piece of pieces.slice(1)) await hold(pieceGoods(piece), 1);
  await tap('reloadingBtn');
  // Pieces go out in the order of the grid, row by row: 1 and 6, 2 and 7, and so on, here without
  // the 1. One message carries them all, and one tip answers it.
  expect(game.sent).toEqual([[Ask.sendSpiritEquip, [6, 2, 7, 3, 8, 4, 9, 5, 10]]]);
  expect([tips, Object.keys(worn()).length, App.spirit.getSkillNum(suit)]).toEqual([says('spirit7'), 9, 9]);
  expect(RedPointUtils.checkSpiritSuitRedpoint(suit)).toBe(false);

  // One new piece goes along with one that is raised.
  await hold(pieceGoods(1), 1);
  await hold(pieceGoods(2), 1);
  await tap('reloadingBtn');
  expect([worn()[1], worn()[2], worn()[3], tips.length]).toEqual([1, 2, 1, 2]);
  const before = power();
  await tap('masterBtn');
  await tap('upBtn');
  expect([App.spirit.suitDict[suit], RedPointUtils.checkSpiritSuitRedpoint(suit)]).toEqual([1, false]);
  expect(power()).toBeGreaterThan(before);

  // A new login on the same record must bring back both the suit's grade and those of its pieces.
  game = await startGame({ reload: game });
  expect([App.spirit.suitDict[suit], App.spirit.equipDict[2]]).toEqual([1, 2]);
});

it('says of what is not there yet what it will give', async () => {
  await start(GEAR, { chapter: 25 });
  const [preview] = says('gives_preview');
  expect(textOf('masterDesc')).toContain(preview);
  await tap('equipGroup.0');
  // A piece that isn't worn has nothing to show as current, so that label is missing and the next
  // one speaks of a preview.
  expect([textOf('currAttrLab'), textOf('nextLab')]).toEqual([undefined, preview]);
});

it('reckons what suits give', async () => {
  await startGame();
  const { spirit } = App;
  // The results fit a tenth more for each grade beyond the first, with grade 0 counting as the
  // first: 15 at grade 11 doubles to 30, and 50 at grade 3 becomes 60. A divide of 1 then turns
  // tenths into whole numbers, 3 and 6.
  expect(
    [
      [15, 0, 1],
      [15, 0, 0],
      [15, 11, 1],
      [50, 3, 1],
    ].map(([value, grade, divide]) => spirit.getSuitAtt(value, grade, divide)),
  ).toEqual([1.5, 15, 3, 6]);

  const suit = templateOf(spiritSuit, 1) as UpgradeTemp;
  const given = TemplateManager.getAttriTempsById(suit.attrid ?? 0)!;
  const shown = (bonus: object, grade: number) => {
    // Writes into the shared template row itself, so origincridam is cleared first; otherwise the
    // 50 of one case would count in the next.
    Object.assign(given, { origincridam: undefined, ...bonus });
    return /'>([\d.]+)</.exec(spirit.getSuitDesc(suit, grade))?.[1];
  };
  expect(shown({ origincridam: 50 }, 1)).toBe('105');
  // 50 at grade 3 grows to 60, which is 6 percent on top of 100.
  expect(shown({ origincridam: 50 }, 3)).toBe('106');
  // Tenths add up to tenths.
  expect(shown({ origincricut: 1, origincridamplus: 1, origincriheal: 1 }, 1)).toBe('0.3');
  expect(spirit.getSuitDesc(Object.assign({}, suit, { attrid: 0 }), 1)).toBe('');

  spirit.equipDict = { 1: 2, 2: 1 };
  // Counts the pieces that have reached a grade: two have grade 1, one has grade 2, none has grade
  // 3.
  expect([1, 2, 3].map((grade) => spirit.getArtifactSmallNum(suit, grade))).toEqual([2, 1, 0]);
  const { atk = 0, hp = 0 } = TemplateManager.getAttriTempsById(
    TemplateManager.upgradeTempCate?.getTempByParams(MasterType.SPIRIT_EQUIPMENT, 1, 1)?.attrid ?? 0,
  )!;
  // Grades 2 and 1 add up to three times what a piece gives at its first grade.
  expect(spirit.getAllAtt(1)).toMatchObject({ atk: 3 * Number(atk), hp: 3 * Number(hp) });
  expect(spirit.getAllAtt(99)).toBeUndefined();
  expect(SPIRIT_SUIT).toBe(spiritSuit.master);
});
