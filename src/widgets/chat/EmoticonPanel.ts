import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import {
  ArrayCollection,
  type DisplayObject,
  Events,
  type List,
  type Stage,
  type ToggleButton,
  ToggleButtonGroup,
  type TouchEvent,
} from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { showPart } from '../dialogs/showPart.ts';
import type { Sender } from './EmoticonItemView.ts';
import { emoticonLayout, emoticonsOf } from './emoticonTabs.ts';

const PICTURES = 1093;

/**
 * The emoticons to choose from. It comes and goes with its button, and goes when one was said or the player taps beside
 * it. A sender says where they are said:
 *
 *     <Part is="EmoticonPanel" id="emoticonGsprite" left={0} right={0} bottom={52} height={270} />
 *     this.emoticonGsprite.joinTo(this.emoticonBtn, () => ({ selectedBtn: true, taleBtn: true }));
 */
export class EmoticonPanel extends BaseUI {
  declare itemList: List;
  declare commonBtn: ToggleButton;
  declare vipBtn: ToggleButton;
  declare vipBtn4: ToggleButton;
  declare celebrityBtn: ToggleButton;
  declare specBtn: ToggleButton;
  /** With those that the player owns one by one. */
  hasOwn = false;
  private readonly tabs = new ToggleButtonGroup();
  private button: DisplayObject | null = null;
  private sender: () => Sender = () => ({});
  /** Where it hears taps beside it while it is open. */
  private watched: Stage | null = null;

  override initView(): void {
    const { commonBtn, vipBtn, vipBtn4, celebrityBtn, specBtn } = this;
    for (const tab of [commonBtn, vipBtn, vipBtn4, celebrityBtn, specBtn]) this.tabs.addToggleButton(tab);
    this.visible = false;
  }

  override initEvent(): void {
    this.tabs.addEventListener(Events.CHANGE, this.fill, this);
    this.listen(GEvent.CHAT_SEND_EMOTICON, this.hide);
  }

  override removeEvent(): void {
    this.hide();
  }

  override dispose(): void {
    if (this.destory) return;
    this.tabs.dispose();
    super.dispose();
  }

  /** The button that opens and closes it. Once for each panel. */
  joinTo(button: DisplayObject, sender: () => Sender): void {
    this.completeSkin();
    this.button = button;
    this.sender = sender;
    button.addEventListener(Events.TOUCH_TAP, this.toggle, this);
    this.tabs.selectedIndex = 0;
  }

  hide(): void {
    this.visible = false;
    this.watched?.removeEventListener(Events.TOUCH_BEGIN, this.touched, this, true);
    this.watched = null;
  }

  private toggle(): void {
    if (!passes(gate(() => isopen(PICTURES), 'public113'))) return;
    if (this.visible) {
      this.hide();
      return;
    }
    // Where they are said may have changed.
    this.fill();
    this.visible = true;
    this.parent?.setChildIndex(this, this.parent.numChildren - 1);
    this.watched = this.stage;
    this.watched?.addEventListener(Events.TOUCH_BEGIN, this.touched, this, true);
  }

  private touched({ target }: TouchEvent): void {
    const isOnButton =
      target === this.button || (this.button as { contains?(o: unknown): boolean })?.contains?.(target);
    if (!this.contains(target) && !isOnButton) this.hide();
  }

  private fill(): void {
    showPart(this.specBtn, this.hasOwn && Object.keys(App.playerVo.emoticon).length > 0);
    const tab = Math.max(0, this.tabs.selectedIndex);
    this.itemList.layout = emoticonLayout(tab);
    this.itemList.dataProvider = new ArrayCollection(emoticonsOf(tab, this.sender()));
  }
}
