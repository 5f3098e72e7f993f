/*
 * Shows the board with a button for each entry of links around the chosen river. Look and dots are
 * refreshed apart from each other: level or river updates go to __updateIconHander, which sets
 * brightness, river picture and the words about the next level, while GOD_SCRIPT_RED_UPDATE
 * changes only the dots. initData runs both once and then starts the guide steps, which point at
 * buttons of the board.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { Laurels } from '#widgets/bodies/Laurels';
import { showPart } from '#widgets/dialogs/showPart';
import { riverPicture, TOP_LEVEL } from './levels.ts';
import { follow, isLit, isOpen, type Link, links, openingOf } from './links.ts';
import { RiverModPopUi } from './RiverModPopUi.ts';

const { TOMTEMS_UPGRADE, MARRY, STEP_1 } = GuideConst;

/** From the lower edge to the words that say what comes next. */
const [ABOVE_BUTTON, AT_THE_END] = [74, 36];

/** Closed links are there, but dark. */
const [LIT, DARK] = [1, 0.32];

/** A button of the board; its picture is lit or dark. */
export type LinkButton = Button & { bgImg: Image };

/** The board: all that the script opens, around its river. */
export class RiverModView extends BaseUI {
  declare riverBtn: Button & { landImg: Image };
  declare nextLab: Laurels;
  declare readBtn: Button;
  declare totemBtn: LinkButton;
  declare marriageBtn: LinkButton;
  /** The lesson about marriage points into the board. */
  isGuideCp = false;

  private buttonOf({ button }: Link): LinkButton {
    // An entry of links names its button by a string, which must equal an id in the board's skin.
    // Without such a part, initView would fail on undefined.
    return (this as unknown as Record<string, LinkButton>)[button];
  }

  override initView(): void {
    for (const link of links) {
      const button = this.buttonOf(link);
      // bgImg belongs to the button's own skin, so the skin must be complete before the picture
      // can be set.
      button.completeSkin();
      button.bgImg.source = `icons/tab/${link.sign}.png`;
    }
  }

  override initEvent(): void {
    // Closed links get the listener too; what a tap on them leads to is left to follow.
    for (const link of links)
      this.buttonOf(link).addEventListener(Events.TOUCH_TAP, () => this.__clickHander(() => follow(link)));
    this.riverBtn.addEventListener(Events.TOUCH_TAP, () =>
      this.__clickHander(() => App.ui.popup(null, RiverModPopUi)),
    );
    this.readBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.getUIById(UIConst.GOD_SCRIPT)?.preData(1));
    this.listen(GEvent.GOD_SCRIPT_RED_UPDATE, this.__godScriptInfoHandler);
    this.listen([GEvent.GOD_SCRIPT_UPDATE, GEvent.TASK_GOD_SCRIPT_UPDATE], this.__updateIconHander);
  }

  override initData(): void {
    this.__updateIconHander();
    this.__godScriptInfoHandler();
    App.guide.execute(TOMTEMS_UPGRADE, STEP_1, this.totemBtn);
    // Remembers whether the marriage step gave a result. If so, a tap on a link or on the river
    // also removes the guide's arrow.
    this.isGuideCp = !!App.guide.execute(MARRY, STEP_1, this.marriageBtn);
  }

  private __clickHander(open: () => void): void {
    open();
    if (this.isGuideCp) NoviceArrowManager.instance.dispose();
  }

  private __godScriptInfoHandler(): void {
    for (const link of links) showDot(this.buttonOf(link), isLit(link));
  }

  private __updateIconHander(): void {
    this.__updateBtn();
    this.riverBtn.completeSkin();
    this.riverBtn.landImg.source = riverPicture(App.godScript.godUseId);
    // At level 0 the words are about level 1. At TOP_LEVEL next lies one past the end, which
    // selects the closing words, hides readBtn and lets the label move down from 74 to 36.
    const next = App.godScript.godLv + 1;
    const opening = openingOf(next);
    this.nextLab.won = next > TOP_LEVEL;
    this.nextLab.bottom = next > TOP_LEVEL ? AT_THE_END : ABOVE_BUTTON;
    this.nextLab.text =
      next > TOP_LEVEL
        ? Language.getString('script_read_whole')
        : opening
          ? Language.getString('script_next', next, opening)
          : Language.getString('script_next_river', next);
    showPart(this.readBtn, next <= TOP_LEVEL);
  }

  private __updateBtn(): void {
    for (const link of links) {
      const button = this.buttonOf(link);
      // The alpha dims only the picture; the 'dark' state changes the disc and the name.
      button.bgImg.alpha = isOpen(link) ? LIT : DARK;
      button.skinState = isOpen(link) ? undefined : 'dark';
    }
  }
}
