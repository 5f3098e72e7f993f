import type { Line, TextLayout } from './layoutText.ts';

export type TextAlign = 'left' | 'center' | 'right';

/** Where in free room a line or a block of lines stands. */
export const alignFactor = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 } as const;

/** A shadow fades out over a little more than its measure. */
export const SHADOW_REACH = 1.3;

export interface Outline {
  width: number;
  color: number;
}

/** Draws a text with its upper left corner at the context's origin. */
export function paintText(
  context: CanvasRenderingContext2D,
  layout: TextLayout,
  align: TextAlign,
  outline: Outline,
  shadow = 0,
): void {
  context.textBaseline = 'alphabetic';
  // As it was measured.
  context.textRendering = 'geometricPrecision';
  if (shadow > 0) {
    context.save();
    // Browsers measure shadows in pixels of the canvas.
    const scale = context.getTransform().a;
    context.shadowBlur = shadow * scale;
    context.shadowOffsetY = (shadow * scale) / 4;
    context.shadowColor = 'rgba(0, 0, 0, 0.9)';
    for (const line of layout.lines) paintLine(context, line, layout.width, align, false);
    context.restore();
  }
  if (outline.width > 0) {
    context.lineJoin = 'round';
    context.lineWidth = outline.width * 2;
    context.strokeStyle = cssColor(outline.color);
    // All outlines first: none may cover the letter beside it.
    for (const line of layout.lines) paintLine(context, line, layout.width, align, true);
  }
  for (const line of layout.lines) paintLine(context, line, layout.width, align, false);
}

function paintLine(
  context: CanvasRenderingContext2D,
  line: Line,
  blockWidth: number,
  align: TextAlign,
  outlined: boolean,
): void {
  const left = (blockWidth - line.width) * alignFactor[align];
  const y = line.y + line.baseline;
  for (const { text, style, x, width } of line.fragments) {
    if (!text) continue;
    const underline = [left + x, y + style.size * 0.12, width, Math.max(1, style.size / 16)] as const;
    context.font = style.font;
    if (outlined) {
      context.strokeText(text, left + x, y);
      if (style.underline) context.strokeRect(...underline);
    } else {
      context.fillStyle = cssColor(style.color);
      context.fillText(text, left + x, y);
      if (style.underline) context.fillRect(...underline);
    }
  }
}

export function cssColor(color: number): string {
  return `#${(color & 0xffffff).toString(16).padStart(6, '0')}`;
}
