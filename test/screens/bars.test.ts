/*
 * Compares the red dots on buttons and tabs with what their rules answer, in four checks. One
 * looks at the drawn buttons after each of many changes; one compares a running page with a
 * reloaded one; one asks whether an event that a dot names has fired when its answer flips; the
 * last moves nothing but the clock and asks whether a rule has announced the time of its flip. The
 * first and the third share the table of changes, whose effects pile up in one game, and both fill
 * the list of goods beforehand.
 */
import { expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { contributedLists } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GATE_EVENTS } from '#core/gates/gates';
import { LoginManager } from '#core/login/LoginManager';
import { KsEvent } from '#core/tables/KsEvent';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { clock } from '#engine';
import { EntryBtn } from '#hud/base/EntryBtn';
import { entriesOf, isLit, isShown } from '#hud/base/entries';
import type { MapData } from '#scene/MapData';
import { give, pay, stacksOf } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { role, tellAttributes } from '#server/core/records';
import { claimTask, isFinished } from '#server/core/taskBook';
import type { Player } from '#server/Player';
import type { StartAs } from '#server/startAs';
import { isTabOpen, tabsOf } from '#widgets/base/tabs';
import { hasDot, visibleIn } from '../hour/eyes.ts';
import { startGame, type TestGame } from '../startGame.ts';
import { viewer } from './pages.ts';

const { TID_JADE_ID: JADE, TID_POINT_ID: GOLD, TID_GOLD_ID: COINS } = StaticData;

/** What happens to players all day, elsewhere than at a button of the bars. */
const changes: Record<string, (game: TestGame) => unknown> = {
  'much jade': (game) => game.hold(JADE, 1_000_000),
  'no jade': (game) => game.hold(JADE, 0),
  'much gold': (game) => game.hold(GOLD, 1_000_000_000),
  'no gold': (game) => game.hold(GOLD, 0),
  'many coins': (game) => game.hold(COINS, 1_000_000_000_000),
  'no coins': (game) => game.hold(COINS, 0),
  'little power': (game) => game.receive(Incoming.PlayerMsgProxy.playerAttrUpdate, { cap: 1 }),
  'much power': (game) => game.receive(Incoming.PlayerMsgProxy.playerAttrUpdate, { cap: 1_000_000_000 }),
  'no goods': ({ player }) => {
    for (const { tid, count } of stacksOf(player)) pay(player, { tid, count });
  },
  'all goods': ({ player }) => {
    // Gives back the kinds that an earlier change took away, 500 of each. With an unfilled list
    // nothing would be given.
    for (const { tid } of goods) give(player, { tid, count: 500 });
  },
  'all kinds of deeds': ({ player }) => {
    for (const kind of Object.values(Deed)) deed(player, kind, 5);
  },
  'claims of all tasks that are done': ({ player }) => {
    // A claim may let further tasks count as done, so the list is asked for again until it is
    // empty. This ends only because a claimed task no longer counts as finished.
    for (let next = doneTasks(player); next.length; next = doneTasks(player))
      for (const tid of next) claimTask(player, tid);
  },
  'ten chapters': ({ player }) => role.change(player, { chapter: role(player).chapter + 10 }),
  // At noon and in the evening places open for an hour or two.
  ...Object.fromEntries(
    [2, 4, 6, 8, 10, 12].map((hours) => [
      `${hours} hours`,
      (game: TestGame) => game.world.game.moveBy(7_200_000),
    ]),
  ),
  'a new day': (game) => game.world.game.moveBy(86_400_000),
};

/** Each makes room for another one. */
const doneTasks = (player: Player) =>
  Object.keys(TemplateManager.allTemplateData?.tasktemp ?? {})
    .map(Number)
    .filter((tid) => isFinished(player, tid));

/**
 * Filled by the tests while the bag is still full; read after the goods are taken away, it would
 * come out empty.
 */
let goods: { tid: number }[] = [];

/** Each button around the map is lit when its rule says so, whatever has changed the answer. */
it('lights and darkens the buttons of the bars with all that happens', async () => {
  const game = await startGame({ startAs: viewer });
  App.scene.$enter({ data: { ...chapterMap(100_003), nodes: {} } as unknown as MapData });
  await game.advance(1000);
  goods = stacksOf(game.player).map(({ tid }) => ({ tid }));
  const complaints: string[] = [];
  // The order of the table matters: goods are taken before they are given, and six steps of two
  // hours come before the whole day.
  for (const [name, happens] of Object.entries(changes)) {
    await happens(game);
    await game.advance(2500);
    const buttons = visibleIn(App.layer.uiLayer).filter((part): part is EntryBtn => part instanceof EntryBtn);
    for (const button of buttons) {
      const shows = hasDot(button);
      // Entries that are lit at first are passed over, since their dot need not follow the rule
      // alone.
      if (shows !== isLit(button.entry) && !button.entry.litAtFirst)
        complaints.push(`after ${name}, ${button.entry.type} is ${shows ? 'still lit' : 'dark'}`);
    }
    // Guards against an almost empty screen, on which hardly a button could be wrong.
    expect(buttons.length).toBeGreaterThan(10);
  }
  expect(complaints).toEqual([]);
});

/** All dots that features bring, on buttons and on tabs, whether anybody looks at them now or not. */
function allDots(): { name: string; isLit: () => boolean; events: readonly string[] }[] {
  const entries = (['top', 'topRight', 'left', 'right'] as const)
    .flatMap(entriesOf)
    .filter(({ dot }) => dot)
    .map((entry) => ({
      name: `The button ${entry.type}`,
      // Inside this function isLit is the imported one, not the field being defined. A hidden
      // button counts as dark.
      isLit: () => isShown(entry) && isLit(entry),
      events: entry.events ?? [],
    }));
  const tabs = Object.keys(contributedLists('tabs')).flatMap((frame) =>
    tabsOf(frame).flatMap((tab) => {
      const { id, dot } = tab;
      return dot
        ? {
            name: `The tab ${id}`,
            // A tab that is not open counts as dark, whatever its rule says.
            isLit: () => isTabOpen(frame, tab) && dot.rule(),
            events: dot.events ?? [],
          }
        : [];
    }),
  );
  return [...entries, ...tabs];
}

/** These hang on what a reload begins anew: unread words, and the seconds that the page counts itself. */
const OF_THE_PAGE = /The tab (TaleView|OnlinePacksView)$/;

/**
 * Enters the map, sends the login data and waits before reading, so that dots which hang on the
 * answers have settled. The first call in the test merely prepares the page; the later ones read a
 * reloaded page.
 */
async function litNow(game: TestGame): Promise<string[]> {
  App.scene.$enter({ data: { ...chapterMap(100_003), nodes: {} } as unknown as MapData });
  LoginManager.instance.sendLoginData();
  await game.advance(4000);
  return litDots();
}
const litDots = () =>
  allDots().flatMap(({ name, isLit }) => (isLit() && !OF_THE_PAGE.test(name) ? [name] : []));

/** Half an hour past these hours of the server's day something has opened or closed. */
const HOURS = [23, 24, 33, 36, 43, 45];
/**
 * Ten minutes in milliseconds. Small steps let the page live through the hours between, which one
 * long jump would pass over.
 */
const STEP = 600_000;

const days: Record<string, [startAs: StartAs, passes: ((game: TestGame) => unknown)[]]> = {
  'a newcomer goes far': [
    // While the camp hunts.
    { day: 6, chapter: 5 },
    [10, 40, 100].map((chapters) => ({ player }: TestGame) => {
      // The steps add up: chapter 5 becomes 15, then 55, then 155.
      role.change(player, { chapter: role(player).chapter + chapters });
      tellAttributes(player);
    }),
  ],
  'a night and a day pass': [
    viewer,
    HOURS.map((hour) => async (game: TestGame) => {
      // The server's day runs eight hours ahead of UTC. Hour 23 gives 15:30 UTC, which is 23:30
      // there; hour 33 runs over into the next date, 01:30 UTC or 09:30 there.
      const until = Date.UTC(2024, 0, 1, hour - 8, 30);
      while (App.clock.serverTime < until) {
        game.world.game.moveBy(STEP);
        await game.advance(500);
      }
    }),
  ],
};

/** What is told at a log-in alone, or asked for by a screen, lights no dot while it happens. */
it.each(Object.entries(days))('dots stand as after a reload: %s', async (_name, [startAs, passes]) => {
  // This is 22:00 by the server's day, an hour and a half before the first of the hours above.
  clock.setDate(Date.UTC(2024, 0, 1, 14));
  let game = await startGame({ startAs });
  await litNow(game);
  const complaints: string[] = [];
  for (const [index, pass] of passes.entries()) {
    await pass(game);
    await game.advance(5000);
    const live = litDots();
    // The reloaded page serves as the running one in the next pass, so a difference is reported
    // for the pass in which it arose.
    game = await startGame({ reload: game });
    const anew = await litNow(game);
    const wrong = [
      ...anew.filter((name) => !live.includes(name)).map((name) => `${name} is dark until a reload`),
      ...live.filter((name) => !anew.includes(name)).map((name) => `${name} is lit until a reload`),
    ];
    complaints.push(...wrong.map((complaint) => `${index}: ${complaint}`));
  }
  expect(complaints).toEqual([]);
});

/** A rule that answers otherwise, and names nothing of what has happened meanwhile, is asked again too late. */
it.each<StartAs>([viewer, { day: 1, chapter: 8 }])('dots name what changes them: %o', async (startAs) => {
  const game = await startGame({ startAs });
  App.scene.$enter({ data: { ...chapterMap(100_003), nodes: {} } as unknown as MapData });
  await game.advance(1000);
  goods = stacksOf(game.player).map(({ tid }) => ({ tid }));
  // Taken once, so that a place in this list means the same dot in both rounds of answers.
  const dots = allDots();
  const happened = new Set<string>();
  // An event gets one listener, however many dots name it. The set holds what has fired since it
  // was last cleared.
  for (const event of new Set([...GATE_EVENTS, ...dots.flatMap(({ events }) => events)]))
    DispatcherManager.addListener(event, () => happened.add(event));
  const complaints: string[] = [];
  const ask = () =>
    dots.map(({ isLit }) => {
      let lit = false;
      // Runs the rule and yields the second up to which its answer is taken to hold, if nothing
      // else happens.
      const until = App.clock.untilNext(() => {
        lit = isLit();
      });
      return { lit, until };
    });
  let before = ask();
  for (const [name, happens] of Object.entries(changes)) {
    // Cleared first, so that events of the change before do not excuse a dot now.
    happened.clear();
    await happens(game);
    await game.advance(2500);
    const after = ask();
    const isHeard = (events: readonly string[]) =>
      [...GATE_EVENTS, ...events].some((one) => happened.has(one));
    for (const [index, dot] of dots.entries()) {
      const { lit, until } = before[index];
      // A flip is excused if a named event or a gate event has fired, or if the time given in the
      // round before has come: with 500 given and the clock at 600, it was due.
      if (lit !== after[index].lit && !isHeard(dot.events) && until > App.clock.serverSecond)
        complaints.push(`${dot.name} hears nothing of ${name}`);
    }
    before = after;
  }
  expect(complaints).toEqual([]);
});

/**
 * Rules that name one of these are asked again as time goes by, so the last test leaves them out.
 */
const CLOCK: readonly string[] = [KsEvent.HEARTBEAT, KsEvent.UPDATE_SECOND10, KsEvent.UPDATE_HOUR1];
/**
 * Ten minutes in seconds, unlike the step above, which is in milliseconds.
 */
const TICK = 600;

/** An offer ends, or an auction opens, though nothing happens then of which a server would have to tell. */
it('buttons and dots whose rules hang on a time ask for it', async () => {
  const game = await startGame({ startAs: { ...viewer, day: 9 } });
  for (const kind of Object.values(Deed)) deed(game.player, kind, 5);
  await game.advance(1000);
  const buttons = (['top', 'topRight', 'left', 'right'] as const).flatMap(entriesOf).map((entry) => ({
    name: `The place of ${entry.type}`,
    isLit: () => isShown(entry),
    events: entry.events ?? [],
  }));
  const rules = [...buttons, ...allDots()].filter(({ events }) => !events.some((one) => CLOCK.includes(one)));
  const { clock } = App;
  // Read before the getter is replaced, as the replacement counts from it.
  const start = clock.serverTime;
  // The seconds left of the server's day: at noon 86,400 - 43,200 = 43,200, which makes 72 ticks.
  const untilMidnight = clock.midnightTime + 86_400 - clock.serverSecond;
  let passed = 0;
  // The getter reads the passed seconds at each call, so the loop moves the time just by changing
  // that variable, and no message has to arrive.
  vi.spyOn(clock, 'serverTime', 'get').mockImplementation(() => start + 1000 * passed);
  const complaints = new Set<string>();
  for (const { name, isLit } of rules) {
    let before: boolean | undefined;
    let next = 0;
    for (passed = 0; passed < untilMidnight; passed += TICK) {
      let lit = false;
      const until = clock.untilNext(() => {
        lit = isLit();
      });
      // The first round has nothing to compare with. After that a flip is a complaint if the time
      // named one tick earlier still lies ahead, such as a rule that named second 1200 and has
      // flipped by 600.
      if (before !== undefined && lit !== before && next > clock.serverSecond) complaints.add(name);
      [before, next] = [lit, until];
    }
  }
  // Restored before the expectation, so that a failing one does not leave the clock replaced for
  // later tests.
  vi.restoreAllMocks();
  expect([...complaints]).toEqual([]);
});
