/*
 * Shows one monster with its picture, its speech and the beans thrown at it. Whoever creates it
 * sets the icon and uid, puts it in its place, and then calls showFloat and showContent. The time
 * of the last throw is kept in App.monster and not here, so all icons share one waiting time.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { EffectData } from '#core/tables/EffectData';
import { later } from '#core/time/later';
import { Ease, Events, type Group, type Image, type Label, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { MonsterMsgProxy } from './MonsterMsgProxy.ts';

const RISE = { y: 50, ms: 1000 };
/** How many of a hundred have something to say. */
const TALKATIVE = 30;
const THINKS = { least: 3000, more: 4000 };
const SPEAKS = 6000;
const INTERVAL = 100;

/** One monster of a parade. Whoever taps it throws beans. */
export class MonsterIcon extends BaseUI {
  declare portraitImg: Image;
  declare contentGroup: Group;
  declare contentLab: Label;
  declare beanGroup: Group;
  /** Whose parade it is. */
  uid: number | string = 0;
  private picture = '';
  private readonly beans: MeanEffect = App.uiEffFactory.getUIEffect2();

  set icon(picture: string) {
    // The picture is kept because it may be set before the parts exist; initData leaves it alone
    // until initFinish.
    this.picture = picture;
    this.initData();
  }

  override initView(): void {
    this.beanGroup.addChild(this.beans);
    this.beans.addEventListener(Events.COMPLETE, () => {
      this.beans.visible = false;
    });
    this.contentGroup.visible = false;
  }

  override initEvent(): void {
    this.portraitImg.addEventListener(Events.TOUCH_TAP, this.throwBeans, this);
  }

  override initData(): void {
    if (this.initFinish) this.portraitImg.source = this.picture;
  }

  /** Up and down, for as long as it marches. */
  showFloat(): void {
    // The place at the time of the call is the top of the movement, so y must be set before. From
    // 178 it goes down to 228 and back within two seconds.
    const { y } = this;
    Tween.get(this, { loop: true })
      .to({ y: y + RISE.y }, RISE.ms, Ease.quadOut)
      .to({ y }, RISE.ms, Ease.quadOut);
  }

  /** Now and then one of them says something. */
  showContent(): void {
    this.contentGroup.visible = false;
    // Random numbers below 70 end it here, which leaves 30 of a hundred to speak.
    if (Math.random() * 100 < 100 - TALKATIVE) return;
    // The wait is between 3 and 7 seconds.
    later(this, THINKS.least + THINKS.more * Math.random(), () => {
      const lines = parseNotation(TemplateManager.getConfigValue(ConfigConst.MONSTER_DIALOGUE), 'texts');
      this.contentLab.text = lines[Math.floor(lines.length * Math.random())] ?? '';
      this.contentGroup.visible = !!this.contentLab.text;
      later(this, SPEAKS, () => {
        this.contentGroup.visible = false;
      });
    });
  }

  private throwBeans(): void {
    this.beans.visible = true;
    this.beans.start(EffectData.BEAN_MC, INTERVAL, 1);
    const wait = Number(TemplateManager.getConfigValue(ConfigConst.MONSTER_SCATTER_INTERVAL)) || 0;
    // The beans fly at every tap, but the server is told only after the wait. With a wait of 5 and
    // the last throw at second 100, a tap at 104 sends nothing and one at 105 does.
    if (App.clock.serverSecond - App.monster.lastScatterBeanTime < wait) return;
    MonsterMsgProxy.sendScatterBeans(this.uid);
  }
}
