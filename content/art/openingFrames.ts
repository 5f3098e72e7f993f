/*
 * Paints the gate of heaven and the night sky behind such a scene, each as one frame that
 * OPENING_FRAMES finds by name and size. Both drawers place their parts in shares of the frame's
 * width and height and hand them to small helpers for pillars, beams, roofs and clouds. The parts
 * overlap on purpose, so the order of the calls decides what hides which joint.
 */
import {
  apart,
  box,
  chance,
  clear,
  disc,
  downwards,
  lighter,
  look,
  outwards,
  type Pen,
  shape,
} from './canvas.ts';
import type { FrameDrawer, FrameSize } from './interfaceParts.ts';

/**
 * Three colours from top to bottom, handed on one by one to downwards.
 */
const STONE = ['#f4ead2', '#cdb78e', '#86704d'] as const;
const TILES = ['#4fb3a0', '#1f6a62', '#113c3a'] as const;

/** A pillar on a foot of stone. */
function pillar(pen: Pen, x: number, top: number, bottom: number, width: number): void {
  // Dark, bright and dark again from side to side, at 0, 0.5 and 1, which makes the flat shaft
  // look round.
  const across = pen.createLinearGradient(x - width / 2, 0, x + width / 2, 0);
  ['#7c2b20', '#d2553c', '#5c1c16'].forEach((colour, i) => {
    across.addColorStop(i / 2, colour);
  });
  pen.fillStyle = across;
  pen.fillRect(x - width / 2, top, width, bottom - top);
  // The foot is painted after the shaft, because it has to cover its lower end; at 1.7 times the
  // width it juts out by 0.35 on each side.
  pen.fillStyle = downwards(pen, bottom - width, bottom, ...STONE);
  box(pen, x - width * 0.85, bottom - width * 0.9, width * 1.7, width * 0.9, 4);
  pen.fill();
  pen.fillStyle = look.title;
  pen.fillRect(x - width / 2, top + width * 0.7, width, width * 0.18);
}

/**
 * Only lays the path, so that the caller can fill, clip or stroke it. With half 100 and height 60
 * the top runs from -50 to 50, the tips reach 100 to each side at 30, and the lower edge at 60
 * ends at 70. The tips lie above the lower edge, hence the upward sweep.
 */
function roofShape(pen: Pen, x: number, y: number, half: number, height: number): void {
  pen.beginPath();
  pen.moveTo(x - half * 0.5, y);
  pen.lineTo(x + half * 0.5, y);
  pen.quadraticCurveTo(x + half * 0.66, y + height * 0.85, x + half, y + height * 0.5);
  pen.quadraticCurveTo(x + half * 0.86, y + height * 1.1, x + half * 0.7, y + height);
  pen.lineTo(x - half * 0.7, y + height);
  pen.quadraticCurveTo(x - half * 0.86, y + height * 1.1, x - half, y + height * 0.5);
  pen.quadraticCurveTo(x - half * 0.66, y + height * 0.85, x - half * 0.5, y);
  pen.closePath();
}

/** A roof whose ends point to the sky. */
function roof(pen: Pen, x: number, y: number, width: number, height: number): void {
  const half = width / 2;
  roofShape(pen, x, y, half, height);
  pen.fillStyle = downwards(pen, y, y + height, ...TILES);
  pen.fill();
  apart(pen, () => {
    // Filling keeps the path, so the roof's outline still serves as the clip here.
    pen.clip();
    pen.strokeStyle = '#0c2f2e66';
    pen.lineWidth = 2;
    // Seventeen lines that spread from half the width at the top to 0.95 of it below. They run on
    // to 1.1 of the height, and the clip cuts them at the curved edge.
    for (let ridge = -8; ridge <= 8; ridge++) {
      pen.beginPath();
      pen.moveTo(x + (ridge / 8) * half * 0.5, y);
      pen.lineTo(x + (ridge / 8) * half * 0.95, y + height * 1.1);
      pen.stroke();
    }
  });
  // The ridges have replaced the path, so it is laid again for the border, which also covers their
  // ends.
  roofShape(pen, x, y, half, height);
  pen.strokeStyle = look.title;
  pen.lineWidth = 3;
  pen.stroke();
  box(pen, x - half * 0.52, y - height * 0.14, width * 0.52, height * 0.2, 4);
  pen.fillStyle = downwards(pen, y - height * 0.14, y, lighter(look.title, 0.4), look.line);
  pen.fill();
}

function beam(pen: Pen, x: number, y: number, width: number, height: number): void {
  pen.fillStyle = downwards(pen, y, y + height, '#2d8577', '#164b45');
  pen.fillRect(x - width / 2, y, width, height);
  pen.strokeStyle = look.title;
  pen.lineWidth = 2;
  pen.strokeRect(x - width / 2 + 3, y + 3, width - 6, height - 6);
}

function puffs(pen: Pen, w: number, y: number, size: number, colour: string): void {
  for (let i = 0; i <= 12; i++) {
    const x = w * (0.1 + (i / 12) * 0.8);
    // Sine and cosine of uneven steps make the row look irregular without chance. The radius stays
    // between 0.62 and 1 of the size; the first puff, with a sine of 0, gets 0.62.
    const radius = size * (0.62 + 0.38 * Math.abs(Math.sin(i * 2.3)));
    disc(
      pen,
      x,
      y + size * 0.3 * Math.cos(i * 1.7),
      radius,
      outwards(pen, x, y, radius, colour, clear(colour, 0)),
    );
  }
}

/** The gate of heaven above the clouds, with the light of the other side between its pillars. */
function heavenGate(pen: Pen, { w, h }: FrameSize): void {
  const middle = w / 2;
  const [top, ground] = [h * 0.3, h * 0.9];
  pen.fillStyle = outwards(pen, middle, h * 0.56, w * 0.5, '#fff2c4d0', '#f4c96a50', '#f4c96a00');
  pen.fillRect(0, 0, w, h);
  // The light falls through the middle.
  const [narrow, wide] = [w * 0.14, w * 0.24];
  const light = [middle - narrow, top, middle + narrow, top, middle + wide, h, middle - wide, h];
  shape(pen, light);
  pen.fillStyle = downwards(pen, top, h, '#fffbe6', '#ffe9a8c0', '#ffe9a800');
  pen.fill();
  // Each wing is built from the outside in: its beam and roof hide the top of the outer pillar,
  // and the inner pillar then stands in front of both.
  for (const side of [-1, 1]) {
    pillar(pen, middle + side * w * 0.33, h * 0.46, ground, w * 0.04);
    beam(pen, middle + side * w * 0.245, h * 0.47, w * 0.2, h * 0.06);
    roof(pen, middle + side * w * 0.27, h * 0.34, w * 0.34, h * 0.13);
    pillar(pen, middle + side * w * 0.155, top, ground, w * 0.05);
  }
  // Reaches 0.18 of the width to each side, just to the outer edges of the inner pillars at 0.155
  // + 0.025.
  beam(pen, middle, h * 0.36, w * 0.36, h * 0.07);
  beam(pen, middle, h * 0.25, w * 0.3, h * 0.08);
  roof(pen, middle, h * 0.08, w * 0.52, h * 0.17);
  disc(pen, middle, h * 0.29, h * 0.028, look.title);
  // Last, so that the clouds hide the feet of the pillars at 0.9 of the height.
  puffs(pen, w, h * 0.91, h * 0.1, '#ffffff');
}

/** The night above the clouds, before there is a world to see. It is shown two and a half times as large. */
function heavenSky(pen: Pen, { w, h }: FrameSize): void {
  pen.fillStyle = downwards(pen, 0, h, '#0b1c30', '#153a52', '#2f6d7e', '#8fbcb8', '#e6e2c8');
  pen.fillRect(0, 0, w, h);
  // Each star takes three rolls in turn, for height, place across and radius; one roll more or
  // less would shift the stars after it.
  const roll = chance('heaven');
  for (let i = 0; i < 240; i++) {
    // The power crowds the stars towards the top: a roll of 0.5 gives 0.33, about 98 pixels down
    // in a frame 496 high, with an opacity of 0.68.
    const y = roll() ** 1.6 * h * 0.6;
    disc(pen, roll() * w, y, 0.4 + roll() * 0.7, clear('#ffffff', 0.85 * (1 - y / h)));
  }
  // From far to near, each row lower, larger and denser than the one it partly covers.
  for (const [y, size, colour] of [
    [0.72, 0.07, '#a9cfcf80'],
    [0.83, 0.1, '#dceae2b0'],
    [0.96, 0.13, '#ffffffd0'],
  ] as const)
    puffs(pen, w * 1.4, h * y, h * size, colour);
}

/** Drawn at twice the size that they are shown at. */
export const OPENING_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] = [
  [/^heaven_gate$/, 860, 700, heavenGate],
  [/^heaven_sky$/, 680, 496, heavenSky],
];
