import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { TextKey } from '#core/text/TextTable';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { OpenTeam } from '../state/records/teams.ts';

export interface Invitation {
  team: OpenTeam;
  /** Where it fights, unless the page around it says so. */
  place?: TextKey;
  /** Members of a full one. */
  size: number;
  /** The player can join it now. */
  isOpen: boolean;
  accept: () => void;
  refuse: () => void;
}

/** A team that has invited the player. */
export class FunnyCopyInviteInfoItem extends BaseItemRenderer<Invitation> {
  declare nameLab: Label;
  declare powerLab: Label;
  declare countLab: Label;
  declare acceptBtn: Button;
  declare refuseBtn: Button;

  override initEvent(): void {
    this.acceptBtn.addEventListener(Events.TOUCH_TAP, () => this.data?.accept());
    this.refuseBtn.addEventListener(Events.TOUCH_TAP, () => this.data?.refuse());
  }

  protected override draw({ team, place, size, isOpen }: Invitation): void {
    this.nameLab.text = place ? `${team.name} · ${Language.getString(place)}` : team.name;
    this.powerLab.text = Language.getString('public018', NumberUtil.goodsCount(team.cap));
    this.countLab.text = Language.getString('public022', team.num, size);
    showDot(this.acceptBtn, isOpen);
  }
}
