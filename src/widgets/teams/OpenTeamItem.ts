/*
 * Draws one row for a team that can be joined: its name, its power and how many members it has.
 * The row decides nothing itself; a tap runs the `join` of its entry, and TeamPanel checks there
 * whether the player may.
 */
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { OpenTeam } from './teams.ts';

export interface OpenTeamEntry {
  team: OpenTeam;
  size: number;
  join: () => void;
}

/** A team that looks for members. */
export class OpenTeamItem extends BaseItemRenderer<OpenTeamEntry> {
  declare nameLab: Label;
  declare powerLab: Label;
  declare countLab: Label;
  declare invitateBtn: Button;

  override initEvent(): void {
    // Reads `data` at the time of the tap, so a row that has since been given another entry joins
    // that one.
    this.invitateBtn.addEventListener(Events.TOUCH_TAP, () => this.data?.join());
  }

  protected override draw({ team, size }: OpenTeamEntry): void {
    this.nameLab.text = team.name;
    this.powerLab.text = Language.getString('public018', NumberUtil.goodsCount(team.cap));
    this.countLab.text = Language.getString('team2', team.num, size);
  }
}
