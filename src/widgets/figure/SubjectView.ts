import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Events, Group, Image, Shape, type Size } from '#engine';
import type { AvatarPart } from './AvatarPart.ts';
import { FigureView } from './FigureView.ts';

/** Who or what is on show: one of these. */
export interface Subject {
  /** A thing by its name in `relic/`, or the address or sheet key of any picture. */
  relic?: string | null;
  /** The model of a beast. */
  beast?: string;
  /** Somebody by the parts of the figure. */
  figure?: Partial<Record<string, string | number | null>>;
  /** Up to four smaller beings around a figure, by their models. Each has a place of its own, which may stay vacant. */
  company?: readonly (string | undefined)[];
  /** They float around the figure, rather than stand at its feet. */
  floats?: boolean;
}

const PLAIN = 0xffffff;
const BODIES: readonly string[] = [AvatarConsts.PART_BODY, AvatarConsts.PART_MOUNT];

/** Where the company is, in heights of the figure; and who of them stands before it. */
const AT_FEET = [
  { x: -0.48, y: -0.02 },
  { x: 0.46, y: -0.02 },
  { x: -0.24, y: 0.06, ahead: true },
  { x: 0.24, y: 0.06, ahead: true },
];
const AROUND = [
  { x: -0.53, y: -0.46 },
  { x: 0.37, y: -0.84, ahead: true },
  { x: -0.37, y: -0.84, ahead: true },
  { x: 0.53, y: -0.46 },
];
const SMALLER = 0.36;

/** How large somebody is drawn, how far above the ground, and how far aside. */
interface Room extends Size {
  above: number;
  middle: number;
}

/**
 * Somebody or something as tall as asked for, whatever its art, on its own shadow. The point on which it stands is its
 * origin.
 */
export class SubjectView extends Group {
  private _tall = 100;
  private _broad = Number.POSITIVE_INFINITY;
  private _roof = Number.POSITIVE_INFINITY;
  private _tint = PLAIN;
  private shown = '';
  private figure: FigureView | null = null;
  /** The parts that it stands with. Things that are worn or carried may be shown without anybody. */
  private standing: readonly string[] = [];
  private room: Room | null = null;
  /** How far all of it rises, wings and all, once all is there. */
  private peak = 0;
  private readonly company: (SubjectView | undefined)[] = [];
  private places: readonly { x: number; y: number; ahead?: boolean }[] = AT_FEET;
  private readonly shadow = this.addChild(new Shape().fillCircle(0, 0, 50, 0x000000, 0.28));
  private readonly image = this.addChild(new Image());

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.shadow.visible = false;
  }

  get tall(): number {
    return this._tall;
  }

  set tall(tall: number) {
    this._tall = tall;
    this.fit();
  }

  /** No wider than this, either. */
  get broad(): number {
    return this._broad;
  }

  set broad(broad: number) {
    this._broad = broad;
    this.fit();
  }

  /** Wings rise above the head, but no higher than this. */
  get roof(): number {
    return this._roof;
  }

  set roof(roof: number) {
    this._roof = roof;
    this.fit();
  }

  /** Colour that it is multiplied with. */
  get tint(): number {
    return this._tint;
  }

  set tint(tint: number) {
    this._tint = tint;
    this.fit();
  }

  set relic(relic: string) {
    this.show({ relic });
  }

  set beast(beast: string) {
    this.show({ beast });
  }

  show({ relic, beast, figure, company = [], floats = false }: Subject = {}): void {
    const shown = JSON.stringify([relic, beast, figure, company, floats]);
    if (shown === this.shown) return;
    this.shown = shown;
    const parts = beast ? { [AvatarConsts.PART_BODY]: beast } : figure;
    const address = relic && (/[/.]/.test(relic) ? relic : `relic/${relic}.png`);
    this.image.source = parts ? null : address;
    this.figure?.dispose();
    this.figure = this.room = null;
    this.peak = 0;
    this.shadow.visible = false;
    if (parts) this.stand(parts);
    this.places = floats ? AROUND : AT_FEET;
    for (const place of this.places.keys()) this.accompany(place, company[place]);
    this.fit();
  }

  override dispose(): void {
    if (this.disposed) return;
    this.figure?.dispose();
    for (const one of this.company) one?.dispose();
    this.image.dispose();
    super.dispose();
  }

  protected override measure(): Size {
    return { width: 0, height: 0 };
  }

  private stand(parts: NonNullable<Subject['figure']>): void {
    const figure = this.addChild(new FigureView());
    this.figure = figure;
    const bodies = BODIES.filter((kind) => kind in parts);
    this.standing = bodies.length ? bodies : Object.keys(parts);
    // From the front, the head of a mount hides its rider.
    if (AvatarConsts.PART_MOUNT in parts) figure.direction8 = AvatarConsts.L_B;
    for (const kind in parts) {
      figure.updatePart(parts[kind], kind);
      figure.getPart(kind)?.addEventListener(Events.COMPLETE, this.fit, this);
    }
  }

  private accompany(place: number, beast: string | undefined): void {
    this.company[place]?.dispose();
    this.company[place] = undefined;
    if (!beast) return;
    const one = new SubjectView();
    this.company[place] = one;
    if (this.places[place].ahead) this.addChild(one);
    else this.addChildAt(one, 0);
    one.show({ beast });
  }

  private fit(): void {
    const { image, figure, shadow, standing, tall, broad, roof, tint } = this;
    for (const [place, one] of this.company.entries()) {
      const { x, y } = this.places[place];
      if (one) Object.assign(one, { x: x * tall, y: y * tall, tall: SMALLER * tall, tint });
    }
    const side = Math.min(tall, broad);
    Object.assign(image, { width: side, height: side, x: -side / 2, y: -side, tint });
    const parts = standing.flatMap((kind) => figure?.getPart(kind) ?? []);
    if (!figure || !parts.length || parts.some(({ frameSize }) => !frameSize)) return;
    // From the first picture on it keeps its size, whatever it does.
    this.room ??= roomOf(parts);
    const { width, height, above, middle } = this.room;
    this.peak ||= figure.peak;
    const scale = Math.min(
      tall / height,
      broad / width,
      this.peak > 0 ? roof / this.peak : Number.POSITIVE_INFINITY,
    );
    figure.scaleX = figure.scaleY = scale;
    figure.tint = tint;
    if (!BODIES.includes(standing[0])) {
      figure.x = -middle * scale;
      figure.y = above * scale;
      return;
    }
    // What flies does so close to the ground, and no paw reaches far below it.
    figure.y = above * scale * 0.8;
    shadow.visible = true;
    shadow.scaleX = Math.min(width * scale * 0.007, 0.8);
    shadow.scaleY = shadow.scaleX * 0.28;
  }
}

/** Around somebody, or around mount and rider. */
function roomOf(parts: readonly AvatarPart[]): Room {
  const top = Math.min(...parts.map(({ y }) => y));
  const foot = Math.max(...parts.map(({ y, outerHeight }) => y + outerHeight));
  const [{ x, outerWidth }] = parts;
  return {
    width: Math.max(...parts.map((part) => part.outerWidth)),
    height: foot - top,
    above: -foot,
    middle: x + outerWidth / 2,
  };
}
