import { EventDispatcher, engineLog } from '../events/index.ts';
import { requestFile } from '../net/index.ts';
import { LoadQueue } from './LoadQueue.ts';
import { processors } from './processors.ts';
import { ResourceFile } from './ResourceFile.ts';
import { Sheet } from './Sheet.ts';
import { typeOfUrl } from './typeOfUrl.ts';
import {
  type Processor,
  type ResourceConfig,
  ResourceEvents,
  type ResourceHost,
  type ResourceInfo,
  type ResourceType,
  type VersionController,
} from './types.ts';

type Answer<T> = (data: T | undefined, source: string) => void;

interface Group {
  readonly name: string;
  keys: string[];
  /** What the group holds since it was last loaded. */
  files: ResourceFile[];
  loading?: Promise<void>;
  loaded: boolean;
}

/**
 * Loads files by key, by group and by address, each once however many ask for it, and keeps them until the last one
 * who needs them lets go.
 */
export class ResourceManager extends EventDispatcher {
  private readonly known = new Map<string, ResourceInfo>();
  private readonly groups = new Map<string, Group>();
  private readonly files = new Map<string, ResourceFile>();
  private readonly processors = new Map(processors);
  private readonly queue = new LoadQueue(8);
  private versions?: VersionController;

  setMaxLoads(max: number): void {
    this.queue.setMax(max);
  }

  registerVersionController(controller: VersionController): void {
    this.versions = controller;
  }

  registerProcessor(type: ResourceType, processor: Processor): void {
    this.processors.set(type, processor);
  }

  /** Makes the file's resources and groups known, beside those that are. `root` goes before their addresses. */
  loadConfig(url: string, root: string): Promise<void> {
    return answered(this.readConfig(url, root));
  }

  /** Adds a group of known resources. False when the name is taken or a key unknown. */
  createGroup(name: string, keys: string[]): boolean {
    if (this.groups.has(name) || !keys.every((key) => this.known.has(key))) return false;
    this.addGroup(name, keys);
    return true;
  }

  /**
   * Loads all files of a group, and holds them until `destroy(name)`. Settles in any case: one missing file fails the
   * group, but the others are there. Who only hears the events may leave the promise alone.
   */
  loadGroup(name: string, priority = 0): Promise<void> {
    const group = this.groups.get(name);
    if (!group) return answered(this.failGroup(name, 'nobody knows it'));
    group.loading ??= answered(this.fillGroup(group, priority));
    return group.loading;
  }

  isGroupLoaded(name: string): boolean {
    return this.groups.get(name)?.loaded ?? false;
  }

  groupKeys(name: string): string[] {
    return [...(this.groups.get(name)?.keys ?? [])];
  }

  /** Whether the text is the key of a resource, or of a picture in a sheet, loaded or not. */
  has(key: string): boolean {
    return !!this.infoOf(key);
  }

  /** What is loaded under the key: "click_mp3", or "core_json.close_png" for one picture of a sheet. */
  get<T>(key: string): T | undefined {
    const info = this.infoOf(key);
    return info && (contentOf(info, this.files.get(idOf(info)), key) as T | undefined);
  }

  /**
   * Answers at once when the resource is loaded, else after loading it; with nothing when that fails. What is loaded
   * for this call stays until `destroy(key)`, what a group has loaded stays as long as that does.
   */
  getAsync<T>(key: string, fn: Answer<T>, receiver?: unknown): void {
    const info = this.infoOf(key);
    if (!info) {
      answer(fn, receiver, undefined, key);
      engineLog.warn(`There is no resource "${key}".`);
      return;
    }
    const file = this.request(info, 0);
    if (file.data === undefined) file.byKey = true;
    whenLoaded(file, () => answer(fn, receiver, contentOf(info, file, key), key));
  }

  /**
   * Answers with what is behind the address, at once when it is loaded, or with nothing. Each call holds the file until
   * a `destroy(url)` of its own.
   */
  loadUrl<T>(url: string, fn: Answer<T>, receiver?: unknown, type = typeOfUrl(url)): void {
    const file = this.request({ name: url, type, root: '', url }, 0);
    file.borrowers++;
    whenLoaded(file, () => answer(fn, receiver, file.data, url));
  }

  /**
   * For whoever shows a resource: answers like `getAsync` or `loadUrl`, whichever the source is for, and returns the
   * function that gives it back. After that there is no answer any more.
   */
  borrow<T>(source: string, fn: Answer<T>, receiver?: unknown, type: ResourceType = 'image'): () => void {
    const info = this.infoOf(source) ?? { name: source, type, root: '', url: source };
    const file = this.request(info, 0);
    let kept = true;
    file.borrowers++;
    whenLoaded(file, () => {
      if (kept) answer(fn, receiver, contentOf(info, file, source), source);
    });
    return () => {
      if (!kept) return;
      kept = false;
      file.borrowers--;
      this.freeUnused(file);
    };
  }

  /**
   * Lets go of a group, a key or an address. What nobody else holds is freed; true when that was so of any file.
   */
  destroy(name: string): boolean {
    const group = this.groups.get(name);
    if (group) return this.leaveGroup(group);
    const info = this.known.get(name);
    const file = info ? this.files.get(idOf(info)) : this.borrowed(name);
    if (!file) return false;
    if (info) file.byKey = false;
    else file.borrowers--;
    return this.freeUnused(file);
  }

  /** Begins anew, as a reload of the page would: nothing is known or held any more. Only tests start a second game. */
  restart(): void {
    this.known.clear();
    this.groups.clear();
    this.files.clear();
  }

  private async readConfig(url: string, root: string): Promise<void> {
    try {
      await this.versions?.init();
      const config = await this.hostFor(0).load({ name: url, type: 'json', root: '', url });
      this.addConfig(config as ResourceConfig, root);
    } catch (error) {
      engineLog.warn(`The resource configuration ${url} did not load.`, error);
      this.dispatch(ResourceEvents.CONFIG_ERROR, { url });
      throw error;
    }
    this.dispatch(ResourceEvents.CONFIG_COMPLETE, { url });
  }

  private addConfig({ resources, groups }: ResourceConfig, root: string): void {
    for (const { name, type, url } of resources) this.known.set(name, { name, type, url, root });
    for (const { name, keys } of groups) this.addGroup(name, keys.split(',').filter(Boolean));
  }

  private addGroup(name: string, keys: string[]): void {
    const group = this.groups.get(name) ?? { name, keys: [], files: [], loaded: false };
    group.keys = [...new Set([...group.keys, ...keys])];
    group.loaded = false;
    this.groups.set(name, group);
  }

  private async fillGroup(group: Group, priority: number): Promise<void> {
    const { name: groupName, keys } = group;
    const infos = keys.map((key) => this.known.get(key));
    const files = infos.filter((info) => !!info).map((info) => this.request(info, priority));
    for (const file of files) file.groups.add(group);
    group.files = files;
    let loaded = 0;
    const one = async (file: ResourceFile) => {
      await file.loading;
      if (file.data === undefined) return;
      loaded++;
      this.dispatch(ResourceEvents.GROUP_PROGRESS, { groupName, loaded, total: keys.length });
    };
    await Promise.all(files.map(one));
    // Who left the group meanwhile, and perhaps loads it again, wants no answer to this call.
    if (group.files !== files) throw new Error(`The group "${groupName}" was left while it was loading`);
    group.loading = undefined;
    if (loaded < keys.length)
      return this.failGroup(groupName, `only ${loaded} of ${keys.length} files are there`);
    group.loaded = true;
    this.dispatch(ResourceEvents.GROUP_COMPLETE, { groupName });
  }

  private async failGroup(groupName: string, reason: string): Promise<void> {
    const message = `The resource group "${groupName}" did not load: ${reason}.`;
    engineLog.warn(message);
    // Listeners may be added right after the call, as for an answer from the network.
    await Promise.resolve();
    this.dispatch(ResourceEvents.GROUP_ERROR, { groupName });
    throw new Error(message);
  }

  private leaveGroup(group: Group): boolean {
    const files = group.files;
    group.files = [];
    group.loading = undefined;
    group.loaded = false;
    let freed = false;
    for (const file of files) {
      file.groups.delete(group);
      if (this.freeUnused(file)) freed = true;
    }
    return freed;
  }

  private request(info: ResourceInfo, priority: number): ResourceFile {
    const known = this.files.get(idOf(info));
    if (known) return known;
    const file = new ResourceFile(info);
    this.files.set(idOf(info), file);
    file.loading = this.fill(file, priority);
    return file;
  }

  private async fill(file: ResourceFile, priority: number): Promise<void> {
    try {
      const data = await this.hostFor(priority).load(file.info);
      if (data === undefined || data === null) throw new Error('There is nothing in it');
      file.data = data;
      this.freeUnused(file);
    } catch (error) {
      this.forget(file);
      engineLog.warn(`The resource ${file.url} did not load.`, error);
      this.dispatch(ResourceEvents.ITEM_ERROR, { url: file.url });
    }
  }

  private hostFor(priority: number): ResourceHost {
    const fetch = (address: string) => {
      const url = this.versions?.getVirtualUrl(address) ?? address;
      return this.queue.run(() => requestFile(url), priority);
    };
    const host: ResourceHost = {
      fetch,
      load: async (resource, type = resource.type) => {
        const processor = this.processors.get(type);
        if (!processor) throw new Error(`Nobody reads the type "${type}"`);
        return processor.onLoadStart(host, resource);
      },
    };
    return host;
  }

  /** Frees a loaded file that nobody holds. A file that still loads is looked at again when it is there. */
  private freeUnused(file: ResourceFile): boolean {
    if (file.inUse || file.data === undefined) return false;
    this.forget(file);
    this.processors.get(file.info.type)?.onRemoveStart?.(this.hostFor(0), file.info);
    (file.data as { dispose?(): void }).dispose?.();
    file.data = undefined;
    return true;
  }

  /** After a restart there can be another file of this name. */
  private forget(file: ResourceFile): void {
    const id = idOf(file.info);
    if (this.files.get(id) === file) this.files.delete(id);
  }

  /** The resource behind a key: its own, or that of the sheet before the dot. */
  private infoOf(key: string): ResourceInfo | undefined {
    return this.known.get(key) ?? this.known.get(key.split('.', 1)[0]);
  }

  private borrowed(url: string): ResourceFile | undefined {
    for (const type of this.processors.keys()) {
      const file = this.files.get(idOf({ name: url, type, root: '', url }));
      if (file?.borrowers) return file;
    }
    return undefined;
  }
}

/** The same file read as another type is another file. */
function idOf({ type, root, url }: ResourceInfo): string {
  return `${type} ${root}${url}`;
}

/** A promise whose failure has been told by events, so that nobody needs to await it. */
function answered(promise: Promise<void>): Promise<void> {
  promise.catch(() => {});
  return promise;
}

/** Runs at once, or when the load has ended, well or not. */
function whenLoaded(file: ResourceFile, then: () => void): void {
  if (file.data === undefined) void file.loading.then(then);
  else then();
}

/** The file's content, or the picture that the key names in a sheet. */
function contentOf({ name }: ResourceInfo, file: ResourceFile | undefined, key: string): unknown {
  if (name === key) return file?.data;
  return file?.data instanceof Sheet ? file.data.getTexture(key.slice(name.length + 1)) : undefined;
}

function answer<T>(fn: Answer<T>, receiver: unknown, data: unknown, source: string): void {
  try {
    fn.call(receiver, data as T | undefined, source);
  } catch (error) {
    engineLog.warn(`Whoever asked for ${source} failed.`, error);
  }
}

export const resources = new ResourceManager();
