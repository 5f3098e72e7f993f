/*
 * Draws the two kinds of rows on the senior screen: a boss with its remaining life, and one of its
 * spoils. Both classes are registered by name when the module loads, which is why `SeniorVipView`
 * imports it for that effect alone as well as for a type.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, type ProgressBar, registerPart } from '#engine';
import { lifeOf } from '#scene/dungeon/kin';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { shrinkToStrip } from '#widgets/base/shrinkToFit';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';
import { SMALLEST_NAME } from '#widgets/look/index';
import type { SeniorBoss } from '../MonsterCampManager.ts';
import type { MonsterCampVo } from '../MonsterCampVo.ts';
import { SHUT } from '../rules.ts';

/** A senior boss, and how it stands as far as that is known. */
export interface SeniorEntry {
  vo: MonsterCampVo;
  /**
   * Missing while no state is known for this boss. `draw` then treats it as unhurt.
   */
  hp?: SeniorBoss;
}

const ROOM = 92;

/** One of the senior bosses to choose from. */
export class SeniorVipItem extends BaseItemRenderer<SeniorEntry> {
  declare vipModel: SubjectView;
  declare condDesc: Label;
  declare statusBar: ProgressBar;

  protected override draw({ vo, hp }: SeniorEntry): void {
    const { name, res = '' } = vo.templateInfo;
    this.vipModel.show({ beast: String(res) });
    // A boss that nobody can reach yet shows a text instead of its name.
    this.condDesc.text = vo.turnup >= SHUT ? Language.getString('moncamp14') : name;
    shrinkToStrip(this.condDesc, ROOM, SMALLEST_NAME);
    const life = hp ? lifeOf({ lefthp: hp.curHp, maxhp: hp.totalHp }) : 100;
    // The bar gets whole percents, but the tint below tests the exact value. At a life of 0.4 the
    // bar stands at 0 while the model keeps its full colour, because the boss still lives.
    this.statusBar.value = Math.trunc(life);
    this.vipModel.tint = life > 0 ? 0xffffff : 0x7a80a0;
  }
}

/** Something that a senior boss brings. The first one is its owner's. */
export class SeniorVipGoodsItem extends BaseItemRenderer<GoodsInfo> {
  declare item: GoodsItemRenderer;
  declare belongImg: DisplayObject;

  override dataChanged(): void {
    // Leaves the parts alone until they are set up.
    if (!this.initFinish) return;
    this.item.data = this.data;
    // Goes by position alone, so the owner's prize has to be the first entry of the preview.
    this.belongImg.visible = this.itemIndex === 0;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SeniorVipItem: SeniorVipItem;
    SeniorVipGoodsItem: SeniorVipGoodsItem;
  }
}

registerPart('SeniorVipItem', SeniorVipItem);
registerPart('SeniorVipGoodsItem', SeniorVipGoodsItem);
