/*
 * Plays the hub in a started game: its doors and dots, the gates of the tabs, the gear of partners
 * and the lessons. Each test starts its own game through start or teach, and both leave it in the
 * shared `game` that the small helpers read. Goods and messages are mostly put in from the
 * server's side, and the tests then advance the clock before they look at the screen. Tips are
 * collected in `tips` instead of being shown.
 */
import { afterEach, expect, it, test, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { realmName } from '#core/gates/realmName';
import { Bag } from '#core/goods/bags';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { lessonTask } from '#core/tasks/sample/lessons';
import { Language } from '#core/text/Language';
import type { Button, DisplayObject, Scroller } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { MapData } from '#scene/MapData';
import { give, stacksOf } from '#server/core/bag';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { nameOf } from '#test/hour/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { GoodsMsgProxy } from '../../character/goods/GoodsMsgProxy.ts';
import { followers, GOODS, tokenOf } from '../core/sample/companions.ts';
import { MATERIALS } from '../core/sample/growths.ts';
import { pieceAt } from '../core/sample/suit.ts';

const { PARTNER, PET, ZEDLING } = MasterType;
const { CELESTIAL, IMM_PET, IMM_ZEDLING, IMM_FERE } = UIConst;

let game: TestGame;
let tips: string[];

/**
 * Begins a new game and an empty list of tips. The spy is set after the game has started, so tips
 * from the start itself are not recorded.
 */
async function start(startAs: StartAs): Promise<void> {
  game = await startGame({ startAs });
  tips = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

/**
 * The type is only asserted, not checked, and a path that leads nowhere gives undefined.
 */
const part = <T extends DisplayObject>(path: string) => findPart(game.stage, path) as T | undefined;
/**
 * A button that is missing counts as unlit too, so false alone does not prove that the button is
 * there.
 */
const isLit = (path: string) => !!part<Button>(path)?.icon;
/**
 * Lists the open frames in the fixed order of this array, whatever order they were opened in.
 */
const open = () => [CELESTIAL, IMM_PET, IMM_ZEDLING, IMM_FERE].filter((id) => App.ui.hasUI(id));

// Takes back the spies on shared objects such as App and RedPointUtils, which would otherwise
// answer in the next test.
afterEach(() => vi.restoreAllMocks());

it('leads to each companion and back, and says who can do something', async () => {
  await start({ chapter: 12 });
  await game.open(CELESTIAL);
  // Given while the hub is already open, so the dot has to come from an update and not from the
  // first drawing.
  give(game.player, { tid: GOODS[PET].food, count: 500 });
  await game.advance(300);
  expect(['celestialPetBtn', 'celestialFireBtn', 'celestialZedlingBtn'].map(isLit)).toEqual([
    true,
    false,
    false,
  ]);
  // Needs both a pet that is already won and at least one companion with something to do.
  expect(RedPointUtils.checkImmortalRedPoint()).toBe(true);

  game.tap('celestialPetBtn');
  await game.until(() => App.ui.hasUI(IMM_PET), 'the pets');
  await game.advance(600);
  // The hub is still listed beside the pets, because their frame is registered to coexist with it.
  expect([open(), isLit('immBtn')]).toEqual([[CELESTIAL, IMM_PET], true]);
  game.tap('closeBtn');
  await game.advance(600);
  expect(open()).toEqual([CELESTIAL]);
});

// The tips are functions because the table is read while the tests are collected, before any game
// has started; the text is looked up only inside the test.
test.each<[string, StartAs, string, () => string]>([
  ['no flame on the first days', { day: 1, chapter: 60 }, 'Fire', () => Language.getString('public082', 3)],
  [
    'no zedling before the script tells of it',
    { day: 10, chapter: 20 },
    'Zedling',
    () => Language.getString('godscript_25', StaticData.SWORD_RAIDS_LV),
  ],
])('has %s', async (_what, startAs, name, tip) => {
  await start(startAs);
  await game.open(CELESTIAL);
  game.tap(`celestial${name}Btn`);
  // A closed door answers with exactly one tip, wears no dot and opens nothing over the hub.
  expect([tips, isLit(`celestial${name}Btn`), open()]).toEqual([[tip()], false, [CELESTIAL]]);
});

// The same button is tapped twice: without a token it asks a question, and with one it opens the
// frame.
it('offers the way to the first zedling', async () => {
  await start({ day: 10, chapter: 26 });
  await game.hold(tokenOf(ZEDLING, 1), 0);
  await game.open(CELESTIAL);
  // The question is replaced by a stub, so nobody can answer it on the screen; the test confirms
  // by calling the recorded confirmCall.
  const asked = vi.spyOn(Alert, 'show2').mockReturnValue(undefined as never);
  game.tap('celestialZedlingBtn');
  expect(asked.mock.lastCall?.[0].text).toBe(Language.getString('mora13'));
  const shown = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  asked.mock.lastCall?.[0].confirmCall?.();
  // Confirming hands over the id of the first zedling's token and nothing else.
  expect(shown.mock.lastCall).toEqual([tokenOf(ZEDLING, 1)]);
  // It is won behind the gate that asks for one.
  await game.hold(tokenOf(ZEDLING, 1), 1);
  game.lookElsewhere();
  game.tap('celestialZedlingBtn');
  await game.advance(600);
  expect([open(), isLit('skinBtn')]).toEqual([[CELESTIAL, IMM_ZEDLING], true]);
});

it('lets a tab be chosen only behind the gates of the way there, and lights none before', async () => {
  // One chapter short of the gate, with enough tokens for a star, so that only the gate can hold
  // the tab back.
  await start({ chapter: StaticData.PET_OPEN - 1 });
  give(game.player, { tid: tokenOf(PET, 1), count: 3 });
  await game.open(IMM_PET);
  // The rule alone already says yes. The dot stays off because tabOf also asks whether the way to
  // that tab is open.
  expect([RedPointUtils.checkSkinUpgrade(PET, null, true), isLit('equipBtn')]).toEqual([true, false]);
  game.tap('equipBtn');
  expect([tips, part<DisplayObject>('upstarBtn')]).toEqual([
    [Language.getString('502', StaticData.PET_OPEN)],
    undefined,
  ]);
  // Setting the chapter directly tells nobody, so the event is sent by hand. IMM_INFO_UPDATE is
  // among those that every dot from tabOf listens to.
  App.playerVo.chapter = StaticData.PET_OPEN;
  DispatcherManager.dispatch(GEvent.IMM_INFO_UPDATE, PET);
  expect(isLit('equipBtn')).toBe(true);
});

it('finds room for all tabs of a companion', async () => {
  await start({ day: 10, chapter: 60 });
  await game.open(IMM_PET);
  await game.advance(100);
  const scroller = part<Scroller>('tabScroller');
  const last = part<Button>('mergeBtn');
  // Measures the right edge of the gods tab, the pets' last. If either part is missing the
  // comparison fails, since the width falls back to 0 and a missing button gives undefined.
  expect([last?.visible, last && last.x + last.width <= (scroller?.width ?? 0)]).toEqual([true, true]);
});

it('keeps the war order of the pets out of their first tab', async () => {
  await start({ chapter: 12 });
  // Answers by the number of the war order alone: yes for 1 and 2, no from 3 on.
  vi.spyOn(RedPointUtils, 'checkAdvanceStatusByType').mockImplementation((type) => type < 3);
  await game.open(CELESTIAL);
  await game.open(IMM_PET);
  // The door in the hub is lit through isFollowerDue, while the levels tab leaves that rule out
  // for pets. The longer path pins the button to this frame, as the main tool bar has an immBtn
  // too.
  expect([isLit('celestialPetBtn'), isLit('currView.parent.immBtn')]).toEqual([true, false]);
});

// The gear of partners

const [hairpin, veil, , cape] = [0, 1, 2, 3];
/**
 * Read from the server's player, so it shows what was really accepted and not what the screen
 * expects.
 */
const worn = () => stacksOf(game.player, Bag.IMMORTAL_EQUIPMENT).map(({ tid }) => tid);
/**
 * Far enough for the hairpin and the veil, but not for the cape, whose place asks for realm 12.
 */
const SUIT = { day: 10, chapter: 60, rebirth: 6, realm: 8 };

it('makes a piece, raises it, and puts on a better one', async () => {
  await start(SUIT);
  await game.open('ImmortalSuitFrame');
  expect(isLit('fettersBtn')).toBe(false);
  give(game.player, { tid: MATERIALS.jadeSilk, count: 10 });
  await game.advance(100);
  expect([isLit('fettersBtn'), isLit('raiseBtn')]).toEqual([true, true]);
  const { hp } = App.player.playerAttrsInfo;
  // Nothing is worn at first, so the first tap makes the piece of level 1 and the second turns it
  // into level 2.
  for (const level of [1, 2]) {
    game.tap('raiseBtn');
    await game.until(() => worn().includes(pieceAt(hairpin, level)), `a hairpin of level ${level}`);
    await game.advance(500);
  }
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);

  // Lies in the bag as a better piece than the worn level 2, which is what betterPiece looks for.
  give(game.player, { tid: pieceAt(hairpin, 5), count: 1 });
  await game.advance(500);
  game.tap('wearBtn');
  await game.until(() => worn().includes(pieceAt(hairpin, 5)), 'the better hairpin');
  await game.advance(100);
  // Only the new hairpin is left in the bag of worn pieces, and with nothing better to put on the
  // button is gone.
  expect([worn(), part('wearBtn')]).toEqual([[pieceAt(hairpin, 5)], undefined]);
});

it('keeps a place closed until the realm is high enough, whoever asks', async () => {
  await start(SUIT);
  give(game.player, [
    { tid: MATERIALS.jadeSilk, count: 10 },
    ...[veil, cape].map((place) => ({ tid: pieceAt(place, 1), count: 1 })),
  ]);
  await game.open('ImmortalSuitFrame');
  await game.advance(100);
  // Selects by index in the ring: the cape is place 3, the fourth.
  game.tap(`slotList.${cape}`);
  expect((part('nowNext.topLab') as { text?: string })?.text).toBe(
    Language.getString('imm73', realmName(12)),
  );
  // Even with the material at hand, the tap brings only the tip that names the missing realm.
  game.tap('raiseBtn');
  expect(tips).toEqual([Language.getString('imm73', realmName(12))]);
  // Sends everything in the main bag straight to the worn gear, past the frame and its buttons.
  // The server has to decide by itself: it takes the veil and refuses the cape and the silk.
  for (const { btype, id } of App.goods.getGoodsListByBagType(Bag.MAIN))
    GoodsMsgProxy.movieItem(btype, Bag.IMMORTAL_EQUIPMENT, id);
  await game.advance(200);
  expect(worn()).toEqual([pieceAt(veil, 1)]);
});

// Lessons

const pointed = () => NoviceArrowManager.instance.arrowView?.target as DisplayObject;

/**
 * Brings the game to the point where one task is open and its lesson starts. All tasks in the
 * client's list are reported as complete, and the wanted one follows as not complete; where its id
 * is in that list too, the open entry comes last.
 */
async function teach(task: number, startAs: StartAs): Promise<void> {
  await start(startAs);
  App.scene.watched = false;
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(200);
  const done = Object.keys(App.task.turnupTaskDict).map((tid) => ({ tid: Number(tid), isComp: 1 }));
  game.receive(4, { turnup: [...done, { tid: task, pro: 0, isComp: 0 }] });
  await game.advance(500);
}

/** Taps what the hand shows, as often as told. */
async function follow(taps: number): Promise<string[]> {
  const seen: string[] = [];
  // Ends as soon as no hand is shown, so a lesson that stops early gives a shorter list, and an
  // empty one if it never began.
  while (App.guide.isPointing && seen.length < taps) {
    const target = pointed();
    // The name is taken before the tap, which may close the screen that holds the target.
    seen.push(nameOf(target));
    game.tap(target);
    await game.advance(800);
  }
  return seen;
}

// Each row lists the targets in the order of the lesson's steps. The goods given are those the
// lesson spends, since without them the button to raise or win would have nothing to work with.
test.each<[string, number, StartAs, string[]]>([
  [
    'raise pets',
    lessonTask.petLevel,
    { chapter: 12, goods: `${GOODS[PET].food}x300` },
    ['MainToolBar.immBtn', 'CelestialFrame.celestialPetBtn', 'PetLevels.autoUpBtn', 'ImmPetFrame.closeBtn'],
  ],
  [
    'raise partners, and back to the road',
    lessonTask.partnerLevel,
    { chapter: 12, goods: `${GOODS[PARTNER].food}x300` },
    [
      ...['MainToolBar.immBtn', 'CelestialFrame.celestialPartnerBtn', 'PartnerLevels.autoUpBtn'],
      ...['ImmFereFrame.closeBtn', 'CelestialFrame.closeBtn'],
    ],
  ],
  [
    'win a pet',
    lessonTask.secondPet,
    { chapter: 12, goods: `${tokenOf(PET, followers[PET][2].skin)}x1` },
    [
      ...['MainToolBar.immBtn', 'CelestialFrame.celestialPetBtn', 'PetLevels.skinBtn'],
      'ImmortalSkinView.starBtn',
    ],
  ],
  [
    'give a pet a star',
    lessonTask.petStar,
    { chapter: 40, goods: `${tokenOf(PET, 1)}x3` },
    [
      ...['MainToolBar.immBtn', 'CelestialFrame.celestialPetBtn', 'ImmPetFrame.equipBtn'],
      'PetStars.upstarBtn',
    ],
  ],
])('teaches to %s', async (_what, task, startAs, shown) => {
  await teach(task, startAs);
  // Follows no more taps than the row names, so a hand that appears later is not noticed. Winning
  // a pet points to the way out only after 2500, while the last tap waits 800.
  expect(await follow(shown.length)).toEqual(shown);
});

it('shows the way out of the hub once the task is over', async () => {
  await teach(lessonTask.petLevel, { chapter: 12, goods: `${GOODS[PET].food}x300` });
  // Four taps go as far as the close button of the pets, which leaves the hub open.
  await follow(4);
  game.receive(4, { turnup: [{ tid: lessonTask.petLevel, pro: 9 }] });
  await game.advance(5000);
  expect(await follow(1)).toEqual(['CelestialFrame.closeBtn']);
});

it('shows the way out of a screen once, and not to whoever comes back to it', async () => {
  await teach(lessonTask.petLevel, { chapter: 12, goods: `${GOODS[PET].food}x300` });
  await follow(4);
  game.receive(4, { turnup: [{ tid: lessonTask.petLevel, pro: 9 }] });
  const shown: string[] = [];
  // Opens and closes the pets three times with the task already over. follow returns an empty list
  // when no hand appears, so visits without one add nothing.
  for (let visit = 0; visit < 3; visit++) {
    await game.open(UIConst.IMM_PET);
    await game.advance(5000);
    shown.push(...(await follow(1)));
    App.ui.close(UIConst.IMM_PET);
  }
  // One entry for three visits: the hint was given a single time and did not return.
  expect(shown).toEqual(['ImmPetFrame.closeBtn']);
});
