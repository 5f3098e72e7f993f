import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { type Gate, gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { whenConnected } from '#core/net/whenConnected';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import { type Button, Events, type TextInput } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { postWheel, waitingBag } from './activities.ts';

const NUMBER = /^\d{5,12}$/;

/**
 * Asks where a prize can be sent. What the player types goes to the server and nowhere else. It opens with the bag of
 * the prize, or without one.
 */
export class EntityRewardPopUI extends PopUI {
  declare qqTxt: TextInput;
  declare phoneTxt: TextInput;
  declare submitBtn: Button;
  private bag = 0;
  /** Sends once more what was sent and not answered yet. */
  private sent: (() => void) | undefined;

  constructor() {
    super('EntityRewardPopUI');
    App.entityReward.isShow = true;
  }

  protected override draw(bag?: unknown): void {
    this.bag = Number(bag) || 0;
  }

  override initEvent(): void {
    this.submitBtn.addEventListener(Events.TOUCH_TAP, this.submit, this);
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.settle);
  }

  override removeEvent(): void {
    App.entityReward.isShow = false;
  }

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.NONE_BLOCKGOUND);
  }

  private submit(): void {
    const { text: qqcode } = this.qqTxt;
    const { text: phone } = this.phoneTxt;
    const gates: Gate[] = [
      gate(() => qqcode !== '', 'supervip03'),
      gate(() => NUMBER.test(qqcode), 'supervip04'),
      gate(() => StringUtil.checkPhoneNumber(phone), 'entityDraw08'),
    ];
    if (!passes(...gates)) return;
    const post = () =>
      FunnyMsgProxy.sendEntityPost({ qqcode, phone, ...(this.bag && { levelId: this.bag }) });
    if (!this.bag || !this.wheel) this.entrust(post);
    else if (sendOnce(this, post, GEvent.FUNNY_USER_UPDATE)) this.sent = post;
  }

  private get wheel(): FunnyVo | undefined {
    return App.funny.running(postWheel)[0];
  }

  /** The connection may lose what was sent: the prize waits until the server has it, and the form with it. */
  private settle(): void {
    const { sent, wheel, bag } = this;
    if (!sent) return;
    if (!wheel) this.entrust(sent);
    else if (waitingBag(wheel)?.id !== bag) this.thank();
  }

  /** Where no prize waits on a wheel, nothing could tell that it has arrived: it goes out until it has. */
  private entrust(post: () => void): void {
    whenConnected(post);
    this.thank();
  }

  private thank(): void {
    this.dispose();
    msgTip(Language.getString('supervip06'));
  }
}
