import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { DisplayObject } from '#engine';
import { allFeatures, homes } from '#server/features';
import type { StartAs } from '#server/startAs';
import { hasOpenTab, tabsOf } from '#widgets/base/tabs';
import { gameFeatures } from '../../src/gameFeatures.ts';
import { screen } from '../hour/eyes.ts';
import type { TestGame } from '../startGame.ts';

export interface Page {
  name: string;
  /** Where its feature lies: "src/features/goals/achievement". */
  folder: string;
}

/** It leaves whoever may play as long as he likes. */
const FOR_MINORS = 'IndulgeTipsFrame';

/** All frames, and the tabs that have a view of their own. */
function allPages(): Page[] {
  const popups = new Set(Object.values(gameFeatures).flatMap((feature) => Object.keys(feature.popups ?? {})));
  return Object.entries(gameFeatures).flatMap(([file, { frames, tabs }]) => {
    const folder = file.replace(/^\.(.*)\/feature\.ts$/, 'src$1');
    const views = Object.entries(tabs ?? {})
      .flatMap(([frame, rows]) => (popups.has(frame) ? [] : rows))
      .filter(({ view }) => view);
    const names = [...Object.keys(frames ?? {}), ...views.map(({ id }) => id)];
    return names.filter((name) => name !== FOR_MINORS).map((name) => ({ name, folder }));
  });
}

/** Popups that open by their names. Some say nothing where there is no reason for them. */
function allPopups(): Page[] {
  return Object.entries(gameFeatures).flatMap(([file, { popups = {} }]) => {
    const folder = file.replace(/^\.(.*)\/feature\.ts$/, 'src$1');
    return Object.keys(popups)
      .filter((name) => !ABOUT_SOMETHING.includes(name))
      .map((name) => ({ name, folder }));
  });
}
const ABOUT_SOMETHING = [
  'ChildChoosePopui',
  'ChildReplacePopui',
  'EnchantPopUI',
  'HoardDragonRankPop',
  'WxSharePopUi',
];

/** Days of the server. */
interface LastDays {
  /** The last one that counts. */
  counts: number;
  /** The last one on show: so long what was reached can still be claimed. */
  shown: number;
}

/**
 * When the events of a page's feature end for the first time since the viewer has come. Their rows may stand in the one
 * that all of its group share.
 */
export function lastDaysOf({ folder }: Page): LastDays[] {
  const { activities: rows = [] } = gameFeatures[folder.replace(/^src/, '.').concat('/feature.ts')] ?? {};
  const books = allFeatures.flatMap((feature) =>
    (feature.activities ?? []).filter(
      ({ row }) => rows.includes(row) || homes.get(feature) === `${folder}/world.ts`,
    ),
  );
  const ends = books.flatMap(({ options: { runs } }) => {
    // What begins anew each day does so at any midnight.
    if (!runs || runs.every === 1) return [];
    const { first = 1, days, every } = runs;
    const end = first + days - 1;
    const since = Math.max(0, Number(viewer.day ?? 1) - end);
    const counts = every ? end + every * Math.ceil(since / every) : end;
    return { counts, shown: counts + (runs.shown ?? 0) };
  });
  return [...new Map(ends.map((end) => [`${end.counts} ${end.shown}`, end])).values()];
}

export async function closeAll(game: TestGame): Promise<void> {
  App.ui.closeAll();
  const { topLayer, stageTopLayer } = App.layer;
  for (const left of [...topLayer.children, ...stageTopLayer.children]) GObj.disposeObject(left);
  await game.advance(200);
}

/** Opens a page as a tap in the bars would, if the player may see it, and waits for what the server says to it. */
export async function enter(game: TestGame, name: string): Promise<DisplayObject | undefined> {
  await closeAll(game);
  const isEmpty = tabsOf(name).length > 0 && !hasOpenTab(name);
  const popup = App.ui.hasPopup(name) ? await App.ui.popupByName(null, name) : undefined;
  if (!popup && (isEmpty || !App.ui.open(name))) return undefined;
  await game.advance(1500);
  game.stage.layoutNow();
  const open = popup ?? screen();
  return open?.stage ? open : undefined;
}

/** Of all pages so many are looked at each time. */
const EACH = 30;

/**
 * The pages that a check looks at: those of the folders that `npm run check` names, those that `PAGES` asks for by a part of
 * their names or folders ("all" for all of them), otherwise a few.
 */
export const wantedPages = (): Page[] => wantedOf(allPages());
export const wantedPopups = (): Page[] => wantedOf(allPopups());

function wantedOf(pages: Page[]): Page[] {
  const { SCREENS_OF: folders, PAGES: words = '' } = process.env;
  if (words === 'all') return pages;
  if (words)
    return pages.filter(({ name, folder }) =>
      words.split(' ').some((word) => `${folder}/${name}`.includes(word)),
    );
  if (folders) return pages.filter(({ folder }) => folders.split(' ').includes(folder));
  return pages.filter((_page, index) => index % EACH === 0);
}

/** Whom `ROLE=day:30,chapter:300,vip:10` asks for, or the one of that text. */
export const askedRole = (usual = ''): StartAs =>
  Object.fromEntries((process.env.ROLE ?? usual).split(',').map((field) => field.split(':')));

/** Who looks: somebody in his second week, unless another one is asked for. */
export const viewer: StartAs = askedRole('day:8,chapter:120,vip:5,goods:all');
