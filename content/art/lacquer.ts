import { apart, box, clear, downwards, type Pen } from './canvas.ts';
import { ridge } from './peaks.ts';

// Gold painting on the dark panels of the log-in. The panel itself is drawn by the client, sharp at any size; these
// pictures lie over it and are clear between their strokes.

const GOLD = '#e8c27a';

/** A curl of cloud: a line that rolls up at its end. */
function curl(pen: Pen, x: number, y: number, radius: number, from: number, turns: number): void {
  const steps = 48;
  for (let i = 0; i <= steps; i++) {
    const part = i / steps;
    const angle = from + part * turns * Math.PI * 2;
    const reach = radius * (1 - part * 0.82);
    pen.lineTo(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach);
  }
}

interface Clouds {
  /** Their height. */
  size: number;
  alpha: number;
  /** Of the lines that they trail, as a share of the usual. */
  tail?: number;
  /** They flow to the left. */
  flip?: boolean;
}

/** Clouds in gold line, flowing to the right from the point. */
export function goldClouds(
  pen: Pen,
  x: number,
  y: number,
  { size, alpha, tail = 1, flip = false }: Clouds,
): void {
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(flip ? -size : size, size);
    pen.lineWidth = 0.045;
    pen.lineCap = 'round';
    pen.strokeStyle = clear(GOLD, alpha);
    const rows: [number, number, number, number][] = [
      [0.34, 0.62, 0.3, 2.5],
      [0.86, 0.44, 0.4, 3.3],
      [1.5, 0.66, 0.26, 2.1],
    ];
    for (const [cx, cy, radius, length] of rows) {
      pen.beginPath();
      pen.moveTo(cx + length * tail, cy + radius);
      pen.lineTo(cx, cy + radius);
      curl(pen, cx, cy, radius, Math.PI / 2, 1.6);
      pen.stroke();
    }
  });
}

/** Peaks in faint gold along the foot of a panel. */
function goldPeaks(pen: Pen, width: number, height: number, seed: string): void {
  for (let layer = 0; layer < 3; layer++) {
    const high = 150 - layer * 34;
    const outline = ridge(`${seed} ${layer}`, 90 + layer * 20);
    pen.beginPath();
    pen.moveTo(0, height);
    for (let x = 0; x <= width; x += 2) pen.lineTo(x, height - 12 - outline(x) * high);
    pen.lineTo(width, height);
    pen.closePath();
    pen.fillStyle = downwards(pen, height - high, height, clear(GOLD, 0.17), clear(GOLD, 0.01));
    pen.fill();
    pen.strokeStyle = clear(GOLD, 0.14);
    pen.lineWidth = 1;
    pen.stroke();
  }
}

/** The painting of a whole panel. */
export function panelPainting(pen: Pen, { w, h, name }: { w: number; h: number; name: string }): void {
  apart(pen, () => {
    box(pen, 5, 5, w - 10, h - 10, 7);
    pen.clip();
    goldPeaks(pen, w, h, name);
  });
}
