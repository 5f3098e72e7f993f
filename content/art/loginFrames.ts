/*
 * Draws the frames of the log-in screens and lists them in LOGIN_FRAMES, where a pattern for the
 * name stands beside a size and a drawer. All drawers take a pen and a frame; those that need a
 * colour, a sign or a text as well are made by small functions that bind it first. Most buttons
 * come down to plate, and the gold work comes from the lacquer painting. The broad pattern for
 * change_server stands below the narrower ones it overlaps, so the order of the rows matters to a
 * search that takes the first match.
 */
import { apart, box, clear, disc, downwards, lighter, look, outwards, type Pen, text } from './canvas.ts';
import { drawPerson } from './human.ts';
import { icon } from './icons.ts';
import { type Colours, closeButton, type FrameDrawer, type FrameSize } from './interfaceParts.ts';
import { goldClouds, panelPainting } from './lacquer.ts';
import { HERO, HEROINE } from './newcomers.ts';
import { ACTIONS } from './poses.ts';
import { cap, pointer, result, wheel } from './spiritWheel.ts';

/** A plate of lacquer with light on its upper edge. */
function plate(pen: Pen, { w, h }: FrameSize, [top, bottom, line]: Colours, radius = h / 2): void {
  // Serves as both the inset and the line width. The line lies half outside its path, so at a
  // height of 92 it is 2.76 wide and ends 1.38 inside the frame instead of being cut off.
  const edge = h * 0.03;
  box(pen, edge, edge, w - edge * 2, h - edge * 2, radius);
  pen.fillStyle = downwards(pen, 0, h, lighter(top, 0.12), top, bottom);
  pen.fill();
  pen.strokeStyle = line;
  pen.lineWidth = edge;
  pen.stroke();
}

/** The way into the game, like the main button of all screens, with clouds at both ends. */
function start(pen: Pen, frame: FrameSize): void {
  const { w, h } = frame;
  // The dark base shows below the face as a rim. At a height of 132 the lip is 10.56: the base
  // runs from 21.12 down to 132, while the face has to end within 121.44.
  const lip = h * 0.08;
  const face = { name: '', w, h: h - lip };
  box(pen, 1, lip * 2, w - 2, h - lip * 2, 22);
  pen.fillStyle = '#0d3a33';
  pen.fill();
  plate(pen, face, ['#3fbb9b', '#1d6b5b', '#9fdcc9'], 22);
  apart(pen, () => {
    box(pen, 4, 4, w - 8, face.h - 8, 20);
    pen.clip();
    const clouds = { size: h * 0.42, alpha: 0.42, tail: 0.3 };
    goldClouds(pen, h * 0.12, h * 0.2, clouds);
    // The flipped clouds start as far from the right end as the others do from the left, and trail
    // towards the middle.
    goldClouds(pen, w - h * 0.12, h * 0.2, { ...clouds, flip: true });
  });
}

/** A portrait in a medal; the one that is not chosen is dim. */
function portrait(pen: Pen, { w, h, name }: FrameSize): void {
  // Matches "unsel1" as well as "sel1", so the woman keeps her portrait whether chosen or not. The
  // next line tells those two states apart.
  const woman = /sel1$/.test(name);
  const chosen = !name.includes('unsel');
  const radius = w / 2 - 7;
  const sky = woman ? ['#ffe3ea', '#e79ab4', '#7c4a7a'] : ['#f2f6dc', '#7cc4b8', '#1f6470'];
  disc(pen, w / 2, h / 2, radius, outwards(pen, w * 0.36, h * 0.32, radius * 1.7, ...sky));
  apart(pen, () => {
    // Clips to the disc just painted, which is still the current path. It has to come before the
    // person is drawn.
    pen.clip();
    const { person, turn } = woman ? HEROINE : HERO;
    // The figure's origin lies below the frame, at 313.6 for a height of 196, and the figure is
    // enlarged about three times. The clip keeps just what falls within the medal.
    pen.translate(w / 2, h * 1.6);
    pen.scale(w / 64, w / 64);
    drawPerson(pen, turn, ACTIONS.stand.pose(0), person);
  });
  // Traces the disc again, since drawing the person may have replaced the path. Both the dimming
  // and the rim use it, and both lie over the portrait.
  disc(pen, w / 2, h / 2, radius);
  if (!chosen) {
    pen.fillStyle = '#16202a88';
    pen.fill();
  }
  pen.strokeStyle = chosen ? downwards(pen, 0, h, '#fff1c8', '#c08f3c') : '#8798a5';
  pen.lineWidth = chosen ? 9 : 5;
  pen.stroke();
}

const mark =
  (colour: string): FrameDrawer =>
  (pen, { w, h }) => {
    const [x, y] = [w / 2, h / 2];
    disc(pen, x, y, x, outwards(pen, x, y, x, clear(colour, 0.8), clear(colour, 0)));
    // The centre of the light sits up and to the left of the disc's own, which makes the dot look
    // round. The glow beneath fades to nothing at the frame's edge, so no border shows.
    disc(pen, x, y, w * 0.27, outwards(pen, w * 0.42, h * 0.4, w * 0.36, lighter(colour, 0.6), colour));
  };

const round =
  (sign: string): FrameDrawer =>
  (pen, { w, h }) => {
    disc(pen, w / 2, h / 2, w / 2 - 4, downwards(pen, 0, h, '#2c3b48', '#141c24'));
    pen.strokeStyle = look.line;
    pen.lineWidth = 3.5;
    pen.stroke();
    icon(pen, sign, w / 2, h / 2, w * 0.56, look.title);
  };

const age =
  (years: string): FrameDrawer =>
  (pen, frame) => {
    plate(pen, frame, ['#4c93d9', '#27507f', '#bfe0fa'], 14);
    text(pen, years, frame.w / 2, frame.h / 2 + 2, frame.h * 0.4, '#ffffff');
  };

/** Fine gold at both ends of a strip. */
function strip(pen: Pen, { w, h }: FrameSize): void {
  box(pen, 2, 2, w - 4, h - 4, h / 2);
  pen.clip();
  const clouds = { size: h * 0.5, alpha: 0.26, tail: 0.1 };
  goldClouds(pen, h * 0.95, h * 0.24, clouds);
  goldClouds(pen, w - h * 0.95, h * 0.24, { ...clouds, flip: true });
}

/**
 * Takes a fixed radius in place of plate's half height, which would give fully round ends. The low
 * language items, 49 high, pass 8.
 */
const plain =
  (colours: Colours, radius = 16): FrameDrawer =>
  (pen, frame) =>
    plate(pen, frame, colours, radius);

/** The track of a progress bar. */
function track(pen: Pen, { w, h }: FrameSize): void {
  box(pen, 0.5, 0.5, w - 1, h - 1, h / 2);
  pen.fillStyle = '#0d1c25cc';
  pen.fill();
  pen.strokeStyle = clear(look.line, 0.9);
  pen.stroke();
}

/** Its filling, which is stretched, and the light that runs ahead. */
function filling(pen: Pen, { w, h }: FrameSize): void {
  pen.fillStyle = downwards(pen, 0, h, '#8fe3cb', '#35a58a', '#1d6b5b');
  pen.fillRect(0, 1, w, h - 2);
}
function runner(pen: Pen, { w, h }: FrameSize): void {
  const light = pen.createLinearGradient(0, 0, w, 0);
  light.addColorStop(0, '#fff3cf00');
  light.addColorStop(1, '#fff3cf');
  pen.fillStyle = light;
  // The beam stops at the centre of the disc that ends it. At 108 by 12 it reaches 102, and the
  // disc of radius 6 fills the rest up to 108.
  pen.fillRect(0, 1, w - h / 2, h - 2);
  disc(pen, w - h / 2, h / 2, h / 2, '#fffbea');
}

/** The alert's painting reaches beyond its panel on all sides. */
function alertPainting(pen: Pen, { w, h, name }: FrameSize): void {
  // Moves in by 22 and 20, and the size shrinks by twice that, so the painting stays centred: 479
  // by 290 leaves 435 by 250. The name is handed on because it seeds the outline of the peaks.
  pen.translate(22, 20);
  panelPainting(pen, { name, w: w - 44, h: h - 40 });
}

/**
 * For names that need a frame but show no picture: their row still gives a size, and the pen is
 * left untouched.
 */
const nothing: FrameDrawer = () => {};

/**
 * Sheet frames of the screens before the game, whose sizes those screens rely on. Buttons and signs are drawn at twice
 * the size that they are shown at.
 */
export const LOGIN_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] = [
  [/^select(server_start|_role_enter)/, 472, 132, start],
  [/^select_role_sel[12]$/, 196, 196, portrait],
  [/^select_role_unsel[12]$/, 160, 160, portrait],
  [/^selectserver_back/, 696, 112, strip],
  [/^change_server_back4$|^frame_item_bg$|^frame_pop_title$|^select_role_name|^alert_border/, 8, 8, nothing],
  [/^alert_back$/, 479, 290, alertPainting],
  [/^select_role_random$/, 88, 88, round('rolling-dices')],
  [/^close_server$/, 52, 52, mark('#e0432f')],
  [/^new_server$/, 52, 52, mark('#e8c27a')],
  [/^hot_server$/, 52, 52, mark('#35c48a')],
  [/^notice_btn$/, 104, 104, round('scroll-unfurled')],
  [/^clear_cache$/, 104, 104, round('broom')],
  [/_age12_btn$/, 88, 106, age('12+')],
  [/_age_btn$/, 88, 106, age('16+')],
  [/^selectserver_app_btn$/, 230, 60, plain(look.slate)],
  [/^selectserver_clab1$|^change_server_back3$/, 272, 116, plain(['#26333f', '#1a242d', '#4a5763'])],
  [/^selectserver_clab2$|^change_server_back2$/, 272, 116, plain(look.jade)],
  [/^change_server_back$/, 472, 600, panelPainting],
  [/^change_server/, 56, 56, (pen, { w, h }) => icon(pen, 'cycle', w / 2, h / 2, w, look.title)],
  [/^notice_bg$/, 440, 560, panelPainting],
  [/^notice_close$|^useragreement_yes$/, 300, 92, plain(look.jade)],
  [/^useragreement_no$/, 300, 92, plain(look.slate)],
  [/^alert_close$|^frame_colse2$/, 92, 92, closeButton(4)],
  [/^alert_confirm$/, 264, 92, plain(look.jade)],
  [/^alert_cancel$/, 264, 92, plain(look.slate)],
  [/^frame_pop_bg$/, 412, 584, panelPainting],
  [/^select_lanuage_bg$/, 480, 350, panelPainting],
  [/^select_lanuage_btn$/, 300, 92, plain(look.jade)],
  [/^select_lanuage_item1$/, 165, 49, plain(['#26333f', '#1a242d', '#4a5763'], 8)],
  [/^select_lanuage_item2$/, 165, 49, plain(look.jade, 8)],
  [/^prog_back$/, 848, 12, track],
  [/^prog_thumb$/, 32, 12, filling],
  [/^prog_thumb_run$/, 108, 12, runner],
  [/^spirit_wheel$/, 588, 638, wheel],
  [/^spirit_pointer$/, 182, 255, pointer],
  [/^spirit_cap$/, 112, 112, cap],
  [/^spirit_result$/, 360, 360, result],
];
