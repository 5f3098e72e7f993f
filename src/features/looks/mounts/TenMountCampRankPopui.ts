/*
 * Shows the damage ranking of the camp, the player's own rank and damage, and the camp's master
 * with a chest. On opening it draws what App already holds and then asks for the ranking anew;
 * answers come back as events and run through the same two drawing methods. The chest's dot and
 * the state in which its box opens both hang on mayOpen.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankListVO } from '#core/ranks/records';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, type Label, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import type { RankPlace } from '#widgets/goals/RankRow';
import { CAMP_BOX } from './protocol.ts';

const TYPE = RankType.TEN_WAR_RIDE_DAMAGE_RANK;
/**
 * Stands in when the configured number is missing, zero or no number at all.
 */
const PLACES = 20;

/** Who has done most harm in the camp, and its master: the strongest rider, for whom a chest stands there. */
export class TenMountCampRankPopui extends PopUI {
  declare rankList: List;
  declare myRankTxt: Label;
  declare myDemageTxt: Label;
  declare masterLab: Label;
  declare boxBtn: Button;
  /**
   * Bound to the list once; later updates replace its contents, not the collection.
   */
  private readonly rows = new ArrayCollection<RankPlace>([]);

  override initView(): void {
    this.rankList.dataProvider = this.rows;
  }

  override initEvent(): void {
    // The box opens for everybody; mayOpen is read at the tap and handed over as 1 or 0.
    this.onTap(this.boxBtn, () => GObj.create(BoxFrame).show(CAMP_BOX, Number(this.mayOpen), 1, 1));
    this.listen(GEvent.TENMOUNT_CAMP_INFO, this.showMaster);
    this.listen(GEvent.RANK_UPDATE_DATA, (rank: RankListVO) => {
      // Other rankings come with the same event and would otherwise overwrite these rows.
      if (rank.type === TYPE) this.updateView(rank);
    });
  }

  override initData(): void {
    this.showMaster();
    this.updateView(App.rank.getData(TYPE));
    // The fight goes on: what is known is old.
    RankMsgProxy.getRankList(TYPE);
  }

  /** The master's chest, once a day. */
  private get mayOpen(): boolean {
    const { masterId, masterAward } = App.skinManager.tenMountCampinfo;
    // Ids are compared as text, so that 900 and '900' are the same player.
    return !masterAward && String(masterId) === String(App.playerVo.uid);
  }

  private showMaster(): void {
    const { name } = App.skinManager.tenMountCampinfo.masterMsg;
    this.masterLab.text = Language.getString('looks_camp_master', name || Language.getString('rank10'));
    showDot(this.boxBtn, this.mayOpen);
  }

  private updateView(rank?: RankListVO): void {
    const { list = [], order, score = 0 } = rank ?? {};
    // The number of rows comes from here and not from the list. With 20 places and 3 ranked
    // players, rows 4 to 20 are vacant; entries beyond the last place are dropped. Places are
    // counted by position, so the list has to come in order of rank.
    const places =
      Math.trunc(Number(TemplateManager.getConfigValue(ConfigConst.TEN_WAR_RIDE_MAX_RANK))) || PLACES;
    this.rows.replaceAll(
      Array.from({ length: places }, (_, index) => {
        const player = list[index];
        return { place: index + 1, player, value: player && NumberUtil.goodsCount(player.score) };
      }),
    );
    // An order of 0 counts as no rank, just like a missing one.
    this.myRankTxt.text = Language.getString('rank0', order || Language.getString('public042'));
    // Once it is known that the player has done nothing, nothing is said of it.
    this.myDemageTxt.text =
      rank && score <= 0 ? '' : Language.getString('rank48', NumberUtil.goodsCount(score));
  }
}
