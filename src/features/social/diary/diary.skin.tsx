/*
 * Lays out the diary's frame and a single line of its list. From top to bottom stand the gifts,
 * the sheet of paper with the scrolling lines, and the input with its button. The ids are the
 * names under which `DiaryFrame` and `DiaryItem` declare their parts, so both sides must be
 * renamed together.
 */
import {
  Button,
  Group,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Empty, Frame, InputField } from '#widgets/look/index';
import { LONGEST_ENTRY } from './protocol.ts';

const WIDTH = 444;
/**
 * The paper begins here; the step bar above it starts at 26 and so has 92 pixels.
 */
const STEPS = 118;
/**
 * Kept free below the paper for the input and the button.
 */
const INPUT = 54;
/** Names are written in a blue that needs dark paper. */
const PAPER = { color: 0x2a3546, colorTo: 0x1b2433, lineColor: 0x8d7142 };
const RULE = 0x46566c;

const frame = (
  <Frame
    family="festival"
    scene={{ view: 'rain-pavilion-blossom-diary', relic: 'notebook' }}
    titleKey="diary_entry"
    height={780}
  >
    <Label textKey="diary_days" style="text" />
    <Part is="StepBar" id="stepBar" left={0} top={26} width={WIDTH} />
    <Group left={0} right={0} top={STEPS} bottom={INPUT}>
      <Rectangle fill radius={8} {...PAPER} />
      <Rectangle left={28} width={1.5} top={0} bottom={0} color={0xd9503f} fillAlpha={0.6} />
      <Scroller id="lineScroller" left={0} right={0} top={4} bottom={4} horizontal="off">
        <List id="lineList" layout={rows()} />
      </Scroller>
      <Empty textKey="diary_empty" />
    </Group>
    <InputField
      id="sendLab"
      maxChars={LONGEST_ENTRY}
      promptKey="diary_prompt"
      place={{ left: 0, right: 128, bottom: 2 }}
    />
    <Button id="sendBtn" kind="primary" labelKey="20" right={0} bottom={0} />
  </Frame>
);

/**
 * The words begin at 40, right of the red margin that the frame draws at 28, and end at 430 of
 * 444.
 */
const line = (
  <Skin width={WIDTH}>
    <Label id="wordsLab" style="text" left={40} top={8} width={390} lineSpacing={4} />
    <Rectangle left={0} right={0} bottom={0} height={1} color={RULE} />
  </Skin>
);

export const skins: Record<string, SkinData> = { DiaryFrame: frame, DiaryItem: line };
