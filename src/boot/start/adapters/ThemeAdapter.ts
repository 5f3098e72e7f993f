import { clock, type ResourceType, resources } from '#engine';
import type { SkinData } from '#engine/skin/data';
import type { Platform } from '../../platform.ts';

/** Skins by path. */
export type SkinTable = Record<string, SkinData>;

/** What a script with the game's skins leaves behind: the skins themselves, or what makes them from their data. */
export const skinScript: { skins?: SkinTable; fromJson?: (data: unknown) => SkinTable } = {};

/** Where the skin data lies; read when the theme is asked for. */
interface Version {
  readonly res_url: string;
  readonly VER: string | number;
}

/** Gets the skin theme from wherever this build keeps it. */
export class ThemeAdapter {
  constructor(
    private readonly version: Version,
    private readonly platform: Pick<Platform, 'loadJsonZip'>,
  ) {}

  /** Succeeds with the skins, or with the theme file's text where no script brings any. */
  getTheme(
    url: string,
    success: (theme: SkinTable | string) => void,
    error: () => void,
    receiver?: unknown,
  ): void {
    const { skins, fromJson } = skinScript;
    const answer = (theme: SkinTable | string | undefined) => {
      if (theme === undefined) error.call(receiver);
      else success.call(receiver, theme);
    };
    const answerLater = (theme: SkinTable | undefined) => clock.setTimeout(() => answer(theme));
    if (skins) answerLater(skins);
    else if (fromJson)
      this.loadSkinData((data) => answerLater(data === undefined ? undefined : fromJson(data)));
    else loadOnce<string>(url, answer, 'text');
  }

  private loadSkinData(answer: (data: unknown) => void): void {
    const name = `gameEui${this.version.VER}`;
    const url = `${this.version.res_url}${name}`;
    const loadPlain = () => loadOnce(`${url}.json`, answer, 'json');
    const zip = { url: `${url}.zip`, unpath: `${name}.json`, success: answer, fail: loadPlain };
    if (!this.platform.loadJsonZip(zip)) loadPlain();
  }
}

/** Loads a file of which nothing is needed once it is read. */
function loadOnce<T>(url: string, answer: (data: T | undefined) => void, type: ResourceType): void {
  const read = (data: T | undefined) => {
    if (data !== undefined) resources.destroy(url);
    answer(data);
  };
  resources.loadUrl(url, read, null, type);
}
