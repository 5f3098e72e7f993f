import { closeWhenOver } from '#activities/closeWhenOver';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { TabFrame } from '#widgets/base/TabFrame';
import { setScene } from '#widgets/figure/SceneView';
import { celebrity } from './activities.ts';
import { reachedGrade } from './CelebrityManager.ts';

/** The hall of fame: grades and their gifts, investments, and who is the most famous. */
export class CelebrityFrame extends TabFrame {
  override initView(): void {
    super.initView();
    setScene(this, { name: Language.getString('celebrity_grade', reachedGrade(App.funny.celebrityVo)) });
  }

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, celebrity);
  }
}
