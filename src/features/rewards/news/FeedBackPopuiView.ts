/*
 * Shows the questions of the feedback activity and sends the answers in one message. The
 * activity's `p4` becomes the rows of the list, and on submit the answers are read back from those
 * rows, checked as a whole and either refused with a tip or sent, after which the window closes.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import { words } from '#activities/words';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { ComConst } from '#core/tables/ComConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import { PopUI } from '#widgets/base/PopUI';
import { feedBack } from './activity.ts';
import type { FeedBackItem } from './FeedBackItem.ts';
import { type Answers, QuestionnaireVipMsgProxy } from './QuestionnaireVipMsgProxy.ts';

const LEAST_NAME = 2;
const LEAST_ANSWER = 10;

/** Asks the player some questions about the game. */
export class FeedBackPopuiView extends PopUI {
  declare desc: Label;
  declare questionList: List;
  declare submitBtn: Button;

  override initEvent(): void {
    closeWhenOver(this, feedBack);
    this.submitBtn.addEventListener(Events.TOUCH_TAP, this.__submitHandler, this);
  }

  override initData(): void {
    const { detail, p4 = '' } = App.funny.feedBackVo ?? {};
    HtmlUtil.html2flow(this.desc, words(detail));
    // Without an activity or with an empty `p4` the split leaves one empty piece, which the filter
    // drops, so the list has no rows.
    const questions = String(p4).split(ComConst.SPL1).filter(Boolean);
    this.questionList.dataProvider = new ArrayCollection(questions);
  }

  private __submitHandler(): void {
    const rows = this.questionList.children as FeedBackItem[];
    const answers = answersOf(rows);
    const refusal = refusalOf(rows, answers);
    if (refusal) {
      msgTip(refusal);
      return;
    }
    // The server gets places counted from 1: the first answer goes under key 1, the second under
    // 2.
    const byPlace: Answers = Object.fromEntries(answers.map((answer, index) => [index + 1, answer]));
    QuestionnaireVipMsgProxy.sendFeedBack(byPlace);
    msgTip(Language.getString('redenvelope_20'));
    GObj.disposeObject(this);
  }
}

/** The name is asked for once, and goes with each answer. */
function answersOf(rows: readonly FeedBackItem[]): FeedBackItem['answer'][] {
  const name = rows.find(({ asksName }) => asksName)?.answer.name ?? '';
  // A short question has its answer itself in `name`, as it uses only the first input. Putting the
  // player's name there would overwrite it.
  return rows.map(({ answer, isShort }) => (isShort ? answer : { ...answer, name }));
}

/** Whatever is missing comes first, then what is too short. */
function refusalOf(
  rows: readonly FeedBackItem[],
  answers: readonly FeedBackItem['answer'][],
): string | undefined {
  if (answers.some(({ name, desc }, index) => !name || (!desc && !rows[index].isShort)))
    return Language.getString('feed_back_6');
  for (const [index, { name, desc }] of answers.entries()) {
    // Holds for short answers too, since they lie in `name`: one character is refused, two will
    // do.
    if (name.length < LEAST_NAME) return Language.getString('feed_back_3', LEAST_NAME);
    if (!rows[index].isShort && desc.length < LEAST_ANSWER)
      return Language.getString('feed_back_3', LEAST_ANSWER);
  }
  return undefined;
}
