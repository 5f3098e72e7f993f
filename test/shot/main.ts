/*
 * Brings the game up in a browser page as the address asks, shows one screen and then stops time
 * so that it can be pictured. `start` loads the tables, hands them to the game, opens the socket
 * and waits for a map; `show` then opens whatever the address names. The functions on `window` let
 * a driver go on in the same page: put screens away, open others, let time pass, take pictures.
 * They are set before `start` runs, but need the stage and the game that it prepares.
 */
import { page, tavrel } from '#boot/tavrel';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import type { Popup } from '#core/screens/Frame';
import { LayerManager } from '#core/screens/LayerManager';
import { provideServices, startUp } from '#core/startUp';
import { ComConst } from '#core/tables/ComConst';
import { GEvent } from '#core/tables/GEvent';
import { type DisplayObject, fonts, resources, type SkinData, Stage, TextField, theme } from '#engine';
import { links, pageHost, playChannel } from '#server/platform/playChannel';
import type { TabFrame } from '#widgets/base/TabFrame';
import { gameFeatures as ownFeatures } from '../../src/gameFeatures.ts';
import { findPart } from '../eyes.ts';
import { sampleEntries } from '../sampleEntries.ts';
import { dialogs, frameRecords, popupRecords } from '../samplePopups.ts';
import { showroom } from '../showroom/rooms.ts';
import { clear, nextPopup } from './popups.ts';
import { drawPictures, pass, picture, standStill } from './still.ts';

/** What `npm run shot` asks for, in the page's address. */
const query = new URLSearchParams(location.search);
const LANGUAGE = query.get('language') ?? 'en_us';
const ROOT = `resource_${LANGUAGE}//`;

/**
 * The showroom joins the game's features under a key shaped like a path, from which `names` cuts
 * the folder `src/showroom/`.
 */
const gameFeatures = { ...ownFeatures, './showroom/feature.ts': showroom };

/** Any class of the game may be shown, by the name of its file. */
const classes = import.meta.glob([
  '../../src/{widgets,scene,hud,guide,activities,features}/**/[A-Z]*.ts',
  '!**/*.test.ts',
]);

declare global {
  interface Window {
    /**
     * Unset until the first screen is up or has failed; then the name that was asked for, or
     * `game` if there was none.
     */
    shown?: string;
    find(path: string): DisplayObject | undefined;
    /** Any class of the game by its name. */
    load: typeof load;
    names: typeof names;
    clear: typeof clear;
    nextPopup: typeof nextPopup;
    pass: typeof pass;
    picture: typeof picture;
    /** Shows the next screen as the address shows the first one. */
    show: typeof show;
    stage: Stage;
    App: typeof App;
  }
}

/** Plays the part of a platform whose key is named. */
function comeBy(channel: string): void {
  tavrel.urlParam = { snKey: channel, zoneKey: channel };
  page.tavrel_config = { links };
  playChannel('demo', {}, pageHost);
}

async function start(): Promise<void> {
  const channel = query.get('channel');
  if (channel) comeBy(channel);
  const json = async (path: string) => (await fetch(path)).json();
  TextField.offset_size = 2;
  ComConst.RES_URL = ROOT;
  // `names` doesn't list the sample entries, since they go into this copy and not into
  // `gameFeatures`.
  provideServices(query.has('entries') ? { ...gameFeatures, './features/': sampleEntries } : gameFeatures);
  // All five run side by side, but only the first three results are used here. The group `preload`
  // is asked for only after the config has loaded.
  const [stage, skins, parts] = await Promise.all([
    Stage.start(),
    json(`${ROOT}default.thm1.json`) as Promise<Record<string, SkinData>>,
    json(`temp/temp_md5_1_${LANGUAGE}.json`) as Promise<string[]>,
    fonts.load(),
    resources.loadConfig(`${ROOT}default.res1.json`, ROOT).then(() => resources.loadGroup('preload')),
  ]);
  theme.add(skins);
  const templates: Record<string, object> = {};
  // A table may be spread over several parts: `{1: a}` and `{2: b}` become `{1: a, 2: b}`.
  // `Promise.all` keeps the order of `parts`, so of two rows with the same key the later part's
  // wins, whichever file arrived first.
  for (const part of await Promise.all(parts.map((name) => json(`temp/${name}`)))) {
    for (const [table, rows] of Object.entries<object>(part))
      templates[table] = { ...templates[table], ...rows };
  }
  drawPictures(stage);
  window.stage = stage;
  window.App = App;
  startUp(stage, {
    templates,
    texts: resources.get('language_json')!,
    constants: resources.get('config_data_json'),
  });
  App.socket.loginKey = query.get('key') ?? '';
  // Listening starts before the socket opens. A greeting that came before anyone listened would
  // leave the `await` below waiting for ever.
  const greeted = new Promise<void>((done) => DispatcherManager.addListener(GEvent.SEND_OVER, () => done()));
  App.socket.openGame('', 0, `ws://${location.host}/game`);
  await greeted;
  App.playerVo.newbie = true;
  App.scene.enterWorld();
  await until(() => App.scene.mapId > 0, 'the map');
}

/**
 * Milliseconds of real time, not of the game's clock, which `standStill` takes over before later
 * screens are shown.
 */
const PATIENCE = 30_000;

/** A screen that never comes must not keep the others waiting. */
async function until(test: () => boolean, what: string): Promise<void> {
  for (const begun = performance.now(); !test(); await new Promise((done) => setTimeout(done, 20)))
    if (performance.now() - begun > PATIENCE) throw new Error(`Waited in vain for ${what}`);
}

/**
 * The slash belongs to the search, so `Bar` finds `hud/Bar.ts` but not `hud/SideBar.ts`. Of two
 * files with one name the first counts. The class must be exported under the name of its file.
 */
async function load(name: string): Promise<new () => DisplayObject> {
  const path = Object.keys(classes).find((file) => file.endsWith(`/${name}.ts`));
  if (!path) throw new Error(`Nothing is called ${name}`);
  return ((await classes[path]()) as Record<string, new () => DisplayObject>)[name];
}

/** Opens a frame or tab by its id, a popup by its name, any other class by its file, or enters a map: `map7001`. */
async function show(name: string, values: unknown[]): Promise<void> {
  // `map7001` gives 7001. Other names give NaN and go on to the cases below.
  const mapId = Number(/^map(\d+)$/.exec(name)?.[1]);
  if (mapId) {
    App.scene.enter(mapId);
    return until(() => App.scene.mapId === mapId, name);
  }
  const tab = App.uiset.getView(name);
  // A tab inside a popup takes two steps: open the popup with its sample record, then turn it to
  // the tab.
  if (tab && App.ui.hasPopup(tab.fid)) {
    const popup = await App.ui.popupByName(null, tab.fid, popupRecords[tab.fid]?.());
    return (popup as TabFrame | null)?.showTab(tab.index);
  }
  if (App.uiset.isRegistered(name)) {
    // Values from the address outrank the sample record. With neither, the frame opens without
    // arguments.
    const record = values.length ? undefined : frameRecords[name]?.();
    App.ui.open(name, ...(record ? [record] : values));
    return until(() => App.ui.existUI, name);
  }
  // Sample dialogs take no values, so a name that comes with some is looked for further down.
  if (!values.length && dialogs[name]) return void dialogs[name]();
  if (App.ui.hasPopup(name)) {
    await App.ui.popupByName(null, name, ...(values.length ? values : [popupRecords[name]?.()]));
    return;
  }
  const view = GObj.create(await load(name));
  const popup = view as Partial<Popup> & { data?: unknown };
  // `preData` gets all values; where it is missing, the first value becomes `data`. Without values
  // `preData` still runs for a view that has `show`, but not for a mere part.
  if (popup.preData && (values.length || popup.show)) popup.preData(...values);
  else if (values.length) popup.data = values[0];
  if (popup.show) return popup.show();
  view.horizontalCenter = view.verticalCenter = 0;
  LayerManager.instance.addToLayer(view, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
}

/** Something that can be shown by its name alone, and the folder that brings it. */
interface Listed {
  name: string;
  folder: string;
}

/** The frames of the game, or instead of them their tabs, and its popups. */
function names(): { frames: Listed[]; popups: Listed[] } {
  // `../../src/hud/Bar.ts` becomes `src/hud/`, and an empty path stays empty.
  const folderOf = (path: string) => path.slice(path.indexOf('src/'), path.lastIndexOf('/') + 1);
  const features = Object.entries(gameFeatures).map(
    ([path, feature]) => [folderOf(path.replace('./', 'src/')), feature] as const,
  );
  // Collected over all features first, since a frame and its tabs may come from different ones.
  const withTabs = new Set(features.flatMap(([, { tabs = {} }]) => Object.keys(tabs)));
  // A tab without `gates` is listed. Otherwise each gate must pass, where an empty place in their
  // list counts as passed. The gates are tested at each call, so the answer follows the state of
  // the game.
  const frames = features.flatMap(([folder, feature]) => [
    ...Object.keys(feature.frames ?? {})
      .filter((id) => !withTabs.has(id))
      .map((name) => ({ name, folder })),
    ...Object.values(feature.tabs ?? {}).flatMap((rows) =>
      rows
        // Nobody opens what is closed.
        .filter(({ gates }) => gates?.().every((gate) => !gate || gate.test()) ?? true)
        .map(({ id }) => ({ name: id, folder })),
    ),
  ]);
  const popups = features.flatMap(([folder, feature]) =>
    Object.keys(feature.popups ?? {}).map((name) => ({ name, folder })),
  );
  const others = Object.keys(dialogs).map((name) => ({
    name,
    folder: folderOf(Object.keys(classes).find((path) => path.endsWith(`/${name}.ts`)) ?? ''),
  }));
  return { frames, popups: [...popups, ...others] };
}

window.clear = clear;
window.find = (path) => findPart(window.stage, path);
window.load = load;
window.names = names;
window.nextPopup = nextPopup;
window.pass = pass;
window.picture = picture;
window.show = show;

const name = query.get('show');
try {
  await start();
  if (name) await show(name, JSON.parse(query.get('data') ?? '[]'));
} finally {
  // A fault is pictured, too.
  standStill();
  // Set last, once time stands still, and also while an error is on its way out. It tells that the
  // page has settled, not that the screen has opened.
  window.shown = name || 'game';
}
