import { Label, Rectangle } from '#engine';

/** The colours of the screens before the game: the same as the game's, whose theme is not there yet. */
export const look = {
  panel: 0x22303c,
  panelTo: 0x161f28,
  line: 0x8d7142,
  card: 0x0f171e,
  cardLine: 0x35424e,
  text: 0xebe6d5,
  quiet: 0x9fb0bd,
  title: 0xe8c27a,
  jade: 0x35a58a,
  jadeTo: 0x1d6b5b,
  slate: 0x3d4d5b,
  slateTo: 0x2a3743,
} as const;

type Settings<T> = Partial<{ [K in keyof T]: T[K] }>;

/** A text with its settings. */
export function label(text: string, settings: Settings<Label> = {}): Label {
  return Object.assign(new Label(), { textColor: look.text, touchEnabled: false, text }, settings);
}

/** A panel as large as what it lies in. Pictures of the same panel lie over it once they are loaded. */
export function panel(settings: Settings<Rectangle> = {}): Rectangle {
  return Object.assign(new Rectangle(), {
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    radius: 10,
    color: look.panel,
    colorTo: look.panelTo,
    lineColor: look.line,
    lineWidth: 1.5,
    ...settings,
  });
}
