import { Events, ImageLoader, type Texture } from '#engine';
import { LoadingConst } from '../LoadingConst.ts';

type Loaded = (texture: Texture | undefined) => void;

interface Entry {
  readonly key: string;
  /** Below the resource root. */
  readonly path: string;
  readonly loaded: Loaded;
}

/** Loads pictures one after another, before there is a list of resources, and keeps each under its key. */
export class PictureQueue {
  private readonly textures = new Map<string, Texture>();
  private readonly waiting: Entry[] = [];
  private readonly loader = new ImageLoader();

  constructor() {
    this.loader.addEventListener(Events.COMPLETE, this.arrived, this);
    this.loader.addEventListener(Events.ERROR, this.arrived, this);
  }

  get(key: string): Texture | undefined {
    return this.textures.get(key);
  }

  /** Calls back when the picture is there, at once if it is already, and without one if it can't be had. */
  load(key: string, path: string, loaded: Loaded = () => {}): void {
    if (this.textures.has(key)) {
      loaded(this.textures.get(key));
      return;
    }
    this.waiting.push({ key, path, loaded });
    if (this.waiting.length === 1) this.loadFirst();
  }

  dispose(): void {
    this.loader.dispose();
    this.waiting.length = 0;
    for (const texture of this.textures.values()) texture.dispose();
    this.textures.clear();
  }

  private loadFirst(): void {
    const { res_url, LOCAL_ROUTE } = LoadingConst;
    void this.loader.load(`${res_url}${this.waiting[0].path}?v=${LOCAL_ROUTE}`);
  }

  private arrived(): void {
    const { key, loaded } = this.waiting[0];
    const { texture } = this.loader;
    if (texture) this.textures.set(key, texture);
    this.waiting.shift();
    loaded(texture ?? undefined);
    // Another choice may have asked for the same picture meanwhile.
    while (this.waiting.length && this.textures.has(this.waiting[0].key)) {
      const next = this.waiting.shift()!;
      next.loaded(this.textures.get(next.key));
    }
    if (this.waiting.length) this.loadFirst();
  }
}
