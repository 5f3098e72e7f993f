import { expect, it, vi } from 'vitest';
import { FunnyTopBtn } from '#activities/FunnyTopBtn';
import { OfferBtn } from '#activities/offers/OfferBtn';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { contributedLists } from '#core/contributions';
import { GObj } from '#core/GObj';
import { isFrameOpen } from '#core/gates/frameCheck';
import {
  Button,
  Container,
  type DisplayObject,
  Events,
  type ItemRenderer,
  Label,
  ToggleButton,
} from '#engine';
import { BarView } from '#hud/base/BarView';
import { EntryBtn } from '#hud/base/EntryBtn';
import { type EntryBar, entriesOf, isLit, isShown, openEntry } from '#hud/base/entries';
import { gridEntries } from '#hud/top/groups';
import type { MapData } from '#scene/MapData';
import type { StartAs } from '#server/startAs';
import { isTabOpen, tabsOf } from '#widgets/base/tabs';
import { canReach, dotted, hasDot, isChosen, nameOf, popup, screen, visibleIn } from '../hour/eyes.ts';
import { startGame, type TestGame } from '../startGame.ts';
import { viewer } from './pages.ts';

const ROLES: StartAs[] = process.env.ROLE
  ? [viewer]
  : [
      { day: 8, chapter: 70, vip: 3 },
      { day: 30, chapter: 300, vip: 10 },
    ];
const BARS: EntryBar[] = ['topRight', 'left', 'right'];

/** Pages behind a dot where nothing has one. */
const PLAIN: readonly string[] = [
  // Packets fall out of the sky, and are caught there.
  'RedPacketRainView',
];

/** A dot, by what it leads to. */
interface Way {
  name: string;
  /** Of a button that also calls the player to what is free there: whether it can be seen. */
  isShown?: () => boolean;
  isLit: () => boolean;
  open: () => void;
}

const STEP = 100;

let game: TestGame;
/** What the player was told, or that he went to another map. */
let said: string[] = [];
/** What was looked at already: many pages have the same buttons, and both roles the same pages. */
const pressed = new Set<string>();
const pages = new Set<string>();

/**
 * Every dot leads to something that can be done now: behind a lit button or tab something is lit, and a press on that
 * does something, leads on, or says what lacks. What waits for none of these is lit for ever. And what is free has its dot
 * outside, too.
 */
it.each(ROLES)(
  'dots lead to something that can be done: $day days on',
  { timeout: 600_000 },
  async (role) => {
    game = await startGame({ startAs: role, opensAll: true });
    App.scene.$enter({ data: { ...chapterMap(100_003), nodes: {} } as unknown as MapData });
    await game.advance(1000);
    vi.spyOn(App.scene, 'enter').mockImplementation(() => void said.push('another map'));
    vi.spyOn(App.msgtip, 'show').mockImplementation((text) => void said.push(text));
    const complaints: string[] = [];
    for (const way of [...doors(), ...tabs()]) complaints.push(...(await tryOut(way)));
    vi.restoreAllMocks();
    expect(complaints).toEqual([]);
  },
);

/** The buttons around the map. */
function doors(): Way[] {
  const entries = [...gridEntries(), ...BARS.flatMap(entriesOf)].map((entry) => ({
    name: `${entry.type}`,
    isShown: () => isShown(entry),
    isLit: () => isShown(entry) && isLit(entry),
    open: () => openEntry(entry),
  }));
  const bars = App.layer.uiLayer.children.filter((bar) => bar instanceof BarView);
  const buttons = bars
    .flatMap(partsOf)
    .filter((part) => part instanceof Button && !(part instanceof ToggleButton))
    .map((button) => ({
      name: nameOf(button),
      isLit: () => hasDot(button),
      open: () => void button.dispatch(Events.TOUCH_TAP),
    }));
  return [...entries, ...buttons];
}

function tabs(): Way[] {
  const frames = Object.keys(contributedLists('tabs')).filter((frame) => !App.ui.hasPopup(frame));
  return frames.flatMap((frame) =>
    tabsOf(frame)
      .filter(({ view }) => view)
      .map((tab) => ({
        name: tab.id,
        isLit: () => isFrameOpen(frame) && isTabOpen(frame, tab) && !!tab.dot?.rule(),
        open: () => App.ui.open(tab.id),
      })),
  );
}

function partsOf(object: DisplayObject): DisplayObject[] {
  if (object instanceof EntryBtn) return [];
  return [object, ...(object instanceof Container ? object.children.flatMap(partsOf) : [])];
}

const view = () => popup() ?? (screen() as { currView?: Container } | undefined)?.currView ?? screen();

async function enter({ open }: Way): Promise<void> {
  App.ui.closeAll();
  const { topLayer, stageTopLayer } = App.layer;
  for (const left of [...topLayer.children, ...stageTopLayer.children]) GObj.disposeObject(left as never);
  await game.advance(100);
  game.lookElsewhere();
  open();
  await game.advance(300);
  game.stage.layoutNow();
}

async function leadsToDot(way: Way): Promise<boolean> {
  await enter(way);
  // The page that has been turned to already tells of what stands on it.
  const calls = (part: DisplayObject) => hasDot(part) && !(part instanceof ToggleButton && part.selected);
  return comes(() => [popup(), screen()].some((open) => open && visibleIn(open).some(calls)), 300);
}

/** Waits so long for something to become true. */
async function comes(isThere: () => boolean, within: number): Promise<boolean> {
  for (let waited = 0; waited < within && !isThere(); waited += STEP) await game.advance(STEP);
  return isThere();
}

/** What costs something, and other pages, call for themselves. */
async function missed(way: Way): Promise<string[]> {
  await enter(way);
  const page = view();
  const isFree = (part: DisplayObject) =>
    part instanceof Button &&
    !(part instanceof ToggleButton || part instanceof EntryBtn) &&
    part.kind !== 'gold';
  const free = page && dotted(page).find(isFree);
  return free && !way.isLit() ? [`${way.name} is dark, and ${nameOf(free)} waits behind it`] : [];
}

async function tryOut(way: Way): Promise<string[]> {
  if (!way.isLit()) return way.isShown?.() ? missed(way) : [];
  said = [];
  let isMarked = await leadsToDot(way);
  // A match that an earlier tap has joined may have begun just then, which closes all screens.
  if (!isMarked && said.length) isMarked = await leadsToDot(way);
  const isPlain = PLAIN.includes(view()?.constructor.name ?? '');
  // What is only to be read goes out by that.
  if (!isMarked) return way.isLit() && !isPlain ? [`${way.name} is lit, and nothing behind it`] : [];
  const complaints = await turnPages();
  const page = view();
  const lit = visibleIn(page ?? game.stage).filter((part) => part !== page && hasDot(part));
  const turned = lit.find((part) => part instanceof ToggleButton && part.selected);
  if (turned && lit.every((part) => part instanceof ToggleButton))
    complaints.push(`${way.name}: ${nameOf(turned)} is lit, and nothing on its page`);
  for (let next = due(); next; next = due()) {
    pressed.add(nameOf(next));
    if (!(await answers(next))) complaints.push(`${way.name}: nothing follows from ${nameOf(next)}`);
    if (!way.isLit()) break;
    // What came over the page is put away.
    if (view() !== page) await enter(way);
  }
  return complaints;
}

/** Events have pages that no feature registers: those that are lit are looked at one after the other. */
async function turnPages(): Promise<string[]> {
  const complaints: string[] = [];
  const isPage = (part: DisplayObject) => part instanceof FunnyTopBtn || part instanceof OfferBtn;
  for (const tab of visibleIn(screen() ?? game.stage).filter((part) => isPage(part) && hasDot(part))) {
    const name = (tab as ToggleButton).label || nameOf(tab);
    if (pages.has(name) || !canReach(game.stage, tab)) continue;
    pages.add(name);
    game.stage.tap(tab);
    await game.advance(400);
    if (hasDot(tab) && !visibleIn(view() ?? game.stage).some(hasDot))
      complaints.push(`the page ${name} is lit, and nothing on it`);
  }
  return complaints;
}

/** What is lit on the page, but for the ways to other pages. */
function due(): DisplayObject | undefined {
  const page = view();
  const isNew = (part: DisplayObject) => part !== page && !pressed.has(nameOf(part));
  return page && dotted(page).find((part) => !(part instanceof ToggleButton) && isNew(part));
}

async function answers(target: DisplayObject): Promise<boolean> {
  if (!canReach(game.stage, target)) return true;
  const before = { page: view(), books: books(), words: words() };
  said = [];
  game.stage.tap(target);
  await game.advance(STEP);
  const isOut = () =>
    !target.stage || !hasDot(target) || isChosen(target) || !!(target as Partial<ItemRenderer>).selected;
  const isNews = () => view() !== before.page || words() !== before.words || books() !== before.books;
  return comes(() => isOut() || said.length > 0 || isNews(), 400);
}

/** What the server knows of the player. */
const books = () => JSON.stringify(game.player.record.slices);

/** All that can be read on the page, but for numbers: some of them count the seconds. */
const words = () =>
  visibleIn(view() ?? game.stage)
    .map((part) => (part instanceof Label ? part.text.replace(/\d/g, '') : ''))
    .join();
