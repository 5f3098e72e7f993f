import { addresses } from './files/addresses.ts';
import { firstPictures } from './files/firstPictures.ts';
import { game } from './load.ts';
import { Painter } from './Painter.ts';
import { ENGLISH, Resources } from './resources.ts';

export interface ResourceFile {
  type: string;
  body: Uint8Array | string;
}

/** What the log-in server tells a client; it becomes part of some addresses. */
export interface BuildOptions {
  version?: string;
  templateVersion?: string;
  languages?: readonly string[];
}

const TYPES: Record<string, string> = {
  json: 'application/json; charset=utf-8',
  png: 'image/png',
  jpg: 'image/jpeg',
  zip: 'application/zip',
  // Our sounds are WAV files, whatever their names say; browsers go by the type.
  mp3: 'audio/wav',
};

const resources = new Resources(game);

/** What the features bring, for the sample server: templates, constants, maps. */
export const world = game.world;

/** The record of any map, for whoever runs its fights. */
export const mapData = (id: number) => resources.mapOf(id);

/** Answers null when there is no file of an address. */
export type Files = (address: string) => Promise<ResourceFile | null>;

/** Files by their addresses, made when they are asked for first: "resource_en_us//default.res1.json", "temp/…". */
export const filesOf =
  (resources: Resources): Files =>
  async (address) => {
    const clean = address.replace(/[?#].*$/, '').replace(/^\/+/, '');
    const [, language = ENGLISH, path] = /^(?:resource(?:_(\w+))?\/+)?(.*)$/.exec(clean) ?? [];
    const ending = path.slice(path.lastIndexOf('.') + 1);
    if (!Object.hasOwn(TYPES, ending)) return null;
    const body = await resources.get(path, language);
    return body === undefined ? null : { type: TYPES[ending], body };
  };

export const resourceFile = filesOf(resources);

/** From now on another process draws, so that nobody here waits for a picture. It ends with this one. */
export function drawApart(): void {
  resources.painter ??= new Painter();
  // To put the list together takes a moment, which is nobody's yet.
  resources.listed();
}

/**
 * Draws what a new player sees first, so that nothing lacks when it is asked for. Where that was done before, it takes a
 * moment.
 */
export async function drawAhead(): Promise<void> {
  for (const address of firstPictures(resources, game)) {
    await resources.get(address).catch((error) => console.warn(`${address} can't be drawn:`, error));
    // Whoever asks for something comes first.
    await new Promise((next) => setImmediate(next));
  }
}

/** The addresses of all files that a web host needs when no sample world runs behind it. */
export async function* everyFile(options: BuildOptions = {}): AsyncIterable<string> {
  const { version = '1', templateVersion = '1', languages = ['en_us', 'de_de'] } = options;
  yield* addresses(resources, game, { version, templateVersion, languages });
}
