/*
 * Describes how the wall, its notes, the ranking and the two popups look. Each skin is built once
 * as a constant and handed out under the name of the class that wears it. The ids must match the
 * fields those classes declare, and the named states must match what they set as skinState.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  type PartProps,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Empty, Frame, InputField, Popup } from '#widgets/look/index';

/** What the notes are written on, and with. Those for the player alone are on rose paper. */
const paper = { from: 0xf7ead3, to: 0xe7cdae, rose: 0xf9d3d3, roseTo: 0xeaaab4, line: 0xb98f6b };
const ink = { name: 0x4a2a2c, words: 0x5e3b38, quiet: 0x8d6658 };

/**
 * Room kept below the list for the line to post with: 50 high and 2 from the bottom makes 52,
 * which leaves a gap of 10.
 */
const LINE = 62;

const frame = (
  <Frame
    family="clan"
    scene={{ view: 'dusk-willow-lantern-notes', height: 170, relic: 'bouquet', nameKey: 'wall_name' }}
    titleKey="wall_title"
    height={790}
    tabs
  />
);

/**
 * Worn by both walls. When married, the list takes over the bottom space, because CrossCpWallView
 * hides postGroup then. The input ends 142 from the right: 132 for the button and 10 between them.
 */
const wall = (
  <Skin>
    <Group left={0} right={0} top={0} bottom={LINE} states={{ married: { bottom: 0 } }}>
      <Scroller id="wallScroller" fill horizontal="off">
        <List
          id="noteList"
          itemRenderer="CpWallItem"
          layout={rows({ gap: 9, padding: { top: 7, bottom: 8 } })}
        />
      </Scroller>
      <Empty textKey="wall_nobody" />
    </Group>
    <Group id="postGroup" left={0} right={0} bottom={2} height={50}>
      <InputField
        id="wordsInput"
        promptKey="wall_words"
        height={46}
        place={{ left: 0, right: 142, verticalCenter: 0 }}
      />
      <Button id="postBtn" kind="primary" labelKey="Cp19" right={0} width={132} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * Text starts at 90 and so ends at 316. The buttons, 104 wide and 10 from the right edge of 444,
 * begin at 330, so a wider text would soon run into them.
 */
const WORDS = 226;

/**
 * The first rectangle is a shadow, shifted down and to the right, and must stay before the paper
 * to lie beneath it. The proposal state recolours the paper. All four buttons share one column,
 * and CpWallItem shows those that fit the kind of note.
 */
const note = (
  <Skin width={444} height={96}>
    <Rectangle fill top={3} left={2} right={-1} bottom={-3} radius={5} color={0} fillAlpha={0.3} />
    <Rectangle
      fill
      radius={5}
      color={paper.from}
      colorTo={paper.to}
      lineColor={paper.line}
      states={{ proposal: { color: paper.rose, colorTo: paper.roseTo } }}
    />
    <Image source="icons/sign/hearts.png" width={17} height={17} tint={0xc8434f} left={6} top={5} />
    <Part is="HeadCell" id="headCell" width={58} height={58} left={18} verticalCenter={0} />
    <Label
      id="nameLab"
      style="heading"
      size={20}
      textColor={ink.name}
      left={90}
      top={9}
      maxWidth={WORDS}
      maxLines={1}
      shrinks
    />
    <Label id="infoLab" style="quiet" size={15} textColor={ink.quiet} left={90} top={34} />
    <Label
      id="wordsLab"
      style="text"
      size={16}
      textColor={ink.words}
      left={90}
      top={54}
      width={WORDS}
      maxLines={2}
      lineSpacing={1}
    />
    <Group right={10} verticalCenter={0} layout={rows({ gap: 5, align: 'right' })}>
      <Button id="answerBtn" kind="smallPrimary" labelKey="wall_answer" minWidth={104} />
      <Button id="withdrawBtn" kind="small" labelKey="Cp18" minWidth={104} />
      <Button id="acceptBtn" kind="smallPrimary" labelKey="wall_yes" minWidth={104} />
      <Button id="refuseBtn" kind="small" labelKey="wall_no" minWidth={104} />
    </Group>
  </Skin>
);

const ranking = (
  <Skin>
    <Part is="RankBoard" id="board" fill />
  </Skin>
);

/**
 * Inner width of both popups. The popup itself adds 28, which makes 400.
 */
const WIDTH = 372;

const seek = (
  <Popup titleKey="Cp113" width={WIDTH + 28}>
    <Label style="text" textKey="wall_seek" width={WIDTH} textAlign="center" lineSpacing={4} />
    <InputField
      id="nameInput"
      promptKey="pleaseInputName"
      maxChars={20}
      height={46}
      place={{ width: WIDTH }}
    />
    <Button id="confirmBtn" kind="main" labelKey="Cp100" width={WIDTH - 80} />
  </Popup>
);

/**
 * The given properties are spread last, so a line can replace the defaults, as the heading and the
 * quiet line do with style. The width of 336 equals that of the row with the heart.
 */
const Line = (label: PartProps<'Label'>): PartData => (
  <Label style="text" size={18} width={WIDTH - 36} lineSpacing={4} {...label} />
);

/**
 * The four lines with ids are filled by CpDivorceFrame, which hides the third and fourth from
 * whoever proposed. The last one has a fixed text.
 */
const divorce = (
  <Popup titleKey="CP82" width={WIDTH + 28}>
    <Card width={WIDTH} padding={[18, 16]} layout={rows({ gap: 12 })}>
      <Group width={WIDTH - 36} layout={columns({ justify: 'center' })}>
        <Image source="icons/sign/broken-heart.png" width={64} height={64} />
      </Group>
      <Line id="descLab1" style="heading" />
      <Line id="descLab2" />
      <Line id="descLab3" />
      <Line id="descLab4" />
      <Line style="quiet" textKey="kelb_Cp120" />
    </Card>
    <Button id="divorceBtn" kind="plain" labelKey="CP42" minWidth={200} />
  </Popup>
);

/**
 * The keys are class names, so renaming a view means renaming its key here.
 */
export const skins: Record<string, SkinData> = {
  CpWallFrame: frame,
  CpWallView: wall,
  CrossCpWallView: wall,
  CpWallItem: note,
  CpWallRankView: ranking,
  CpSeekFrame: seek,
  CpDivorceFrame: divorce,
};
