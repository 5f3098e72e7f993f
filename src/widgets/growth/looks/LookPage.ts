import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { isReduced } from '#core/gates/isReduced';
import type { Growth } from '#core/growth/Growth';
import { type Look, lookGives, SHARED } from '#core/growth/Look';
import { canRaise, costOf, headroom } from '#core/growth/raiseState';
import { neighbour } from '#core/neighbours';
import { sendOnce } from '#core/net/sendOnce';
import type { Popup, PopupClass } from '#core/screens/Frame';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type EngineEvent,
  Events,
  type Image,
  ItemEvent,
  type Label,
  type List,
} from '#engine';
import { BaseUI } from '../../base/BaseUI.ts';
import { showDot } from '../../base/dots.ts';
import { IconManager } from '../../base/IconManager.ts';
import type { GalleryLook } from '../../bodies/GalleryCell.ts';
import { refreshCards } from '../../bodies/refreshCards.ts';
import { showInChat } from '../../chat/showInChat.ts';
import type { CostLine } from '../../dialogs/CostLine.ts';
import { showPart } from '../../dialogs/showPart.ts';
import { setScene } from '../../figure/SceneView.ts';
import { eatenText, type PillsName } from './eatenText.ts';
import { figureOf, noteOf } from './figureOf.ts';
import type { LookButton } from './LookButton.ts';
import { LookUpFrame } from './LookUpFrame.ts';
import { type LookRecord, lookCard } from './lookCard.ts';
import { PctPillView } from './PctPillView.ts';

const companions = neighbour('imm', {
  getImmInfoByType: (_type: number): { upList: Record<number, LookRecord[]> } | undefined => undefined,
});

const INTERVAL = 100;
/** From the middle of the screen. */
const OVER_FIGURE = -180;

const SHOW_SIGN = 'icons/sign/megaphone.png';

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** Shown only as a shadow until the player has it, or its goods. */
const SECRET = 1;

/**
 * A page of things to wear or ride: all of them in a gallery, the chosen one in large, and what can be done with it.
 * Its skin is a `LookPageLook`.
 */
export abstract class LookPage extends BaseUI {
  declare attrLab: Label;
  declare effectLab: Label;
  declare outputTxt: Label;
  declare itemList: List;
  /** Activates the chosen one, and leads on to raising it. */
  declare activationBtn: LookButton;
  declare costLine: CostLine;
  declare wearBtn: Button;
  declare pillBtn: EntryButton;
  declare pctPillBtn: EntryButton;
  declare showBtn: EntryButton;

  protected abstract readonly look: Look;
  /** The frame that its popups belong to. */
  protected abstract readonly owner: string;
  /** In the order that they had as the page opened, so that nothing moves under the finger. */
  private records: readonly LookRecord[] = [];
  private readonly cells = new ArrayCollection<GalleryLook>([]);
  private chosen: LookRecord | undefined;
  /** The fighting power on show. */
  private power = 0;

  /** The first template of the chosen look. */
  get currSelectedTemp() {
    return this.chosen?.temp;
  }

  /** Where it stands in the list. */
  protected placeOf(subType: number): number {
    return this.records.findIndex((one) => one.subType === subType);
  }

  /** All that the page may list: the ordinary ones. */
  protected listed(): readonly LookRecord[] {
    return companions.getImmInfoByType(this.look.master)?.upList[0] ?? [];
  }

  /** What comes first in the list, what next, and so on. */
  protected ranks(): readonly ((one: LookRecord) => boolean)[] {
    return [({ subType }) => subType === this.look.worn(), ({ isRed }) => isRed, ({ grade }) => grade > 0];
  }

  /** What else makes the chosen one stronger, as a factor. */
  protected factor(_subType: number): number {
    return 1;
  }

  override initView(): void {
    const { soulPill, pctPill } = this.look;
    this.itemList.dataProvider = this.cells;
    this.pillBtn.artImg.source = IconManager.getGoodsBigIconURL(soulPill());
    this.pctPillBtn.artImg.source = IconManager.getGoodsBigIconURL(pctPill.tid());
    this.showBtn.artImg.source = SHOW_SIGN;
  }

  override initEvent(): void {
    const { look } = this;
    this.itemList.addEventListener(Events.CHANGING, this.__changingHandler, this);
    this.itemList.addEventListener(Events.CHANGE, this.__selectedChangeHandler, this);
    this.wearBtn.addEventListener(Events.TOUCH_TAP, this.__wearClickHandler, this);
    this.pillBtn.addEventListener(Events.TOUCH_TAP, () => this.openPills());
    this.pctPillBtn.addEventListener(Events.TOUCH_TAP, () => this.openPctPills());
    this.showBtn.addEventListener(Events.TOUCH_TAP, this.onClickShowBtn, this);
    this.listen([look.event, GEvent.GOODS_UPDATE, GEvent.SUIT_UPDATE], this.updateView);
  }

  override initData(): void {
    const ranks = this.ranks();
    const rankOf = (one: LookRecord) =>
      (ranks.findIndex((test) => test(one)) + ranks.length + 1) % (ranks.length + 1);
    this.records = this.listed()
      .filter(({ hide }) => !hide)
      .sort((a, b) => rankOf(a) - rankOf(b) || (a.temp.sort ?? 0) - (b.temp.sort ?? 0));
    this.chosen = this.records[0];
    this.itemList.selectedIndex = 0;
    this.updateView();
  }

  protected updateView(): void {
    this.updateCells();
    const { chosen, look } = this;
    if (!chosen) return;
    const { temp, subType } = chosen;
    const grade = look.raise.grade(look.state(), subType);
    const isWorn = subType === look.worn();
    setScene(this, {
      name: temp.name,
      figure: figureOf(look, temp),
    });
    this.updateAttributes(chosen, grade);
    this.outputTxt.text = this.noteOn(temp, grade > 0);
    showPart(this.outputTxt, !!this.outputTxt.text);
    const { is } = this.activationBtn.raise(look.raise, subType);
    this.activationBtn.label = Language.getString(grade ? 'store087' : 'public012');
    this.activationBtn.opens = grade && is !== 'top' ? () => this.open(LookUpFrame) : null;
    const isWearable = grade > 0 && (!isWorn || !!look.takeOff);
    showPart(this.wearBtn, isWearable);
    showPart(this.costLine, !isWearable && is !== 'top');
    this.costLine.cost = costOf(look.raise, subType, grade);
    this.wearBtn.label = Language.getString(isWorn ? 'looks_take_off' : look.wearText);
    showPart(this.showBtn, grade > 0);
    this.updatePills(this.pillBtn, look.soulPills, look.shared ? SHARED : subType, 'looks_soul_pills');
    this.updatePills(this.pctPillBtn, look.pctPills, SHARED, 'looks_gift_pills');
  }

  /** How many were eaten of those that may be, and whether there are more. */
  private updatePills(button: Button, pills: Growth, part: number, name: PillsName): void {
    button.label = eatenText(name, headroom(pills, part));
    showDot(button, canRaise(pills, part));
  }

  private updateCells(): void {
    refreshCards(
      this.cells,
      this.records.map((record) => lookCard(this.look, record)),
    );
  }

  /** What the look gives with all that strengthens it; one that isn't owned shows its first grade. */
  private updateAttributes({ temp, subType }: LookRecord, grade: number): void {
    const { look } = this;
    const sum = lookGives(look, look.state(), subType, this.factor(subType), Math.max(grade, 1));
    const lines = attributeLines(sum).map((line) => `${line.name} +${shownValue(line)}`);
    this.attrLab.text = lines.join('   ');
    const effect = TemplateManager.getAttriTempsById(Number(temp.p7) || 0)?.desc;
    this.effectLab.text = effect ?? '';
    showPart(this.effectLab, !!effect);
    this.power = grade ? look.power(look.state(), subType) : (sum.p1 ?? 0);
    setScene(this, {
      note: noteOf(grade),
      value: NumberUtil.grouped(this.power),
    });
  }

  /** Where it comes from, or how it goes on. */
  protected noteOn({ desc }: UpgradeTemp, isOwned: boolean): string {
    return isOwned || !desc || isReduced() ? '' : Language.getString('public019', desc);
  }

  /** A secret stays one: the last choice remains on show, and the buttons mean what is seen. */
  private __changingHandler(event: EngineEvent): void {
    if (!(event instanceof ItemEvent)) return;
    const { temp, grade, count } = this.records[event.itemIndex];
    if (Number(temp.p3) === SECRET && !grade && !count) event.preventDefault();
  }

  private __selectedChangeHandler(): void {
    this.chosen = this.records[this.itemList.selectedIndex];
    this.updateView();
  }

  private __wearClickHandler(): void {
    const { chosen, look } = this;
    if (!chosen) return;
    const isWorn = chosen.subType === look.worn();
    const request = isWorn ? [look.takeOff] : [look.wear, chosen.subType].flat();
    const hasGone = sendOnce(this, () => App.socket.sendArgs(...(request as [number])), look.event);
    if (hasGone && !isWorn) App.uiEffFactory.showEffect(EffectData.APERTURE_MC, INTERVAL, 0, OVER_FIGURE);
  }

  private onClickShowBtn(): void {
    const { chosen, look } = this;
    if (!chosen) return;
    const { subType: st, grade: gr } = chosen;
    showInChat({ mt: look.master, st, gr, cap: this.power || 1 });
  }

  /** Pills for the chosen one, or for all where they share them. */
  protected openPills(): PctPillView | undefined {
    return this.open(PctPillView, this.look.shared && SHARED);
  }

  /** Pills that strengthen all of them in percent. */
  protected openPctPills(): void {
    this.open(PctPillView, 0);
  }

  private open<T extends Popup>(popup: PopupClass<T>, part = this.chosen?.subType): T | undefined {
    return this.chosen && App.ui.popup(this.owner, popup, null, this.look.master, part);
  }
}
