/*
 * Shows the players of one camp, picked out of the common ranking of the camp war, and draws a row
 * for each. The popup keeps the chosen camp and fills its list anew when ranking data arrives. A
 * row takes its place from its position in that filtered list.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type Image, type Label, type List, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import { showPlace } from '#widgets/goals/showPlace';
import { Camp, campOf, type IcePlayer } from './rules.ts';

/** Who fights for a camp: 0 opens the red one, 1 the blue one. */
export class DemonsIPvpRankPopUi extends PopUI {
  declare titleLab: Label;
  declare rankList: List;
  private readonly members = new ArrayCollection<IcePlayer>();
  private camp: number = Camp.RED;

  protected override draw(camp?: unknown): void {
    // Only the number 1 opens the blue camp; anything else, also nothing at all, opens the red
    // one.
    this.camp = camp === 1 ? Camp.BLUE : Camp.RED;
    const title = Language.getString(this.camp === Camp.RED ? 'demonsinvade_t1' : 'demonsinvade_t2');
    this.titleLab.textFlow = parseMarkup(title);
    const { list = [] } = App.rank.getData(RankType.ICE_FIRE_PERSON_RANK) ?? {};
    // The camp follows from the place in the whole ranking, counted from 1, so the index has to be
    // taken before the list is narrowed. Without data the list is empty.
    this.members.replaceAll(list.filter((_, index) => campOf(index + 1) === this.camp) as IcePlayer[]);
  }

  override initView(): void {
    this.rankList.dataProvider = this.members;
  }

  override initEvent(): void {
    this.listen(GEvent.RANK_UPDATE_DATA, this.redraw);
  }
}

export class DemonsIPvpRankItem extends BaseItemRenderer<IcePlayer | undefined> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare headCell: HeadCell;
  declare nameTxt: Label;
  declare mnameTxt: Label;
  declare capTxt: Label;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameTxt);
  }

  override initEvent(): void {
    this.headCell.addEventListener(Events.TOUCH_TAP, () => {
      // The data is read at the tap, so the row opens whoever it shows by then. Without a uid
      // nothing opens.
      const { uid = 0, name = '', sex = 1 } = this.data ?? {};
      if (uid) App.rank.showPlayerDetailsInfo({ uid: Number(uid), name, sex });
    });
  }

  /**
   * The counterpart of `initView`: what was set up on the name label is given back here.
   */
  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameTxt);
  }

  protected override draw({ head = 0, sex, hfrm, name, familyname, cap = 0, blueInfo }: IcePlayer): void {
    // This is the place within the camp, not the one in the whole ranking.
    showPlace(this, this.itemIndex + 1);
    // Without a head the cell gets no player; a frame of 0 or none becomes 1.
    this.headCell.showPlayer(head > 0 ? { head, sex, hfrm: hfrm || 1 } : undefined);
    this.nameTxt.text = Language.getString('public020', name || Language.getString('rank10'));
    this.mnameTxt.text = Language.getString('sword23', familyname || '–');
    this.capTxt.text = Language.getString('public018', cap);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameTxt, blueInfo);
  }
}
