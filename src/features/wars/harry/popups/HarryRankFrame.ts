/*
 * Shows how the last war ended, on one page for the sects and one for the fighters. Each page
 * binds its list to a collection once, in initView; initData then asks for the ranking, and the
 * answer replaces the collection's contents. The rows draw themselves from a HarryPlace. The
 * reigning sect comes from App.harry instead, so its label has its own way of being refreshed.
 */
import { App } from '#core/App';
import { toChars } from '#core/globals';
import { askRank } from '#core/ranks/askRank';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Image, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { BaseUI } from '#widgets/base/BaseUI';
import { PageArea } from '#widgets/base/PageArea';
import { showPart } from '#widgets/dialogs/showPart';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';
import { emblemOf, sectName } from '../sects.ts';
import type { HarryPlace } from './HarryJoinFrame.ts';

/** The three sects, under the names of their best fighters. */
export class HarryMartialArtView extends BaseUI {
  declare guardLab: Label;
  declare rankList: List;
  private readonly sects = new ArrayCollection<HarryPlace>();

  override initView(): void {
    this.rankList.dataProvider = this.sects;
  }

  override initEvent(): void {
    // Refreshes the label alone. The ranking is asked for again only when initData runs.
    this.listen(GEvent.HARRY_INFO_UPDATE, this.showWinner);
  }

  override initData(): void {
    // Uses what App.harry already holds, so the label doesn't wait for the ranking's answer.
    this.showWinner();
    askRank(this, RankType.harry_fscore, (rank) => this.sects.replaceAll(rank?.list ?? []), { age: 0 });
  }

  private showWinner(): void {
    this.guardLab.text = Language.getString('harry1', sectName(App.harry.harryVo.winner.fid));
  }
}

export class HarryMartialArtItem extends BaseItemRenderer<HarryPlace> {
  declare emblemImg: Image;
  declare sectLab: Label;
  declare nameLab: Label;
  declare scoreLab: Label;
  declare winImg: Image;

  protected override draw({ fid, name, score, p1 }: HarryPlace): void {
    this.emblemImg.source = emblemOf(fid);
    this.sectLab.text = sectName(fid);
    this.nameLab.text = name;
    this.scoreLab.text = toChars(score);
    // An absent p1 and a p1 of 0 both hide the mark.
    showPart(this.winImg, !!p1);
  }
}

/** Everybody who has fought. */
export class HarryOneView extends BaseUI {
  declare rankList: List;
  private readonly places = new ArrayCollection<HarryPlace>();

  override initView(): void {
    this.rankList.dataProvider = this.places;
  }

  override initData(): void {
    // Asks for the same ranking as HarryJoinOneView, but leaves the player's own score and order
    // unread.
    askRank(this, RankType.harry_uscore, (rank) => this.places.replaceAll(rank?.list ?? []), { age: 0 });
  }
}

export class HarryOneItem extends RankRow<HarryPlace> {
  protected override readonly nameRoom = 230;

  protected override lookOf({ rank, fid, score, ...player }: HarryPlace): RankPlace {
    // Gives no box, so unlike HarryJoinOneItem these rows offer no preview of goods.
    return { place: rank, player, value: `${sectName(fid)}  ${score}` };
  }
}

/** How the last war has ended, for the sects and for everybody. */
export class HarryRankFrame extends PageArea {
  protected override readonly pages = [{ view: HarryMartialArtView }, { view: HarryOneView }];

  constructor() {
    super('HarryRankFrame');
    this.horizontalCenter = this.verticalCenter = 0;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
  }
}
