import type { ResourceInfo } from './types.ts';

/** A file that is loading or loaded, and who still needs it. */
export class ResourceFile {
  /** What the processor made of it; undefined until then. */
  data: unknown;
  /** Settles when the file is loaded or has failed. */
  loading!: Promise<void>;
  /** Groups that hold it. */
  readonly groups = new Set<object>();
  /** Asked for by its key, outside of any group. */
  byKey = false;
  /** How many have it and will give it back. */
  borrowers = 0;

  constructor(readonly info: ResourceInfo) {}

  get inUse(): boolean {
    return this.groups.size > 0 || this.byKey || this.borrowers > 0;
  }

  get url(): string {
    return this.info.root + this.info.url;
  }
}
