import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import type { Popup } from '#core/screens/Frame';
import { LayerManager } from '#core/screens/LayerManager';
import { provideServices, startUp } from '#core/startUp';
import { ComConst } from '#core/tables/ComConst';
import { GEvent } from '#core/tables/GEvent';
import { type DisplayObject, fonts, resources, type SkinData, Stage, TextField, theme } from '#engine';
import { gameFeatures } from '../../src/gameFeatures.ts';
import { findPart } from '../eyes.ts';
import { sampleEntries } from '../sampleEntries.ts';

/** What `npm run shot` asks for, in the page's address. */
const query = new URLSearchParams(location.search);
const ROOT = 'resource_en_us//';

/** Any class of the game may be shown, by the name of its file. */
const classes = import.meta.glob([
  '../../src/{widgets,scene,hud,guide,activities,features}/**/[A-Z]*.ts',
  '!**/*.test.ts',
]);

declare global {
  interface Window {
    shown?: string;
    find(path: string): DisplayObject | undefined;
    stage: Stage;
    App: typeof App;
  }
}

async function start(): Promise<void> {
  const json = async (path: string) => (await fetch(path)).json();
  TextField.offset_size = 2;
  ComConst.RES_URL = ROOT;
  provideServices(query.has('entries') ? { ...gameFeatures, './features/': sampleEntries } : gameFeatures);
  const [stage, skins, parts] = await Promise.all([
    Stage.start(),
    json(`${ROOT}default.thm1.json`) as Promise<Record<string, SkinData>>,
    json('temp/temp_md5_1_en_us.json') as Promise<string[]>,
    fonts.load(),
    resources.loadConfig(`${ROOT}default.res1.json`, ROOT).then(() => resources.loadGroup('preload')),
  ]);
  theme.add(skins);
  const templates: Record<string, object> = {};
  for (const part of await Promise.all(parts.map((name) => json(`temp/${name}`)))) {
    for (const [table, rows] of Object.entries<object>(part))
      templates[table] = { ...templates[table], ...rows };
  }
  window.stage = stage;
  window.App = App;
  startUp(stage, {
    templates,
    texts: resources.get('language_json')!,
    constants: resources.get('config_data_json'),
  });
  App.socket.loginKey = query.get('key') ?? '';
  const greeted = new Promise<void>((done) => DispatcherManager.addListener(GEvent.SEND_OVER, () => done()));
  App.socket.openGame('', 0, `ws://${location.host}/game`);
  await greeted;
}

/** Opens a frame or tab by its id, a popup by its name, any other class by its file, or enters a map: `map7001`. */
async function show(name: string, values: unknown[]): Promise<void> {
  const mapId = Number(/^map(\d+)$/.exec(name)?.[1]);
  if (mapId) {
    App.scene.enter(mapId);
    while (App.scene.mapId !== mapId) await new Promise((done) => setTimeout(done, 20));
    return;
  }
  if (App.uiset.isRegistered(name)) {
    App.ui.open(name, ...values);
    while (!App.ui.existUI) await new Promise((done) => setTimeout(done, 20));
    return;
  }
  const path = Object.keys(classes).find((file) => file.endsWith(`/${name}.ts`));
  if (!path) throw new Error(`Nothing is called ${name}`);
  const type = ((await classes[path]()) as Record<string, new () => DisplayObject>)[name];
  const view = GObj.create(type);
  const popup = view as Partial<Popup> & { data?: unknown };
  if (values.length && popup.preData) popup.preData(...values);
  else if (values.length) popup.data = values[0];
  if (popup.show) return popup.show();
  view.horizontalCenter = view.verticalCenter = 0;
  LayerManager.instance.addToLayer(view, LayerManager.TOP);
}

window.find = (path) => findPart(window.stage, path);

await start();
const name = query.get('show');
if (name) await show(name, JSON.parse(query.get('data') ?? '[]'));
window.shown = name ?? 'game';
