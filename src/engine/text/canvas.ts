/**
 * The 2D canvas that measures text: the page's own in a browser, a library with the same interface on Node, so that
 * tests see true widths.
 */
type Context = CanvasRenderingContext2D & { fontFeatureSettings?: string };

interface NodeCanvas {
  createCanvas(width: number, height: number): { getContext(type: '2d'): Context };
  GlobalFonts: { register(data: Uint8Array, family: string): unknown };
}

/** Digits as high as capitals and all of one width, so that a countdown does not tremble. */
export const FONT_FEATURES = '"lnum", "tnum"';

export const inBrowser = typeof document !== 'undefined';

// Found at run time: the browser's bundle must not know the library, and measuring cannot wait for an import.
const nodeModules = inBrowser ? null : process.getBuiltinModule('module').createRequire(import.meta.url);
const nodeCanvas: NodeCanvas | null = nodeModules?.('@napi-rs/canvas') ?? null;

export function createContext(): Context {
  const canvas = nodeCanvas?.createCanvas(1, 1) ?? document.createElement('canvas');
  const context: Context = canvas.getContext('2d')!;
  // In a browser the fonts themselves carry the features.
  if (nodeCanvas) context.fontFeatureSettings = FONT_FEATURES;
  // Without hinting a text is equally wide at every resolution.
  context.textRendering = 'geometricPrecision';
  return context;
}

/** Node only; at once. */
export function registerFontFile(url: URL, family: string): void {
  nodeCanvas?.GlobalFonts.register(process.getBuiltinModule('fs').readFileSync(url), family);
}
