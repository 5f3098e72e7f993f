/*
 * Supplies the LookView base with four pages of heads and a preview in the worn frame, and adds
 * the settings for the emblem. The base drives choosing, wearing and unlocking; the emblem follows
 * App.chat instead and is redrawn on CHAT_FILTER_CHANGE, apart from the chosen head.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import type { CheckBox, Image, Label, List, ToggleButton } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { HeadCell } from '#widgets/base/HeadCell';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { emblemBox, liveBoxes } from '../liveBoxes.ts';
import { type LookPage, LookView } from './LookView.ts';
import { HEAD } from './lookKinds.ts';

/**
 * The literal types let btn${page} be checked as one of the four button fields.
 */
const PAGES = [1, 2, 3, 4] as const;

/** The heads, and how large the emblems on cards are. */
export class HeadView extends LookView {
  declare headItem: HeadCell;
  declare titleImg: ImageIcon;
  declare emblemImg: Image;
  declare itemList1: List;
  declare btn1: ToggleButton;
  declare btn2: ToggleButton;
  declare btn3: ToggleButton;
  declare btn4: ToggleButton;
  declare emblemLab: Label;
  declare checkBox1: CheckBox;
  declare checkBox2: CheckBox;
  protected readonly kind = HEAD;

  override initEvent(): void {
    // The base connects the pages, list and buttons; without this call no head could be chosen.
    super.initEvent();
    const boxes = [emblemBox(this.checkBox1, 1), emblemBox(this.checkBox2, 2)];
    liveBoxes(this, [GEvent.CHAT_FILTER_CHANGE], boxes);
    this.listen(GEvent.CHAT_FILTER_CHANGE, this.showEmblem);
  }

  override initData(): void {
    super.initData();
    this.showEmblem();
    const { apid } = App.playerVo;
    // The title depends on the player and not on the chosen head, so it is set once here; without
    // an apid it stays empty.
    this.titleImg.source = apid ? IconManager.getAppellIconById(apid) : null;
  }

  protected get lookList(): List {
    return this.itemList1;
  }

  protected findPages(): LookPage[] {
    // One number picks the button, the heads and the dot rule, so the three can't drift apart. The
    // rule given here takes the place of the base's check of each look.
    return PAGES.map((page) => ({
      button: this[`btn${page}`],
      looks: TemplateManager.upgradeTempCate?.getHeadTmpByType(page) ?? [],
      dot: () => RedPointUtils.checkHeadPageRp(page),
    }));
  }

  protected isRed(subType: number): boolean {
    return RedPointUtils.checkHeadUpgrade(subType);
  }

  /** The head in the frame that is worn. */
  protected showPreview(subType: number, grade: number): void {
    const { currentFrame, frame, sex } = App.playerVo;
    this.headItem.setData(subType, grade, currentFrame, frame[currentFrame], sex);
  }

  private showEmblem(): void {
    const { emblemStatus } = App.chat;
    this.emblemImg.visible = emblemStatus > 0;
    // Status 2 draws the 32 emblem at 0.7, about 22 wide; other values above 0 keep it full size,
    // and 0 hides it.
    this.emblemImg.scaleX = this.emblemImg.scaleY = emblemStatus === 2 ? 0.7 : 1;
  }
}
