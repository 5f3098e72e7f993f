import { Label, Rectangle } from '#engine';
import { color, plates } from '../look/index.ts';

/** The game's colours, by the names that a single settable property needs. */
export const look = {
  panel: color.panel[0],
  panelTo: color.panel[1],
  line: color.panelLine,
  card: color.card,
  cardLine: color.cardLine,
  text: color.text,
  jade: plates.jade.from,
  jadeTo: plates.jade.to,
  slate: plates.slate.from,
  slateTo: plates.slate.to,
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
