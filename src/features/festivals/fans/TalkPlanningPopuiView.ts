/*
 * Shows the survey's questions, checks the answers and sends them in one message. Each bag of
 * talkPlanningVo becomes a row, but only the first bag gives the reward and the id to send. The
 * popup then waits for FUNNY_USER_UPDATE and closes once that first bag is DONE.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { words } from '#activities/words';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import { PopUI } from '#widgets/base/PopUI';
import { QuestionnaireVipMsgProxy } from '../../rewards/news/QuestionnaireVipMsgProxy.ts';
import { talkPlanning } from './activities.ts';
import type { TalkPlanningItem } from './TalkPlanningItem.ts';

/**
 * Counted in characters after trimming. The server has its own LEAST_WORDS in world.ts, so change
 * both together.
 */
const LEAST = 10;

/** Asks players what they would like next. Their answers earn a reward. */
export class TalkPlanningPopuiView extends PopUI {
  declare descLab: Label;
  declare questionList: List;
  declare goodsList: List;
  declare submitBtn: Button;
  private survey: FunnyBagData | undefined;

  override initEvent(): void {
    closeWhenOver(this, talkPlanning);
    this.submitBtn.addEventListener(Events.TOUCH_TAP, this.__submitHandler, this);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.__answerHandler);
    showDot(this.submitBtn, true);
  }

  /**
   * Without a record, both lists stay empty and survey is undefined, so a later submit sends
   * nothing.
   */
  override initData(): void {
    const { detail, bagList = [] } = App.funny.talkPlanningVo ?? {};
    this.survey = bagList[0];
    HtmlUtil.html2flow(this.descLab, words(detail));
    this.questionList.dataProvider = new ArrayCollection(bagList.map(questionOf));
    this.goodsList.dataProvider = new ArrayCollection(this.survey?.getGoods() ?? []);
  }

  private __submitHandler(): void {
    const answers = (this.questionList.children as TalkPlanningItem[]).map(({ answer }) => answer);
    // A missing answer is reported before a short one. If all pass, some() yields false and
    // refusal is falsy.
    const refusal = answers.includes('')
      ? Language.getString('feed_back_6')
      : answers.some(({ length }) => length < LEAST) && Language.getString('feed_back_3', LEAST);
    if (refusal) {
      msgTip(refusal);
      return;
    }
    // Keys start at 1, as the server reads them: ['a', 'b'] becomes { 1: 'a', 2: 'b' }.
    const byNumber = Object.fromEntries(answers.map((answer, index) => [index + 1, answer]));
    const { survey } = this;
    const send = () => survey && QuestionnaireVipMsgProxy.sendTalkPlanning(survey.id, byNumber);
    sendOnce(this, send, GEvent.FUNNY_USER_UPDATE);
  }

  /** The answers have arrived. */
  private __answerHandler(): void {
    // The event also comes for other changes, so the status decides whether this survey was
    // accepted.
    if (App.funny.talkPlanningVo?.bagList[0]?.status !== BagStatus.DONE) return;
    msgTip(Language.getString('redenvelope_20'));
    GObj.disposeObject(this);
  }
}

/**
 * A p8 of '{"desc":"survey_most"}' gives the words for survey_most. A missing or empty p8 is read
 * as '{}' and gives an empty desc, but malformed JSON throws.
 */
function questionOf({ conditionList: [condition] }: FunnyBagData): string {
  const { desc = '' } = JSON.parse(String(condition?.p8 || '{}')) as { desc?: string };
  return words(desc);
}
