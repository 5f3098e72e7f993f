/*
 * Shows one way to earn goods as a row, and leads the player there on a tap. The getter `tip`
 * decides what still stands in the way; it is worked out anew for the row and for each tap, so a
 * tap goes by the state of that moment. Where the handler doesn't return early, it sends
 * OUTPUT_CLOSE, on which OutputAlert closes.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { inFamily } from '#core/gates/gates';
import { passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { Way } from './outputs.ts';
import { showPart } from './showPart.ts';

/** In place of a screen: the popup of the couple's suit. */
const COUPLE_SUIT = 'CpSuitPopUI';

const couple = neighbour('cp', { isMarried: false, cpSuitInfo: { hadCost: 0 } });
const mayWearSuit = () => couple.isMarried || couple.cpSuitInfo.hadCost > 0;

/** One way to earn goods, with what it still asks of the player. */
export class OutputItem extends BaseUI {
  declare iconBtn: Button;
  declare nameLab: Label;
  declare tipsLab: Label;

  constructor(private readonly way: Way) {
    super();
  }

  override initView(): void {
    this.nameLab.text = this.way.name;
    this.tipsLab.text = Language.getString('public067', this.tip);
    showPart(this.tipsLab, this.tip !== '');
  }

  override initEvent(): void {
    this.iconBtn.addEventListener(Events.TOUCH_TAP, this.__goHandler, this);
  }

  /** What the player lacks for this way. */
  private get tip(): string {
    // The first lack found is the one told. With `chapter` 10 and a player in chapter 7, the text
    // names 10. Rebirths count only for a way without a chapter.
    const { chapter = 0, turnupGrade = 0, frame } = this.way;
    if (standing.chapter() < chapter) return Language.getString('public065', chapter);
    if (!chapter && standing.rebirths() < turnupGrade) {
      const { name } =
        TemplateManager.upgradeTempCate.getTempByParams(MasterType.TURN_UP, 1, turnupGrade) ?? {};
      // Without a template for this grade the bare number stands in for its name.
      return Language.getString('public037', name ?? turnupGrade);
    }
    return frame === COUPLE_SUIT && !mayWearSuit() ? Language.getString('CP55') : '';
  }

  private __goHandler(): void {
    // The order matters: a way with a `skipType` and a tip isn't followed, but falls through to
    // the later cases. `tab` is compared with undefined, so that tab 0 is passed on, too.
    const { skipType, needfamily, frame = '', tab } = this.way;
    const { tip } = this;
    if (skipType && !tip) SwitchHelps.gotoByGoodsOperateType(skipType);
    else if (needfamily && !passes(inFamily)) App.ui.open(UIConst.FAMILY_SELECT);
    else if (frame === COUPLE_SUIT) this.openSuit();
    else if (tip) {
      // Returns before the dispatch, so the popup stays open behind the notice.
      msgTip(tip);
      return;
    } else if (!App.ui.lead(frame, ...(tab === undefined ? [] : [tab].flat()))) return;
    DispatcherManager.dispatch(GEvent.OUTPUT_CLOSE);
  }

  private openSuit(): void {
    if (mayWearSuit()) App.ui.popupByName(UIConst.CPFRAME, COUPLE_SUIT);
    else msgTip(this.tip);
  }
}
