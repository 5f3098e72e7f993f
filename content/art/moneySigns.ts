import { apart, clear, darker, disc, downwards, lighter, look, outwards, type Pen, shape } from './canvas.ts';
import type { FrameDrawer } from './interfaceParts.ts';
import { relic } from './relics.ts';

// Money stands in every bar and price, at the height of a line: plain forms that can be told apart at 16 pixels.

const GOLD = look.gold[0];
const JADE = '#3cc4a0';
const GREY = '#7d8b96';

/** Fills the last path as something of this colour that catches the light from above. */
function solid(pen: Pen, colour: string, size: number): void {
  pen.fillStyle = downwards(pen, size * 0.1, size * 0.9, lighter(colour, 0.55), colour, darker(colour, 0.15));
  pen.fill();
  pen.lineJoin = 'round';
  pen.lineWidth = size * 0.05;
  pen.strokeStyle = darker(colour, 0.62);
  pen.stroke();
}

/** Round, with a square hole to be strung by. */
const coin =
  (colour: string): FrameDrawer =>
  (pen, { w }) => {
    const [middle, radius, hole] = [w / 2, w * 0.43, w * 0.15];
    disc(pen, middle, middle, radius);
    solid(pen, colour, w);
    disc(pen, middle, middle, radius * 0.76);
    pen.strokeStyle = clear(darker(colour, 0.5), 0.7);
    pen.lineWidth = w * 0.04;
    pen.stroke();
    pen.fillStyle = darker(colour, 0.72);
    pen.fillRect(middle - hole, middle - hole, hole * 2, hole * 2);
  };

/** A boat of gold with a hump in the middle. */
const ingot =
  (colour: string): FrameDrawer =>
  (pen, { w }) => {
    apart(pen, () => {
      pen.scale(w, w);
      pen.beginPath();
      pen.ellipse(0.5, 0.45, 0.21, 0.24, 0, Math.PI, 0);
      pen.closePath();
      pen.scale(1 / w, 1 / w);
      solid(pen, lighter(colour, 0.15), w);
      pen.scale(w, w);
      pen.beginPath();
      pen.moveTo(0.04, 0.36);
      pen.quadraticCurveTo(0.5, 0.62, 0.96, 0.36);
      pen.quadraticCurveTo(0.92, 0.82, 0.68, 0.84);
      pen.lineTo(0.32, 0.84);
      pen.quadraticCurveTo(0.08, 0.82, 0.04, 0.36);
      pen.scale(1 / w, 1 / w);
      solid(pen, colour, w);
    });
  };

/** Cut, with a bright table. */
const gem =
  (colour: string): FrameDrawer =>
  (pen, { w }) => {
    const outline = [0.26, 0.14, 0.74, 0.14, 0.95, 0.4, 0.5, 0.92, 0.05, 0.4];
    shape(
      pen,
      outline.map((part) => part * w),
    );
    solid(pen, colour, w);
    shape(
      pen,
      [0.3, 0.2, 0.7, 0.2, 0.66, 0.4, 0.34, 0.4].map((part) => part * w),
    );
    pen.fillStyle = outwards(pen, w / 2, w * 0.2, w * 0.4, '#ffffffd0', clear(lighter(colour, 0.5), 0.5));
    pen.fill();
    shape(
      pen,
      [0.34, 0.42, 0.66, 0.42, 0.5, 0.84].map((part) => part * w),
    );
    pen.fillStyle = clear(lighter(colour, 0.6), 0.4);
    pen.fill();
  };

/** Wax with a star in it. */
const seal: FrameDrawer = (pen, { w }) => {
  const round = (count: number, far: number, near: number) =>
    Array.from({ length: 2 * count }, (_, i) => {
      const [angle, reach] = [(i * Math.PI) / count - Math.PI / 2, i % 2 ? near : far];
      return [w * (0.5 + Math.cos(angle) * reach), w * (0.5 + Math.sin(angle) * reach)];
    }).flat();
  shape(pen, round(9, 0.46, 0.4));
  solid(pen, '#d9503f', w);
  shape(pen, round(5, 0.27, 0.12));
  pen.fillStyle = '#ffe3a8';
  pen.fill();
};

/** Goods that pay look as they do in the bag. */
const thing =
  (name: string): FrameDrawer =>
  (pen, { w }) =>
    pen.drawImage(relic(name, w), 0, 0);

export const MONEY_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] = [
  [/^icon_coins$/, 32, 32, coin(GOLD)],
  [/^icon_gold$/, 32, 32, ingot(GOLD)],
  [/^icon_gold_gray$/, 32, 32, ingot(GREY)],
  [/^icon_jade(_icon)?$/, 32, 32, gem(JADE)],
  [/^icon_jade_gray$/, 32, 32, gem(GREY)],
  [/^icon_gem$/, 32, 32, gem('#a66be0')],
  [/^icon_goal_cost$/, 32, 32, seal],
  [/^icon_gang_badge$/, 32, 32, thing('star-medal')],
  [/^icon_family_offer$/, 32, 32, thing('incense')],
  [/^icon_achievement$/, 32, 32, thing('laurels')],
  [/^icon_common_charm$/, 32, 32, thing('glass-heart')],
  [/^icon_tall_charm$/, 32, 32, thing('flower-twirl')],
  [/^icon_snake$/, 32, 32, thing('snake')],
  [/^icon_talis$/, 32, 32, thing('quill-ink')],
  [/^icon_(goldbean|share_money)$/, 32, 32, coin('#e0803a')],
];
