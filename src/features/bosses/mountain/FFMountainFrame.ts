/*
 * Shows the mountain's lords as a scrolling row with the details of the chosen one, and the prize,
 * progress and days left of the period. `updataItemList` rebuilds the row and chooses a lord,
 * `updateView` renews what belongs to the period, and `__selectedListHandler` what belongs to the
 * choice. During a period each of them ends by running the next, so a smaller change enters the
 * chain later. The fight button acts on the same choice through `cvo`.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
  parseMarkup,
  type Scroller,
} from '#engine';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { intoSight } from '#widgets/base/intoSight';
import type { TabLand } from '#widgets/base/TabLand';
import { showPart } from '#widgets/dialogs/showPart';
import { triesText } from '#widgets/fights/Tries';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import type { Lord } from './FFMountainItemView.ts';
import { fightLord, isBeaten, isDue, isSpared, winAtOnce } from './fights.ts';
import { dayOf, greatReward, SPOILS, settingAt } from './rules.ts';

/** With lords, and while there is only the word that nobody is there. */
const HEIGHTS = [734, 388] as const;

/** The lords of the mountain who are there now: one more comes each day, and all stay until the end of their period. */
export class FFMountainFrame extends BaseUI {
  declare landImg: TabLand;
  declare titleLab: Label;
  declare timeGroup: DisplayObject;
  declare activeTimeTxt: Label;
  declare wordsLab: Label;
  declare lordGroup: DisplayObject;
  declare descTxt: Label;
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare progressBar: ProgressBar;
  declare progressValTxt: Label;
  declare goodsItem: GoodsItemView;
  declare goodsItem1: GoodsItemView;
  declare preGroup: PreviewList;
  declare vipGroup: DisplayObject;
  declare gotoVipImg: Label;
  declare gotoVipBtn: Button;
  declare fightDescLab: Label;
  declare triesLab: Label;
  declare gofightBtn: Button;
  declare getImg: DisplayObject;
  private readonly lords = new ArrayCollection<Lord>();

  /**
   * Undefined while nothing is chosen, as with an empty row, so its users check it first.
   */
  private get cvo(): CampVO | undefined {
    return (this.itemList.selectedItem as Lord | undefined)?.bossInfo;
  }

  override initView(): void {
    this.descTxt.text = Language.getString('ffm1');
    this.itemList.dataProvider = this.lords;
    new ArrowList<Lord>({
      scroller: this.itemScroller,
      back: this.leftBtn,
      on: this.rightBtn,
      dot: ({ bossInfo }) => isDue(bossInfo),
    });
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.__selectedListHandler, this);
    this.gofightBtn.addEventListener(Events.TOUCH_TAP, this.__gofightBtnClickHandler, this);
    this.gotoVipBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openVipView());
    // These events keep the player's choice; the listener for the new day below rebuilds the row
    // and so may move it.
    this.listen([GEvent.FFM_INFO, GEvent.VIP_INFO_UPDATE, GEvent.HIDE_IN_IOS], this.updateView);
    this.listen(KsEvent.UPDATE_HOUR24, this.updataItemList);
  }

  override initData(): void {
    this.updataItemList();
  }

  /** Turns to the first lord who waits to be beaten. */
  private updataItemList(): void {
    const lords = App.ffm.getSubBossListByType() ?? [];
    this.lords.replaceAll(lords.map((bossInfo) => ({ bossInfo, index: dayOf(bossInfo) })));
    // If nobody is due, `findIndex` gives -1 and the maximum turns it into 0, the first lord. The
    // choice has to stand before `updateView`, which goes on to draw its details.
    this.itemList.selectedIndex = Math.max(lords.findIndex(isDue), 0);
    // The items have their places only after the layout, so the scrolling waits for it, once.
    this.itemList.once(Events.LAYOUT_COMPLETE, () => intoSight(this.itemScroller, this.itemList));
    this.updateView();
  }

  private updateView(): void {
    const { ffm } = App;
    const period = ffm.currType;
    this.lordGroup.visible = this.timeGroup.visible = !!period;
    this.height = HEIGHTS[period ? 0 : 1];
    // Without a period the view only tells who comes next, or that the mountain is closed, and
    // returns before the lines that count by period.
    if (!period) {
      this.titleLab.text = Language.getString('mountain_title');
      const next = ffm.nextLord?.templateInfo;
      // The day on which the next lord comes, less today's: 12 on day 9 gives 3.
      const days = (next?.conval ?? 0) - DateUtil.getDayNumber2();
      this.wordsLab.text = next
        ? Language.getString('mountain_comes', days)
        : Language.getString('mountain_closed');
      const { name = '', res = '' } = next ?? {};
      setScene(this, { name, note: '', value: '', beast: next && String(res || StaticData.BOSS_DEF_ID) });
      return;
    }
    const [beaten, all] = [ffm.getFFMcurrentVal(), ffm.getFFMCurrTotalVal()];
    this.lords.refresh();
    // Periods count from 1, tabs and `masBossList` from 0.
    this.landImg.showTab(period - 1);
    this.titleLab.text =
      ffm.masBossList[period - 1]?.templateInfo?.name ?? Language.getString('mountain_title');
    // They stay until the end of the last day, and today is one more.
    const daysLeft = ffm.getCurrEndDay(period) - DateUtil.getDayNumber() + 1;
    // An end on day 7 gives 3 on day 5, for the days 5, 6 and 7, and 1 on the last day itself.
    this.activeTimeTxt.text = Language.getString('funny65', daysLeft);
    // In percent: 3 of 8 beaten gives 37.5.
    this.progressBar.value = (100 * beaten) / all;
    this.progressValTxt.text = Language.getString('public022', beaten, all);
    // Each reward is copied into a `GoodsInfo` for the item views. There may be just one; then
    // `second` is undefined and its place is hidden.
    const [great, second] = greatReward(period).map((goods) => Object.assign(new GoodsInfo(), goods));
    this.goodsItem.data = great;
    this.goodsItem1.data = second;
    showPart(this.goodsItem1, !!second);
    const needVip = settingAt(ConfigConst.NEW_SERVER_BOSS_VIP_GRADE, period);
    // The offer needs a positive setting and a VIP grade below the one asked for; a player who has
    // just that grade no longer sees it.
    const offers = settingAt(ConfigConst.NEW_SERVER_BOSS_VIP, period) > 0 && standing.vip() < needVip;
    showPart(this.vipGroup, offers && !WxGameUtil.isHideInIOS());
    this.gotoVipImg.text = Language.getString('mountain_vip', needVip);
    const power = settingAt('new_server_boss_condition', period);
    // Whoever comes late meets lords of his own strength.
    const advice =
      standing.power() < power
        ? Language.getString('mountain_fair')
        : Language.getString('funny66', NumberUtil.goodsCount(power));
    // With a `power` of 0 there is no advice. A player with exactly the power asked for still
    // reads the text with the number.
    this.fightDescLab.text = power > 0 ? advice : '';
    // The chosen lord may have been beaten meanwhile, so his details are drawn again even if the
    // choice is the same.
    this.__selectedListHandler();
  }

  private __selectedListHandler(): void {
    const { cvo } = this;
    const template = cvo?.templateInfo;
    if (!cvo || !template) return;
    const goods = TemplateManager.getPreviewGInfo(SPOILS, cvo.tid);
    if (!goods.length) return;
    const beaten = isBeaten(cvo);
    this.preGroup.goods = goods;
    this.preGroup.alpha = beaten ? 0.45 : 1;
    // The key joins state and period, as in `mountain_thanks_2`, so each period needs both texts.
    this.wordsLab.text = Language.getString(`mountain_${beaten ? 'thanks' : 'words'}_${App.ffm.currType}`);
    setScene(this, {
      name: template.name,
      note: Language.getString('mountain_day'),
      value: String(dayOf(cvo)),
      beast: String(template.res || StaticData.BOSS_DEF_ID),
    });
    this.gofightBtn.label = Language.getString(isSpared(template) ? 'demonsuptower25' : 'ffm2');
    // A template without `atkCo` counts as one try.
    const tries = { left: () => cvo.atkno, most: () => template.atkCo ?? 1 };
    this.triesLab.textFlow = parseMarkup(triesText(tries));
    // The tries show only for a lord who is neither beaten nor spared; of the button and `getImg`
    // just one is shown, depending on `beaten`.
    showPart(this.triesLab, !beaten && !isSpared(template));
    showPart(this.gofightBtn, !beaten);
    showDot(this.gofightBtn, isDue(cvo));
    showPart(this.getImg, beaten);
  }

  private __gofightBtnClickHandler(): void {
    // Taken once, so the callback still names this lord if the choice changes before it runs.
    const { cvo } = this;
    // On a slow line the last victory doesn't count yet, and the next fight would be for the same prizes.
    if (cvo && !isWaiting(this))
      fightLord(cvo, () => sendOnce(this, () => winAtOnce(cvo.tid), GEvent.FFM_INFO));
  }
}
