/*
 * Draws one row of the strikers' ranking. A row without a player still shows its place, with a
 * default text as the name and an empty score.
 */
import { App } from '#core/App';
import type { RankedPlayer } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A place of those who have struck the boss. */
export class FamilyGhostAtkRankItem extends BaseItemRenderer<{ rankinfo?: RankedPlayer }> {
  declare rankLab: Label;
  declare nameLab: Label;
  declare scoreLab: Label;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }

  protected override draw({ rankinfo }: { rankinfo?: RankedPlayer }): void {
    // The index counts from 0, so the first row shows 1.
    this.rankLab.text = String(this.itemIndex + 1);
    this.nameLab.text = rankinfo?.name ?? Language.getString('rank10');
    this.scoreLab.text = rankinfo ? Language.getString('511', rankinfo.score ?? 0) : '';
    // Compared as strings, so that 7 and '7' are the same player. An empty place has no uid and is
    // never the player's own.
    const isOwn = !!rankinfo?.uid && String(rankinfo.uid) === String(App.playerVo.uid);
    this.skinState = isOwn ? 'own' : '';
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameLab, rankinfo?.blueInfo);
  }
}
