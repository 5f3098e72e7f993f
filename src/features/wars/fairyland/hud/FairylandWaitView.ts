/*
 * Gathers the players of a coming match into two lists and shows the seconds that are left.
 * preData adds one player at a time, and updateTime takes the seconds from outside; nothing here
 * counts down. Either may come before the skin is ready: the collections exist from the start and
 * initView ties them to the lists, while the seconds wait in a field that initData shows later.
 */
import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import type { RoleRecord } from '#scene/battle/records';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';
import { Kind } from '../rules.ts';

/**
 * Language keys for the name of the match. For a kind that isn't here updateTime falls back to
 * that of a battle.
 */
const NAMES: Record<number, 'fairysland24' | 'fairysland25' | 'demonsinvade28'> = {
  [Kind.BATTLE]: 'fairysland24',
  [Kind.FLASH]: 'fairysland25',
  [Kind.INVASION]: 'demonsinvade28',
};

/** Who has come on both sides, until the fight begins. */
export class FairylandWaitView extends BaseUI {
  declare redList: List;
  declare blueList: List;
  declare timeLab: Label;
  private readonly red = new ArrayCollection<RoleRecord>();
  private readonly blue = new ArrayCollection<RoleRecord>();
  private seconds = 0;

  constructor() {
    super('FairylandWaitView');
    this.horizontalCenter = this.verticalCenter = 0;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initView(): void {
    this.redList.dataProvider = this.red;
    this.blueList.dataProvider = this.blue;
  }

  override initData(): void {
    this.updateTime(this.seconds);
  }

  /** Somebody has come. */
  override preData(role?: RoleRecord): void {
    // Camp 1 goes to red, any other value to blue. A call without a role adds nobody.
    if (role) (role.camp === 1 ? this.red : this.blue).addItem(role);
  }

  updateTime(seconds: number): void {
    // Stored before the check below, or a time told too early would be lost. Anything below 0
    // counts as 0.
    this.seconds = Math.max(0, seconds);
    if (!this.initFinish) return;
    const kind = Language.getString(NAMES[App.fairyland.myType] ?? 'fairysland24');
    this.timeLab.text = Language.getString('fairysland20', kind, this.seconds);
  }
}

export class FairylandWaitItem extends BaseItemRenderer<RoleRecord> {
  declare headCell: HeadCell;
  declare ownImg: DisplayObject;

  protected override draw({ sex, head, uid }: RoleRecord): void {
    this.headCell.setHeadData(Number(head) || 0, 0, sex || 0);
    // Compared as text, so that 7 and '7' are the same player.
    this.ownImg.visible = String(uid) === String(App.playerVo.uid);
  }
}
