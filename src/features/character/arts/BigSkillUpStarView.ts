/*
 * Shows the stars of the selected big skill with what they give, and sends the request for the
 * next one. A refresh takes the skill's star template and fills the star row, both lists, the
 * comparison and the cost from it; the two collections are bound once and only their contents
 * change. The tap handler reads the goods id back from the cost view, and so depends on an earlier
 * refresh.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { msgTip } from '#core/globals';
import { heldCount } from '#core/goods/held';
import { templateOf } from '#core/growth/attributes';
import { canRaise, headroom, raiseState } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { showDue } from '#widgets/base/dots';
import type { StarRow } from '#widgets/base/StarRow';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { NowNext } from '#widgets/growth/NowNext';
import { SkillMsgProxy } from '../skills/SkillMsgProxy.ts';
import { ArtPage, goodsHeld } from './ArtPage.ts';
import { artStars } from './arts.ts';
import './BigSkillPasvSkillItem.ts';
import './BigSkillPillItemView.ts';

/** Gives the big skills their stars, which raise their effect and give more for good. */
export class BigSkillUpStarView extends ArtPage {
  declare starGroup: StarRow;
  declare pillList: List;
  declare skillGroup: List;
  declare nowNext: NowNext;
  declare goodItemView: GoodsItemView;
  /** How many scrolls are there, and how many the next star takes. */
  declare countLab: Label;
  declare upStarBtn: Button;
  private readonly skillList = new ArrayCollection<{ skillArr: string; grade: number }>();
  private readonly values = new ArrayCollection<UpgradeTemp>();

  /**
   * A skill without an entry has no stars yet and counts as 0.
   */
  private get stars(): number {
    return App.skill.bigSkillStarDic[this.art] ?? 0;
  }

  override initView(): void {
    super.initView();
    this.skillGroup.dataProvider = this.skillList;
    this.pillList.dataProvider = this.values;
  }

  override initEvent(): void {
    super.initEvent();
    this.upStarBtn.addEventListener(Events.TOUCH_TAP, this.__upStarHandler, this);
  }

  protected override isLit(art: number): boolean {
    return canRaise(artStars, art);
  }

  protected override updateView(): void {
    super.updateView();
    const { art, stars } = this;
    const template = templateOf(artStars, art);
    if (!template) return;
    this.starGroup.stars = stars;
    this.initSkill(template);
    // The list gets a single row, the template itself; its renderer works out the total from the
    // stars.
    this.values.replaceAll([template]);
    this.nowNext.follow(artStars, art, { grade: (grade) => `★${grade}` });
    this.goodItemView.data = goodsHeld(Number(template.cost));
    // One reading of the state drives the rest: at "top" the count is blank, a lack changes its
    // colour, and the button is marked as due only at "ready".
    const { is, lack } = raiseState(artStars, art);
    this.countLab.text =
      is === 'top' ? '' : Language.getString('public022', heldCount(Number(template.cost)), 1);
    this.countLab.textColor = lack ? Color.C : Color.xebe6d5;
    showDue(this.upStarBtn, is === 'ready');
  }

  private initSkill({ p5 }: UpgradeTemp): void {
    // A skill without stars is shown as if it had one, so a bonus that begins at star 1 already
    // appears as reached, while one at star 2 stays grey.
    const grade = this.stars || 1;
    const entries = parseNotation(p5, 'texts');
    this.skillList.replaceAll(entries.map((skillArr) => ({ skillArr, grade })));
  }

  private __upStarHandler(): void {
    const { art } = this;
    const { tid } = this.goodItemView.data ?? {};
    // The limit goes first, then the stock. Holding no scroll ends in a tip here and nothing is
    // sent, unlike on the cultivation page, where the request still goes out.
    const { shut, refuse } = headroom(artStars, art);
    if (shut) refuse?.();
    else if (tid && heldCount(tid) < 1) msgTip(Language.getString('public015'));
    else if (tid)
      sendOnce(this, () => SkillMsgProxy.sendBigSkillStar(1, art), GEvent.BIG_SKILL_STAR, { isQuick: true });
  }
}
