/*
 * Shows the ranking of the chapter road: the first three on a podium, the others in a list below,
 * and the player's own rank and chapter. All of it is read from `App.task` and drawn anew when an
 * update of the ranks is announced.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { stageOf } from '#core/tasks/chapterStage';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import type { PodiumPlace } from '#widgets/bodies/PodiumCell';
import { figureOfPlayer } from '#widgets/figure/ownFigure';

/** So many stand on the podium. */
const FIRST = 3;

type Place = (typeof App.task.rankInfo)[number] & { rank: number };

/** Who has come furthest on the road of chapters. */
export class ChapterRankFrame extends PopUI {
  declare topList: List;
  declare rankList: List;
  declare myRankLab: Label;
  declare myChapterLab: Label;

  override initView(): void {
    this.rankList.itemRenderer = ChapterRankItem;
  }

  override initEvent(): void {
    this.listen(GEvent.TASK_CHAPTER_RANK_UPDATE, this.initData);
  }

  override initData(): void {
    const { rankInfo, myrank, taskVo } = App.task;
    // The rank is counted from the order of `rankInfo`, so the furthest player has to come first.
    // Index 3 becomes rank 4 and opens the list below the podium.
    const places = rankInfo.map((player, i): Place => ({ ...player, rank: i + 1 }));
    this.topList.dataProvider = new ArrayCollection(places.slice(0, FIRST).map(onPodium));
    this.rankList.dataProvider = new ArrayCollection(places.slice(FIRST));
    this.myRankLab.text = Language.getString('task7', myrank);
    // Without a stage for the present step the chapter reads 0.
    this.myChapterLab.text = Language.getString('task8', stageOf(taskVo.taskTemplate.step)?.chapter ?? 0);
  }
}

/**
 * Turns a place into what the podium cell takes; the rank itself is not passed on.
 */
const onPodium = (place: Place): PodiumPlace => ({
  name: place.name,
  value: Language.getString('task2', place.level),
  figure: figureOfPlayer(place),
});

export class ChapterRankItem extends BaseItemRenderer<Place | undefined> {
  declare rankLab: Label;
  declare nameLab: Label;
  declare levelLab: Label;

  protected override draw({ rank, name, level }: Place): void {
    // The own row is found by name. Other rows clear the state, in case the cell showed the own
    // one before.
    this.skinState = name === App.playerVo.name ? 'own' : undefined;
    this.rankLab.text = String(rank);
    this.nameLab.text = name;
    this.levelLab.text = String(level);
  }
}
