import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { Button, type Container, type DisplayObject, Label, page } from '#engine';
import type { TabFrame } from '#widgets/base/TabFrame';
import { gameFeatures } from '../../src/gameFeatures.ts';
import { experienced } from '../experienced.ts';
import { dialogs, popupRecords } from '../samplePopups.ts';
import { type StartOptions, startGame, type TestGame } from '../startGame.ts';
import { covered, faultsOf } from './faultsOf.ts';
import { askedRole } from './pages.ts';
import { wordFaultsIn } from './wordFaultsIn.ts';

/** So many files open the screens, each on a core of its own. */
const SHARES = 4;

interface Screen {
  name: string;
  /** Where its feature lies: "src/features/goals/achievement". */
  folder: string;
  open(): Promise<DisplayObject>;
}

let game: TestGame;

/**
 * Every screen, tab view and popup that a feature registers opens, has its parts where they can be read, hears a tap on
 * each of its buttons, and closes, without a logged error; closed, it hears no event any more. Nobody adds one here: registering it is enough. A popup
 * that can't do without a record has it in `samplePopups`. `npm run check` names the features whose screens it wants;
 * they all fall to the first share.
 */
export function openScreens(share: number): void {
  tryEach(share, SHARES, {}, tryOut);
}

/** Does the same with each screen of a share, in a game of its own. */
function tryEach(
  share: number,
  shares: number,
  options: StartOptions,
  tryOut: (screen: Screen) => Promise<void>,
): void {
  const folders = process.env.SCREENS_OF?.split(' ').filter(Boolean);
  const mine = folders?.length
    ? screens().filter(({ folder }) => share === 1 && folders.includes(folder))
    : screens().filter((_screen, index) => index % shares === share - 1);

  beforeAll(async () => {
    // Some tabs wait for what no role has yet.
    for (const { tabs } of Object.values(gameFeatures))
      for (const tab of Object.values(tabs ?? {}).flat())
        if (tab.gates) vi.spyOn(tab, 'gates').mockReturnValue([]);
    game = await startGame({ art: true, startAs: experienced, opensAll: true, ...options });
    // One button leads out of the game.
    vi.spyOn(App.socket, 'leave').mockReturnValue();
    vi.spyOn(page, 'reload').mockReturnValue();
    // Whoever arrives on another map has no screen open any more.
    vi.spyOn(App.scene, 'enter').mockReturnValue();
  }, 60_000);
  afterAll(() => {
    vi.restoreAllMocks();
  });

  if (!mine.length) it.skip('there are no screens here', () => {});
  it.each(mine.map((screen) => [screen.name, screen] as const))('%s', (_name, screen) => tryOut(screen));
}

function screens(): Screen[] {
  const registered = Object.entries(gameFeatures).flatMap(([file, { frames, popups, tabs }]) => {
    const folder = file.replace(/^\.(.*)\/feature\.ts$/, 'src$1');
    // Some tabs are only the way to another screen.
    const views = Object.values(tabs ?? {})
      .flat()
      .filter(({ view }) => view);
    return [
      ...Object.keys(frames ?? {}).map((name) => ({
        name,
        folder,
        open: () => game.open<DisplayObject>(name),
      })),
      ...views.map(({ id }) => ({ name: id, folder, open: () => openTab(id) })),
      ...Object.keys(popups ?? {}).map((name) => ({ name, folder, open: () => openPopup(name) })),
    ];
  });
  const others = Object.entries(dialogs).map(([name, open]) => {
    const opened = async () => {
      open();
      return game.until(() => App.layer.topLayer.children.at(-1), name);
    };
    return { name, folder: 'src/widgets/dialogs', open: opened };
  });
  return [...registered, ...others];
}

async function openTab(id: string): Promise<DisplayObject> {
  const { fid, index } = App.uiset.getView(id) ?? { fid: '', index: 0 };
  if (App.ui.hasPopup(fid)) {
    const popup = (await openPopup(fid)) as TabFrame;
    popup.showTab(index);
    return game.until(() => popup.tabIndex === index && popup.currView, `the view of ${id}`);
  }
  // Asked for again, an open frame would close.
  App.ui.closeAll();
  const frame = await game.open<TabFrame>(id);
  return game.until(() => frame.currView, `the view of ${id}`);
}

function openPopup(name: string): Promise<DisplayObject> {
  return App.ui.popupByName(null, name, popupRecords[name]?.()) as Promise<DisplayObject>;
}

/** Every screen says all it says in this language, as it writes numbers and plurals, and nothing is cut. */
export function readScreens(share: number, shares: number, language: string): void {
  const faults = wordFaultsIn(language);
  const startAs = process.env.ROLE ? { ...experienced, ...askedRole() } : experienced;
  tryEach(share, shares, { language, startAs }, async (screen) => {
    const view = await opened(screen);
    if (view.stage) {
      game.stage.layoutNow();
      expect([...faultsOf(view), ...faults(view)]).toEqual([]);
    }
    closeAll();
    await game.advance(100);
  });
}

async function opened({ open }: Screen): Promise<DisplayObject> {
  const view = await open();
  await game.advance(300);
  // What is announced comes when it is its turn.
  for (let seconds = 0; seconds < 10 && !view.stage; seconds++) await game.advance(1000);
  return view;
}

function closeAll(): void {
  App.ui.closeAll();
  const { topLayer, stageTopLayer } = App.layer;
  for (const left of [...topLayer.children, ...stageTopLayer.children]) GObj.disposeObject(left);
  game.lookElsewhere();
}

async function tryOut(screen: Screen): Promise<void> {
  const before = game.warnings.length;
  let view = await opened(screen);
  // A team that was joined by an earlier tap may have set off with the player just now.
  if (!view.stage) view = await opened(screen);
  expect(view.stage).not.toBeNull();
  game.stage.layoutNow();
  expect(faultsOf(view)).toEqual([]);
  for (const index of buttonsOf(view).keys()) {
    // A tap may have led elsewhere, or taken the button away.
    if (!view.stage) view = await opened(screen);
    // An answer may have changed the rows of a list just now.
    game.stage.layoutNow();
    const button = buttonsOf(view)[index];
    if (!button?.isVisible) continue;
    game.tap(button);
    await game.advance(100);
    // A word that came with the tap may lie over what is to be tapped next.
    if (!view.stage) continue;
    game.stage.layoutNow();
    expect(covered(view, Label)).toEqual([]);
  }
  closeAll();
  await game.advance(300);
  expect(game.warnings.slice(before)).toEqual([]);
  expect([...listeningOn(), ...(await listeningTwice(screen))]).toEqual([]);
}

function buttonsOf(object: DisplayObject): Button[] {
  const children = (object as Container).children ?? [];
  const own = object instanceof Button ? [object] : [];
  return [...own, ...children.flatMap(buttonsOf)];
}

interface Listening {
  name: string;
  receiver?: Partial<DisplayObject>;
}

const listeners = (): Listening[] => {
  const events: Map<string, Listening[]> = Reflect.get(DispatcherManager.instance, '_eventDict');
  return [...events.values()].flat();
};

/** Whoever has no receiver is never removed with one: a screen that opens again would then be told twice. */
async function listeningTwice(screen: Screen): Promise<string[]> {
  const left = await leftBy(screen);
  if (!left.length) return [];
  // Something else may have begun just then.
  const again = await leftBy(screen);
  return left
    .filter((name) => again.includes(name))
    .map((name) => `the screen is closed, and still hears ${name}`);
}

/** Events that somebody without a receiver hears once more after the screen has been open. */
async function leftBy(screen: Screen): Promise<string[]> {
  const alone = () => listeners().flatMap(({ name, receiver }) => (receiver ? [] : name));
  const before = alone();
  /** One of those before accounts for one of those now. */
  const left = () => {
    const known = [...before];
    return alone().filter((name) => {
      const at = known.indexOf(name);
      if (at >= 0) known.splice(at, 1);
      return at < 0;
    });
  };
  await opened(screen);
  closeAll();
  await game.advance(300);
  // Countdowns end with their next second, and nobody waits longer for an answer.
  if (left().length) await game.advance(6000);
  return left();
}

const reported = new Set<Listening>();

/** Who has ended and is told of events all the same. Each is named once, with the screen that left it. */
function listeningOn(): string[] {
  const left = listeners().filter((one) => one.receiver?.disposed && !reported.has(one));
  for (const one of left) reported.add(one);
  return left.map(({ name, receiver }) => `${receiver?.constructor.name} hears ${name}`);
}
