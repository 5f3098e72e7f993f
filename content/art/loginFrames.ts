import { apart, box, clear, disc, downwards, lighter, look, outwards, type Pen, text } from './canvas.ts';
import { drawPerson } from './human.ts';
import { icon } from './icons.ts';
import { button, card, type FrameDrawer, type FrameSize, panel } from './interfaceParts.ts';
import { ACTIONS } from './poses.ts';

/** The large button that leads into the game; shown at half its size. */
function start(pen: Pen, frame: FrameSize): void {
  button(pen, frame, look.gold, 26);
  text(pen, 'Start', frame.w / 2, frame.h / 2 + 2, frame.h * 0.5, '#fff6e2', '#6b3f0c');
}

/** A portrait in a medal; the one that is not chosen is dim. */
function portrait(pen: Pen, { w, h, name }: FrameSize): void {
  const woman = /sel1$/.test(name);
  const chosen = !name.includes('unsel');
  disc(
    pen,
    w / 2,
    h / 2,
    w / 2 - 6,
    outwards(pen, w / 2, h / 2, w / 2, woman ? '#f3b4c4' : '#9fd0e8', '#1d2a36'),
  );
  apart(pen, () => {
    pen.clip();
    pen.translate(w / 2, h * 1.32);
    pen.scale(1.75, 1.75);
    drawPerson(pen, woman ? 340 : 20, ACTIONS.stand.pose(0), {
      woman,
      rank: 4,
      robe: woman ? '#e88aa4' : '#eef4f8',
      trim: woman ? '#f0c86a' : '#2f9a82',
      inner: '#ffffff',
      hair: '#1d202b',
      skin: '#fbe3cf',
    });
  });
  disc(pen, w / 2, h / 2, w / 2 - 6);
  if (!chosen) {
    pen.fillStyle = '#16202a99';
    pen.fill();
  }
  pen.strokeStyle = chosen ? look.title : look.slate[2];
  pen.lineWidth = chosen ? 8 : 5;
  pen.stroke();
}

const mark =
  (colour: string): FrameDrawer =>
  (pen, { w, h }) => {
    disc(pen, w / 2, h / 2, w / 2, outwards(pen, w / 2, h / 2, w / 2, clear(colour, 0.8), clear(colour, 0)));
    disc(
      pen,
      w / 2,
      h / 2,
      w * 0.27,
      outwards(pen, w * 0.42, h * 0.4, w * 0.36, lighter(colour, 0.6), colour),
    );
  };

const round =
  (sign: string): FrameDrawer =>
  (pen, { w, h }) => {
    disc(pen, w / 2, h / 2, w / 2 - 1.5, downwards(pen, 0, h, '#2c3b48', '#141c24'));
    pen.strokeStyle = look.line;
    pen.lineWidth = 2;
    pen.stroke();
    icon(pen, sign, w / 2, h / 2, w * 0.6, look.title);
  };

const age =
  (years: string): FrameDrawer =>
  (pen, { w, h }) => {
    button(pen, { name: '', w, h }, ['#4c93d9', '#27507f', '#bfe0fa'], 8);
    text(pen, years, w / 2, h / 2 + 1, h * 0.42, '#ffffff');
  };

function track(pen: Pen, { w, h }: FrameSize): void {
  box(pen, 0.5, 0.5, w - 1, h - 1, h / 2);
  pen.fillStyle = '#0d141acc';
  pen.fill();
  pen.strokeStyle = look.line;
  pen.stroke();
}

function fill(pen: Pen, { w, h }: FrameSize, top: string, bottom: string): void {
  box(pen, 0, 0, w, h, h / 2);
  pen.fillStyle = downwards(pen, 0, h, top, bottom);
  pen.fill();
}

/** Sheet frames of the screens before the game, whose sizes those screens rely on. */
export const LOGIN_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] = [
  [/^select(server_start|_role_enter)/, 380, 120, start],
  [/^select_role_(un)?sel[12]$/, 160, 160, portrait],
  [/^selectserver_back|^select_role_name/, 330, 50, card],
  [/^select_role_random$/, 44, 44, round('rolling-dices')],
  [/^close_server$/, 26, 26, mark('#8a96a0')],
  [/^new_server$/, 26, 26, mark('#35c48a')],
  [/^hot_server$/, 26, 26, mark('#f0603c')],
  [/^notice_btn$/, 50, 50, round('scroll-unfurled')],
  [/^clear_cache$/, 50, 50, round('broom')],
  [/age12_btn$/, 50, 60, age('12+')],
  [/age_btn$/, 50, 60, age('16+')],
  [/^selectserver_app_btn$/, 115, 30, (pen, frame) => button(pen, frame, look.slate, 8)],
  [/^selectserver_clab1$|^change_server_back3$/, 128, 58, (pen, frame) => button(pen, frame, look.slate, 8)],
  [/^selectserver_clab2$|^change_server_back2$/, 128, 58, (pen, frame) => button(pen, frame, look.jade, 8)],
  [/^change_server_back4$/, 276, 54, card],
  [/^change_server_back$/, 490, 626, panel],
  [/^change_server/, 28, 28, (pen, { w, h }) => icon(pen, 'cycle', w / 2, h / 2, w, look.title)],
  [/^notice_bg$/, 440, 560, panel],
  [/^alert_borderbg$/, 181, 49, panel],
  [/^alert_back$/, 479, 290, (pen, { w, h }) => inset(pen, w, h)],
  [/^frame_pop_bg$/, 412, 584, panel],
  [
    /^frame_pop_title$/,
    412,
    52,
    (pen, frame) => button(pen, frame, [look.panelTop, look.panelBottom, look.line], 10),
  ],
  [/^frame_item_bg$/, 370, 495, card],
  [/^prog_back$/, 436, 14, track],
  [/^prog_thumb$/, 424, 6, (pen, frame) => fill(pen, frame, '#b8f4e2', '#35a58a')],
  [/^prog_thumb_run$/, 424, 6, (pen, frame) => fill(pen, frame, '#fff0c4', '#d9a441')],
  [/^select_lanuage_bg$/, 480, 350, panel],
  [/^select_lanuage_btn$/, 150, 46, (pen, frame) => button(pen, frame, look.jade, 8)],
  [/^select_lanuage_item1$/, 165, 49, (pen, frame) => button(pen, frame, look.slate, 8)],
  [/^select_lanuage_item2$/, 165, 49, (pen, frame) => button(pen, frame, look.gold, 8)],
];

/** The alert's face lies 22 and 20 pixels inside its picture. */
function inset(pen: Pen, w: number, h: number): void {
  apart(pen, () => {
    pen.translate(22, 20);
    pen.shadowColor = '#000000aa';
    pen.shadowBlur = 16;
    panel(pen, { name: '', w: w - 44, h: h - 40 });
  });
}
