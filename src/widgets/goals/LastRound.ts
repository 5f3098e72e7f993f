import type { RankedPlayer } from '#core/ranks/records';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import type { PodiumPlace } from '../bodies/PodiumCell.ts';
import { showPart } from '../dialogs/showPart.ts';
import { figureOfPlayer } from '../figure/ownFigure.ts';

const PLACES = 3;

/**
 * Who was best when a contest was last open, on a podium in the scene of the contest. While nobody is known the scene
 * stays as it is:
 *
 *     <Showcase …><Part is="LastRound" id="lastRound" /></Showcase>
 *     askRank(this, RANKING, (rank) => this.lastRound.show(Language.getString('hunt_best'), rank?.list));
 *     this.lastRound.standInFor(isClosed, this.sceneView);
 */
export class LastRound extends BaseUI {
  declare titleLab: Label;
  declare topList: List;
  /** Each of them has won something else, and nobody stands higher. */
  isEqual = false;
  private readonly places = new ArrayCollection<PodiumPlace>([]);

  override initView(): void {
    this.topList.dataProvider = this.places;
  }

  show(
    title: string,
    players: readonly RankedPlayer[] = [],
    worth = ({ score = 0 }: RankedPlayer) => NumberUtil.goodsCount(score),
  ): void {
    this.titleLab.text = title;
    this.skinState = this.isEqual ? 'equals' : undefined;
    this.places.replaceAll(
      players.slice(0, PLACES).map((player) => ({
        name: player.name,
        value: worth(player),
        figure: figureOfPlayer(player),
        isEqual: this.isEqual,
      })),
    );
  }

  /** Takes the place of what the scene shows as long as the contest is closed. */
  standInFor(isClosed: boolean, ...others: DisplayObject[]): void {
    const stands = isClosed && this.places.length > 0;
    showPart(this, stands);
    for (const other of others) other.visible = !stands;
  }
}
