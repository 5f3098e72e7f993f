import { usable } from '#core/globals';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { ComConst } from '#core/tables/ComConst';
import { GConst } from '#core/tables/GConst';
import { Bitmap, Events, now } from '#engine';
import { frameAt } from '../base/frameAt.ts';
import type { Direction } from './AvatarHelp.ts';
import { AvatarSheetCache } from './AvatarSheetCache.ts';
import type { AvatarSheetVO, PartEffect } from './AvatarSheetVO.ts';

/** One part of a figure: its body, weapon, wings … Raises COMPLETE when the pictures of its action have come. */
export class AvatarPart extends Bitmap {
  /** When the current action began. */
  startTime = now();
  private _model = '';
  private _action: string = AvatarConsts.ACTION_STAND;
  private _direction: Direction = AvatarConsts.B_B;
  private _frame = 0;
  private _lift = 0;
  /** What is asked for, and what is on show until it comes. */
  private wanted = '';
  private sheet: AvatarSheetVO | null = null;

  /** `folder` holds the pictures of maps, or the larger ones of screens. */
  constructor(
    readonly kind: string,
    private readonly folder: string,
  ) {
    super();
  }

  get model(): string {
    return this._model;
  }

  set model(model: string | number) {
    if (!usable(model) || String(model) === this._model) return;
    this._model = String(model);
    this.forgetSheet();
    this.updateState();
  }

  get action(): string {
    return this._action;
  }

  set action(action: string) {
    if (action === this._action) return;
    this._action = action;
    this.startTime = now();
    this.updateState();
  }

  /** One of the five that are drawn. */
  get direction(): Direction {
    return this._direction;
  }

  set direction(direction: Direction) {
    if (direction === this._direction) return;
    this._direction = direction;
    this.draw();
  }

  /** The time since the action began, in frames. */
  get frame(): number {
    return this._frame;
  }

  set frame(frame: number) {
    this._frame = frame;
    this.draw();
  }

  /** How far above the ground the part is drawn. */
  get lift(): number {
    return this._lift;
  }

  set lift(lift: number) {
    if (lift === this._lift) return;
    this._lift = lift;
    this.draw();
  }

  /** How many frames the action has; 0 until they are there. */
  get frameSize(): number {
    return this.sheet?.key === this.wanted ? this.sheet.size : 0;
  }

  /** The place among the other parts, from behind to before. */
  get order(): number {
    return this.sheet?.jsonObj.order?.[this._direction - 1] ?? 0;
  }

  /** How far a mount raises its rider. */
  get seat(): number {
    return this.sheet?.jsonObj.seat ?? 0;
  }

  /** Height of the head over the feet. */
  get heady(): number {
    return this.sheet?.jsonObj.head ?? 0;
  }

  get otherAction(): string | undefined {
    return this.sheet?.jsonObj.otherAction;
  }

  get effect(): PartEffect | undefined {
    return this.sheet?.jsonObj.effect;
  }

  /** Finds the pictures for model and action anew. */
  updateState(): void {
    if (!this._model) return;
    const key = ComConst.RES_URL + this.folder + [this.kind, this._model, this._action].join(GConst.STR_DIR);
    if (key === this.wanted) return;
    const cache = AvatarSheetCache.instance;
    if (this.wanted && this.wanted !== this.sheet?.key) cache.delCache(this.wanted);
    this.wanted = key;
    if (key === this.sheet?.key) return;
    cache.addCache(key);
    cache.getDisplay(key, this.__sheetLoaded, this);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.forgetSheet();
    super.dispose();
  }

  private __sheetLoaded(sheet: AvatarSheetVO): void {
    if (sheet.key !== this.wanted || sheet === this.sheet) return;
    if (this.sheet) AvatarSheetCache.instance.delCache(this.sheet.key);
    this.sheet = sheet;
    // Nobody has seen anything of the action yet.
    this.startTime = now();
    this.frame = 0;
    this.dispatch(Events.COMPLETE);
  }

  private forgetSheet(): void {
    const held = new Set([this.wanted, this.sheet?.key ?? '']);
    for (const key of held) if (key) AvatarSheetCache.instance.delCache(key);
    this.wanted = '';
    this.sheet = null;
    this.texture = null;
  }

  private draw(): void {
    const { sheet } = this;
    if (!sheet) return;
    const { size } = sheet;
    // The dead don't rise again.
    const step = frameAt(this._frame, 1, size, this._action === AvatarConsts.ACTION_DIE ? 1 : 0);
    const index = ((this._direction - 1) * size + (step < 0 ? size - 1 : step)) % sheet.ttfs.length;
    const { frames, density = 1 } = sheet.jsonObj;
    const { ox = 0, oy = 0 } = frames[index];
    this.texture = sheet.ttfs[index];
    this.scaleX = this.scaleY = 1 / density;
    this.x = ox;
    this.y = oy - this._lift;
  }
}
