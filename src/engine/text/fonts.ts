import bodyRanges from '@fontsource/alegreya-sans/unicode.json';
import titleRanges from '@fontsource/marcellus/unicode.json';
import { engineLog } from '../events/index.ts';
import { FONT_FEATURES, inBrowser, registerFontFile } from './canvas.ts';

/** Of every line, in parts of the size. */
export const LINE_HEIGHT = 1.2;

interface Face {
  family: string;
  weight: number;
  /** From the top of a line to the feet of the letters, in parts of the size: capitals stand in its middle. */
  baseline: number;
}

interface FontFile extends Face {
  url: URL;
  /** The characters that are taken from the file, as CSS writes them. */
  range: string;
  /** How large they are drawn, in parts of the size. */
  scale?: number;
}

// Each weight is a family of its own, because Node's canvas cannot tell the weights of one family apart.
const title: Face = { family: 'Marcellus', weight: 400, baseline: 0.95 };
const body: Face = { family: 'Alegreya Sans', weight: 500, baseline: 0.92 };
const bodyBold: Face = { family: 'Alegreya Sans Bold', weight: 700, baseline: 0.92 };

/**
 * In the title face 1 is a stroke and 0 a ring. Its digits are those of the body, about as high as its capitals. Node's
 * canvas cannot take single characters from a file, so there they are measured apart.
 */
export const titleDigits = { family: 'Marcellus Digits', weight: 500, baseline: 0.95, scale: 1.06 };

/** Every screen needs these. */
const firstFiles: FontFile[] = [
  {
    ...title,
    range: titleRanges.latin,
    url: new URL(
      '../../../node_modules/@fontsource/marcellus/files/marcellus-latin-400-normal.woff2',
      import.meta.url,
    ),
  },
  {
    ...body,
    range: bodyRanges.latin,
    url: new URL(
      '../../../node_modules/@fontsource/alegreya-sans/files/alegreya-sans-latin-500-normal.woff2',
      import.meta.url,
    ),
  },
  {
    ...titleDigits,
    range: 'U+0030-0039',
    url: new URL(
      '../../../node_modules/@fontsource/alegreya-sans/files/alegreya-sans-latin-500-normal.woff2',
      import.meta.url,
    ),
  },
  {
    ...bodyBold,
    range: bodyRanges.latin,
    url: new URL(
      '../../../node_modules/@fontsource/alegreya-sans/files/alegreya-sans-latin-700-normal.woff2',
      import.meta.url,
    ),
  },
];

/** The browser fetches these when a text first needs them. */
const otherFiles: FontFile[] = [
  {
    ...title,
    range: titleRanges['latin-ext'],
    url: new URL(
      '../../../node_modules/@fontsource/marcellus/files/marcellus-latin-ext-400-normal.woff2',
      import.meta.url,
    ),
  },
  {
    ...body,
    range: bodyRanges['latin-ext'],
    url: new URL(
      '../../../node_modules/@fontsource/alegreya-sans/files/alegreya-sans-latin-ext-500-normal.woff2',
      import.meta.url,
    ),
  },
  {
    ...bodyBold,
    range: bodyRanges['latin-ext'],
    url: new URL(
      '../../../node_modules/@fontsource/alegreya-sans/files/alegreya-sans-latin-ext-700-normal.woff2',
      import.meta.url,
    ),
  },
  {
    ...body,
    range: bodyRanges.vietnamese,
    url: new URL(
      '../../../node_modules/@fontsource/alegreya-sans/files/alegreya-sans-vietnamese-500-normal.woff2',
      import.meta.url,
    ),
  },
  {
    ...bodyBold,
    range: bodyRanges.vietnamese,
    url: new URL(
      '../../../node_modules/@fontsource/alegreya-sans/files/alegreya-sans-vietnamese-700-normal.woff2',
      import.meta.url,
    ),
  },
  {
    ...body,
    range: bodyRanges.cyrillic,
    url: new URL(
      '../../../node_modules/@fontsource/alegreya-sans/files/alegreya-sans-cyrillic-500-normal.woff2',
      import.meta.url,
    ),
  },
  {
    ...bodyBold,
    range: bodyRanges.cyrillic,
    url: new URL(
      '../../../node_modules/@fontsource/alegreya-sans/files/alegreya-sans-cyrillic-700-normal.woff2',
      import.meta.url,
    ),
  },
];

/** What the bundled faces lack comes from the player's system. */
const SYSTEM = '"PingFang SC", "Microsoft YaHei", "Noto Sans CJK SC", "Noto Sans SC", system-ui, sans-serif';

type Listener = () => void;

/**
 * The game's two faces: `title` for titles and buttons, `body` for running text and all digits. Every other family name
 * that code sets stands for the body.
 */
class Fonts {
  readonly title = title.family;
  readonly body = body.family;
  /** Counts how often new faces have come: what was measured before no longer holds. */
  revision = 0;
  private readonly listeners: Listener[] = [];
  private readonly shorthands = new Map<string, string>();
  private loading: Promise<void> | null = null;

  constructor() {
    if (!inBrowser)
      for (const { url, family, scale } of [...firstFiles, ...otherFiles])
        if (!scale) registerFontFile(url, family);
  }

  /** The bundled face that a family name stands for. */
  map(family: string): string {
    return family === this.title ? this.title : this.body;
  }

  /** Where the letters of a family stand in their line, in parts of the size. */
  baseline(family: string): number {
    return (this.map(family) === this.title ? title : body).baseline;
  }

  /** The font as CSS and canvases write it. */
  css(family: string, size: number, bold = false, italic = false): string {
    const key = `${family}|${size}|${bold}|${italic}`;
    let css = this.shorthands.get(key);
    if (css === undefined) {
      // The title face has one weight; a faked bold would smear its fine strokes.
      const isTitle = this.map(family) === this.title;
      const face = isTitle ? title : bold ? bodyBold : body;
      const digits = isTitle ? `"${titleDigits.family}", ` : '';
      css = `${italic ? 'italic ' : ''}${face.weight} ${size}px ${digits}"${face.family}", ${SYSTEM}`;
      this.shorthands.set(key, css);
    }
    return css;
  }

  /** Waits for the faces that every screen needs. A face that cannot be had is replaced by the system's. */
  load(): Promise<void> {
    this.loading ??= inBrowser ? this.loadInBrowser() : Promise.resolve();
    return this.loading;
  }

  /** Calls `fn` whenever new faces have come. */
  onChange(fn: Listener): void {
    this.listeners.push(fn);
  }

  private async loadInBrowser(): Promise<void> {
    const add = ({ family, weight, baseline, url, range, scale = 1 }: FontFile) => {
      const descriptors: FontFaceDescriptors & { sizeAdjust: string } = {
        weight: String(weight),
        unicodeRange: range,
        featureSettings: FONT_FEATURES,
        // An input of the page sets its line as our own fields do.
        ascentOverride: `${baseline * 100}%`,
        descentOverride: `${(LINE_HEIGHT - baseline) * 100}%`,
        lineGapOverride: '0%',
        sizeAdjust: `${scale * 100}%`,
      };
      const face = new FontFace(family, `url("${url}")`, descriptors);
      document.fonts.add(face);
      return face;
    };
    const first = firstFiles.map(add);
    otherFiles.forEach(add);
    document.fonts.addEventListener('loadingdone', () => {
      this.revision++;
      for (const listener of this.listeners) listener();
    });
    const results = await Promise.allSettled(first.map((face) => face.load()));
    for (const result of results)
      if (result.status === 'rejected') engineLog.warn('A font is missing.', result.reason);
  }
}

export const fonts = new Fonts();
