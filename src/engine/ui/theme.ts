import { engineLog } from '../events/engineLog.ts';
import type { SkinData } from '../skin/data.ts';

const skins = new Map<string, SkinData>();
const missed = new Set<string>();

/** Skins have different names whatever folder they are asked for in. */
const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1).replace(/\.exml$/, '');

/** Every skin by its path, such as "ui/AchievementFrame.exml". */
export const theme = {
  /** The text that a skin names by its key. The game says where its texts are. */
  textOf: (key: string): string => key,
  pathOf(name: string): string {
    return `ui/${name}.exml`;
  },
  /** The look of a shared control of one kind: the skin named "Button.primary", "CheckBox.plain" … */
  lookOf(control: string, kind: string): string {
    return theme.pathOf(`${control}.${kind}`);
  },
  /** Adds skins by path or name. A later one replaces one of the same name. */
  add(more: Record<string, SkinData>): void {
    for (const path in more) {
      skins.set(nameOf(path), more[path]);
      missed.delete(path);
    }
  },
  get(path: string): SkinData | undefined {
    return skins.get(nameOf(path));
  },
  /** The skin, or an empty one with a line in the log, so that a screen opens even when its skin is missing. */
  require(path: string): SkinData {
    const skin = theme.get(path);
    if (skin) return skin;
    if (!missed.has(path)) engineLog.warn(`No skin "${path}" in the theme`);
    missed.add(path);
    return { kind: 'Skin' };
  },
};
