import { promisify } from 'node:util';
import { type AsyncZippable, zip } from 'fflate';
import { folderOf } from './art/index.ts';
import type { MapData } from './define.ts';
import { art } from './files/addresses.ts';
import { gameConfiguration, preloaderConfiguration } from './files/configuration.ts';
import { templateParts } from './files/templates.ts';
import type { GameWorld } from './load.ts';
import { chapterMap } from './maps.ts';
import type { Painter } from './Painter.ts';
import { Phrases } from './Phrases.ts';
import { type ArtSource, ArtStore } from './store.ts';

export const ENGLISH = 'en_us';

/** Pictures that are drawn although no data names them. */
const MOST_UNLISTED = 2000;
const MOST_FILES = 500;

/** A packed file holds its own name, so there is one for the version of this world only. All others come plain. */
const OTHER_VERSION = /^(?:(?:loading|default)\.res|default\.thm|gameEui|resmd5|temp\/temp_md5)(?!1$)/;

const pack = promisify<AsyncZippable, Uint8Array>(zip);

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
  /** Draws in a process of its own, while this one has others to answer. */
  painter?: Painter;

  constructor(
    private readonly game: GameWorld,
    private readonly store: ArtSource = new ArtStore(),
  ) {}

  private readonly phrases = new Map<string, Phrases>();

  /** Data as it reads in a language. */
  private tell<Data>(data: Data, language: string): Data {
    const words = this.game.world.phrases[language];
    if (!words) return data;
    const phrases =
      this.phrases.get(language) ?? new Phrases(words, this.game.world.texts[language]?.number_marks);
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
    return Object.hasOwn(this.game.world.texts, language) ? language : ENGLISH;
  }

  /** One file, or nothing when there is none of this name. */
  async get(path: string, language = ENGLISH): Promise<Uint8Array | undefined> {
    return (
      this.dataFile(path, this.known(language)) ?? (path.endsWith('.zip') ? undefined : this.artFile(path))
    );
  }

  /** To write and to pack them takes long. Everybody could make up more names than there are files. */
  private readonly files = new Map<string, Promise<Uint8Array> | undefined>();

  private dataFile(path: string, language: string): Promise<Uint8Array> | undefined {
    const [, name, ending] = /^(.*)\.(json|zip)$/.exec(path) ?? [];
    if (ending === 'zip' && OTHER_VERSION.test(name)) return undefined;
    for (const [index, [address, text]] of ending ? this.data.entries() : []) {
      const match = address.exec(`${name}.json`);
      if (!match) continue;
      const key = [index, language, ending, ...match.slice(1)].join('/');
      if (!this.files.has(key)) {
        if (this.files.size >= MOST_FILES) this.files.clear();
        const file = text(match, language);
        const plain = file === undefined ? undefined : Buffer.from(file);
        const inZip = `${name.slice(name.lastIndexOf('/') + 1)}.json`;
        this.files.set(key, plain && (ending === 'zip' ? pack({ [inZip]: plain }) : Promise.resolve(plain)));
      }
      return this.files.get(key);
    }
    return undefined;
  }

  private async artFile(address: string): Promise<Uint8Array | undefined> {
    const { pictures } = this.game.world;
    const path = Object.hasOwn(pictures, address) ? pictures[address] : address;
    const [, sheet] = /^sheets\/(\w+)\.\w+$/.exec(path) ?? [];
    const frames = sheet ? this.sheets().get(sheet) : undefined;
    if (sheet && !frames) return undefined;
    const order = { path, frames };
    const stored = await this.store.stored(order);
    if (stored) return stored;
    const isKnown = !!sheet || this.listed().has(address);
    if (!isKnown && !this.isWanted(address, folderOf(path).batch(path))) return undefined;
    return this.painter ? this.painter.draw(order, isKnown) : this.store.draw(order);
  }

  /** All pictures that the game's data names. */
  readonly listed = once(() => new Set(art(this, this.game)));
  /** Others have names that the code puts together, and everybody could make up more. */
  private readonly unlisted = new Set<string>();

  /** Whether somebody should draw what nobody has named. There are only so many landscapes, and each takes long. */
  private isWanted(address: string, batch: string): boolean {
    if (this.unlisted.has(batch)) return true;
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
