import { strToU8, zipSync } from 'fflate';
import { folderOf } from './art/index.ts';
import { interfaceSheet } from './art/interface.ts';
import type { MapData } from './define.ts';
import { art } from './files/addresses.ts';
import { gameConfiguration, preloaderConfiguration } from './files/configuration.ts';
import { templateParts } from './files/templates.ts';
import type { GameWorld } from './load.ts';
import { chapterMap } from './maps.ts';
import { Phrases } from './Phrases.ts';
import { ArtStore } from './store.ts';

export const ENGLISH = 'en_us';

/** Pictures that are drawn although no data names them. */
const MOST_UNLISTED = 2000;
const MOST_ZIPS = 100;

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

  private readonly phrases = new Map<string, Phrases>();

  /** Data as it reads in a language. */
  private tell<Data>(data: Data, language: string): Data {
    const words = this.game.world.phrases[language];
    if (!words) return data;
    const phrases = this.phrases.get(language) ?? new Phrases(words);
    this.phrases.set(language, phrases);
    return phrases.translate(data);
  }

  private readonly templateFiles = new Map<string, Map<string, string>>();

  /** The template files of a language by name; the list of them is a file, too. */
  templates(language = ENGLISH): Map<string, string> {
    const files =
      this.templateFiles.get(language) ?? templateParts(this.tell(this.game.world.templates, language));
    this.templateFiles.set(language, files);
    return files;
  }

  /** Their names say which ones they are, but not in which language. */
  private templatePart(name: string): string | undefined {
    for (const language of Object.keys(this.game.world.texts)) {
      const part = this.templates(language).get(name);
      if (part !== undefined) return part;
    }
    return undefined;
  }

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
    [
      /^temp\/temp_md5[^/]*?(?:_([a-z]+_[a-z]+))?\.json$/,
      ([, language]) => asJson([...this.templates(this.known(language)).keys()]),
    ],
    [/^temp\/([^/]+)$/, ([, name]) => this.templatePart(name)],
    [/^data\/language\.json$/, (_, language) => asJson(this.textsOf(language))],
    [/^data\/config_data\.json$/, (_, language) => asJson(this.tell(this.game.world.constants, language))],
    [/^map\/(\d+)\.json$/, ([, id], language) => asJson(this.tell(this.mapOf(Number(id)), language))],
    [/^(?:data\/|staticdata\/)?(\w+)\.json$/, ([, name], language) => asJson(this.jsonOf(name, language))],
  ];

  /** Whoever asks for a language that nobody speaks gets English. */
  private known(language: string): string {
    return language in this.game.world.texts ? language : ENGLISH;
  }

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

  /** Packing takes long. */
  private readonly zips = new Map<string, Uint8Array>();

  private zipped(path: string, language: string): Uint8Array | undefined {
    const key = `${language}/${path}`;
    const known = this.zips.get(key);
    if (known) return known;
    const text = this.dataFile(path, language);
    if (text === undefined) return undefined;
    const zip = zipSync({ [path.slice(path.lastIndexOf('/') + 1)]: strToU8(text) });
    if (this.zips.size >= MOST_ZIPS) this.zips.clear();
    this.zips.set(key, zip);
    return zip;
  }

  private artFile(address: string): Promise<Uint8Array | undefined> {
    const path = this.game.world.pictures[address] ?? address;
    const [, sheet] = /^sheets\/(\w+)\.\w+$/.exec(path) ?? [];
    if (!sheet) {
      const folder = folderOf(path);
      const batch = folder.batch(path);
      return this.art.get(path, batch, () => (this.isWanted(address, batch) ? folder.draw(batch, path) : {}));
    }
    const frames = this.sheets().get(sheet);
    if (!frames) return Promise.resolve(undefined);
    return this.art.get(path, sheet, () => interfaceSheet(`sheets/${sheet}`, frames), frames.join());
  }

  /** All pictures that the game's data names. */
  private readonly listed = once(() => new Set(art(this, this.game)));
  /** Others have names that the code puts together, and everybody could make up more. */
  private readonly unlisted = new Set<string>();

  /** Whether somebody should draw this. There are only so many landscapes, and each takes long. */
  private isWanted(address: string, batch: string): boolean {
    if (this.listed().has(address) || this.unlisted.has(batch)) return true;
    if (address.startsWith('map/') || this.unlisted.size >= MOST_UNLISTED) return false;
    this.unlisted.add(batch);
    return true;
  }

  private textsOf(language: string): object {
    const { texts } = this.game.world;
    return { ...texts[ENGLISH], ...texts[language] };
  }

  /** A JSON resource with what is told otherwise in a language: `useragree_json@de_de`. */
  private jsonOf(name: string, language: string): object | undefined {
    const { json } = this.game.world;
    const [plain, translated] = [json[`${name}_json`], json[`${name}_json@${language}`]];
    return translated ? { ...plain, ...translated } : this.tell(plain, language);
  }
}
