import { tellRoadSources } from './core/roadSources.ts';
import type { WorldFeature } from './defineWorld.ts';
import { flaws } from './flaws.ts';

const modules = import.meta.glob<{ default: WorldFeature }>(['./**/world.ts', '../src/**/world.ts']);

/** Where a feature stands, for what is wrong with it. */
export const homes = new Map<WorldFeature, string>();

/** Every `world.ts` of the project, by path. One broken file must not stop the world: it is named and left out. */
export const allFeatures: WorldFeature[] = [];
for (const path of Object.keys(modules).sort()) {
  try {
    const { default: feature } = await modules[path]();
    allFeatures.push(feature);
    homes.set(feature, path.replace(/^\.\.?\//, ''));
  } catch (error) {
    flaws.report(`${path} is left out of the game server: ${error}`, error);
  }
}
tellRoadSources(allFeatures);
