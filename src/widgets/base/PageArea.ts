import { GObj } from '#core/GObj';
import { type Gate, passes } from '#core/gates/passes';
import { type EngineEvent, Events, type Group, type ToggleButton, ToggleButtonGroup } from '#engine';
import { BaseUI } from './BaseUI.ts';
import { type DotRule, dots } from './dots.ts';

/** A page of such a view, and the dot of the button that leads to it, if any. */
export interface Page extends Partial<DotRule> {
  view: new () => BaseUI;
  /** While one of them is closed the page on show stays. */
  gates?: () => readonly Gate[];
}

/**
 * A view with pages of its own, one of which is on show. Its skin is a `PageAreaLook`:
 *
 *     export class GodPets extends PageArea {
 *       protected override readonly pages = [{ view: ImmPetGodView, rule: () => …, events: [ … ] }, … ];
 *     }
 */
export abstract class PageArea extends BaseUI {
  declare pageGroup: Group;
  /** In the order of their buttons, `pageBtn1` and so on. */
  protected abstract readonly pages: readonly Page[];
  private readonly toggles = new ToggleButtonGroup();
  private readonly views = new Map<number, BaseUI>();

  override initEvent(): void {
    const buttons = this.pages.map(
      (_, index) => (this as unknown as Record<string, ToggleButton>)[`pageBtn${index + 1}`],
    );
    for (const button of buttons) this.toggles.addToggleButton(button);
    this.toggles.addEventListener(Events.CHANGING, (event: EngineEvent<number>) => {
      if (!this.mayShow(event.data)) event.preventDefault();
    });
    this.toggles.addEventListener(Events.CHANGE, this.showPage, this);
    for (const [index, { rule, events }] of this.pages.entries())
      if (rule) dots(this, { on: buttons[index], rule, events });
  }

  override initData(): void {
    if (this.toggles.selectedIndex < 0) this.toggles.selectedIndex = 0;
  }

  /** Callers may name a page. */
  override preData(page?: unknown): void {
    if (Number(page) in this.pages && this.mayShow(Number(page))) this.toggles.selectedIndex = Number(page);
  }

  override dispose(): void {
    if (this.destory) return;
    this.toggles.dispose();
    for (const view of this.views.values()) GObj.disposeObject(view);
    super.dispose();
  }

  /** A page has come on show: here it hears what it is about, where that changes. */
  protected pageShown(_view: BaseUI): void {}

  private mayShow(page: number): boolean {
    return passes(...(this.pages[page]?.gates?.() ?? []));
  }

  /** The button of the page on show. */
  protected get pageBtn(): ToggleButton | undefined {
    return this.toggles.currSelectedButton as ToggleButton | undefined;
  }

  protected showPage(): void {
    const { selectedIndex } = this.toggles;
    if (selectedIndex < 0) return;
    const view = this.views.get(selectedIndex) ?? GObj.create(this.pages[selectedIndex].view);
    Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 });
    this.views.set(selectedIndex, view);
    this.pageGroup.removeChildren();
    this.pageGroup.addChild(view);
    this.pageShown(view);
  }
}
