import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { stageOf } from '#core/tasks/chapterStage';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Image, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';

const MEDALS = 3;

interface Place {
  rank: number;
  name: string;
  level: number;
}

/** Who has come furthest on the road of chapters. */
export class ChapterRankFrame extends PopUI {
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
    this.rankList.dataProvider = new ArrayCollection(
      rankInfo.map((player, i) => ({ rank: i + 1, ...player })),
    );
    this.myRankLab.text = Language.getString('task7', myrank);
    this.myChapterLab.text = Language.getString('task8', stageOf(taskVo.taskTemplate.step)?.chapter ?? 0);
  }
}

export class ChapterRankItem extends BaseItemRenderer<Place | undefined> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare nameLab: Label;
  declare levelLab: Label;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const { rank, name, level } = this.data;
    const medal = rank <= MEDALS;
    showPart(this.rankImg, medal);
    showPart(this.rankLab, !medal);
    if (medal) this.rankImg.source = `widget_json.widget_icon_rank${rank}_png`;
    this.rankLab.text = Language.getString('task9', rank);
    this.nameLab.text = name;
    this.levelLab.text = String(level);
  }
}
