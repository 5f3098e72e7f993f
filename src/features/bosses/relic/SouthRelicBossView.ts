/*
 * Runs the screen of a relic, where the player spends a light to summon a boss, calls for help,
 * buys tries and sees the bosses that stand there. Requests go out through the relic, and the
 * answers come back as events that redraw all of the page or a part of it. updateView is the full
 * redraw: it sets the star bonus first, then the rows and scene, then buttons, goods and times.
 * Nearly everything depends on whether the player has a boss of his own, which is looked up afresh
 * each time. The relic getter decides which relic is shown, so a subclass need only override that.
 */
import { CalledBossPage } from '#activities/called/CalledBossPage';
import { closeWhenOver } from '#activities/closeWhenOver';
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { msgTip, toChars } from '#core/globals';
import { heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type Label,
  type List,
  localStore,
  parseMarkup,
} from '#engine';
import { showDot, showDue } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { Alert } from '#widgets/dialogs/Alert';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { buyTry, triesText } from '#widgets/fights/Tries';
import { setScene } from '#widgets/figure/SceneView';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { bossesOf, isShopDue, maySummon } from './dots.ts';
import { callingOf, common, RELIC_EVENTS, type Relic, untilCall } from './relics.ts';
import { RelicOp, STAR } from './rules.ts';
import { SouthRelicDamageRankView } from './SouthRelicDamageRankView.ts';
import type { RelicBoss } from './SouthRelicManager.ts';
import { SouthRelicShopView } from './shop/SouthRelicShopView.ts';

/** Whoever stands in the scene keeps clear of the buttons over it. */
const BELOW_BUTTONS = 0.85;
/** Rewards are limited by the day while this is on. */
const LIMITS = 1174;

/** The south relic: whoever carries a light there meets somebody, and is not alone with him for long. */
export class SouthRelicBossView extends CalledBossPage {
  declare bossList: List;
  declare rankBtn: Button;
  declare exchangeBtn: Button;
  declare summonBtn: Button;
  declare helpBtn: Button;
  declare explainBtn: Button;
  declare addBtn: Button;
  declare timeLab: Label;
  declare recoverLab: Label;
  declare helpLab: Label;
  declare funnyTimeLab: Label;
  declare rewardLab: Label;
  declare haveGroup: DisplayObject;
  declare haveLab: Label;
  declare image1: ImageIcon;
  declare haveGroup1: DisplayObject;
  declare haveLab1: Label;
  declare icon1: ImageIcon;
  /**
   * This runs while the object is being constructed. It works for a subclass because relic is a
   * getter on the prototype; a relic kept in a subclass field would still be undefined here.
   */
  protected readonly calling = callingOf(
    this.relic,
    () => this.relic.send(RelicOp.STATE),
    () => this.relic.send(RelicOp.BUY),
  );
  private readonly bosses = new ArrayCollection<RelicBoss>();

  protected get relic(): Relic {
    return common;
  }

  /**
   * Holds nothing itself: it finds the player's boss with life left, so once that boss is dead the
   * page offers the summon button again.
   */
  private get own(): RelicBoss | undefined {
    return App.southRelic.getIsHaveBoss(this.relic.kind);
  }

  override initView(): void {
    this.bossList.dataProvider = this.bosses;
    this.icon1.source = IconManager.getSmallIcon(STAR);
    this.image1.source = IconManager.getSmallIcon(this.relic.info().item);
  }

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, this.relic.row);
    this.onTap(this.summonBtn, this.summon);
    this.onTap(this.helpBtn, this.callForHelp);
    this.onTap(this.addBtn, this.buy);
    this.onTap(this.exchangeBtn, () => App.ui.popup(this.relic.frame, SouthRelicShopView));
    this.onTap(this.explainBtn, this.explain);
    this.onTap(this.rankBtn, () =>
      App.ui.popup(this.relic.frame, SouthRelicDamageRankView, null, this.own, this.relic),
    );
    this.onTap(this.imgIcon, () => msgTip(this.descImg.text));
    this.onTap(this.icon1, () => App.goods.showGoodsDetailsTid(STAR));
    this.listen([...RELIC_EVENTS, GEvent.SOUTH_RELIC_AWARD, GEvent.REWARD_COUNT_UPDATE], this.updateView);
    this.listen(GEvent.SOUTH_RELIC_NODATA, this.initBoss);
    this.listen(GEvent.SOUTH_RELIC_BOSS_SUCCESS, this.greet);
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.GOODS_UPDATE], this.showInfo);
  }

  override initData(): void {
    this.calling.refresh();
    this.updateView();
    this.welcome();
  }

  /** A reopened screen begins with what the server says then; meanwhile its dots need to know, too. */
  override dispose(): void {
    // A second call must not empty the bosses and ask the server once more.
    if (this.destory) return;
    super.dispose();
    if (this.relic !== common) return;
    // Emptied before asking, so that bosses gone in the meantime do not linger beside those in the
    // answer.
    App.southRelic.bossInfo = {};
    common.send(RelicOp.STATE);
  }

  protected updateView(): void {
    // The rows show what the stars add.
    App.southRelic.starAddPer = this.updateTopView();
    this.initBoss();
    const { own } = this;
    // Summoning and the count of lights make sense only without a boss of one's own, help and
    // ranking only with one.
    for (const part of [this.summonBtn, this.haveGroup]) showPart(part, !own);
    for (const part of [this.helpBtn, this.rankBtn]) showPart(part, !!own);
    this.showInfo();
    this.updateTimes();
    const today = App.campaign.rewardCount[this.relic.kind];
    // Stays undefined without a record for this relic or with the switch off, and the label is
    // then blank. With a maxCount of 10 and a curCount of 3 it is 7; a 0 is still shown, as only
    // undefined hides it.
    const left = today && isopen(LIMITS, false) ? today.maxCount - today.curCount : undefined;
    this.rewardLab.text = left === undefined ? '' : Language.getString('limit1', left, today.maxCount);
  }

  private initBoss(): void {
    this.bosses.replaceAll(bossesOf(this.relic));
    const { own, relic } = this;
    // Without a boss the index is -1 and the template undefined, so the scene falls back to the
    // dark name and the relic's light.
    const template = relic.templates()[(own?.level ?? 0) - 1];
    setScene(this, {
      name: template?.name ?? Language.getString('relic_dark'),
      note: own ? '' : Language.getString('relic_light'),
      value: own ? Language.getString('southrelic10', own.level) : '',
      ...(template ? { beast: String(template.res) } : { relic: relic.light }),
      scale: BELOW_BUTTONS,
    });
  }

  private showInfo(): void {
    const { relic, haveLab, haveLab1 } = this;
    const lights = heldCount(relic.info().item);
    haveLab.text = Language.getString('public022', lights, 1);
    // One light is needed for a summons, so a count of 0 is enough to change the colour.
    haveLab.textColor = lights ? Color.xebe6d5 : Color.C;
    haveLab1.text = toChars(heldCount(STAR));
    showDue(this.summonBtn, maySummon(relic));
    showDot(this.exchangeBtn, isShopDue());
  }

  /**
   * A negative event time means that the activity is not running, and an undefined challenge that
   * no further try is on its way.
   */
  protected showTimes({ event, challenge }: { event: number; challenge: number | undefined }): void {
    this.funnyTimeLab.text =
      event < 0
        ? Language.getString('public035')
        : Language.getString('southrelic17', DateUtil.formatDateBySec4(event));
    this.funnyTimeLab.textColor = event < 0 ? Color.C : Color.xebe6d5;
    this.timeLab.textFlow = parseMarkup(triesText(this.calling.tries, 'southrelic22'));
    showPart(this.recoverLab, challenge !== undefined);
    this.recoverLab.text = Language.getString('martialart28', DateUtil.format1(challenge ?? 0));
    const wait = untilCall(this.relic);
    // The wait for another call is told only to a player whose own boss still stands, as nobody
    // else can call.
    this.helpLab.text = this.own && wait > 0 ? Language.getString('southrelic33', wait) : '';
  }

  // What the player does there

  private summon(): void {
    const { relic } = this;
    // canPay expects goods with a count, so the price of a summons is put together as a single
    // light.
    const item = Object.assign(new GoodsInfo(), { tid: relic.info().item, count: 1 });
    // The activity is checked first, so that nobody is asked to get a light for a relic that is
    // closed.
    if (!passes(gate(() => !!relic.activity()?.isProcessing, 'public035')) || !canPay(item)) return;
    sendOnce(this, () => relic.send(RelicOp.SUMMON), GEvent.SOUTH_RELIC_BOSS_SUCCESS);
  }

  /** Nobody knows beforehand who comes to a light. */
  private greet(): void {
    // The page is redrawn before the name is told, so the new boss is already in the scene when
    // the tip appears.
    this.updateView();
    const { own } = this;
    const name = this.relic.templates()[(own?.level ?? 0) - 1]?.name;
    if (own && name) msgTip(Language.getString('relic_came', name));
  }

  private callForHelp(): void {
    const wait = untilCall(this.relic);
    const mayCall = passes(
      gate(() => App.family.info.isJoin, 'dragoncraft52'),
      gate(() => wait < 0, 'southrelic33', wait),
    );
    // Both gates can pass without a boss, for instance when it has fallen since the button was
    // drawn; then nothing is asked.
    if (!mayCall || !this.own) return;
    const confirmCall = () => {
      // Noted here without waiting for the server, so that updateTimes just below can already
      // count from this call.
      this.relic.called().helpTime = App.clock.serverSecond;
      this.relic.send(RelicOp.ASK_HELP, null, null, this.own?.tid);
      this.updateTimes();
    };
    Alert.show2({ text: Language.getString('southrelic4'), confirmCall });
  }

  private buy(): void {
    const { tries } = this.calling;
    // The way to more jade opens only if a try could really be bought: some are used, some are
    // still for sale, and the jade falls short of the price. In all other cases buyTry takes over.
    const isOffered = tries.left() < tries.most() && tries.buyable() > 0;
    if (isOffered && App.playerVo.fjade < tries.price().count) SwitchHelps.openRecharge();
    else buyTry(this, tries);
  }

  /** Whoever comes for the first time reads what the place is about. */
  private welcome(): void {
    const activity = this.relic.activity();
    if (!activity || !App.southRelic.checkOpOpen(activity)) return;
    // This mark lasts for the session and makes checkOpOpen false from now on. The key in
    // localStore outlasts it, so a later session sets the mark again but does not open the rules.
    App.southRelic.funnyOp[activity.type] = true;
    const key = `relic_${activity.type}`;
    if (localStore.get(key)) return;
    localStore.set(key, 'seen');
    this.explain();
  }

  private explain(): void {
    // Only the title differs between the two relics; the rules below it are the same text.
    const title = Language.getString(this.relic === common ? 'relic_title' : 'relic_higher');
    App.ui.popup(this.relic.frame, CelebrityPopup, title, Language.getString('relic_rules'));
  }
}
