/*
 * Plays out a fight whose result is fixed and hands over its reward. The arguments of show become
 * a Duel, draw starts the clash, and from there control runs through rccImgShow and repeated calls
 * of fakerresult to end, which reports the win and counts down to leave. The receive button and
 * the close handler take a shortcut to the same end. Once isover is set, steps that still wait do
 * nothing, and destory keeps leave and dispose from doing their work twice.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { GObj } from '#core/GObj';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { whenConnected } from '#core/net/whenConnected';
import { EffectData } from '#core/tables/EffectData';
import { Language } from '#core/text/Language';
import { countdown, later } from '#core/time/later';
import {
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Label,
  type ProgressBar,
  Tween,
} from '#engine';
import type { HeadCell } from '../base/HeadCell.ts';
import type { MeanEffect } from '../base/MeanEffect.ts';
import { PopUI } from '../base/PopUI.ts';
import type { PowerView } from '../base/PowerView.ts';
import { showPart } from '../dialogs/showPart.ts';
import type { SubjectView } from '../figure/SubjectView.ts';
import { GoodsItemView } from '../goods/GoodsItemView.ts';

interface Duel {
  name: string;
  enemyFight: number;
  enemyHp: number;
  goods: readonly GoodsInfo[];
  /** The model of the boss; without it only a head. */
  beast?: string;
  /** The reward is shown. */
  won: () => void;
  /** The player has left afterwards. */
  left?: () => void;
}

/**
 * While isAuto is set, fights follow each other. This class reads it and switches it off, but
 * doesn't switch it on.
 */
const campaign = neighbour('campaign', { isAuto: false });

/** Seconds until it closes by itself, and while fights follow each other. */
const WAIT = 10;
const AUTO_WAIT = 1;
/**
 * Milliseconds from one prize to the next. The call after the last prize ends the fight, so three
 * prizes take 3 × 300 = 900 ms from the clash.
 */
const PER_GOODS = 300;
/** Where both sides stand, where they meet, and how long they take there and back. */
const PLAYER = { home: 100, clash: 70 };
/**
 * Each side moves 30 towards the other: the player from 100 to 70, the boss from 0 to 30. Both
 * homes repeat the x of the groups in the skin.
 */
const BOSS = { home: 0, clash: 30 };
const FORTH = 250;
const BACK = 30;
/** From a goods cell to the light around it. */
const LIGHT = { x: -58, y: -48 };
const BOSS_HEAD = 1;

/**
 * A fight that is decided before it begins: both sides clash once, the boss falls, and the prizes appear one by one.
 *
 *     FightAnimationFrame.show(boss.name, power, hp, '301901601,5', this.claim, this);
 */
export class FightAnimationFrame extends PopUI {
  declare playerGroup: Group;
  declare bossGroup: Group;
  declare playerHead: HeadCell;
  declare bossHead: HeadCell;
  declare bossView: SubjectView;
  declare playerBar: ProgressBar;
  declare bossBar: ProgressBar;
  declare playerPower: PowerView;
  declare bossPower: PowerView;
  declare nameLab: Label;
  /** The clash, and the mark of the fallen. */
  declare rccImg: DisplayObject;
  declare failImg: DisplayObject;
  declare goodsGroup: Group;
  declare receiveBtn: Button;
  declare stopBtn: Button;
  isover = false;
  autoTime = 0;
  private duel: Duel | null = null;
  private prizes: GoodsItemView[] = [];
  private effect: MeanEffect | null = null;

  static show(
    name: string,
    enemyFight: number,
    enemyHp: number,
    reward: string,
    callBack: () => void,
    thisObj?: unknown,
    callBack2?: () => void,
    beast?: string,
  ): void {
    App.ui.popup(null, FightAnimationFrame, {
      name,
      enemyFight,
      enemyHp,
      goods: goodsList(reward),
      beast,
      won: () => callBack.call(thisObj),
      left: () => callBack2?.call(thisObj),
    });
  }

  protected override draw(duel: Duel): void {
    this.duel = duel;
    this.startAnimation();
  }

  override initView(): void {
    const { sex, currentHead, currentFrame } = App.playerVo;
    this.receiveBtn.label = Language.getString('demonsuptower27');
    this.stopBtn.label = Language.getString('demonsuptower29');
    this.playerHead.setData(Number(currentHead), 0, Number(currentFrame), 0, sex);
    this.bossHead.setHeadData(BOSS_HEAD, 0, 0);
    this.playerBar.value = this.bossBar.value = 100;
    for (const view of [this.playerPower, this.bossPower]) view.hideBg(false);
    this.playerPower.alignCap(1);
    this.bossPower.alignCap(2);
    this.playerPower.update(standing.power());
    this.effect = App.uiEffFactory.getUIEffect(EffectData.ITEM_UPGRADE_MC);
    // The effect plays as soon as getUIEffect returns it, so it is stopped and hidden until a
    // prize appears. It shares the parent of goodsGroup, because fakerresult places it in those
    // coordinates, and stays out of the layout so that it takes no room there.
    this.effect.stop();
    Object.assign(this.effect, { visible: false, includeInLayout: false });
    this.goodsGroup.parent?.addChild(this.effect);
  }

  override initEvent(): void {
    this.receiveBtn.addEventListener(Events.TOUCH_TAP, this.receive, this);
    // Tapped before the end, this also gives the player the wait of 10 seconds instead of 1, since
    // end reads isAuto when it comes.
    this.stopBtn.addEventListener(Events.TOUCH_TAP, () => (campaign.isAuto = false));
  }

  private startAnimation(): void {
    const { duel, playerGroup, bossGroup } = this;
    if (!duel?.enemyHp) return;
    showPart(this.stopBtn, campaign.isAuto);
    this.nameLab.text = duel.name;
    this.bossPower.update(duel.enemyFight);
    this.rccImg.visible = this.failImg.visible = false;
    this.bossHead.visible = !duel.beast;
    this.bossView.show({ beast: duel.beast });
    // The cells are added hidden; fakerresult goes by their visible flag to find the next one.
    this.prizes = duel.goods.map((goods) => this.addPrize(goods, false));
    Tween.get(playerGroup)
      .to({ x: PLAYER.clash }, FORTH)
      .to({ x: PLAYER.home }, BACK)
      .call(() => this.rccImgShow());
    Tween.get(bossGroup).to({ x: BOSS.clash }, FORTH).to({ x: BOSS.home }, BACK);
  }

  private addPrize(goods: GoodsInfo, visible: boolean): GoodsItemView {
    const view = Object.assign(GObj.create(GoodsItemView), { data: goods, visible });
    return this.goodsGroup.addChild(view);
  }

  override joinGoods(goods: readonly GoodsInfo[]): boolean {
    // After the end no fakerresult uncovers cells, so late goods are added visible. Before it
    // nothing is added and the answer is false.
    if (this.isover) for (const find of goods) this.addPrize(find, true);
    return this.isover;
  }

  /** The clash has decided it. */
  private rccImgShow(): void {
    if (this.isover || this.destory) return;
    this.showFallen();
    this.fakerresult();
  }

  private showFallen(): void {
    this.rccImg.visible = this.failImg.visible = true;
    this.bossBar.value = 0;
  }

  /** The next prize appears. */
  private fakerresult(): void {
    if (!this.initFinish || this.destory || this.isover) return;
    const next = this.prizes.find(({ visible }) => !visible);
    if (!next) {
      this.end();
      return;
    }
    next.visible = true;
    const { goodsGroup, effect } = this;
    if (effect) {
      effect.visible = true;
      effect.x = goodsGroup.x + next.x + LIGHT.x;
      effect.y = goodsGroup.y + next.y + LIGHT.y;
      effect.play(1);
    }
    later(this, PER_GOODS, () => this.fakerresult());
  }

  private end(): void {
    this.isover = true;
    this.effect?.stop();
    if (this.effect) this.effect.visible = false;
    this.autoTime = campaign.isAuto ? AUTO_WAIT : WAIT;
    // By now isover is set, so goods that come with the win can be taken by joinGoods.
    if (this.duel) whenConnected(this.duel.won);
    // First autoTime is the length of the wait, then the seconds that are left.
    countdown(
      this,
      App.clock.serverSecond + this.autoTime,
      (seconds) => (this.autoTime = seconds),
      () => this.leave(),
    );
  }

  /** The first tap ends the fight at once, the next one leaves. */
  private receive(): void {
    if (this.isover) {
      this.leave();
      return;
    }
    msgTip(Language.getString('demonsuptower28'));
    // Removing the tweens also drops the waiting call of rccImgShow. A side may be stopped
    // halfway, so both are put back home.
    for (const side of [this.playerGroup, this.bossGroup]) Tween.removeTweens(side);
    this.playerGroup.x = PLAYER.home;
    this.bossGroup.x = BOSS.home;
    this.showFallen();
    for (const prize of this.prizes) prize.visible = true;
    // A fakerresult that still waits finds isover set and stops.
    this.end();
  }

  private leave(): void {
    if (this.destory) return;
    // The popup goes first, so whatever left opens comes after it. The check above keeps a tap and
    // the countdown from calling left twice.
    this.dispose();
    this.duel?.left?.();
  }

  /** Whoever closes it in the middle of the fight has won all the same, and wants no next one. */
  override __closeHandler(): void {
    campaign.isAuto = false;
    // Here receive runs end, and with it the win, before leave closes the popup.
    if (!this.isover) this.receive();
    this.leave();
  }

  override dispose(): void {
    if (this.destory) return;
    // The groups may be missing when the popup is disposed before its skin is there.
    for (const side of [this.playerGroup, this.bossGroup]) if (side) Tween.removeTweens(side);
    GObj.disposeObject(this.effect);
    this.effect = null;
    super.dispose();
  }
}
