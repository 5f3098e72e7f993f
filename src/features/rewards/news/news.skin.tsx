/*
 * Lays out the road of functions, its stops and goods, and the popups of the two surveys. The ids
 * are the names by which the code finds the parts, and the itemRenderer names lead from a list to
 * another skin here: the frame draws its stops with PreviewItemRender and its rewards with
 * PreRewardGoodsItem, and the feedback popup draws its questions with FeedBackItem. Renaming one
 * of them means changing both ends.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, color, Frame, familyColor, InputField, Laurels, Popup, RedDot } from '#widgets/look/index';

const STOP = 106;
/**
 * Both the scroller of the frame and the stop itself take this height, so a stop fits without
 * vertical scrolling. The card below starts 12 further down, at 160, and ends at 288.
 */
const STOP_HEIGHT = 148;

/** Stops along a road. */
const frame = (
  <Frame
    family="realm"
    scene={{ view: 'dawn-gate-pine-road-ahead', relic: 'gift' }}
    titleKey="news_title"
    height={588}
  >
    <Rectangle left={0} right={0} top={44} height={10} radius={5} color={familyColor.accentShade} />
    <Scroller id="previewScroller" left={0} right={0} height={STOP_HEIGHT} vertical="off">
      <List id="previewList" itemRenderer="PreviewItemRender" layout={columns({ gap: 6 })} />
    </Scroller>
    <Card left={0} right={0} top={STOP_HEIGHT + 12} height={128} padding={[12, 10]}>
      <Group fill layout={rows({ gap: 12, align: 'center' })}>
        <Label id="descLab" style="text" />
        <List id="goodsList" itemRenderer="PreRewardGoodsItem" layout={columns({ gap: 18 })} />
      </Group>
    </Card>
    <Button id="getBtn" kind="main" labelKey="104" width={280} horizontalCenter={0} bottom={0} />
    <Laurels id="getImg" textKey="gift_taken" horizontalCenter={0} bottom={18} />
  </Frame>
);

/**
 * The circle and the lock's shade share size and place, 92 wide from top 3, so the shade covers
 * the circle exactly. The icon of 60 sits in its middle: (92 - 60) / 2 + 3 gives its top of 19.
 * The lock takes no touches, so it doesn't stand in the way of a tap on the stop.
 */
const stop = (
  <Skin width={STOP} height={STOP_HEIGHT}>
    <Rectangle
      width={92}
      height={92}
      radius={46}
      horizontalCenter={0}
      top={3}
      color={color.card}
      lineColor={color.cardLine}
      lineWidth={2}
      states={{ selected: { color: familyColor.accentShade, lineColor: familyColor.accent } }}
    />
    <Part is="ImageIcon" id="iconView" width={60} height={60} horizontalCenter={0} top={19} />
    <Group id="lockbg" width={92} height={92} horizontalCenter={0} top={3} touchEnabled={false}>
      <Rectangle fill radius={46} color={0x000000} fillAlpha={0.45} />
      <Image source="goods_json.cell_lock_png" width={24} height={24} right={4} bottom={2} />
    </Group>
    <Image id="getedImg" source="goods_json.cell_worn_png" width={28} height={28} right={10} top={66} />
    <RedDot id="redPointImg" right={10} top={4} />
    <Label id="previewTit" style="text" horizontalCenter={0} top={102} />
    <Label id="previewTip" style="quiet" size={15} horizontalCenter={0} top={125} />
  </Skin>
);

/**
 * The hourglass hangs over the upper left corner by 6, outside the 62 by 62 of the skin.
 */
const goods = (
  <Skin width={62} height={62}>
    <Part is="GoodsItemRenderer" id="item" />
    <Image id="timeImg" source="icons/sign/hourglass.png" width={22} height={22} left={-6} top={-6} />
  </Skin>
);

/**
 * The list grows with its questions up to a height of 440 and scrolls from there on. Its width of
 * 404 is that of one question below.
 */
const feedBack = (
  <Popup family="clan" titleKey="feed_back_4" width={440}>
    <Label id="desc" style="text" width={400} textAlign="center" />
    <Scroller width={404} maxHeight={440} horizontal="off">
      <List id="questionList" itemRenderer="FeedBackItem" layout={rows({ gap: 14 })} />
    </Scroller>
    <Button id="submitBtn" kind="primary" labelKey="question4" />
  </Popup>
);

/**
 * Each field has a group of its own, so that a question can show the long one, the short one or
 * both. The 500 characters of the long field match MOST_WORDS in world.ts.
 */
const question = (
  <Skin width={404}>
    <Group width={404} layout={rows({ gap: 8 })}>
      <Label id="title" style="text" width={400} />
      <Group id="descBg2" width={404} height={84}>
        <InputField id="desc2" size={16} multiline maxChars={500} height={84} place={{ percentWidth: 100 }} />
      </Group>
      <Group id="descBg1" width={404} height={40}>
        <InputField id="desc1" size={16} place={{ percentWidth: 100 }} />
      </Group>
    </Group>
  </Skin>
);

/**
 * The ids run from gradeBtn_1 to gradeBtn_5, so the number in an id is the grade itself and not a
 * place counted from 0. The server takes grades in the same range.
 */
const questionnaire = (
  <Popup family="clan" titleKey="news_question_title">
    <Label textKey="news_question_note" style="text" />
    <Group layout={columns({ gap: 6 })}>
      {[1, 2, 3, 4, 5].map((grade) => (
        <ToggleButton id={`gradeBtn_${grade}`} label={String(grade)} kind="choice" />
      ))}
    </Group>
    <InputField
      id="answerInput"
      promptKey="news_question_words"
      multiline
      maxChars={500}
      height={96}
      place={{ percentWidth: 100 }}
    />
    <Button id="submitBtn" kind="primary" labelKey="question4" />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  PreRewardFrame: frame,
  PreviewItemRender: stop,
  PreRewardGoodsItem: goods,
  FeedBackPopuiView: feedBack,
  FeedBackItem: question,
  QuestionnaireVipPopUi: questionnaire,
};
