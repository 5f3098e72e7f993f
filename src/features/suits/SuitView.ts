import { GObj } from '#core/GObj';
import { HELD_EVENTS } from '#core/goods/held';
import { Language } from '#core/text/Language';
import type { PlainText } from '#core/text/TextTable';
import { type EngineEvent, Events, type Group, ToggleButton, ToggleButtonGroup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { setScene } from '#widgets/figure/SceneView';
import type { SlotGrid } from '../forge/core/SlotGrid.ts';
import type { SuitPanel } from './SuitPanel.ts';

/** A way to raise a suit: its button, what it shows below the ring, and when it has something to do. */
export interface SuitWay {
  label: PlainText;
  panel: new () => SuitPanel;
  isRed: () => boolean;
  /** If not, the player reads why. */
  mayShow?: () => boolean;
}

/** What stands on the scene for a part. */
export interface SuitPiece {
  name: string;
  icon: string | number;
}

/** A suit of ten parts around the player, of which one is chosen, and the ways in which it grows. */
export abstract class SuitView extends BaseUI {
  declare slotGrid: SlotGrid;
  declare wayGroup: Group;
  declare panelGroup: Group;
  protected abstract readonly parts: readonly number[];
  protected abstract readonly ways: readonly SuitWay[];
  /** What moves grades and powers. */
  protected abstract readonly events: readonly string[];
  /** On the scene while the chosen part is missing: the suit's name, and a thing of its kind. */
  protected abstract readonly scene: { name: PlainText; relic: string };
  protected readonly toggles = new ToggleButtonGroup();
  private readonly panels = new Map<number, SuitPanel>();
  private shownWay = -1;

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
  }

  /** The way on show. */
  get panel(): SuitPanel | undefined {
    return this.panels.get(this.toggles.selectedIndex);
  }

  override initView(): void {
    for (const [index, { label }] of this.ways.entries()) {
      const button = new ToggleButton();
      button.kind = 'choice';
      button.label = Language.getString(label);
      Object.assign(this, { [`btn${index + 1}`]: button });
      this.toggles.addToggleButton(this.wayGroup.addChild(button));
    }
  }

  override initEvent(): void {
    this.toggles.addEventListener(Events.CHANGING, (event: EngineEvent<number>) => {
      if (this.ways[event.data]?.mayShow?.() === false) event.preventDefault();
    });
    this.toggles.addEventListener(Events.CHANGE, this.showWay, this);
    this.slotGrid.onChoose = () => this.refresh();
    this.slotGrid.onLook = (part) => this.openPart(part);
    this.listen([...HELD_EVENTS, ...this.events], this.refresh);
  }

  override initData(): void {
    this.slotGrid.show(this.parts, (part) => this.panel?.partLook(part) ?? {});
    if (this.toggles.selectedIndex < 0) this.toggles.selectedIndex = 0;
    this.refresh();
  }

  /** Callers may name a way. */
  override preData(way?: unknown): void {
    const index = Number(way);
    if (index > 0 && index in this.ways && this.ways[index].mayShow?.() !== false)
      this.toggles.selectedIndex = index;
  }

  override dispose(): void {
    if (this.destory) return;
    this.toggles.dispose();
    for (const panel of this.panels.values()) GObj.disposeObject(panel);
    super.dispose();
  }

  /** What the player has of a part. */
  protected abstract pieceOf(part: number): SuitPiece | undefined;

  /** A second tap on the chosen part. */
  protected openPart(_part: number): void {}

  private showWay(): void {
    const index = this.toggles.selectedIndex;
    if (index < 0) return;
    const panel = this.panels.get(index) ?? GObj.create(this.ways[index].panel);
    this.panels.set(index, panel);
    this.panelGroup.removeChildren();
    this.panelGroup.addChild(panel);
    // Where something can be done comes first.
    const lit = this.parts.find((part) => panel.partLook(part).dot);
    if (lit && !panel.partLook(this.slotGrid.slot || lit).dot) this.slotGrid.slot = lit;
    this.refresh();
  }

  protected refresh(): void {
    const { panel, slotGrid, toggles } = this;
    if (!panel) return;
    slotGrid.refresh(toggles.selectedIndex === this.shownWay);
    this.shownWay = toggles.selectedIndex;
    panel.part = slotGrid.slot;
    for (const [index, { isRed }] of this.ways.entries()) showDot(toggles.getButtonByIndex(index), isRed());
    const piece = this.pieceOf(panel.part);
    setScene(this, {
      name: piece?.name ?? Language.getString(this.scene.name),
      note: Language.getString('forge_power'),
      value: panel.power,
      relic: piece ? IconManager.getGoodsIconURL(piece.icon) : this.scene.relic,
    });
  }
}
