import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { areOpen, gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { countdown, later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type CheckBox,
  Events,
  type Label,
  type List,
  parseMarkup,
  type Scroller,
} from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { showDot } from '../base/dots.ts';
import type { GalleryLook } from '../bodies/GalleryCell.ts';
import { Alert } from '../dialogs/Alert.ts';
import { showPart } from '../dialogs/showPart.ts';
import { withBagRoom } from '../dialogs/withBagRoom.ts';
import { buyTry, type Tries, triesText, withTry } from '../fights/Tries.ts';
import { setScene } from '../figure/SceneView.ts';
import type { PreviewList } from '../gifts/PreviewList.ts';
import { GALLERY } from '../look/index.ts';
import type { TeamPanel } from './TeamPanel.ts';
import { membersOf, type TeamKind } from './teams.ts';

/** A boss that teams fight. */
export interface TeamBoss extends GalleryLook {
  mapId: number;
  /** What players need who fight it alone. */
  power?: number;
  /** What a victory brings, and what it brings to those who only help. */
  prizes: readonly GoodsInfo[];
  helpPrizes?: readonly GoodsInfo[];
  /** Why it is closed, and what of that is done. */
  needs?: readonly { text: string; isMet: boolean }[];
}

/** A kind of team with a page of its own. */
export interface TeamDungeon extends TeamKind {
  /** In their order. Those that are still closed are `locked`. */
  bosses: () => readonly TeamBoss[];
  /** The one that the page begins with. */
  first: () => number;
  tries: Tries;
  /** Tries that only help others. */
  helps?: Pick<Tries, 'left' | 'most'>;
  /** The way to the boss's map. */
  enter: (mapId: number) => void;
  /** Passes a boss that was beaten before without a fight. Without the VIP grade the player reads of it. */
  sweep?: { vip: () => number; may: (boss: number) => boolean; go: (mapId: number) => void };
  chat?: () => void;
  help?: () => void;
  /** The player can set off now: alone, or as the captain of his team. */
  dot?: () => boolean;
}

/** Milliseconds after which the bosses have their places. */
const SETTLE = 50;
/** Seconds that a full team waits before it starts by itself. */
const AUTO = 3;

/**
 * Where players choose a boss, find a team for it and set off: `class PrimordialSpiritView extends TeamPage`, with its
 * `dungeon`. What a dungeon does otherwise, it says in the handlers.
 */
export abstract class TeamPage extends BaseUI {
  declare bossScroller: Scroller;
  declare bossList: List;
  declare challengeLab: Label;
  declare helpLab: Label;
  declare addBtn: Button;
  declare itemGroup: PreviewList;
  declare helpGroup: PreviewList;
  declare teamPanel: TeamPanel;
  declare creatBtn: Button;
  declare startBtn: Button;
  declare modBtn: Button;
  declare challengeBtn: Button;
  declare leaveBtn: Button;
  declare inviteBtn: Button;
  declare chatBtn: Button;
  declare helpBtn: Button;
  declare vipLab: Label;
  declare needLab: Label;
  declare fullCheck: CheckBox;
  protected abstract readonly dungeon: TeamDungeon;
  protected selectedIndex = 0;
  private stopAuto = () => {};
  /** The player has seen the team before it was full: it may set off by itself, once. */
  private mayStart = false;
  /** He is asked whether he leaves it, or has said yes: it doesn't set off with him. */
  private isLeaving = false;

  protected get boss(): TeamBoss | undefined {
    return this.dungeon.bosses()[this.selectedIndex];
  }

  /** The tries left of both kinds. */
  protected get triesLeft(): number {
    const { tries, helps } = this.dungeon;
    return tries.left() + (helps?.left() ?? 0);
  }

  override initEvent(): void {
    const { dungeon } = this;
    const think = (isLeaving: boolean) => {
      this.isLeaving = isLeaving;
      this.__selectedHandler();
    };
    this.onTap(this.addBtn, () => buyTry(this, dungeon.tries));
    this.onTap(this.creatBtn, this.__creatHandler);
    this.onTap(this.startBtn, this.__startHandler);
    this.onTap(this.modBtn, () => this.boss && dungeon.sweep?.go(this.boss.mapId));
    this.onTap(this.challengeBtn, this.__challengeHandler);
    this.onTap(this.leaveBtn, () => {
      think(true);
      Alert.show2({
        text: Language.getString('campaign55'),
        confirmCall: () => dungeon.leave(),
        cancelCall: () => think(false),
        needsAnswer: true,
      });
    });
    this.onTap(this.inviteBtn, () => dungeon.invite?.());
    this.onTap(this.chatBtn, () => dungeon.chat?.());
    this.onTap(this.helpBtn, () => dungeon.help?.());
    this.fullCheck.addEventListener(Events.CHANGE, () => {
      this.mayStart = true;
      think(false);
    });
    this.bossList.addEventListener(Events.CHANGE, this.__changeHandler, this);
    this.listen([...new Set([...dungeon.events, ...dungeon.tries.events])], this.showView);
  }

  override initData(): void {
    this.fullCheck.selected = true;
    this.selectedIndex = this.dungeon.first();
    this.showBosses();
    this.bossList.selectedIndex = this.selectedIndex;
    this.chosen();
    // The one before it shows as well.
    later(this, SETTLE, () => {
      const { bossScroller, selectedIndex } = this;
      const place = (selectedIndex - 1) * (GALLERY.width + GALLERY.gap);
      bossScroller.scrollH = Math.min(bossScroller.maxScrollH, Math.max(0, place));
    });
  }

  /** Whether the player may fight the chosen boss. With `tell` he reads why not. */
  protected isCanOperationTeam(tell = false): boolean {
    const gates = (this.boss && this.dungeon.gates?.(this.boss.mapId)) ?? [];
    return tell ? passes(...gates) : areOpen(...gates);
  }

  // The chosen boss

  private showBosses(): void {
    this.bossList.dataProvider = new ArrayCollection([...this.dungeon.bosses()]);
  }

  private __changeHandler(): void {
    const { selectedIndex } = this.bossList;
    if (selectedIndex === this.selectedIndex || selectedIndex < 0) return;
    const isFree = gate(() => !membersOf(this.dungeon.own()).length, 'campaign51');
    if (passes(isFree)) this.selectedIndex = selectedIndex;
    else this.bossList.selectedIndex = this.selectedIndex;
    this.chosen();
  }

  private chosen(): void {
    const { boss } = this;
    if (!boss) return;
    const { name, beast, relic, power, prizes, helpPrizes = [] } = boss;
    setScene(this, {
      name,
      note: power ? Language.getString('campaign16') : '',
      value: power ? NumberUtil.goodsCount(power) : '',
      ...(beast ? { beast } : { relic: relic ?? undefined }),
    });
    this.itemGroup.goods = prizes;
    this.helpGroup.goods = helpPrizes;
    this.showView();
  }

  // Counts and buttons

  showView(): void {
    const { dungeon, boss } = this;
    const own = dungeon.own();
    const { helps, tries } = dungeon;
    this.challengeLab.textFlow = parseMarkup(triesText(tries));
    this.helpLab.textFlow = parseMarkup(helps ? triesText(helps, 'campaign14') : '');
    if (boss) this.teamPanel.show(dungeon, own?.mapId ?? boss.mapId);
    const needs = (!own && boss?.needs) || [];
    const isClosed = needs.some(({ isMet }) => !isMet);
    showPart(this.teamPanel, !isClosed);
    showPart(this.needLab, isClosed);
    this.needLab.textFlow = parseMarkup(
      needs
        .map(({ text, isMet }) => `<font color='${isMet ? Color.B_S : Color.C_S}'>${text}</font>`)
        .join('\n'),
    );
    const sweeps = !own && this.updateMod();
    if (own) showPart(this.vipLab, false);
    showPart(this.creatBtn, !own);
    showPart(this.startBtn, !own && !sweeps);
    showPart(this.modBtn, sweeps);
    showPart(this.challengeBtn, !!own);
    showPart(this.leaveBtn, !!own);
    showPart(this.chatBtn, !!own && !!dungeon.chat);
    showPart(this.inviteBtn, !!own && !!dungeon.invite);
    showPart(this.helpBtn, !!dungeon.help);
    showPart(this.fullCheck, !!own?.captain);
    const isDue = dungeon.dot?.() ?? false;
    showDot(this.challengeBtn, isDue);
    showDot(this.startBtn, isDue && this.isCanOperationTeam());
    showDot(this.modBtn, sweeps);
    this.startBtn.skinState = this.isCanOperationTeam() ? undefined : 'later';
    this.__selectedHandler();
  }

  /** Whether the chosen boss can be passed without a fight. */
  protected updateMod(): boolean {
    const { sweep, tries } = this.dungeon;
    const grade = sweep?.vip() ?? 0;
    const lacksVip = !!sweep && App.vip.vipInfo.vipGrade < grade;
    showPart(this.vipLab, lacksVip);
    this.vipLab.text = Language.getString('campaign78', grade);
    return (
      !!sweep && !lacksVip && tries.left() > 0 && this.isCanOperationTeam() && sweep.may(this.selectedIndex)
    );
  }

  /** A full team sets off by itself, when its captain wants that. */
  protected __selectedHandler(): void {
    this.stopAuto();
    const { dungeon, challengeBtn } = this;
    const usual = Language.getString('213');
    challengeBtn.label = usual;
    const own = dungeon.own();
    const isFull = membersOf(own).length >= dungeon.size();
    if (!isFull) this.mayStart = true;
    if (!own) this.isLeaving = false;
    const isWanted = this.fullCheck.visible && this.fullCheck.selected && this.triesLeft > 0;
    if (!isFull || !isWanted || !this.mayStart || this.isLeaving) return;
    const tick = (seconds: number) => {
      challengeBtn.label = `${usual} ${Language.getString('public067', Language.getString('public029', seconds))}`;
    };
    this.stopAuto = countdown(this, App.clock.serverSecond + AUTO, tick, () => {
      challengeBtn.label = usual;
      this.mayStart = false;
      this.__challengeHandler();
    });
  }

  // What the buttons do

  /** Founds a team for the chosen boss. */
  protected __creatHandler(): void {
    const { boss, dungeon } = this;
    if (!this.isCanOperationTeam(true) || !boss) return;
    const mayFound = passes(
      gate(() => this.triesLeft > 0, 'campaign62'),
      gate(() => !dungeon.own(), 'campaign23'),
    );
    if (mayFound) sendOnce(this.creatBtn, () => dungeon.found(boss.mapId), dungeon.events);
  }

  /** Fights without a team. */
  protected __startHandler(): void {
    if (!this.isCanOperationTeam(true) || !App.scene.isCanSwitc()) return;
    const start = () => withBagRoom(StaticData.CHECK_BAG_SIZE, () => this.enterMap());
    if (this.triesLeft > 0) start();
    else withTry(this, this.dungeon.tries, start, start);
  }

  /** Sets off with the team. One that isn't full asks first. */
  protected __challengeHandler(): void {
    const own = this.dungeon.own();
    if (!own) msgTip(Language.getString('campaign34'));
    else if (!own.captain) msgTip(Language.getString('campaign48'));
    else if (membersOf(own).length < this.dungeon.size())
      Alert.show2({ text: Language.getString('campaign22'), confirmCall: () => this.enterMap() });
    else withBagRoom(StaticData.CHECK_BAG_SIZE, () => this.enterMap());
  }

  protected enterMap(): void {
    const mapId = this.dungeon.own()?.mapId ?? this.boss?.mapId;
    if (mapId) this.dungeon.enter(mapId);
  }
}
