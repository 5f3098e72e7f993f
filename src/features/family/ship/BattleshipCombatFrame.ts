/*
 * Plays back a fight that is already decided, hit by hit. The fight may arrive before or after the
 * parts exist; begin waits for both, builds a deck per side and starts the opening. Then a frame
 * handler takes the next hit at fixed intervals, writes it to the log, marks the fallen and moves
 * the bars. With the last hit the loser explodes and the result pops up; closing leads back to the
 * battleship view. The fight's own objects hold the running state, so launch resets them first.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type DisplayObject,
  Ease,
  type Group,
  type Label,
  type List,
  type ProgressBar,
  parseMarkup,
  Tween,
} from '#engine';
import { motion } from '#engine/motion/motion';
import { BaseUI } from '#widgets/base/BaseUI';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { showPart } from '#widgets/dialogs/showPart';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type {
  BattleshipAtkVo,
  BattleshipInfoVo,
  BattleshipPlayerVo,
  BattleshipVo,
} from './BattleshipManager.ts';
import { hitBy, percentOf, stepText } from './replay.ts';
import './parts.ts';

/** Milliseconds: the opening, half of the time between two hits, and how long an explosion is to be seen. */
const OPENING = 1200;
const STEP = 500;
const SINKING = 900;
const FLIGHT = 320;
const SLIDE = 500;
const CLOSING = 200;
const LINES = 3;
const WHOLE = 100;

/** What one side has on the screen. */
interface Deck {
  /**
   * The replay changes this object: hull and shield are counted down in curhp and curhd.
   */
  info: BattleshipInfoVo;
  ship: SubjectView;
  hull: ProgressBar;
  shield: ProgressBar;
  shieldGroup: DisplayObject;
  crew: List;
  /** Where its effects burst. */
  effects: Group;
  /**
   * Exists while the shield holds, and not at all for a ship that starts without one.
   */
  dome?: MeanEffect;
}

/** Replays a fight of two war ships. */
export class BattleshipCombatFrame extends BaseUI {
  declare myShip: SubjectView;
  declare enemyShip: SubjectView;
  declare myHull: ProgressBar;
  declare enemyHull: ProgressBar;
  declare myShield: ProgressBar;
  declare enemyShield: ProgressBar;
  declare myShieldGroup: DisplayObject;
  declare enemyShieldGroup: DisplayObject;
  declare myNameLab: Label;
  declare enemyNameLab: Label;
  declare myCrew: List;
  declare enemyCrew: List;
  declare myEffects: Group;
  declare enemyEffects: Group;
  declare startLab: DisplayObject;
  declare logLab: Label;
  private fight: BattleshipVo | undefined;
  private own!: Deck;
  private enemy!: Deck;
  /**
   * The newest lines of the log, at most LINES of them.
   */
  private lines: string[] = [];
  /**
   * The next hit to be played.
   */
  private index = 0;
  private stepTime = 0;
  private isClosing = false;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  /**
   * If the parts are not there yet, the fight is just kept, and initData begins it later.
   */
  override preData(fight: BattleshipVo): void {
    this.fight = fight;
    if (this.initFinish) this.begin();
  }

  override initView(): void {
    for (const bar of [this.myHull, this.enemyHull, this.myShield, this.enemyShield]) {
      bar.value = WHOLE;
      bar.labelFunction = (value) => Language.getString('public096', value);
    }
    // Hidden until launch finds a shield to show.
    for (const group of [this.myShieldGroup, this.enemyShieldGroup]) showPart(group, false);
  }

  override initEvent(): void {
    this.listen(GEvent.BATTLESHIP_END, this.__closeHandler);
    this.listen(GEvent.BATTLESHIP_DIE, this.updateCrews);
  }

  override initData(): void {
    this.begin();
  }

  /**
   * Shrinks the frame first and closes it afterwards. The flag keeps a second call, by the event
   * or by hand, from starting another animation and opening the next view twice.
   */
  override __closeHandler(): void {
    if (this.isClosing) return;
    this.isClosing = true;
    // No further hit is played while the frame shrinks.
    App.enterFrame.unRegisteEnterFrame(this.tick, this);
    RankMsgProxy.sendRankList(RankType.FAMILY_WAR_RANK_CUR, 1);
    DispatcherManager.dispatch(GEvent.CLOSE_FRAME);
    Tween.get(this)
      .to({ scaleX: 0.3, scaleY: 0.3, alpha: 0.1 }, CLOSING, Ease.backIn)
      .call(() => {
        // Undoes the shrinking before the base class closes the frame, so that it does not stay
        // small and faint.
        Object.assign(this, { scaleX: 1, scaleY: 1, alpha: 1 });
        super.__closeHandler();
        // Back to where fights begin, and are told of.
        App.ui.open('BattleshipView');
      });
  }

  override dispose(): void {
    if (this.disposed) return;
    // The frame handler is registered globally and would go on calling a disposed frame.
    App.enterFrame.unRegisteEnterFrame(this.tick, this);
    super.dispose();
  }

  private begin(): void {
    const { fight } = this;
    // Called from preData and initData; whichever comes last finds everything in place, and decks
    // that exist are not built again.
    if (!fight || this.own) return;
    this.own = {
      info: fight.myInfoVo,
      ship: this.myShip,
      hull: this.myHull,
      shield: this.myShield,
      shieldGroup: this.myShieldGroup,
      crew: this.myCrew,
      effects: this.myEffects,
    };
    this.enemy = {
      info: fight.enemyInfoVo,
      ship: this.enemyShip,
      hull: this.enemyHull,
      shield: this.enemyShield,
      shieldGroup: this.enemyShieldGroup,
      crew: this.enemyCrew,
      effects: this.enemyEffects,
    };
    this.myNameLab.text = fight.myInfoVo.familyname ?? '';
    this.enemyNameLab.text = fight.enemyInfoVo.familyname ?? '';
    for (const deck of [this.own, this.enemy]) this.launch(deck);
    // Both sail towards each other.
    motion.come(this.myShip, { x: -160, alpha: 0 }, { ms: OPENING });
    motion.come(this.enemyShip, { x: 160, alpha: 0 }, { ms: OPENING });
    later(this, OPENING, () => {
      showPart(this.startLab, false);
      // Bars start to slide with the first hit; until then values are set without this duration.
      for (const { hull, shield } of [this.own, this.enemy])
        hull.slideDuration = shield.slideDuration = SLIDE;
      App.enterFrame.registeEnterFrame(this.tick, this);
    });
  }

  /**
   * Brings one side to its state before the first hit, since an earlier replay may have left the
   * same objects damaged.
   */
  private launch(deck: Deck): void {
    const { info, ship, shieldGroup, crew } = deck;
    info.curhp = info.hp ?? 0;
    info.curhd = info.hd ?? 0;
    for (const player of info.playerList) player.status = 0;
    // The list is a copy, but its players are the same objects, so a status set later shows after
    // a refresh.
    crew.dataProvider = new ArrayCollection<BattleshipPlayerVo>([...info.playerList]);
    ship.show({ relic: App.battleahip.GetAvatar(info.grade) });
    const look = effectsOf(info);
    // The enemy's ship has a rotation of its own in the table; the own ship takes its scale from
    // there as well.
    if (deck === this.enemy) ship.rotation = look?.enemy_r ?? 0;
    else if (look) Object.assign(ship, { rotation: look.rotation, scaleX: look.scaleX, scaleY: look.scaleY });
    if (info.curhd <= 0) return;
    showPart(shieldGroup, true);
    // With 0 loops the dome stays until hideDome removes it.
    deck.dome = this.burst(deck, look?.duneff, 0);
  }

  private tick(): void {
    const now = App.clock.serverTime;
    // The stored time already lies one STEP ahead, so hits are two apart: one at 10,000 stores
    // 10,500 and the next comes at 11,000. The first comes at once, as the stored time is 0.
    if (now < this.stepTime + STEP) return;
    this.stepTime = now + STEP;
    this.step();
  }

  private step(): void {
    const { myAtkList } = this.fight!;
    const hit = myAtkList[this.index];
    // Looks one ahead: the last hit is still played below, while the end is already under way. An
    // empty list goes straight to the end.
    if (!myAtkList[this.index + 1]) this.end();
    if (!hit) return;
    const isOwn = hit.type === String(StaticData.ATK_TYPE);
    this.write(hit, isOwn);
    this.strike(hit.atk, isOwn);
    this.index++;
  }

  /**
   * The fallen belong to the side that was hit, hence the opposite deck.
   */
  private write(hit: BattleshipAtkVo, isOwn: boolean): void {
    const { info } = isOwn ? this.enemy : this.own;
    for (const uid of hit.dieUid) {
      const player = info.playerData[uid];
      if (player) player.status = 1;
    }
    // Sent after the statuses are set, because updateCrews redraws the rows from them.
    DispatcherManager.dispatch(GEvent.BATTLESHIP_DIE);
    this.lines = [...this.lines, stepText(hit, info, isOwn)].slice(-LINES);
    this.logLab.textFlow = parseMarkup(this.lines.map((line) => `${line}\n`).join(''));
  }

  private strike(damage: number, isOwn: boolean): void {
    const [from, to] = isOwn ? [this.own, this.enemy] : [this.enemy, this.own];
    const { info } = to;
    // The damage has to be applied before the bars read curhp and curhd. A true result takes the
    // dome away with an explosion.
    if (hitBy(info, damage)) {
      this.hideDome(to);
      this.burst(to, effectsOf(info)?.baoeff);
    }
    to.hull.value = percentOf(info.curhp, info.hp);
    to.shield.value = percentOf(info.curhd, info.hd);
    const look = effectsOf(info);
    const shot = this.burst(from, look?.atkeff);
    if (shot) {
      // Shots are drawn as they fly to the left.
      if (isOwn) shot.rotation = 180;
      // The shot is a child of the attacker's group, so it moves by the distance between both
      // groups: from 100 to 400 means 300 to the right.
      const way = { x: to.effects.x - from.effects.x, y: to.effects.y - from.effects.y };
      Tween.get(shot).to({ x: shot.x + way.x, y: shot.y + way.y }, FLIGHT);
    }
    this.burst(to, look?.beatkeff);
    motion.pulse(to.ship, { x: isOwn ? 10 : -10, y: 4 }, { ms: 260 });
  }

  /** The losing ship explodes, and the result follows. */
  private end(): void {
    // Stops the clock first, so no further hit can start while the ship sinks.
    App.enterFrame.unRegisteEnterFrame(this.tick, this);
    const { win } = this.fight!;
    const loser = win ? this.enemy : this.own;
    this.burst(loser, effectsOf(loser.info)?.baoeff);
    this.hideDome(loser);
    // The wait covers the last shot's flight of 320 as well as the explosion.
    later(this, SINKING, () => {
      loser.ship.visible = false;
      void App.ui.popupByName(UIConst.BATTLESHIP_COMBAT, 'BattleshipEndPopUi', win);
    });
  }

  private updateCrews(): void {
    // The players were changed in place, which the collection cannot notice by itself.
    for (const { crew } of [this.own, this.enemy]) (crew.dataProvider as ArrayCollection<unknown>).refresh();
  }

  private hideDome(deck: Deck): void {
    GObj.disposeObject(deck.dome);
    // Cleared so that a second call, as at the end of the fight, does not dispose the same dome
    // again.
    deck.dome = undefined;
  }

  /** Lets an effect play over a ship; 0 loops have no end. */
  private burst({ effects }: Deck, name: string | undefined, loops = 1): MeanEffect | undefined {
    if (!name) return undefined;
    const effect = effects.addChild(UIEffectFactory.instance.getUIEffect(name, STEP / 5, loops));
    effect.x = effects.width / 2;
    effect.y = effects.height / 2;
    // It turns around its middle.
    effect.setComputeHandler(() => {
      effect.anchorX = effect.width / 2;
      effect.anchorY = effect.height / 2;
    });
    // Effects with an end are removed after 800 milliseconds; an endless one is left to whoever
    // holds it.
    if (loops) later(this, STEP * 1.6, () => GObj.disposeObject(effect));
    return effect;
  }
}

/**
 * A missing grade, or 0, takes the entry of grade 1.
 */
const effectsOf = ({ grade }: BattleshipInfoVo) => StaticData.BATTLESHIP_ACATAR[grade || 1];
