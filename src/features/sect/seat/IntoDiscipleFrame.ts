/*
 * Lists the members who are chosen or can be, and how many more choices are left. Opening it
 * collects the candidates from the shared member list, while MARTIALT_LIST only sorts the rows it
 * already has and updates the number.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { SectMember } from '../state/protocol.ts';
import { eliteLimit } from '../state/rules.ts';
import { byChoice, candidatesOf } from './candidates.ts';
import './parts.ts';

/** The disciples whom the head of the sect has chosen, and could choose. */
export class IntoDiscipleFrame extends PopUI {
  declare memberList: List;
  declare leftLab: Label;
  private readonly rows = new ArrayCollection<SectMember>();

  override initView(): void {
    this.memberList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen(GEvent.MARTIALT_LIST, this.sort);
  }

  override initData(): void {
    const { memberList, elite, dumap } = App.martialArt.memberList;
    this.rows.replaceAll(candidatesOf(memberList, elite, dumap));
    this.sort();
  }

  private sort(): void {
    const { elite } = App.martialArt.memberList;
    // Sorting works in place, so a copy is sorted and then handed to the collection as its new
    // content.
    this.rows.replaceAll([...this.rows.source].sort(byChoice(elite)));
    // What is left is the limit less those already chosen: with 5 and 3 it is 2.
    this.leftLab.textFlow = Language.getFlow('martialart61', eliteLimit() - elite.length);
  }
}
