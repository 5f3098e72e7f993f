import { errorNull } from '#core/globals';
import { instanceOf } from '#core/services';
import { BitmapUtil } from '#core/visual/BitmapUtil';
import { resources, type Texture } from '#engine';
import { digitFonts } from './digitFonts.ts';
import { NumberView } from './NumberView.ts';

/** Draws numbers with pictures. The fonts are the members of `BitmapNumberType`. */
export class BitmapNumberManager {
  readonly textrueInfo = digitFonts;
  /** The characters of the fonts that have been used. */
  readonly texturePool: Record<string, Texture[] | undefined> = {};

  static get instance(): BitmapNumberManager {
    return instanceOf(BitmapNumberManager);
  }

  /**
   * Shows a text in a view, or in a new one when none is given. Characters that the font lacks are left out; an empty
   * text, and a font whose picture isn't there yet, leave the view as it is.
   */
  getNumberView(type: string, text: string, gap: number, view: NumberView): NumberView;
  getNumberView(type: string, text: string, gap?: number, view?: NumberView | null): NumberView | undefined;
  getNumberView(type: string, text: string, gap = 0, view?: NumberView | null): NumberView | undefined {
    const font = this.textrueInfo[type];
    const known = view ?? undefined;
    if (!text || (!this.texturePool[type] && !this.analysisNumberBitmap(type)) || !font) return known;
    const textures = this.texturePool[type] ?? [];
    const shown = known ?? new NumberView();
    const pictures = (characters: string) =>
      [...characters].map((character) => textures[font.character.indexOf(character)]).filter(Boolean);
    shown.setTextureArr(pictures(text), gap, font.charWidth, new Set(pictures('.,')));
    return shown;
  }

  /** Cuts a font's strip into its characters. Answers false while it isn't loaded: the next call tries again. */
  analysisNumberBitmap(type: string): boolean {
    const font = this.textrueInfo[type];
    if (!font) {
      errorNull(`未注册该类型位图数字纹理!类型：${type}`);
      return false;
    }
    const strip = resources.get<Texture>(font.resName);
    if (!strip) return false;
    const height = Math.min(font.charHeight, strip.height);
    const cells = [...font.character].map((_, index) => {
      const x = index * font.charWidth;
      const width = Math.min(font.charWidth, strip.width - x);
      return width > 0 ? BitmapUtil.drawToTexture(strip, { x, y: 0, width, height }) : null;
    });
    this.texturePool[type] = cells.filter((cell) => cell !== null);
    return true;
  }
}
