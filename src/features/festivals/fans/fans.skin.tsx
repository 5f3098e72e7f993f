/*
 * Lays out the two popups and the survey's question row. The ids are the names of the fields that
 * the view classes declare, so the two must be changed together.
 */
import { Button, Group, Label, List, rows, Scroller, Skin, type SkinData } from '#engine/skin/parts';
import { InputField, Message, Popup, RowOfGoods } from '#widgets/look/index';

const page = (
  <Popup family="clan" titleKey="fans_title" width={380}>
    <Message source="relic/lantern.png" size={84} textKey="fans2" />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" />
    <Label id="timeLab" style="text" />
    <Button id="pageBtn" kind="primary" labelKey="fans1" minWidth={200} />
  </Popup>
);

/**
 * Shared by the scroller and the question row, so that a row fills the list exactly.
 */
const WIDTH = 392;

/**
 * The questions scroll up and down within 440, while the reward and the submit button stay outside
 * the scroller and in view.
 */
const survey = (
  <Popup family="clan" titleKey="talkPlannig_1">
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <Scroller width={WIDTH} maxHeight={440} horizontal="off">
      <List id="questionList" itemRenderer="TalkPlanningItem" layout={rows({ gap: 12 })} />
    </Scroller>
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" />
    <Button id="submitBtn" kind="primary" labelKey="question4" minWidth={200} />
  </Popup>
);

/**
 * The limit of 500 characters equals MOST_WORDS in world.ts.
 */
const question = (
  <Skin width={WIDTH}>
    <Group width={WIDTH} layout={rows({ gap: 6 })}>
      <Label id="questionLab" style="text" width={WIDTH} />
      <InputField
        id="answerInput"
        size={16}
        multiline={true}
        maxChars={500}
        height={74}
        promptKey="talkPlannig_2"
        place={{ percentWidth: 100 }}
      />
    </Group>
  </Skin>
);

/**
 * The keys match the class names of the views.
 */
export const skins: Record<string, SkinData> = {
  FansRewardPopUi: page,
  TalkPlanningPopuiView: survey,
  TalkPlanningItem: question,
};
