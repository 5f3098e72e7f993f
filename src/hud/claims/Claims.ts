import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { SoundIds } from '#core/tables/SoundIds';
import { StageManager } from '#core/time/StageManager';
import {
  Button,
  clock,
  type DisplayObject,
  Events,
  motion,
  now,
  Point,
  ToggleButton,
  type TouchEvent,
} from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { ClaimRow } from '#widgets/goals/ClaimRow';
import { RaiseButton } from '#widgets/growth/RaiseButton';
import { MainToolBar } from '../main/MainToolBar.ts';
import { ResourcesBar } from '../resources/ResourcesBar.ts';
import { closeRow } from './closeRow.ts';
import { GoodsFlight } from './GoodsFlight.ts';

/** An answer that takes longer belongs to something else. */
const ANSWER = 1500;
/** One claim may come in several messages. */
const GATHER = 40;
/** Pictures of a kind, kinds, and the pause between two pictures. */
const MOST = 5;
const KINDS = 4;
const STEP = 60;
/** What the server says right after the goods that a fight has brought. */
const LOOT = [GEvent.MAP_DROP_GOODS, GEvent.MAP_DROP_ELITE_GOODS];
const SWELL = { look: { scale: 1.08 }, ms: 160 };
/** Counters stay bright for so long after the last goods. */
const BRIGHT = 700;

/** Where a finger lies, and what would be claimed there. */
interface Touch {
  path: DisplayObject[];
  row?: ClaimRow;
}

interface Press {
  x: number;
  y: number;
  time: number;
}

interface Gain {
  picture: string;
  count: number;
  counter: () => DisplayObject | undefined;
}

/**
 * Lets a claim be felt: what comes in after a press on a screen flies from there to purse or bag, and the row that it
 * was claimed from closes. It hears both for itself; no screen needs code for it. `App.claims`
 */
export class Claims {
  private touch: Touch = { path: [] };
  private press: Press | null = null;
  private gains = new Map<string, Gain>();
  private purse = { point: 0, fjade: 0 };
  /** Counters that are drawn above the veil, with what takes them back. */
  private readonly bright = new Map<DisplayObject, { dim: () => void; timer: number }>();

  init(): void {
    StageManager.stage.addEventListener(Events.TOUCH_BEGIN, this.__touchHandler, this);
    StageManager.stage.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    DispatcherManager.addListener(GEvent.POINT_CHANGE, this.__purseHandler, this);
    for (const event of LOOT) DispatcherManager.addListener(event, this.__lootHandler, this);
  }

  end(): void {
    DispatcherManager.removeListener(GEvent.POINT_CHANGE, this.__purseHandler, this);
    for (const event of LOOT) DispatcherManager.removeListener(event, this.__lootHandler, this);
    for (const { timer } of this.bright.values()) clock.clearTimeout(timer);
  }

  /** Goods have come into the bag. */
  came(goods: GoodsInfo, count: number): void {
    const counter = () => MainToolBar.instance.bagBtn;
    this.gain(IconManager.getGoodsIconURL(goods.icon), count, counter);
  }

  /** A tap may close the screen that it is on, so whoever it reaches is known before. */
  private __touchHandler({ target }: TouchEvent): void {
    const path = pathOf(target);
    const row = path.find((object) => object instanceof ClaimRow);
    this.touch = { path, row: row?.canUpgrade && path.includes(row.actionBtn) ? row : undefined };
  }

  private __tapHandler({ stageX: x, stageY: y }: TouchEvent): void {
    const { path, row } = this.touch;
    const button = path.find((object) => object instanceof Button);
    if (!button) return;
    App.sound.playEffect(SoundIds.PRESS);
    const { uiLayer, topLayer } = App.layer;
    const isOnScreen = path.some((object) => object === topLayer || uiLayer.isScreen(object));
    // What costs something brings nothing in; what comes meanwhile comes from the fight behind the screen.
    const mayPay = isOnScreen && !(button instanceof ToggleButton) && !(button instanceof RaiseButton);
    this.press = mayPay ? { x, y, time: now() } : null;
    if (row) closeRow(row);
  }

  private __purseHandler(): void {
    const { point, fjade } = App.playerVo;
    const before = this.purse;
    this.purse = { point, fjade };
    const bar = ResourcesBar.instance;
    const purse = (label: 'pointTxt' | 'fjadeTxt') => () => bar[label]?.parent ?? undefined;
    this.gain('game_json.icon_gold_png', point - before.point, purse('pointTxt'));
    this.gain('game_json.icon_jade_png', fjade - before.fjade, purse('fjadeTxt'));
  }

  /** What has just come was won in the fight behind the screen, and falls there. The press still waits for its answer. */
  private __lootHandler(): void {
    this.gains.clear();
  }

  private gain(picture: string, count: number, counter: Gain['counter']): void {
    const { press, gains } = this;
    // Draws show what they bring when it is known.
    if (App.specialTips.pauseCheck) return;
    if (count <= 0 || !motion.isWanted || !press || now() - press.time > ANSWER) return;
    if (!gains.size) clock.setTimeout(() => this.fly(press), GATHER);
    const known = gains.get(picture);
    gains.set(picture, { picture, counter, count: count + (known?.count ?? 0) });
  }

  private fly({ x, y }: Press): void {
    const gains = [...this.gains.values()].slice(0, KINDS);
    if (!gains.length) return;
    this.gains.clear();
    this.press = null;
    let delay = 0;
    for (const { picture, count, counter } of gains) {
      const goal = counter();
      if (!goal?.stage || !goal.isVisible) continue;
      this.brighten(goal);
      for (let i = Math.min(count, MOST); i > 0; i--) {
        const isFirst = delay === 0;
        const flight = new GoodsFlight();
        App.layer.stageTopLayer.addChild(flight);
        flight.start(picture, new Point(x, y), middleOf(goal), delay, () => this.land(goal, isFirst));
        delay += STEP;
      }
    }
  }

  private land(counter: DisplayObject, isFirst: boolean): void {
    if (isFirst) App.sound.playEffect(SoundIds.CLAIM);
    motion.pulse(counter, SWELL.look, SWELL);
    this.brighten(counter);
  }

  /** Draws a counter above the veil until nothing has come for a while. */
  private brighten(counter: DisplayObject): void {
    const known = this.bright.get(counter);
    // A high frame may lie over it, with buttons of its own there.
    if (!known && !isFree(counter)) return;
    clock.clearTimeout(known?.timer);
    const dim = known?.dim ?? App.layer.uiLayer.drawOnTop(counter);
    const timer = clock.setTimeout(() => {
      this.bright.delete(counter);
      dim();
    }, BRIGHT);
    this.bright.set(counter, { dim, timer });
  }
}

function pathOf(target: DisplayObject): DisplayObject[] {
  const path: DisplayObject[] = [];
  for (let object: DisplayObject | null = target; object; object = object.parent) path.push(object);
  return path;
}

function isFree(object: DisplayObject): boolean {
  const { x, y } = middleOf(object)();
  const hit = object.stage?.hitTest(x, y);
  return !!hit && pathOf(hit).includes(object);
}

/** Wherever it is by then; where it was last, when it has gone. */
function middleOf(object: DisplayObject): () => Point {
  let last = new Point();
  return () => {
    if (object.stage) last = object.localToGlobal(object.width / 2, object.height / 2);
    return last;
  };
}
