import { type ResourceType, resources } from '#engine';
import { LoaderConst } from '../tables/LoaderConst.ts';
import { zup } from '../zup.ts';

/** What a requester is called with. */
export type LoadComplete<Data, Args> = (record: LoaderVO<Data, Args>) => void;

/** A request for a file, and the record that its requester gets: without `data` when there was none to be had. */
export class LoaderVO<Data = unknown, Args = unknown> {
  url = '';
  complete: LoadComplete<Data, Args> | null = null;
  thisObject: unknown = null;
  priority: number = LoaderConst.PRIORITY_DEFAULT;
  /** The requester's own value. */
  args?: Args;
  /** Follows from the URL when it is not set. */
  type?: ResourceType;
  /** Whether the version goes into the address. */
  ver = true;
  /** When it came into the line. */
  since = 0;
  /** The address that was loaded. */
  loadurl = '';
  data?: Data;
  /** The request for the same URL that came before this one. */
  nextLvo: LoaderVO | null = null;

  get key(): string {
    return this.url;
  }

  belongsTo(complete: unknown, receiver: unknown): boolean {
    return this.complete === complete && this.thisObject === receiver;
  }

  /** Takes what another request has loaded, and holds it until it is disposed itself. */
  take({ data, loadurl, type }: LoaderVO): void {
    this.data = data as Data;
    this.loadurl = loadurl;
    this.type = type;
    if (data !== undefined) resources.loadUrl(loadurl, () => {}, null, type);
  }

  /** Answers all requests for this URL, the oldest first. */
  completeLink(): void {
    const older = this.nextLvo;
    this.nextLvo = null;
    if (older) {
      older.take(this);
      older.completeLink();
    }
    this.answer();
  }

  /** Answers this requester, once. A file that nobody waits for any more is let go. */
  answer(): void {
    const { complete, thisObject } = this;
    this.forget();
    if (!complete) {
      this.dispose();
      return;
    }
    try {
      complete.call(thisObject, this);
    } catch (error) {
      zup.warn(error);
    }
  }

  /** The pair's requests for this URL stay in the line, but are answered silently. */
  clearLink(complete: unknown, receiver: unknown): void {
    if (this.belongsTo(complete, receiver)) this.forget();
    this.nextLvo?.clearLink(complete, receiver);
  }

  /** Frees the file, unless others hold it. Whoever shows the data keeps the record until then. */
  dispose(): void {
    if (this.data !== undefined) resources.destroy(this.loadurl);
    this.data = this.args = this.type = undefined;
    this.url = this.loadurl = '';
    this.nextLvo = null;
    this.forget();
  }

  private forget(): void {
    this.complete = this.thisObject = null;
  }
}
