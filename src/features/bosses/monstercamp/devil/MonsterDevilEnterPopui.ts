import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { StageManager } from '#core/time/StageManager';
import { type Button, clock, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { SubjectView } from '#widgets/figure/SubjectView';

const SECONDS = 30;
/** Milliseconds until a screen closes that has opened by itself and that nobody has touched. */
const UNTOUCHED = 15_000;

/** A devil has come. Whoever says nothing is shown the way to it, for a moment. */
export class MonsterDevilEnterPopui extends PopUI {
  declare titleLab: Label;
  declare monster: SubjectView;
  declare desc: Label;
  declare goBtn: Button;
  declare cancelBtn: Button;

  override initView(): void {
    const [devil] = App.monsterCamp.getDevilList();
    this.monster.show({ beast: String(devil?.templateInfo.res ?? '') });
    this.titleLab.text = Language.getString('moncamp72');
    this.desc.text = Language.getString('moncamp73');
    this.cancelBtn.label = Language.getString('6');
  }

  override initEvent(): void {
    for (const button of [this.goBtn, this.cancelBtn])
      button.addEventListener(Events.TOUCH_TAP, () => App.monsterCamp.answerDevils());
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.__goHandler, this);
    this.cancelBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    const end = App.clock.serverSecond + SECONDS + 1;
    const show = (left: number) => {
      this.goBtn.label = Language.getString('moncamp74', Math.max(0, left - 1));
    };
    countdown(this, end, show, () => {
      this.__goHandler();
      closeUntouched();
    });
  }

  private __goHandler(): void {
    this.__closeHandler();
    App.ui.open('MonsterDevilView');
  }
}

/** Who hasn't asked for the screen may be away, or only watch the fight. */
function closeUntouched(): void {
  const { stage } = StageManager;
  const stay = () => {
    clock.clearTimeout(timer);
    stage.removeEventListener(Events.TOUCH_BEGIN, stay);
  };
  const timer = clock.setTimeout(() => {
    stay();
    App.ui.close(UIConst.MONSTER_CAMP);
  }, UNTOUCHED);
  stage.addEventListener(Events.TOUCH_BEGIN, stay);
}
