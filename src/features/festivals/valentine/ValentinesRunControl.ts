import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { CELLS, FACES, STEPS } from './board.ts';
import type { ValentinesGrid } from './ValentinesGrid.ts';
import { ValentinesRewardTips } from './ValentinesRewardTips.ts';

/** The hand passes so many faces at least, and each step of the walk takes so many frames. */
const LEAST_SPIN = 12;
const FRAMES_A_STEP = 6;

/** Plays a throw: the hand spins and stops on the face, then the player walks cell by cell to where the server has him. */
export class ValentinesRunControl {
  /** A throw is asked for or on show. */
  isPlay = false;
  /** Several throws at once were asked for, whose end is told in words. */
  isZentia = false;
  disposed = false;
  /** Where the player is shown. */
  lastLayer: number;
  lastPosition: number;
  private face = 1;
  private frame = -1;
  private targetLayer = 0;
  private targetPosition = 0;
  /** What each frame goes on with. */
  private motion?: () => void;

  constructor(
    private cells: readonly ValentinesGrid[],
    private readonly pointer: DisplayObject,
    private readonly shine: DisplayObject,
  ) {
    const { layer, position } = this.vo;
    this.lastLayer = layer;
    this.lastPosition = position;
  }

  /** The hand spins, or the player walks. */
  get isMoving(): boolean {
    return !!this.motion;
  }

  /** Puts the hand and the light on a face without a spin. */
  rest(face: number): void {
    this.turn(this.pointer, face - 1, 'pointer');
    this.turn(this.shine, face - 1, 'shine');
    this.shine.visible = true;
  }

  play(): void {
    const { shine } = this;
    const rolled = this.vo.roll - 1;
    this.isPlay = true;
    shine.visible = false;
    this.turn(shine, rolled, 'shine');
    this.begin(() => {
      this.face = (this.face + 1) % FACES.length;
      this.turn(this.pointer, this.face, 'pointer');
      if (this.face !== rolled || this.frame < LEAST_SPIN) return;
      shine.visible = true;
      this.end();
      this.walkTo(this.vo.layer, this.vo.position);
    });
  }

  walkTo(layer: number, position: number): void {
    if (this.cells.length !== CELLS.length) return;
    this.targetLayer = layer;
    // The last cell is the first one of the next layer's way.
    this.targetPosition = position === STEPS ? 1 : position;
    this.begin(() => {
      if (this.frame % FRAMES_A_STEP === 0) this.step();
    });
  }

  dispose(): void {
    this.end();
    this.disposed = true;
    this.cells = [];
    this.vo.roll = 0;
  }

  private get vo() {
    return App.valentines.valentinesVo;
  }

  private begin(motion: () => void): void {
    this.end();
    this.frame = -1;
    this.motion = motion;
    App.enterFrame.registeEnterFrame2(this.__enterFrame, this);
  }

  private end(): void {
    this.motion = undefined;
    App.enterFrame.unRegisteEnterFrame2(this.__enterFrame, this);
  }

  /** A slow machine draws fewer frames, and the player arrives at the same time. */
  private __enterFrame(): void {
    const { motion } = this;
    for (let step = 0; step < App.enterFrame.steps && this.motion === motion; step++) {
      this.frame++;
      motion?.();
    }
  }

  private step(): void {
    const { cells, targetLayer, targetPosition } = this;
    const isAtEnd = this.lastPosition >= STEPS;
    // Behind the last cell of the last layer lies nothing to walk to.
    const isOver = isAtEnd && targetPosition > STEPS && this.lastLayer >= targetLayer;
    if (isAtEnd && !isOver) this.turnLayer();
    if (isOver || (this.lastLayer >= targetLayer && this.lastPosition >= targetPosition)) {
      this.end();
      if (isOver) this.lastPosition = targetPosition;
      this.isPlay = false;
      DispatcherManager.dispatch(GEvent.FIND_IMM_PLAY_COMPLETEED);
      return;
    }
    cells[this.lastPosition].isHit = false;
    cells[this.lastPosition + 1].isHit = true;
    this.lastPosition++;
  }

  private turnLayer(): void {
    const { cells, lastLayer } = this;
    this.lastLayer = this.targetLayer;
    this.lastPosition = 0;
    for (const cell of cells.slice(1)) cell.reset();
    cells[0].reset(true);
    App.ui.popup(UIConst.VALENTINES, ValentinesRewardTips, lastLayer);
  }

  private turn(part: DisplayObject, face: number, of: 'pointer' | 'shine'): void {
    const { rotation, [of]: place } = FACES[face] ?? FACES[0];
    Object.assign(part, { rotation, x: place[0], y: place[1] });
  }
}
