import { LoadingLayer } from '#boot/LoadingLayer';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { type Container, clock, type DisplayObject, Point, type Stage, type ToggleButton } from '#engine';
import { picture } from '#engine/display/picture';
import { Screen } from '#engine/display/Screen';
import { type HttpCall, transport } from '#engine/net/transport';
import { BarView } from '#hud/base/BarView';
import { OpenedOffers } from '#hud/side/offerButtons';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import type { PlayerHandler } from '#scene/fighters/PlayerHandler';
import type { Retinue } from '#scene/fighters/Retinue';
import { findPart } from '../eyes.ts';
import { books } from '../hour/books.ts';
import { askedFor, nameOf } from '../hour/eyes.ts';

let ground: Stage | null = null;

/** The game goes on with the stage after the log-in's layer is gone. */
function currentStage(): Stage | null {
  ground = LoadingLayer.instance.stage ?? ground;
  return ground;
}

const LONGEST_STEP = 50;
/**
 * The server ends a connection that sends more than 100 messages a second, and its seconds are real ones. So each
 * message costs the hurry a pause; when there are many, the game's time passes more slowly.
 */
const BREATH = 15;
/** Nobody looks but the pictures that a play takes, and those are drawn by themselves. */
const BETWEEN_PICTURES = 60_000;
/** Milliseconds between two frames. A page that draws nothing needs no more, and there are many side by side. */
const BETWEEN_FRAMES = 50;
const nextFrame = window.requestAnimationFrame.bind(window);
window.requestAnimationFrame = (frame) => window.setTimeout(() => frame(performance.now()), BETWEEN_FRAMES);
let drawnAt = Number.NEGATIVE_INFINITY;
const { draw } = Screen.prototype;

function drawNow(screen: Screen): void {
  drawnAt = performance.now();
  draw.call(screen);
}

// Without a graphics card a picture costs more than all else that a page does in the meantime.
Screen.prototype.draw = function drawSeldom(this: Screen) {
  if (performance.now() - drawnAt > BETWEEN_PICTURES) drawNow(this);
  else picture.changed = true;
};

// Offers that open by themselves would come in the midst of whatever a play does by then.
Object.defineProperty(OpenedOffers.prototype, 'isWelcome', { get: () => false });

const screenOf = (stage: Stage) => Reflect.get(stage, 'screen') as Screen;
/** The first frame takes the picture, the next one comes when there is room for another. */
const shown = () =>
  new Promise((done) => {
    nextFrame(() => nextFrame(done));
  });

/** How many times as fast the game's time passes, once it is moved by hand. */
let pace = 1;
/** Time waits for a finger that is on its way: in a hurry the part might be gone when it arrives. */
let isAiming = false;
addEventListener('click', () => (isAiming = false));
/** The world's time, as it goes along. */
let passing: Promise<void> | undefined;

/** The effect that somebody waits for. */
let awaited = '';

const plays = (object: DisplayObject, effect: string): boolean =>
  (Reflect.get(object, 'key') === effect && !!Reflect.get(object, 'sheet')) ||
  ((object as Container).children ?? []).some((child) => plays(child, effect));

/** What is on its way. The network gets no slower by the hurry, so nobody gives it up. */
const calls = new Set<HttpCall>();
const { http, socket: connect } = transport;
transport.http = (call) => {
  calls.add(call);
  return http(call).finally(() => calls.delete(call));
};

/** Tells whoever has stopped the time that the page shows all that has happened. */
let stands = () => {};

/** Messages to the server since the last step. */
let sent = 0;
transport.socket = (url) => {
  const socket = connect(url);
  const send = socket.send.bind(socket);
  socket.send = (data) => {
    sent++;
    send(data);
  };
  return socket;
};

/** Nobody waits longer for a connection that is lost. */
const LOST = 2000;
let heard = () => {};

/** Waits until the server has answered all that was asked: on a busy machine it would seem to be gone otherwise. */
async function answers(): Promise<void> {
  if (!App.socket.isConnected()) return;
  const answered = new Promise<void>((done) => {
    heard = done;
  });
  App.socket.sendArgs(Outgoing.CommonMsgProxy.message31001);
  await Promise.race([answered, new Promise((done) => setTimeout(done, LOST))]);
}

/** A slow machine plays slower, and not in leaps. The world goes along, so that nobody gains or loses time by that. */
function runByHand(): void {
  const screen = screenOf(currentStage()!);
  // What was to be drawn just before it, too.
  let hasChanged = true;
  // A busy machine would fall ever further behind with pictures that nobody waits for.
  let isShowing = false;
  const show = async () => {
    // What has come since the last frame has no place yet.
    currentStage()?.layoutNow();
    drawNow(screen);
    hasChanged = false;
    isShowing = true;
    await shown();
    isShowing = false;
  };
  screen.draw = () => {
    hasChanged = true;
  };
  clock.manual = true;
  App.socket.addEventListener(Incoming.CommonMsgProxy.heartbeat, () => heard(), eyes);
  let last = performance.now();
  const step = async () => {
    const now = performance.now();
    const passed = isAiming ? 0 : pace * Math.min(now - last, LONGEST_STEP);
    last = now;
    for (const call of calls) call.onData();
    clock.advance(passed);
    passing = window.passTime?.(passed).then(answers);
    await passing;
    if (hasChanged && !isShowing && (!pace || now - drawnAt > BETWEEN_PICTURES)) void show();
    if (awaited && plays(currentStage()!, awaited)) {
      awaited = '';
      pace = 0;
    }
    if (!pace && !hasChanged && !isShowing) stands();
    setTimeout(step, BREATH * Math.max(sent, 1));
    sent = 0;
  };
  sent = 0;
  void step();
}

const FRAME = 16;
/** Where the part that is to be tapped was seen last, and when. */
let glimpse = { path: '', x: 0, y: 0, time: 0 };

/** A finger would miss what is still sliding in. */
function rests(path: string, { x, y }: Point): boolean {
  const { path: known, x: lastX, y: lastY, time } = glimpse;
  const isNew = path !== known;
  if (!isNew && clock.now() - time < FRAME) return pace === 0;
  glimpse = { path, x, y, time: clock.now() };
  return !isNew && Math.hypot(x - lastX, y - lastY) < 2;
}

/** A bar that a popup dims takes no tap, though nothing lies over it. */
function isDimmed(part: DisplayObject): boolean {
  for (let bar: DisplayObject | null = part; bar; bar = bar.parent)
    if (bar instanceof BarView) return !Reflect.get(bar, 'leadsOn') && App.layer.uiLayer.isVeiled(bar);
  return false;
}

/** The middle of a part on the page, when a finger there would reach it. */
function placeOf(path: string): Point | undefined {
  const stage = currentStage();
  const part = stage && findPart(stage, path);
  if (!part || !stage.page) return undefined;
  // What has just appeared may not have found its place yet.
  stage.layoutNow();
  const { x, y } = part.localToGlobal(part.width / 2, part.height / 2);
  let reached = stage.hitTest(x, y);
  while (reached && reached !== part) reached = reached.parent;
  return reached && !isDimmed(part) ? stage.page.toPage(x, y, new Point()) : undefined;
}

/** What a person sees on the canvas, for the browser run. Only its build of the client has it. */
export const eyes = {
  /** Where to tap a part, once it rests. */
  middleOf(path: string): { x: number; y: number } | undefined {
    const place = placeOf(path);
    if (!place || !rests(path, place)) return undefined;
    isAiming = true;
    return { x: place.x, y: place.y };
  },

  /** Whether a finger would find a part where it is now. */
  reaches: (path: string): boolean => placeOf(path) !== undefined,

  /** Whether a tab is the open one. */
  isSelected(path: string): boolean {
    const stage = currentStage();
    return !!(stage && (findPart(stage, path) as ToggleButton | undefined)?.selected);
  },

  /** Where somebody taps who does nothing but what the game asks for. */
  nextTap(): { what: string; x: number; y: number } | undefined {
    const stage = currentStage();
    if (!stage?.page) return undefined;
    const target = askedFor(stage);
    if (!target) return undefined;
    const { x, y } = target.localToGlobal(target.width / 2, target.height / 2);
    const place = stage.page.toPage(x, y, new Point());
    isAiming = true;
    return { what: nameOf(target), x: place.x, y: place.y };
  },

  textOf(path: string): string | undefined {
    const stage = currentStage();
    const part = stage && (findPart(stage, path) as { text?: string; label?: string } | undefined);
    return part ? (part.text ?? part.label ?? '') : undefined;
  },

  /** The model that a part of the player's figure on the map has, one of `AvatarConsts`. */
  wornOnMap(part: string): string | undefined {
    const figure = currentStage() && (App.player?.playerHandler as PlayerHandler | null | undefined);
    return figure?.avatar?.getPart(part)?.model;
  },

  /** Whose pet goes with the player on the map, and which. */
  petOnMap(): string {
    const figure = currentStage() && (App.player?.playerHandler as PlayerHandler | null | undefined);
    const retinue: Retinue | undefined = figure ? Reflect.get(figure, 'retinue') : undefined;
    return retinue?.get('pet')?.data?.name ?? '';
  },

  /** Stops the time as soon as an effect is on show. Those of a fight are short, so a hurry looks for it at each step. */
  lookOutFor(effect: string): void {
    awaited = effect;
  },

  /** Whether it has come. */
  hasCome: () => !awaited,

  /** The power for the big skill, in percent. */
  power: () => App.mainToolBar.progress,

  /** From now on the game's time passes so many times as fast, and the page draws a few times a second. 0 stops it. */
  async hurry(times: number): Promise<void> {
    pace = times;
    if (!clock.manual) runByHand();
    await passing;
    if (!times)
      await new Promise<void>((done) => {
        stands = done;
      });
  },

  /** Has the page show what there is now, for a picture while time passes by itself. */
  async show(): Promise<void> {
    const stage = currentStage();
    if (stage && !clock.manual) drawNow(screenOf(stage));
    await shown();
  },

  /** Minutes of the game's time since the page was opened. */
  minutes: () => clock.now() / 60_000,

  /** What the player owns and has done, once the server has answered all that was asked. For a time that is hurried. */
  async books() {
    // The last answers may have led to further questions.
    for (let round = 0; round < 2; round++) {
      const last = passing;
      while (passing === last) await new Promise((next) => setTimeout(next));
      await passing;
    }
    return books();
  },

  /** What a button of the recharge screen does. */
  order: (price: number) => chargeOrder(price, ChargeSubject.JADE, price),

  /** Opens a popup that no button of the open screens leads to. */
  popup: (name: string, ...params: unknown[]) => void App.ui.popupByName(null, name, ...params),
};

declare global {
  interface Window {
    eyes: typeof eyes;
    /** Moves the world's time. */
    passTime?: (ms: number) => Promise<void>;
  }
}
window.eyes = eyes;
