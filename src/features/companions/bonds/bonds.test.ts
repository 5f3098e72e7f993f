/*
 * Plays the bond popup and the evolution view on a started game, and judges them by the parts on
 * the stage, the tips shown, the messages sent and the red-point rules. `start` has to be awaited
 * first in each test, because it fills the shared `game` and `tips` that the other helpers read.
 * The tests prepare client records, the player's bag or an incoming message, then tap parts and
 * let game time pass before they look.
 */
import { afterEach, expect, it, test, vi } from 'vitest';
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { MATERIALS } from '../core/sample/growths.ts';
import { lineOf } from '../core/sample/lineBooks.ts';

const { PARTNER, PET } = MasterType;
const { immLifeFere } = Incoming.ImmortalMsgProxy;
/** The one of each line that is bound to the player. */
const BOUND = 2;

let game: TestGame;
let tips: string[];
const start = async (startAs: StartAs) => {
  game = await startGame({ startAs });
  tips = [];
  // The mock looks `tips` up at each call, so both a new array and one emptied in place go on
  // recording.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
};

const part = (path: string) => findPart(game.stage, path);
const textOf = (path: string) => (part(path) as { text?: string } | undefined)?.text;

afterEach(() => vi.restoreAllMocks());

const showBond = async (type: number) => {
  await App.ui.popupByName(null, 'ImmortalLifeView', type);
  await game.advance(100);
};

/** Tiers of two, three and three talismans: how many are held, whether the companion is, and the tabs that there are. */
test.each([
  [0, true, 0],
  [2, true, 2],
  [4, true, 2],
  [5, true, 3],
  [8, true, 3],
  [8, false, 0],
])('with %i talismans, the companion there: %s, shows %i tiers', async (count, isOwned, tabs) => {
  await start({ chapter: 14 });
  // The keys count from 1, so 4 gives talismans 1 to 4: the first tier of two is full and the
  // second has two of three, hence two tabs. A fifth fills the second tier and opens the third;
  // after the eighth there is no further tier to open.
  const grades = Object.fromEntries(Array.from({ length: count }, (_, index) => [index + 1, 1]));
  App.imm.getImmInfoByType(PET)!.sgradeDict[BOUND] = isOwned ? 1 : 0;
  game.receive(immLifeFere, { immLifePetTalisGrade: grades });
  await showBond(PET);
  const strip = part('selectGroup') as { numChildren: number } | undefined;
  expect(strip?.numChildren ?? 0).toBe(tabs);
});

it('binds a partner by one talisman after the other, and changes her with each tier', async () => {
  await start({ chapter: 14 });
  // The grade goes into the player's line and into the client's record alike, so that the two
  // agree on who is owned.
  lineOf(game.player, PARTNER).sgradeDict[BOUND] = App.imm.getImmInfoByType(PARTNER)!.sgradeDict[BOUND] = 1;
  game.receive(immLifeFere, { immLifeFereTalisGrade: {}, immLifeFereTalisCount: { 1: 0, 2: 0, 3: 0 } });
  expect(RedPointUtils.checkImmLifePoint(PARTNER)).toBe(false);
  await showBond(PARTNER);
  expect(textOf('sceneView.nameLab')).toBe('First Vow');
  // The level opens the second one, or jackpots would.
  game.tap('itemGroup.1');
  await game.advance(100);
  expect(textOf('gradeTxt')).toBe('Wealth dish jackpots: 0/4 or Total grade 0/15');
  // Emptied just before the tap, so that the check below sees only what the tap itself sends.
  game.sent.length = 0;
  game.tap('upBtn');
  expect([tips, game.sent]).toEqual([[Language.getString('imm147')], []]);
});

it('activates a talisman, whose power joins the player, and goes on to the next tier', async () => {
  await start({ chapter: 60, companions: 8 });
  // Hides the imported `held` within this test, and counts activated talismans instead of goods.
  const held = () => Object.keys(App.imm.immLifeInfo.immLifePetTalisGrade).length;
  const { hp } = App.player.playerAttrsInfo;
  // The rule is both the guide and the end of the loop: each round has to activate one talisman,
  // until none can be raised any more.
  while (RedPointUtils.checkImmLifePoint(PET)) {
    await showBond(PET);
    const lit = [0, 1, 2].find((place) => part(`itemGroup.${place}.redImg`));
    // Has to be read before the tap, or the wait below would have no older number to compare with.
    const count = held();
    game.tap(`itemGroup.${lit}`);
    await game.advance(100);
    game.tap('upBtn');
    await game.until(() => held() > count, 'a talisman');
    await game.advance(100);
  }
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);
  expect(game.warnings).toEqual([]);
});

// Evolution

const nodes = () => App.imm.getImmInfoByType(PET)!.evoNode[501];

it('evolves a pet node by node, each after those before it', async () => {
  await start({ chapter: 60, companions: 8 });
  // Silenced, but its calls are kept: the first argument names the goods that are lacking.
  const lacking = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  await game.open('ImmortalEvoView');
  await game.advance(100);
  expect(textOf('evoName')).toBe('Waking (0/1)');
  game.tap('currView.evoBtn');
  await game.until(() => nodes()[1].isFinish, 'the first node');
  await game.advance(500);
  expect(tips).toContain(Language.getString('immevo7'));
  // The way on is where the button for the next step was.
  expect([!!part('costGroup'), !!part('currView.evoBtn')]).toEqual([false, false]);
  game.tap('skipBtn');
  expect(textOf('evoName')).toBe('Stride (0/3)');

  const placeOf = (index: number) =>
    (part('evoGroup') as unknown as { children: { data?: { index: number } }[] }).children.find(
      ({ data }) => data?.index === index,
    ) as never;
  // Both arrays are emptied in place by the one chained assignment.
  game.sent.length = tips.length = 0;
  // Only node 1 is finished, so node 9 is refused for its order: a tip, with no message and no
  // alert about goods.
  game.tap(placeOf(9));
  game.tap('currView.evoBtn');
  expect([tips, game.sent, lacking.mock.calls]).toEqual([[Language.getString('immevo6')], [], []]);

  const { pearl } = MATERIALS;
  // Takes every pearl, so that node 2, whose turn it is, can fail for nothing but its cost.
  pay(game.player, { tid: pearl, count: held(game.player, pearl) });
  await game.advance(100);
  expect(RedPointUtils.checkEvoPageRp(PET)).toBe(false);
  game.tap(placeOf(2));
  game.tap('currView.evoBtn');
  expect([lacking.mock.lastCall?.[0], game.sent]).toEqual([pearl, []]);
});

it('changes the pet with its great evolutions', async () => {
  await start({ chapter: 60, companions: 8 });
  const model = () => App.imm.getImmAvatar(PET, 502);
  const { pearl, horn } = MATERIALS;
  give(
    game.player,
    [pearl, horn].map((tid) => ({ tid, count: 100 })),
  );
  await game.open('ImmortalEvoView');
  await game.advance(100);
  game.tap('itemList.1');
  // `evoInfo` is fetched once, so the sum in `steps` grows only while the record is changed in
  // place and not replaced.
  const { evoInfo } = App.imm.getImmInfoByType(PET)!;
  const steps = () => Object.values(evoInfo).reduce((sum, step) => sum + step, 0);
  const models = [model()];
  for (let had = steps(); had < 8; had = steps()) {
    // After a finished node this button stands where the one for evolving was, and has to be
    // tapped away first.
    if (part('skipBtn')) game.tap('skipBtn');
    game.tap('currView.evoBtn');
    await game.until(() => steps() > had, `step ${had + 1}`);
    await game.advance(500);
    models.push(model());
  }
  // A set keeps the order of first appearance, so this checks which models come and in what order,
  // however many steps each lasts.
  expect([...new Set(models)]).toEqual(['deer_3', 'deer_1', 'deer_4']);
});

it('keeps the evolution closed, and dark, until pets are far enough', async () => {
  await start({ chapter: 60, companions: 8 });
  expect(RedPointUtils.checkEvoPageRp(PET)).toBe(true);
  // No time passes before the rule is asked again, so it has to read the grade afresh.
  App.imm.getImmInfoByType(PET)!.grade = 19;
  expect(RedPointUtils.checkEvoPageRp(PET)).toBe(false);
});
