import type { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';
import { later } from '#core/time/later';
import { Ease, motion, Tween } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { TrundlePlugin } from '../effects/TrundlePlugin.ts';
import { SubjectView } from '../figure/SubjectView.ts';
import { celebrate } from './celebrate.ts';
import type { Machine } from './Machine.ts';
import { PrizeCell } from './PrizeCell.ts';

/** Milliseconds from one cell to the next while nobody draws. */
const IDLE = 1000;
/** How long what was won is looked at. */
const SHINE = 1000;
const LARGER = 1.3;
/** How a beast moves from cell to cell while nobody draws, and how far it reaches into them, in its own height. */
const STROLL = 700;
const RISE = 0.3;
/** Over so many cells the light slows down. */
const BRAKE = 6;

/**
 * Prizes on a ring of any shape. A light walks around it; when the result is known it runs, slows down and stays on the
 * first prize that was won. Of several prizes, a second light runs against the first, and in the end all of them shine.
 *
 *     <Part is="PrizeRing" id="machine" places={onEllipse(14, 444, 300)} loops={3} pace={50} />
 */
export class PrizeRing extends BaseUI implements Machine {
  /** The middles of its cells, x and y in turn: "40,40,100,20". `places.ts` has some shapes. */
  places = '';
  /** Of the last ones it knows that only a draw reaches them: the walking light passes so many. */
  walk = 0;
  /** Times around before it looks for its prize, for both lights, and milliseconds for each cell. */
  loops = 3;
  counterLoops = 5;
  pace = 50;
  /** Shown while something else decides what was won: the light always stays here. */
  stop: number | undefined;
  /** Nothing walks while nobody draws. */
  still = false;
  /** How wide a cell is; those named in `large` are larger. */
  cell = 62;
  large = '';
  /** Prizes that are worth a firework: "0,6". */
  great = '';

  /** A beast by its model that carries the light, so large. */
  runner = '';
  runnerTall = 52;

  readonly itemsList: PrizeCell[] = [];
  private readonly light = new TrundlePlugin();
  private readonly counterLight = new TrundlePlugin();
  private beast?: SubjectView;
  private done?: () => void;
  private arrived?: () => void;
  private won: readonly number[] = [];
  private _prizes: readonly GoodsInfo[] = [];

  get prizes(): readonly GoodsInfo[] {
    return this._prizes;
  }

  /** By the cells. Cells without one stay empty, and what has no cell isn't shown. */
  set prizes(prizes: readonly GoodsInfo[]) {
    this._prizes = prizes;
    for (const [place, cell] of this.itemsList.entries()) cell.goodsData = prizes[place] ?? null;
  }

  /** Places of prizes that are won already, where each is won once. */
  set gone(places: readonly number[]) {
    for (const [place, cell] of this.itemsList.entries()) cell.gone = places.includes(place);
  }

  /** The light runs for a prize. */
  get isRunning(): boolean {
    return this.light.runing;
  }

  override initView(): void {
    const { cell } = this;
    const places = parseNotation(this.places, 'numbers');
    const large = parseNotation(this.large, 'numbers');
    for (let place = 0; place < places.length / 2; place++) {
      const size = large.includes(place) ? cell * LARGER : cell;
      const one = new PrizeCell();
      const [x, y] = [places[2 * place] - size / 2, places[2 * place + 1] - size / 2];
      Object.assign(one, { id: `item_${place}`, width: size, height: size, x, y });
      one.goodsData = this._prizes[place] ?? null;
      this.itemsList.push(this.addChild(one));
    }
    const { light, counterLight, itemsList, runner, runnerTall: tall } = this;
    if (runner) {
      this.beast = this.addChild(Object.assign(new SubjectView(), { tall }));
      this.beast.show({ beast: runner });
    }
    light.brake = counterLight.brake = this.pace ? BRAKE : 0;
    counterLight.maxIndex = itemsList.length;
    counterLight.dir = TrundlePlugin.DIR_LEFT;
    light.addCallBackFunction((cell, last, isThere) => {
      this.pass(cell, last);
      this.lead(cell);
      if (isThere) this.arrive();
    });
    counterLight.addCallBackFunction((cell, last) => {
      if (counterLight.runing) this.pass(cell, last);
    });
  }

  override initData(): void {
    if (this.still) this.lead(0);
    this.idle(Math.floor(Math.random() * (this.walk || this.itemsList.length)));
  }

  override removeEvent(): void {
    if (this.beast) Tween.removeTweens(this.beast);
    this.light.dispose();
    this.counterLight.dispose();
  }

  reveal(places: readonly number[], done: () => void, arrived?: () => void): void {
    const { light, counterLight, itemsList, loops, counterLoops, pace } = this;
    if (light.runing) return;
    // What has no cell was won all the same: the light stays on the first that has one.
    const target = this.stop ?? places.find((place) => itemsList[place]) ?? 0;
    this.won = places;
    this.done = done;
    this.arrived = arrived;
    for (const cell of itemsList) cell.selected = false;
    light.maxIndex = itemsList.length;
    light.run(target, loops, pace);
    if (places.length < 2) return;
    counterLight.start(light.currIndex, IDLE);
    counterLight.run(target, counterLoops, pace);
  }

  private idle(cell: number): void {
    const { light, itemsList, walk } = this;
    if (!itemsList.length || this.still) return;
    light.maxIndex = walk || itemsList.length;
    light.start(Math.min(cell, light.maxIndex - 1), IDLE);
  }

  private pass(cell: number, last: number): void {
    const { itemsList } = this;
    if (itemsList[last]) itemsList[last].selected = false;
    if (itemsList[cell]) itemsList[cell].selected = true;
  }

  /** The beast is where the light is. It takes its time while nobody draws. */
  private lead(place: number): void {
    const { beast, itemsList, runnerTall, light, pace } = this;
    const cell = itemsList[place];
    if (!beast || !cell) return;
    const goal = { x: cell.x + cell.width / 2, y: cell.y + runnerTall * RISE };
    Tween.removeTweens(beast);
    if (motion.isSeen) Tween.get(beast).to(goal, light.runing ? pace : STROLL, Ease.sineInOut);
    else Object.assign(beast, goal);
  }

  /** What was won shines for a moment; then the light walks on from where it stands. */
  private arrive(): void {
    const { light, counterLight, itemsList, won } = this;
    const here = light.currIndex;
    if (counterLight.runing && itemsList[counterLight.currIndex])
      itemsList[counterLight.currIndex].selected = false;
    counterLight.stop();
    // Where the ring is for show, what was won stands elsewhere.
    const shines = this.stop === undefined;
    if (itemsList[here]) itemsList[here].selected = !shines || won.includes(here);
    if (shines) celebrate(itemsList, won, this.great);
    this.arrived?.();
    later(this, shines ? SHINE : 0, () => {
      for (const cell of itemsList) cell.selected = false;
      this.idle(here);
      this.done?.();
    });
  }
}
