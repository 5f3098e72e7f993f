/*
 * Shows one mine of a floor with its holder and offers either to attack it or, if it is the
 * player's own, to give it up or protect it. draw stores which mine is meant, and updateView fills
 * everything from the current records in App.dragon, again after each of the MINE_EVENTS. On the
 * way it leaves the record in lookKuangInfo, where DragonHMinePopUI picks it up when attackHandler
 * opens that popup.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button, Image, Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { DragonKVo, type DragonMineVo } from '../protocol.ts';
import { MINE_EVENTS } from '../redPoints.ts';
import { holdingTime } from '../rules.ts';
import { attackMine, isCrushed } from './attack.ts';
import { buyAttack } from './buyAttack.ts';
import { DragonHMinePopUI } from './DragonHMinePopUI.ts';
import { giveUpMine, protectMine } from './ownMine.ts';
import { VeinPopUI } from './VeinPopUI.ts';

/**
 * The slot written by updateView and read by DragonHMinePopUI; change the index in both or in
 * neither.
 */
const LOOKED_AT = 4;
const FULL = 100;
/** Whoever has the plainest protection is attacked without further choice. */
const PLAIN = 1;

/** A mine: what it brings, who holds it, and the way to take it. */
export class DragonKInfoPopUi extends VeinPopUI {
  declare headIcon: HeadCell;
  declare userLabel: Label;
  declare fnameLabel: Label;
  declare markImg: Image;
  declare attackBtn: Button;
  declare giveUpBtn: Button;
  declare protectedBtn: Button;
  /**
   * The tid 0 marks that no mine has been given yet, and updateView does nothing while it stands.
   */
  private currTemp: UpgradeTemp = { tid: 0 };
  private stepIndex = 1;
  private ktype = 1;
  private mineInfo: DragonMineVo = App.dragon.dragonMineInfo();
  private kInfo: DragonKVo | undefined;
  private ownerTime = 0;
  private buyc = 0;

  protected override draw(template?: UpgradeTemp, floorIndex = 0): void {
    if (!template) return;
    // The caller counts floors from 0 but the records count from 1: floorIndex 2 is looked up as
    // floor 3.
    Object.assign(this, { currTemp: template, stepIndex: floorIndex + 1 });
    this.ktype = UpgradeTemplate.getGradeByTid(template.tid);
    this.updateView();
  }

  override initEvent(): void {
    this.onTap(this.attackBtn, this.attackHandler);
    this.onTap(this.giveUpBtn, this.__giveUpChangeHandler);
    this.onTap(this.protectedBtn, this.__protectedChangeHandler);
    this.listen(GEvent.DRAGON_CRAFT_CLOSE_POPUI, this.dispose);
    this.listen(MINE_EVENTS, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { currTemp, stepIndex: floor, ktype: index } = this;
    // Both the finished view and a template are needed. With this check draw, initData and the
    // events may call in whatever order they come.
    if (!this.initFinish || !currTemp.tid) return;
    const { dragon } = App;
    const record = dragon.stepAllInfo[floor]?.[index];
    this.mineInfo = dragon.dragonMineInfo();
    this.buyc = dragon.buyc;
    // Both ids are compared as strings, so a number and a string with the same digits still match.
    const isOwn = !!record?.userid && String(record.userid) === String(App.playerVo.uid);
    // For the player's own mine the details come from his own mine information, not from the
    // record of the floor.
    this.kInfo = isOwn ? this.mineInfo : record;
    // A mine without a record gets an empty one with floor and index, since DragonHMinePopUI would
    // otherwise fall back to floor 1, index 1.
    dragon.lookKuangInfo[LOOKED_AT] = record ?? Object.assign(new DragonKVo(), { floor, index });
    this.showVein(currTemp, floor);
    this.showHolder(this.kInfo?.userid ? this.kInfo : undefined);
    this.showFamily(dragon.stepInfo[floor]);
    // A matching record alone is not enough for the owner's buttons: holdsMine has to agree.
    this.updateButtons(isOwn && dragon.holdsMine);
  }

  private showHolder(holder: DragonKVo | undefined): void {
    // Without a holder the bar is full and the label reads 100; a holder with hp 0 gets an empty
    // bar and no number.
    const { fname = '', ptype = 0, hp = FULL, owntime = 0 } = holder ?? {};
    this.headIcon.showPlayer(holder);
    this.userLabel.text = holder?.name ?? Language.getString('rank10');
    this.fnameLabel.text = fname ? Language.getString('dragoncraft24', fname) : '';
    this.hpLabel.text = hp ? String(hp) : '';
    this.proBar.value = hp;
    showPart(this.capGroup, !!holder);
    this.showPower(holder?.cap ?? 0);
    this.showProtection(ptype);
    this.markImg.source = ptype ? IconManager.getProtcedIcon(ptype) : null;
    // Zero means that no holding runs. It is kept as zero, and the countdown is neither started
    // nor shown.
    this.ownerTime = owntime && owntime + holdingTime();
    if (owntime) this.timeLabel.countTo(this.ownerTime, { left: 'dragoncraft20', over: 'dragoncraft01' });
    showPart(this.timeLabel, !!owntime);
  }

  private updateButtons(isOwn: boolean): void {
    const { kInfo } = this;
    // The test for a fid comes first so that two players without a family do not count as
    // relatives through equal empty ids.
    const isKin = !!kInfo?.state && !!kInfo.fid && kInfo.fid === App.family.info.familyId;
    showPart(this.giveUpBtn, isOwn);
    showPart(this.protectedBtn, isOwn);
    showPart(this.attackBtn, !isOwn && !isKin);
    // The family figures are hidden only for a relative's mine; the player's own mine keeps them
    // although its family matches too.
    for (const label of [this.fcLabel, this.fpLabel]) label.visible = isOwn || !isKin;
    const isCertain = !!kInfo?.userid && isCrushed(kInfo);
    this.attackBtn.label = Language.getString(isCertain ? 'dragoncraft31' : 'dragoncraft30');
    // A mine without a holder counts as power 0, so the strength condition is then met by any
    // totalCap from 0 up.
    showDot(this.attackBtn, App.dragon.checkAutoDragon() && (kInfo?.cap ?? 0) <= App.player.totalCap);
  }

  /**
   * The order decides: first whether the scene may be switched, then whether buyc is used up, and
   * only then how to attack. With a mine of his own the player has to choose in DragonHMinePopUI
   * unless the holder's ptype is 1. An unheld mine has no ptype and so leads to that choice as
   * well.
   */
  private attackHandler(): void {
    if (!App.scene.isCanSwitc()) return;
    const { kInfo: holder, stepIndex: floor, ktype: index } = this;
    if (this.buyc <= 0) {
      buyAttack(this);
      msgTip(Language.getString('dragoncraft42'));
    } else if (App.dragon.holdsMine && holder?.ptype !== PLAIN) {
      App.ui.popup(UIConst.DRAGON_CRAFT, DragonHMinePopUI);
      msgTip(Language.getString('dragoncraft64'));
    } else attackMine(this, { floor, index, holder });
  }

  /**
   * The popup closes through the callback handed to giveUpMine, not at the tap itself.
   */
  private __giveUpChangeHandler(): void {
    giveUpMine(this.currTemp, () => this.dispose());
  }

  private __protectedChangeHandler(): void {
    protectMine(this.currTemp);
  }
}
