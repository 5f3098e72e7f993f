import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { RankedPlayer } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import { showPart } from '../dialogs/showPart.ts';
import { SMALLEST_NAME } from '../look/index.ts';

/** A place of a ranking. */
export interface RankPlace {
  place: number;
  /** Whoever holds it; nobody while it is vacant. */
  player?: RankedPlayer;
  /** What counts, in words. */
  value?: string;
  /** What the place asks for, said while it is vacant. */
  need?: string;
  /** What the place brings. */
  goods?: readonly GoodsInfo[];
  /** Opens a box with it instead. */
  box?: () => void;
}

const MEDALS = 3;
/** For the name, beside three goods, a box, or alone. */
const ROOM = { goods: 142, box: 270, alone: 330 };

/** A place, who holds it and with what, and what it brings. What it shows of other records says `lookOf`. */
export class RankRow<T = RankPlace> extends BaseItemRenderer<T | undefined> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare nameLab: Label;
  declare valueLab: Label;
  declare goodsList: List | undefined;
  declare boxBtn: Button | undefined;
  /** For the name, where the skin has another one than usual. */
  protected readonly nameRoom: number | undefined;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override initEvent(): void {
    this.boxBtn?.addEventListener(Events.TOUCH_TAP, () => this.data && this.lookOf(this.data).box?.());
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }

  protected lookOf(record: T): RankPlace {
    return record as RankPlace;
  }

  /** The picture of one of the first three places. */
  protected medalOf(place: number): string {
    return `core_json.core_rank_${place}_png`;
  }

  protected override draw(data: T): void {
    const { place, player, value = '', need = '', goods = [], box } = this.lookOf(data);
    const medal = place <= MEDALS ? this.medalOf(place) : null;
    this.rankImg.source = medal;
    this.rankLab.text = medal ? '' : String(place);
    const isOwn = !!player?.uid && String(player.uid) === String(App.playerVo.uid);
    this.skinState = isOwn ? 'own' : player ? undefined : 'vacant';
    this.nameLab.text = player ? Language.getString('public020', player.name) : Language.getString('rank10');
    this.valueLab.text = player ? value : need;
    const room = ROOM[goods.length ? 'goods' : box ? 'box' : 'alone'];
    shrinkToFit(this.nameLab, this.nameRoom ?? room, SMALLEST_NAME);
    if (this.boxBtn) showPart(this.boxBtn, !!box);
    if (this.goodsList) this.goodsList.dataProvider = new ArrayCollection([...goods]);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameLab, player?.blueInfo);
  }
}
