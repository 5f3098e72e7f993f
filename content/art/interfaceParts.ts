/*
 * Paints the basic parts of the interface onto a pen whose origin is the frame's top left corner.
 * A shape is traced with box or disc, and fill and stroke then work on that current path, so no
 * new path may start between them. panel and card fit FrameDrawer as they stand, while button also
 * needs its colours and closeButton takes a line width and returns the drawer.
 */
import { box, clear, disc, downwards, look, type Pen } from './canvas.ts';

export interface FrameSize {
  name: string;
  w: number;
  h: number;
}
export type FrameDrawer = (pen: Pen, frame: FrameSize) => void;
export type Colours = readonly [top: string, bottom: string, line: string];

export function button(pen: Pen, { w, h }: FrameSize, [top, bottom, line]: Colours, radius = 8): void {
  box(pen, 1, 1, w - 2, h - 2, radius);
  pen.fillStyle = downwards(pen, 0, h, top, bottom);
  pen.fill();
  pen.strokeStyle = line;
  pen.lineWidth = 1.5;
  pen.stroke();
  box(pen, 3, 2.5, w - 6, h * 0.42, radius - 2);
  pen.fillStyle = clear('#ffffff', 0.08);
  pen.fill();
}

/** The lacquer of frames and popups, with its thin gold line. */
export function panel(pen: Pen, { w, h }: FrameSize): void {
  box(pen, 1, 1, w - 2, h - 2, 10);
  pen.fillStyle = downwards(pen, 0, h, clear(look.panelTop, 0.96), clear(look.panelBottom, 0.96));
  pen.fill();
  pen.strokeStyle = look.line;
  pen.lineWidth = 1.5;
  pen.stroke();
  box(pen, 4.5, 4.5, w - 9, h - 9, 7);
  pen.strokeStyle = '#3a4652';
  pen.lineWidth = 1;
  pen.stroke();
}

/** The ground of rows and sections. */
export function card(pen: Pen, { w, h, name }: FrameSize): void {
  const tone = /yellow|gold|selected|unlock/.test(name) ? look.line : look.cardLine;
  box(pen, 0.5, 0.5, w - 1, h - 1, 8);
  pen.fillStyle = clear(look.card, 0.62);
  pen.fill();
  pen.strokeStyle = tone;
  pen.stroke();
}

/** A cross in a disc, with lines that suit the size it is shown at. */
export const closeButton =
  (lineWidth: number): FrameDrawer =>
  (pen, { w, h }) => {
    // The rim is stroked half inside and half outside this radius. At 92 by 92 with a line of 4,
    // the disc has radius 42 and the rim ends at 44, within the frame's 46.
    disc(pen, w / 2, h / 2, Math.min(w, h) / 2 - lineWidth, downwards(pen, 0, h, '#2b2528', '#171316'));
    pen.strokeStyle = '#b08c4e';
    pen.lineWidth = lineWidth;
    pen.stroke();
    const arm = Math.min(w, h) * 0.155;
    pen.beginPath();
    for (const side of [-1, 1]) {
      pen.moveTo(w / 2 - arm, h / 2 - arm * side);
      pen.lineTo(w / 2 + arm, h / 2 + arm * side);
    }
    pen.strokeStyle = look.text;
    pen.lineWidth = lineWidth * 1.35;
    pen.lineCap = 'round';
    pen.stroke();
  };
