/*
 * Draws the couple's standing from the arena's info, the player's own record and the marriage. One
 * method, updateView, refreshes everything, both at the start and on events, so no part of the
 * view can lag behind another. The scores also decide the dan, its pictures and the bar.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { Events, type Image, type Label, type ProgressBar } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';
import { IconManager } from '#widgets/base/IconManager';
import { setScene } from '#widgets/figure/SceneView';
import { danScores } from './rules.ts';

/** How the two stand in the arena: their dan, their scores and places. A tap on a head shows the player's card. */
export class CpArenaStandingView extends BaseUI {
  declare headItem: HeadCell;
  declare headItem2: HeadCell;
  declare vipLab: Label;
  declare vipLab2: Label;
  declare danBgImg: Image;
  declare danImg: Image;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare coupleScoreLab: Label;
  declare coupleRankLab: Label;
  declare ownScoreLab: Label;
  declare ownRankLab: Label;

  override initEvent(): void {
    this.headItem.addEventListener(Events.TOUCH_TAP, () => {
      // Read at the tap and not when the listener is added, so the card gets the present name and
      // sex.
      const { uid, name, sex } = App.playerVo;
      App.rank.showPlayerDetailsInfo({ uid, name, sex });
    });
    this.headItem2.addEventListener(Events.TOUCH_TAP, () => {
      const { isMarried, partner: uid, partnerName: name, partnerSex: sex } = App.cp;
      // Without a partner the second head does not react.
      if (isMarried) App.rank.showPlayerDetailsInfo({ uid, name, sex });
    });
    // The marriage has an event of its own: it changes the second head even when the arena's info
    // stays the same.
    this.listen([GEvent.CP_ARENA_INFO_UPDATE, GEvent.CP_CPINFO], this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { cap = 0, mypoint, myrank, cspoint, csrank } = App.cpArena.info;
    // A place of 0 or below means no place in the ranking, and a text stands for it.
    const rankOf = (place: number) => (place > 0 ? place : Language.getString('public042'));
    // The same sum as in CpArenaItem, so the power shown here is the one that rivals are coloured
    // against.
    const power = cap + (App.player.playerAttrsInfo.cap || 0);
    setScene(this, {
      name: App.cpArena.getScoreDanName(mypoint),
      note: Language.getString('CpArena2', NumberUtil.goodsCount(power)),
    });
    this.showHeads();
    this.showDan(mypoint);
    this.coupleScoreLab.text = Language.getString('CpArena3', cspoint);
    this.coupleRankLab.text = Language.getString('CpArena4', rankOf(csrank));
    this.ownScoreLab.text = Language.getString('CpArena7', mypoint);
    this.ownRankLab.text = Language.getString('CpArena8', rankOf(myrank));
  }

  private showHeads(): void {
    const { currentHead, currentFrame, head: heads, frame: frames, sex: ownSex } = App.playerVo;
    // The grades are looked up by the ids of the head and frame in use; one without an entry
    // counts as 0.
    this.headItem.setData(
      currentHead,
      heads[currentHead] ?? 0,
      currentFrame,
      frames[currentFrame] ?? 0,
      ownSex || 1,
    );
    const { isMarried } = App.cp;
    const { head, hGrade, hfrm, hfGrade, sex, vip } = App.cpArena.info;
    // The partner's looks come from the arena's info, but whether to show them from App.cp.
    // Clearing the cell keeps a former partner's head from staying.
    if (isMarried) this.headItem2.setData(head, hGrade, hfrm, hfGrade, sex || 1);
    else this.headItem2.clear();
    this.vipLab.text = Language.getString('seat_vip', App.vip.vipInfo.vipGrade);
    this.vipLab2.text = isMarried ? Language.getString('seat_vip', vip) : '';
  }

  private showDan(points: number): void {
    const dan = App.cpArena.getScoreDanLv(points);
    // Dans count from 1 and the scores from 0, so [dan] is already the next one. With scores 0,
    // 100 and 300 and dan 2, current is 100 and next 300.
    const { [dan - 1]: current = 0, [dan]: next } = danScores();
    this.danBgImg.source = IconManager.getCpRingIconById(`cp_arena_duan_bg${dan}`);
    this.danImg.source = IconManager.getCpRingIconById(`cp_arena_duan_${dan}`);
    // The bar runs from 0 and not from the current dan: 150 points on the way to 300 give 50. In
    // the last dan its own score is the divisor. The fallback to 0 catches 0 / 0, which is NaN.
    this.proBar.value = (100 * points) / (next ?? current) || 0;
    this.proLab.text = next ? Language.getString('public022', points, next) : 'MAX';
  }
}
