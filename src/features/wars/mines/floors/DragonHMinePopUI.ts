/*
 * Sets the player's own mine beside the one last looked at and starts one of two kinds of attack
 * on the latter. initData reads both mines from App.dragon and has showSide fill two matching sets
 * of controls; it runs again whenever mine information arrives. The target comes from a slot of
 * lookKuangInfo that DragonKInfoPopUi fills before it opens this popup, and both buttons end in
 * attack, which closes the popup and passes the target to attackMine.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image, type Label, type ProgressBar } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { Attack, type DragonKVo } from '../protocol.ts';
import { holdingTime, mineTemplate } from '../rules.ts';
import { attackMine } from './attack.ts';
import { type MineReward, showRewards } from './MineReward.ts';

/**
 * The index in lookKuangInfo under which DragonKInfoPopUi leaves the target; its constant of the
 * same name has to agree with this one.
 */
const LOOKED_AT = 4;
const FULL = 100;

/** The parts of one side. */
interface Side {
  name: Label;
  qua: Image;
  hp: Label;
  bar: ProgressBar;
  family: Label;
  profit: Label;
  time: TimeLabel;
  rewards: readonly MineReward[];
}

/** Somebody with a mine of his own goes for another one: he changes places, or carries off what is there. */
export class DragonHMinePopUI extends PopUI {
  declare nameLabel: Label;
  declare quaImg: Image;
  declare hpLabel: Label;
  declare proBar: ProgressBar;
  declare fcLabel: Label;
  declare fpLabel: Label;
  declare longLabel: Label;
  declare timeLabel: TimeLabel;
  declare nnameLabel: Label;
  declare nquaImg: Image;
  declare nhpLabel: Label;
  declare nproBar: ProgressBar;
  declare nfcLabel: Label;
  declare nfpLabel: Label;
  declare nlongLabel: Label;
  declare ntimeLabel: TimeLabel;
  declare reward1: MineReward;
  declare reward2: MineReward;
  declare reward3: MineReward;
  declare nreward1: MineReward;
  declare nreward2: MineReward;
  declare nreward3: MineReward;
  declare okBtn: Button;
  declare cancelBtn: Button;
  private atkType: number = Attack.MOVE;
  private oldKInfo: DragonKVo = App.dragon.dragonMineInfo();
  private oldTemp: UpgradeTemp | undefined;
  private kInfo: DragonKVo | undefined;
  private stepIndex = 1;
  private ktype = 1;
  private newTemp: UpgradeTemp | undefined;
  private _iconArr: readonly MineReward[] = [];
  private _iconNewArr: readonly MineReward[] = [];

  /**
   * The rows are gathered here because the reward controls are declared fields that have no value
   * when the field initialisers run.
   */
  override initView(): void {
    this._iconArr = [this.reward1, this.reward2, this.reward3];
    this._iconNewArr = [this.nreward1, this.nreward2, this.nreward3];
  }

  override initEvent(): void {
    this.okBtn.addEventListener(Events.TOUCH_TAP, () => this.attack(Attack.MOVE));
    // Despite its name this button does not cancel: it starts a raid, while okBtn starts a move.
    this.cancelBtn.addEventListener(Events.TOUCH_TAP, () => this.attack(Attack.RAID));
    this.listen(GEvent.DRAGON_CRAFT_MINE_INFO, this.initData);
  }

  override initData(): void {
    const { dragon } = App;
    this.oldKInfo = dragon.dragonMineInfo();
    this.oldTemp = mineTemplate(this.oldKInfo.floor, this.oldKInfo.index);
    this.kInfo = dragon.lookKuangInfo[LOOKED_AT];
    // Both a missing record and a zero fall back to 1, so a template is looked up for floor 1,
    // index 1 at the least.
    this.stepIndex = this.kInfo?.floor || 1;
    this.ktype = this.kInfo?.index || 1;
    this.newTemp = mineTemplate(this.stepIndex, this.ktype);
    this.showSide(this.oldTemp, this.oldKInfo, {
      name: this.nameLabel,
      qua: this.quaImg,
      hp: this.hpLabel,
      bar: this.proBar,
      family: this.fcLabel,
      profit: this.fpLabel,
      time: this.timeLabel,
      rewards: this._iconArr,
    });
    // A record without a userid stands for a mine that nobody holds. It still supplies floor and
    // index above, but its other values are withheld so that showSide uses its defaults.
    this.showSide(this.newTemp, this.kInfo?.userid ? this.kInfo : undefined, {
      name: this.nnameLabel,
      qua: this.nquaImg,
      hp: this.nhpLabel,
      bar: this.nproBar,
      family: this.nfcLabel,
      profit: this.nfpLabel,
      time: this.ntimeLabel,
      rewards: this._iconNewArr,
    });
  }

  private showSide(template: UpgradeTemp | undefined, mine: DragonKVo | undefined, side: Side): void {
    const { qua = 1, name = '' } = template ?? {};
    // Defaults replace only undefined values: without a mine the bar stands at 100, while a holder
    // with hp 0 is shown with 0.
    const { hp = FULL, fcount = 0, fprofit = 0, owntime = 0 } = mine ?? {};
    side.name.text = name;
    side.name.textColor = GoodsQuality.getColorByQuality(qua);
    side.qua.source = IconManager.getQuaIcon(qua);
    side.hp.text = Language.getString('public022', hp, FULL);
    side.bar.value = hp;
    side.family.textFlow = Language.getFlow('dragoncraft18', fcount);
    // The profit is kept in tenths, so 25 is shown as 2.5.
    side.profit.textFlow = Language.getFlow('dragoncraft19', fprofit / 10);
    showRewards(side.rewards, qua, false);
    // A zero owntime stays zero instead of becoming holdingTime() alone, which would look like a
    // real end.
    const end = owntime && owntime + holdingTime();
    side.time.countTo(end, { left: 'dragoncraft20', over: 'dragoncraft01' });
  }

  private attack(kind: number): void {
    this.atkType = kind;
    // The target is taken into locals before the popup is disposed of, so nothing that dispose
    // does to the fields can change what is attacked.
    const { stepIndex: floor, ktype: index, kInfo: holder, atkType } = this;
    this.dispose();
    attackMine(this, { floor, index, holder }, atkType);
  }
}
