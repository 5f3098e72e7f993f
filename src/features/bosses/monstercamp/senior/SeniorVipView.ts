/*
 * Shows the senior bosses as a list with the chosen one in large. Opening sends LOOK and draws at
 * once from what `App.monsterCamp` holds; events then refresh life, winner and challenges.
 * Choosing an entry sets `curVo`, and scene, spoils, winner and life are all drawn from it. The
 * heartbeat keeps the countdown of a fallen boss running, and closing sends LEAVE.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, type ProgressBar } from '#engine';
import { lifeOf } from '#scene/dungeon/kin';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { Tries } from '#widgets/fights/Tries';
import type { TriesView } from '#widgets/fights/TriesView';
import { setScene } from '#widgets/figure/SceneView';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import type { DarkPowerView } from '../../../wars/darkworld/DarkPowerView.ts';
import type { SeniorBoss } from '../MonsterCampManager.ts';
import { MonsterCampMsgProxy, SeniorOp } from '../MonsterCampMsgProxy.ts';
import type { MonsterCampVo } from '../MonsterCampVo.ts';
import { challengeSenior } from './entry.ts';
import { CHALLENGE, SENIOR_PREVIEW } from './rules.ts';
import './SeniorVipItem.ts';
import type { SeniorEntry } from './SeniorVipItem.ts';
import { SeniorVipRankPopui } from './SeniorVipRankPopui.ts';

/** The senior bosses: one of them in large, how it stands, and what it brings to its owner and to others. */
export class SeniorVipView extends BaseUI {
  declare itemList: List;
  declare previewGroup: List;
  declare supBtn: DarkPowerView;
  declare statusBar: ProgressBar;
  declare statusLab: Label;
  declare bossTimeTxt: Label;
  declare winnerTxt: Label;
  declare triesView: TriesView;
  declare challengeBtn: Button;
  declare rankBtn: Button;
  declare helpBtn: Button;
  /**
   * Stays undefined until `__listChangedHandler` finds an entry for the selected index. Events may
   * arrive before that, so its readers have to cope.
   */
  private curVo: MonsterCampVo | undefined;
  private readonly mapDatas = new ArrayCollection<SeniorEntry>([]);
  private readonly previewDatas = new ArrayCollection<GoodsInfo>([]);

  override initView(): void {
    this.itemList.dataProvider = this.mapDatas;
    this.previewGroup.dataProvider = this.previewDatas;
    this.rankBtn.label = Language.getString('revivie8');
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.__listChangedHandler, this);
    this.onTap(this.challengeBtn, () => this.curVo && challengeSenior(this.curVo));
    this.onTap(this.rankBtn, () =>
      App.ui.popup(UIConst.MONSTER_CAMP, SeniorVipRankPopui, null, this.curVo?.layerCount),
    );
    this.onTap(this.helpBtn, () =>
      App.ui.popup(
        UIConst.MONSTER_CAMP,
        CelebrityPopup,
        Language.getString('senior_title'),
        Language.getString('senior_rules'),
      ),
    );
    this.listen(GEvent.SENIOR_VIP_BOSS, this.updateHpHandler);
    this.listen(GEvent.SENIOR_VIP_BOSS_WINNER, this.updateWinner);
    this.listen(KsEvent.HEARTBEAT, this.__updateBossTime);
  }

  override initData(): void {
    MonsterCampMsgProxy.sendSeniorVip(SeniorOp.LOOK);
    this.triesView.show(challenges);
    // The list must be filled before `best` searches it. The change handler is then called
    // directly, so that the first drawing doesn't depend on the list raising an event for a
    // selection made in code.
    this.updateHpHandler();
    this.itemList.selectedIndex = this.best;
    this.__listChangedHandler();
  }

  /** The place of the greatest elder who stands, and whom the player can fight. */
  private get best(): number {
    // The player's rebirth grade may equal the one asked for. A boss without a known state counts
    // as standing, hence the 1.
    const isOpen = ({ vo, hp }: SeniorEntry) => vo.turnup <= standing.rebirth() && (hp?.curHp ?? 1) > 0;
    // Takes the last match: if only the first and third bosses are open, index 2 is chosen. If
    // none is, `findLastIndex` gives -1 and the maximum makes that the first entry.
    return Math.max(this.mapDatas.source.findLastIndex(isOpen), 0);
  }

  private get boss(): SeniorBoss | undefined {
    // Layers count from 1 and the states from 0, so layer 3 is found at index 2. With nothing
    // chosen the index is -1, which finds nothing.
    return App.monsterCamp.senior_vip_boss[(this.curVo?.layerCount ?? 0) - 1];
  }

  private updateHpHandler(): void {
    const { monsterCamp: camp } = App;
    // Kept and put back after the refill, so that news about a boss's life doesn't cost the player
    // his selection.
    const { selectedIndex } = this.itemList;
    // A state is matched to its boss by position, so both lists have to be in the order of the
    // layers.
    this.mapDatas.replaceAll(
      camp.getSeniorVipList().map((vo, index) => ({ vo, hp: camp.senior_vip_boss[index] })),
    );
    this.itemList.selectedIndex = selectedIndex;
    this.updateHp();
  }

  private __listChangedHandler(): void {
    const { selectedIndex: index } = this.itemList;
    // Set before the check, so without an entry `curVo` is cleared and a tap on the challenge
    // button does nothing.
    this.curVo = this.mapDatas.getItemAt(index)?.vo;
    if (!this.curVo) return;
    const { darkWorldManager: dark } = App;
    // These take the index, which counts from 0, and not the layer.
    this.supBtn.show(dark.getSeniorVipSuppressVal(index), dark.getSeniorVipSupBubble(index));
    this.updateView();
  }

  updateView(): void {
    if (!this.curVo) return;
    const { layerCount, templateInfo, turnup } = this.curVo;
    setScene(this, {
      name: templateInfo.name,
      beast: String(templateInfo.res ?? ''),
      scale: 1.2,
      note: Language.getString('senior_need', turnup),
    });
    this.previewDatas.replaceAll(TemplateManager.getPreviewGInfo(SENIOR_PREVIEW, layerCount));
    this.updateWinner();
    this.updateHp();
  }

  private updateHp(): void {
    // Without a known state the boss counts as 1 of 1, full life, which agrees with the list
    // entry.
    const { curHp = 1, totalHp = 1 } = this.boss ?? {};
    const life = lifeOf({ lefthp: curHp, maxhp: totalHp });
    this.statusBar.value = Math.trunc(life);
    // The bar cuts to whole percents while the label keeps two decimals: 45.678 becomes 45 and
    // 45.68.
    this.statusLab.text = Language.getString('public096', life.toFixed(2));
    this.__updateBossTime();
  }

  /** How long a fallen boss is still away. */
  private __updateBossTime(): void {
    const { curHp = 1, lastBossDead = 0 } = this.boss ?? {};
    // The countdown runs to two seconds after `lastBossDead`. With 1000 there and the server at
    // 990 it shows 12, and it is still visible at 1002 but no longer at 1003.
    const bossTime = lastBossDead - App.clock.serverSecond + 2;
    // Life alone isn't enough: once the time has run out, a boss still reported at 0 is no longer
    // shown as away.
    const isAway = curHp <= 0 && bossTime >= 0;
    showPart(this.bossTimeTxt, isAway);
    // Takes turns with the countdown, so exactly one of the two is visible.
    showPart(this.statusLab, !isAway);
    this.challengeBtn.skinState = isAway ? 'later' : undefined;
    if (isAway) this.bossTimeTxt.text = Language.getString('211', DateUtil.format1(bossTime));
  }

  private updateWinner(): void {
    // Looked up by the layer itself, unlike `boss`, which takes one off. An empty name also falls
    // back to the text for nobody.
    const winner = App.monsterCamp.senior_vip_winner[this.curVo?.layerCount ?? 0];
    this.winnerTxt.text = Language.getString('senior_winner', winner || Language.getString('senior_nobody'));
  }

  override dispose(): void {
    // Sent before the base class clears up, and not again if the view is already marked as
    // disposed.
    if (!this.destory) MonsterCampMsgProxy.sendSeniorVip(SeniorOp.LEAVE);
    super.dispose();
  }
}

/**
 * Functions instead of values, so that each call reads the current numbers. The event names the
 * moment when they may have changed.
 */
const challenges: Tries = {
  left: () => App.monsterCamp.senior_vip_times,
  most: () => App.monsterCamp.senior_vip_count,
  buyable: () => App.monsterCamp.senior_vip_retimes,
  // The full number is what can still be bought plus what has been: 3 and 2 make 5.
  buys: () => App.monsterCamp.senior_vip_retimes + App.monsterCamp.senior_vip_bought,
  price: () => ({ tid: StaticData.TID_JADE_ID, count: CHALLENGE }),
  buy: () => MonsterCampMsgProxy.sendSeniorVip(SeniorOp.BUY),
  events: [GEvent.SENIOR_VIP_BOSS_TIMES],
};
