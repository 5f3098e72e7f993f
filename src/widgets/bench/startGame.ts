import { type GameData, provideServices, startUp } from '#core/startUp';
import { ComConst } from '#core/tables/ComConst';
import { fonts, resources, Stage, TextField, theme } from '#engine';
import { gameFeatures } from '../../gameFeatures.ts';

/** Where the sample world keeps its resources. */
export const ROOT = 'resource_en_us//';

const json = async (path: string) => (await fetch(path)).json();

/** The game without a server, in a page that the sample world serves. */
export async function startGame(templates: GameData['templates'] = {}): Promise<Stage> {
  // As in the game, where the start page stands on it.
  const stage = await Stage.start();
  TextField.offset_size = 2;
  ComConst.RES_URL = ROOT;
  provideServices(gameFeatures);
  theme.add(await json(`${ROOT}default.thm1.json`));
  await Promise.all([fonts.load(), resources.loadConfig(`${ROOT}default.res1.json`, ROOT)]);
  await resources.loadGroup('preload');
  const constants = resources.get<object>('config_data_json');
  startUp(stage, { templates, texts: resources.get('language_json')!, constants });
  return stage;
}
