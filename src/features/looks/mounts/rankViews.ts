import { App } from '#core/App';
import type { GreatLook } from '#core/growth/Look';
import { modelOf } from '#core/growth/Look';
import { keepNew } from '#core/ranks/askRank';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { FirstPlace } from '#widgets/goals/FirstPlace';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import { ImmortalMsgProxy } from '../../companions/core/ImmortalMsgProxy.ts';
import { nineImmortals, tenMounts } from '../core/greatLooks.ts';
import type { LookOwner } from '../core/greatState.ts';
import './NineRankItemRenderer.ts';
import type { RankedOwner } from './NineRankItemRenderer.ts';
import { canWorship, isOwn, WORSHIP_EVENTS, worship } from './worship.ts';

/** The places that are always there, and the most that are shown. */
const [LEAST, MOST] = [3, 20];

/** Who owns the great looks of a line: for the chosen one its first owner in full dress, and those behind him. */
abstract class NineImmortalsRankView extends BaseUI {
  declare itemList: LookLineup;
  declare firstPlace: FirstPlace;
  declare rankList: List;
  protected abstract readonly look: GreatLook;
  protected abstract readonly rank: string;
  private readonly places = new ArrayCollection<RankedOwner>([]);
  private chosen: LookRecord | undefined;

  override initView(): void {
    this.rankList.dataProvider = this.places;
  }

  override initEvent(): void {
    // The cards have dots of their own. They draw the rest with them.
    this.listen(WORSHIP_EVENTS, () => this.itemList.update());
  }

  override initData(): void {
    const { look, rank } = this;
    // The first place stands in the scene by itself.
    setScene(this, { name: '', note: '', value: '', figure: {} });
    const ask = () => ImmortalMsgProxy.getNineRankArgs(rank);
    ask();
    keepNew(this, ask);
    this.itemList.follow({
      look,
      growth: look.raise,
      listed: () =>
        (App.imm.getImmInfoByType(look.type)?.upList[look.step] ?? []).filter(({ temp }) => !temp.hide),
      show: (record) => {
        this.chosen = record;
        this.updateView();
      },
      card: ({ temp }) => ({
        grade: '',
        locked: false,
        worn: false,
        dot: RedPointUtils.checkOneRankRedPoint(temp),
      }),
    });
  }

  private updateView(): void {
    const { look, chosen } = this;
    if (!chosen) return;
    const { subType: part, temp } = chosen;
    const owners = App.skinManager.rankDic(look.master)[part];
    const first = owners?.[0];
    this.updateRankData(part, owners);
    this.firstPlace.show({
      player: first && this.dressed(first, modelOf(look, temp, StaticData.SEX_BOY)),
      value: first && Language.getString('rank30', NumberUtil.goodsCount(first.score)),
      title: first?.apid,
      note: Language.getString('looks_worships_left', App.skinManager.wc(look.master)),
      companion: this.updateAttendantAvatar(modelOf(look, temp, StaticData.SEX_BOY)),
      worship: first && !isOwn(first) ? () => worship(this, look, part, first) : undefined,
    });
    if (first)
      this.firstPlace.worshipBtn.skinState = canWorship(look.master, part, first) ? undefined : 'later';
  }

  /** The places behind the first. Some are there even while nobody holds them. */
  private updateRankData(part: number, owners: readonly LookOwner[] | undefined): void {
    const count = owners ? Math.min(Math.max(owners.length, LEAST), MOST) : 1;
    const behind = Array.from({ length: count - 1 }, (_, index) => index + 2);
    this.places.replaceAll(
      behind.map((place) => ({ place, rankVo: owners?.[place - 1], look: this.look, part })),
    );
  }

  /** The owner as he shows himself with the look. */
  protected abstract dressed(owner: LookOwner, model: string): LookOwner;

  /** What stands beside him. */
  protected updateAttendantAvatar(_model: string): { figure: Record<string, string> } | undefined {
    return undefined;
  }
}

export class ImmortalRankView extends NineImmortalsRankView {
  protected override readonly look = nineImmortals;
  protected override readonly rank = RankType.nine_super_weap_rank;

  protected override dressed(owner: LookOwner, model: string): LookOwner {
    // Models of owners are told without a sex.
    return { ...owner, w: model.slice(0, -1) };
  }
}

export class MountRankView extends NineImmortalsRankView {
  protected override readonly look = tenMounts;
  protected override readonly rank = RankType.ten_war_ride_rank;

  /** His hands are free for the reins. */
  protected override dressed(owner: LookOwner): LookOwner {
    return { ...owner, w: '' };
  }

  protected override updateAttendantAvatar(model: string) {
    return { figure: { [AvatarConsts.PART_MOUNT]: model } };
  }
}
