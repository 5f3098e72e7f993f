import type { HttpReply } from '../net/index.ts';

export type ResourceType =
  'image' | 'sheet' | 'json' | 'text' | 'xml' | 'sound' | 'font' | 'binary' | (string & {});

/** One file, known by its key or by its address alone. */
export interface ResourceInfo {
  readonly name: string;
  readonly type: ResourceType;
  /** Goes before `url`. */
  readonly root: string;
  readonly url: string;
}

/** What a processor loads with. */
export interface ResourceHost {
  /** The resource as its own type makes it, or as another. */
  load(resource: ResourceInfo, type?: ResourceType): Promise<unknown>;
  /** The file behind an address. */
  fetch(address: string): Promise<HttpReply>;
}

/** Makes a file into what the game uses. Nothing as the result counts as a failure. */
export interface Processor {
  onLoadStart(host: ResourceHost, resource: ResourceInfo): Promise<unknown>;
  onRemoveStart?(host: ResourceHost, resource: ResourceInfo): void;
}

/** Decides which address is loaded for another. */
export interface VersionController {
  /** Runs before each configuration that is loaded. */
  init(): Promise<void> | void;
  getVirtualUrl(url: string): string;
}

/** A file with the resources and groups that it makes known. */
export interface ResourceConfig {
  resources: { name: string; type: ResourceType; url: string }[];
  /** `keys` holds names with commas between them. */
  groups: { name: string; keys: string }[];
}

export const ResourceEvents = {
  CONFIG_COMPLETE: 'configComplete',
  CONFIG_ERROR: 'configError',
  GROUP_COMPLETE: 'groupComplete',
  GROUP_ERROR: 'groupError',
  GROUP_PROGRESS: 'groupProgress',
  ITEM_ERROR: 'itemError',
} as const;

/** The data of all resource events, as far as the event has it. */
export interface ResourceEventData {
  groupName?: string;
  url?: string;
  /** Files that are there, of `total`. */
  loaded?: number;
  total?: number;
}
