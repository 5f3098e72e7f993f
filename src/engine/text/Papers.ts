import { picture } from '../display/picture.ts';
import type { GlTextureSystem, Renderer } from '../display/pixi.ts';
import { Page } from './Page.ts';
import type { Paper } from './Paper.ts';
import { Sheet } from './Sheet.ts';

/** Finds each text room to be drawn on: small ones share pages, a large one has a sheet of its own. */
export class Papers {
  private readonly pages: Page[] = [];

  /** `lost`: called when the graphics card has forgotten a page. */
  constructor(
    private readonly renderer: Renderer,
    private readonly lost: () => void,
  ) {}

  take(width: number, height: number): Paper {
    if (!picture.sharesTextures || !Page.holds(width, height)) return Sheet.take();
    for (const page of this.pages) {
      const paper = page.take(width, height);
      if (paper) return paper;
    }
    const page = new Page(this.renderer.texture as GlTextureSystem);
    page.on('unload', this.lost);
    this.pages.push(page);
    return page.take(width, height)!;
  }
}
