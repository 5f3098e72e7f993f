/*
 * Builds the skin of one line of chat: the head, a row with the name, and under it a row with the
 * bubble, an emoticon and the tools. The caller's three slots go into these two rows. In the state
 * "house" the head, the name row and the bubble are hidden, and the words take the title's colour.
 */
import { color } from '#boot/look/index';
import { columns, Group, Label, Part, type PartChildren, Skin, type SkinData } from '#engine/skin/parts';

const HEAD = 50;

interface TalkOptions {
  /** Before and after the name, and after the words. */
  titles?: PartChildren;
  /**
   * Hidden in "house" along with the name row they stand in.
   */
  marks?: PartChildren;
  /**
   * In the row of the words, so "house" doesn't hide them.
   */
  tools?: PartChildren;
}

/** The look of a `TalkLine`. What the house says itself has no speaker, and stands in the middle. */
export function Talk({ titles, marks, tools }: TalkOptions): SkinData {
  // In "house" the name row also leaves the layout, and the words move from 24 to 0 into its
  // place.
  return (
    <Skin width={440}>
      <Part
        is="HeadCell"
        id="headCell"
        width={HEAD}
        height={HEAD}
        left={2}
        top={2}
        states={{ house: { visible: false } }}
      />
      <Group
        id="nameGroup"
        top={0}
        layout={columns({ gap: 7, align: 'middle' })}
        states={{ house: { visible: false, includeInLayout: false } }}
      >
        {titles}
        <Label id="nameLab" style="gold" size={17} touchEnabled />
        <Label id="vipLab" style="quiet" textColor={color.title} />
        {marks}
      </Group>
      <Group
        id="wordsGroup"
        top={24}
        layout={columns({ gap: 6, align: 'middle' })}
        states={{ house: { top: 0 } }}
      >
        <Group id="bubbleGroup">
          <Part is="ChatBubble" id="bubbleImg" states={{ house: { visible: false } }} />
          <Label
            id="textLab"
            style="text"
            maxWidth={284}
            touchEnabled
            states={{ house: { textColor: color.title } }}
          />
        </Group>
        <Part is="ImageIcon" id="emoticonImg" width={84} height={84} />
        {tools}
      </Group>
    </Skin>
  );
}
