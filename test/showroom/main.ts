import { fonts, resources, type SkinData, Stage, theme } from '#engine';
import { skins as controls } from '../../src/widgets/look/controls.skin.tsx';
import { skins } from './Showroom.skin.tsx';
import { Showroom } from './Showroom.ts';

const byPath = (named: Record<string, SkinData>) =>
  Object.fromEntries(Object.entries(named).map(([name, skin]) => [theme.pathOf(name), skin]));

theme.add({ ...byPath(controls), ...byPath(skins) });
await Promise.all([fonts.load(), resources.loadConfig('/resource/default.res1.json', '/resource/')]);
const stage = await Stage.start();
stage.addChild(new Showroom());
