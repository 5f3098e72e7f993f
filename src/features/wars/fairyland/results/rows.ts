/*
 * Draws the standings of a match, in one row for the running fight and one for its end.
 * FairylandAtkRankItem fills in the numbers and asks App.fairyland for the name, which goes
 * through showName so that FairylandOverItem can colour it. The latter sets its badges after the
 * base class has done its work.
 */
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import type { DisplayObject, Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import type { StandingVO } from '../rules.ts';

const MEDALS = 3;

/** Somebody's place in a match, and what he has done. */
export class FairylandAtkRankItem extends BaseItemRenderer<StandingVO> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare nameLab: Label;
  declare scoreLab: Label;
  declare killLab: Label;
  declare helpLab: Label;

  protected override draw({ rank, score, kc, hc, camp, uid }: StandingVO): void {
    // The position in the list decides on a medal, while the picture is chosen by rank: rank 2
    // takes widget_icon_rank2.
    const hasMedal = this.itemIndex < MEDALS;
    this.skinState = camp === 2 ? 'blue' : 'red';
    showPart(this.rankImg, hasMedal);
    showPart(this.rankLab, !hasMedal);
    if (hasMedal) this.rankImg.source = `widget_json.widget_icon_rank${rank}_png`;
    this.rankLab.text = String(rank);
    this.scoreLab.text = String(score);
    this.killLab.text = String(kc);
    this.helpLab.text = String(hc);
    // A player who isn't found gives undefined, which the default of showName in this class turns
    // into '--'.
    this.showName(App.fairyland.getRankRoleVo(uid)?.name);
  }

  protected showName(name = '--'): void {
    this.nameLab.text = name;
  }
}

/** The same at the end, with its honours. */
export class FairylandOverItem extends FairylandAtkRankItem {
  declare mvpImg: DisplayObject;
  declare hvpImg: DisplayObject;

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    // Only 1 shows the badge; a missing value hides it.
    showPart(this.mvpImg, this.data.mvp === 1);
    showPart(this.hvpImg, this.data.hvp === 1);
  }

  protected override showName(name?: string): void {
    // Here an unknown name leaves the label as it was, with no '--'.
    if (name === undefined) return;
    const color = this.data?.camp === 2 ? Color.D_S : Color.C_S;
    this.nameLab.textFlow = Language.getFlow('fairyland_name', color, name);
  }
}
