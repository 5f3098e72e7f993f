import { Container, type DisplayObject, type Stage } from '#engine';
import { instanceOf } from '../services.ts';
import { StageManager } from '../time/StageManager.ts';
import { Backdrop, type BackdropKind, SpriteLayer, SpriteTouchLayer } from './SpriteLayer.ts';
import { ignoreDoubleTaps } from './secondTap.ts';

export type LayerKind = 0 | 1 | 2 | 3 | 4 | 5;

/** The display layers of the game, from the map at the bottom to what must stay above everything. */
export class LayerManager {
  static readonly SCENE = 0;
  static readonly UI = 1;
  static readonly TOOLS = 2;
  static readonly TOP = 3;
  static readonly STAGE_TOP = 4;
  /** Only what stops the game itself: whatever still opens meanwhile comes below it. */
  static readonly NOTICE = 5;

  static readonly NONE_BLOCKGOUND = Backdrop.NONE;
  static readonly BLCAK_BLOCKGOUND = Backdrop.BLACK;
  static readonly ALPHA_BLOCKGOUND = Backdrop.ALPHA;
  static readonly VEIL = Backdrop.VEIL;

  /** Banners and effects over the map. */
  readonly sceneLayer = new SpriteLayer();
  /** Frames, the tool bars, and panels of maps under them. */
  readonly uiLayer = new SpriteLayer();
  /** Tips that slide in over the frames, and arrows at the bars. */
  readonly toolsLayer = new SpriteLayer();
  /** Dialogs, tips and popups. */
  readonly topLayer = new SpriteTouchLayer();
  readonly stageTopLayer = new SpriteLayer();
  readonly noticeLayer = new SpriteLayer();

  private readonly aboveMap = Object.assign(new Container(), {
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    touchEnabled: false,
  });

  static get instance(): LayerManager {
    return instanceOf(LayerManager);
  }

  /** In the order of their kinds. */
  private get layers(): SpriteLayer[] {
    return [
      this.sceneLayer,
      this.uiLayer,
      this.toolsLayer,
      this.topLayer,
      this.stageTopLayer,
      this.noticeLayer,
    ];
  }

  getStageWidth(): number {
    return StageManager.stageWidth;
  }

  init(stage?: Stage): void {
    const { sceneLayer, aboveMap } = this;
    for (const layer of this.layers) if (layer !== sceneLayer) aboveMap.addChild(layer);
    for (const part of [sceneLayer, aboveMap]) stage?.addChild(part);
    // On the map below something comes and goes on nearly every frame.
    aboveMap.drawApart();
    if (stage) ignoreDoubleTaps(stage, () => this.screenInFront());
  }

  addToLayer(view: DisplayObject, layer: LayerKind, backdrop?: BackdropKind): void {
    // A popup has the colours of the screen that it opens from, unless its skin names a family.
    if (layer > LayerManager.UI && view instanceof Container && (backdrop || !view.palette)) {
      const screen = this.screenInFront(view);
      view.palette = screen instanceof Container ? ownPalette(screen) : '';
    }
    this.layers[layer].addToLayer(view, backdrop);
  }

  /** The frame or popup which the player has before them. */
  screenInFront(except?: DisplayObject): DisplayObject | undefined {
    for (const layer of this.layers.toReversed()) {
      const screen = layer.children.findLast((child) => child !== except && layer.isScreen(child));
      if (screen) return screen;
    }
    return undefined;
  }
}

/** Skins name theirs at the group that holds all their parts. */
function ownPalette(screen: Container): string {
  const named = screen.children.find((part) => part instanceof Container && part.palette);
  return ((named ?? screen) as Container).palette;
}
