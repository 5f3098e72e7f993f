/*
 * Draws the still pictures around goods: the ground of a cell, cut stones, round badges and
 * ribbons. The list at the end pairs a pattern for names with a size and a drawer, and the drawer
 * reads the quality, where it needs one, from the digits in the name. Badges and ribbons come from
 * functions that take colours and return a drawer. The cell's size and radius are shared with the
 * moving borders, which must lie exactly on the line drawn here.
 */
import {
  apart,
  box,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  mix,
  outwards,
  type Pen,
  qualityColour,
  shape,
} from './canvas.ts';
import { icon } from './icons.ts';
import type { FrameDrawer, FrameSize } from './interfaceParts.ts';

/** A goods cell is 62 wide; its pictures are drawn at twice the size that they are shown at. */
export const CELL = 124;
/**
 * The outer radius. The middle of the line runs half a line further in, with a radius of 14.
 */
export const CELL_RADIUS = 16;

const DARK = '#131b23';
const LINE = 4;

/**
 * Takes the last run of digits, even if other characters follow it: `quality_banner_5` gives 5. A
 * name without digits counts as 1.
 */
const numberIn = (name: string) => Number(/(\d+)\D*$/.exec(name)?.[1] ?? 1);

/** The ground of a cell: a light of the quality's colour within, and its border. */
function cell(pen: Pen, { w, name }: FrameSize): void {
  const quality = numberIn(name);
  const colour = qualityColour(quality);
  // Set in by half a line, so that the whole stroke fits into the picture.
  const border = () => box(pen, LINE / 2, LINE / 2, w - LINE, w - LINE, CELL_RADIUS - LINE / 2);
  border();
  pen.fillStyle = outwards(
    pen,
    w / 2,
    w * 0.36,
    w * 0.74,
    mix(DARK, colour, 0.6),
    mix(DARK, colour, 0.26),
    DARK,
  );
  pen.fill();
  // The clip follows the middle of the border, so of the stroke below only the inner half and the
  // glow inwards are seen.
  apart(pen, () => {
    pen.clip();
    // Counts stand at the lower edge.
    pen.fillStyle = downwards(pen, w * 0.55, w, clear('#0a0f14', 0), clear('#0a0f14', 0.55));
    pen.fillRect(0, w * 0.55, w, w * 0.45);
    // The border throws a little of its light inwards.
    pen.shadowColor = clear(colour, 0.7);
    pen.shadowBlur = 16;
    pen.lineWidth = LINE;
    pen.strokeStyle = colour;
    border();
    pen.stroke();
  });
  // Strokes again outside the clip, now in full width. The path is still the one that the last
  // call of border() left, since a canvas does not save or restore paths.
  pen.lineWidth = LINE;
  pen.strokeStyle = downwards(pen, 0, w, lighter(colour, 0.24), colour, darker(colour, 0.12));
  pen.stroke();
  if (quality >= 6) corners(pen, w, lighter(colour, 0.5));
}

/** The best goods carry a clasp on each corner. */
function corners(pen: Pen, w: number, colour: string): void {
  for (const [x, y] of [
    [-1, -1],
    [1, -1],
    [1, 1],
    [-1, 1],
  ]) {
    apart(pen, () => {
      pen.translate(w / 2, w / 2);
      // The clasp is described once, for the upper left, and mirrored about the cell's middle:
      // [-1, -1] scales by 1 and leaves it there, [1, 1] takes it to the lower right.
      pen.scale(-x, -y);
      pen.translate(-w / 2, -w / 2);
      pen.beginPath();
      // Comes up the left side, rounds the corner on the border's own radius of 14 and ends 30
      // along the top.
      pen.moveTo(LINE / 2, 30);
      pen.lineTo(LINE / 2, CELL_RADIUS);
      pen.arcTo(LINE / 2, LINE / 2, CELL_RADIUS, LINE / 2, CELL_RADIUS - LINE / 2);
      pen.lineTo(30, LINE / 2);
      pen.lineWidth = LINE + 1;
      pen.lineCap = 'round';
      pen.strokeStyle = colour;
      pen.stroke();
      // The lower corners are for counts and marks.
      if (y > 0) return;
      shape(pen, [9, 9, 17, 11, 21, 21, 11, 17]);
      pen.fillStyle = clear(colour, 0.85);
      pen.fill();
    });
  }
}

/** A small plate with a sign on it, for a cell's corner. */
const badge =
  (colours: readonly [top: string, bottom: string], draw: FrameDrawer): FrameDrawer =>
  (pen, frame) => {
    const { w, h } = frame;
    // The coloured disc is 3 pixels smaller than the dark one, which leaves a rim. The sign is
    // drawn last, on top of both.
    disc(pen, w / 2, h / 2, w / 2 - 1, '#0a0f14');
    disc(pen, w / 2, h / 2, w / 2 - 4, downwards(pen, 0, h, ...colours));
    draw(pen, frame);
  };

const lock = badge(['#4a5a68', '#2a3743'], (pen, { w, h }) =>
  icon(pen, 'padlock', w / 2, h / 2, w * 0.56, '#f4dba4'),
);

const better = badge(['#5fd08a', '#1f7a4c'], (pen, { w, h }) => {
  // An arrow upwards, its tip at r above the middle and its shaft 0.84 r wide. In a frame of 40, r
  // is 10.8.
  const [x, y, r] = [w / 2, h / 2, w * 0.27];
  shape(pen, [
    x,
    y - r,
    x + r,
    y + r * 0.1,
    x + r * 0.42,
    y + r * 0.1,
    x + r * 0.42,
    y + r,
    x - r * 0.42,
    y + r,
    x - r * 0.42,
    y + r * 0.1,
    x - r,
    y + r * 0.1,
  ]);
  pen.lineJoin = 'round';
  pen.fillStyle = '#f6fff4';
  pen.fill();
});

const worn = badge(['#5fd0b0', '#1d6b5b'], (pen, { w, h }) =>
  icon(pen, 'check-mark', w / 2, h / 2, w * 0.56, '#f6fff4'),
);

/** A cut stone in the colour of a quality. */
const gem: FrameDrawer = (pen, { w, name }) => {
  const colour = qualityColour(numberIn(name));
  // Points are parts of the width on both axes, so the frame has to be square: 0.5 of 64 is 32.
  const at = (...points: number[]) => points.map((point) => point * w);
  const outline = at(0.28, 0.14, 0.72, 0.14, 0.94, 0.4, 0.5, 0.92, 0.06, 0.4);
  shape(pen, outline);
  pen.fillStyle = downwards(pen, w * 0.1, w * 0.9, lighter(colour, 0.45), darker(colour, 0.3));
  pen.fill();
  // The flat top of the stone; the next shape is the fainter facet that runs down to its tip.
  shape(pen, at(0.28, 0.14, 0.72, 0.14, 0.66, 0.4, 0.34, 0.4));
  pen.fillStyle = clear('#ffffff', 0.45);
  pen.fill();
  shape(pen, at(0.34, 0.4, 0.66, 0.4, 0.5, 0.92));
  pen.fillStyle = clear('#ffffff', 0.16);
  pen.fill();
  // The facets have replaced the path, so the outline is laid again. Stroked last, it covers their
  // edges.
  shape(pen, outline);
  pen.lineJoin = 'round';
  pen.lineWidth = w * 0.06;
  pen.strokeStyle = darker(colour, 0.7);
  pen.stroke();
};

/** A ribbon around the upper left corner. */
const ribbon =
  (words: string, colours: readonly [top: string, bottom: string]): FrameDrawer =>
  (pen, { w, h }) => {
    pen.beginPath();
    // The radii go clockwise from the upper left. That corner is as round as the cell's, so the
    // ribbon fits into it.
    pen.roundRect(0, 0, w, h, [CELL_RADIUS, 4, CELL_RADIUS, 4]);
    pen.fillStyle = downwards(pen, 0, h, ...colours);
    pen.fill();
    pen.lineWidth = 2;
    pen.strokeStyle = clear('#fff1d0', 0.7);
    pen.stroke();
    pen.font = `${h * 0.72}px ArtTitle`;
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillStyle = '#fffaf0';
    pen.fillText(words, w / 2, h / 2 + 1);
  };

export const GOODS_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] = [
  [/^quality_\d+$/, CELL, CELL, cell],
  [/^quality_(icon|small|banner)_\d+$/, 64, 64, gem],
  [/^cell_lock$/, 40, 40, lock],
  [/^cell_better$/, 40, 40, better],
  [/^cell_worn$/, 40, 40, worn],
  [/^cell_double$/, 48, 30, ribbon('×2', ['#e39a3b', '#a8541e'])],
  [/^cell_new$/, 60, 30, ribbon('New', ['#35a58a', '#1d6b5b'])],
];
