import { strToU8, zipSync } from 'fflate';
import { folderOf } from './art/index.ts';
import { interfaceSheet } from './art/interface.ts';
import type { MapData } from './define.ts';
import { gameConfiguration, preloaderConfiguration } from './files/configuration.ts';
import { templateParts } from './files/templates.ts';
import type { GameWorld } from './load.ts';
import { chapterMap } from './maps.ts';
import { ArtStore } from './store.ts';

export const ENGLISH = 'en_us';

function once<T>(make: () => T): () => T {
  let made: { value: T } | undefined;
  return () => {
    made ??= { value: make() };
    return made.value;
  };
}

const asJson = (value: unknown) => (value === undefined ? undefined : JSON.stringify(value));

/** Makes every file of the resource server from what the features bring. Addresses begin below the resource root. */
export class Resources {
  private readonly art = new ArtStore();

  constructor(private readonly game: GameWorld) {}

  /** The template files by name; the list of them is a file, too. */
  readonly templates = once(() => templateParts(this.game.world.templates));

  readonly preloader = once(() => preloaderConfiguration(this.game.world, this.game.sources));
  readonly configuration = once(() => gameConfiguration(this.game.world, this.game.sources));

  /** The frames of each interface sheet, as code, skins and content name them. */
  readonly sheets = once(() => {
    const frames = new Map<string, Set<string>>();
    for (const key of this.game.sources.flatMap((source) => source.keys)) {
      const [, sheet, frame] = /^(\w+)_json\.(\w+)$/.exec(key) ?? [];
      if (!sheet) continue;
      if (!frames.has(sheet)) frames.set(sheet, new Set());
      frames.get(sheet)?.add(frame);
    }
    return new Map([...frames].map(([sheet, names]) => [sheet, [...names].sort()]));
  });

  /** The record of a map. One that nobody described is a fight in some landscape. */
  mapOf(id: number): MapData {
    return this.game.world.maps[id] ?? chapterMap(id);
  }

  private readonly themeText = once(() => JSON.stringify(this.game.theme));

  /** Files of data. Their version may be any text: there is only one version of this world. */
  private readonly data: readonly (readonly [
    address: RegExp,
    text: (match: string[], language: string) => string | undefined,
  ])[] = [
    [/^loading\.res[^/]*\.json$/, () => asJson(this.preloader())],
    [/^default\.res[^/]*\.json$/, () => asJson(this.configuration())],
    [/^(?:default\.thm|gameEui)[^/]*\.json$/, () => this.themeText()],
    [/^resmd5[^/]*\.json$/, () => '{}'],
    [/^temp\/temp_md5[^/]*\.json$/, () => asJson([...this.templates().keys()])],
    [/^temp\/([^/]+)$/, ([, name]) => this.templates().get(name)],
    [/^data\/language\.json$/, (_, language) => asJson(this.textsOf(language))],
    [/^data\/config_data\.json$/, () => asJson(this.game.world.constants)],
    [/^map\/(\d+)\.json$/, ([, id]) => asJson(this.mapOf(Number(id)))],
    [/^(?:data\/|staticdata\/)?(\w+)\.json$/, ([, name], language) => asJson(this.jsonOf(name, language))],
  ];

  /** One file, or nothing when there is none of this name. */
  async get(path: string, language = ENGLISH): Promise<Uint8Array | string | undefined> {
    if (path.endsWith('.zip')) return this.zipped(path.replace(/zip$/, 'json'), language);
    return this.dataFile(path, language) ?? (await this.artFile(path));
  }

  private dataFile(path: string, language: string): string | undefined {
    for (const [address, text] of this.data) {
      const match = address.exec(path);
      if (match) return text(match, language);
    }
  }

  private zipped(path: string, language: string): Uint8Array | undefined {
    const text = this.dataFile(path, language);
    return text === undefined
      ? undefined
      : zipSync({ [path.slice(path.lastIndexOf('/') + 1)]: strToU8(text) });
  }

  private artFile(address: string): Promise<Uint8Array | undefined> {
    const path = this.game.world.pictures[address] ?? address;
    const [, sheet] = /^sheets\/(\w+)\.\w+$/.exec(path) ?? [];
    if (!sheet) {
      const folder = folderOf(path);
      const batch = folder.batch(path);
      return this.art.get(path, batch, () => folder.draw(batch, path));
    }
    const frames = this.sheets().get(sheet);
    if (!frames) return Promise.resolve(undefined);
    return this.art.get(path, sheet, () => interfaceSheet(`sheets/${sheet}`, frames), frames.join());
  }

  private textsOf(language: string): object {
    const { texts } = this.game.world;
    return { ...texts[ENGLISH], ...texts[language] };
  }

  /** A JSON resource with what is told otherwise in a language: `useragree_json@de_de`. */
  private jsonOf(name: string, language: string): object | undefined {
    const { json } = this.game.world;
    const [plain, translated] = [json[`${name}_json`], json[`${name}_json@${language}`]];
    return translated ? { ...plain, ...translated } : plain;
  }
}
