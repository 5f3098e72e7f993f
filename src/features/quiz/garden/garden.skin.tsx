/*
 * Describes the look of the garden's two bars, the phrase row, the question board and the window
 * of past comments. The ids are the link to the code, since the view classes declare fields of the
 * same names. The table at the end gives each skin its name, and the bars pass that same name to
 * super, so a change on one side needs the other.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Path,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, familyColor, InputField, Popup } from '#widgets/look/index';

/** All of it stands over the garden, which shines through. */
const help = (
  <Skin>
    <Group palette="festival" layout={rows({ gap: 8, align: 'right' })}>
      <Button id="helpBtn" kind="small" labelKey="leisure_help" minWidth={92} />
      <Button id="exitBtn" kind="small" labelKey="leisure_leave" minWidth={92} />
    </Group>
  </Skin>
);

/**
 * The places add up by hand: in a width of 404 the input runs from 54 to 226, the send button from
 * 230 to 312 and the history button from 316 to 400. A wider button needs new numbers for its
 * neighbours. The phrase menu has its bottom at 54 in a bar 46 high, so it floats 8 above it, and
 * it is kept out of the layout.
 */
const chat = (
  <Skin width={404} height={46}>
    <Group fill palette="festival">
      <Rectangle fill radius={23} color={0x2b1d2a} fillAlpha={0.82} lineColor={familyColor.accentShade} />
      <Button id="quickBtn" kind="round" label="…" left={2} verticalCenter={0} />
      <InputField
        id="sendLab"
        promptKey="leisure_say"
        maxChars={40}
        place={{ left: 54, right: 178, verticalCenter: 0 }}
      />
      <Button id="sendBtn" kind="small" labelKey="leisure_send" right={92} width={82} verticalCenter={0} />
      <Button id="historyBtn" kind="small" labelKey="leisure6" right={4} width={84} verticalCenter={0} />
      <Group id="quickGroup" left={0} bottom={54} width={300} includeInLayout={false}>
        <Rectangle fill radius={12} color={0x2b1d2a} fillAlpha={0.94} lineColor={familyColor.accentShade} />
        <List id="quickList" itemRenderer="LeisureQuickItem" layout={rows({ gap: 2, padding: 6 })} />
      </Group>
    </Group>
  </Skin>
);

/**
 * The width is that of the menu, 300, less its padding of 6 on both sides. Phrases stay on one
 * line and shrink if they are too long.
 */
const quick = (
  <Skin width={288} height={40}>
    <Rectangle fill radius={8} color={0x3d2a3b} fillAlpha={0.6} />
    <Label id="textLab" style="text" left={12} verticalCenter={0} width={264} maxLines={1} shrinks />
  </Skin>
);

/** A scroll that hangs between two peach twigs. */
const TWIG = 'M0 26 C30 10 60 18 92 4 M40 15 C46 4 54 0 64 0';

/**
 * The second twig is the first one mirrored by scaleX, and starts 10 from the right edge as the
 * other does from the left. The two buttons of 200 with their gap of 12 fill exactly the 412 that
 * the margins of 14 leave.
 */
const answers = (
  <Skin width={440} height={204}>
    <Group fill palette="festival">
      <Rectangle
        fill
        radius={14}
        color={0xfff3e4}
        colorTo={0xf6d3d0}
        fillAlpha={0.95}
        lineColor={0xb0607a}
        lineWidth={2}
      />
      <Path d={TWIG} x={10} y={-12} lineColor={0x6d4030} lineWidth={4} />
      <Path d={TWIG} x={430} y={-12} scaleX={-1} lineColor={0x6d4030} lineWidth={4} />
      <Label id="countLab" style="text" size={16} textColor={0x8a4a5c} left={16} top={12} />
      <Label id="timeLab" style="number" size={30} textColor={0xb93a55} right={16} top={6} />
      <Label
        id="questionLab"
        style="heading"
        size={22}
        textColor={0x4a2430}
        width={400}
        textAlign="center"
        horizontalCenter={0}
        top={40}
        maxLines={2}
        shrinks
      />
      <Group id="answerGroup" left={14} right={14} top={102} layout={columns({ gap: 12, justify: 'center' })}>
        <Button id="answerBtn_1" kind="primary" width={200} />
        <Button id="answerBtn_2" kind="gold" width={200} />
      </Group>
      <Label id="wordLab" style="text" bold textColor={0x8a4a5c} horizontalCenter={0} bottom={12} />
    </Group>
  </Skin>
);

/**
 * The text is 396 wide, which is the card less 12 on each side. Sideways scrolling is off, so
 * anything wider would be out of reach.
 */
const history = (
  <Popup family="festival" titleKey="leisure6">
    <Card width={420} height={380}>
      <Scroller left={12} right={12} top={10} bottom={10} horizontal="off">
        <Label id="textLab" style="text" textColor={color.text} width={396} lineSpacing={6} />
      </Scroller>
    </Card>
  </Popup>
);

/**
 * LeisureQuickItem also stands as itemRenderer in the chat skin and as the registered name in
 * parts.ts.
 */
export const skins: Record<string, SkinData> = {
  LeisureHelpBar: help,
  LeisureChatBar: chat,
  LeisureQuickItem: quick,
  LeisureAnswerView: answers,
  BarragePopUi: history,
};
