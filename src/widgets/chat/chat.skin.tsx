/*
 * Describes the layout of the emoticon cell, the chat line, the chat panel and the emoticon panel,
 * and exports them by view name. The ids match the fields that the view classes declare, so one
 * can't be renamed here alone. Item renderers are likewise named by strings.
 */
import {
  Button,
  columns,
  Group,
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
import { Card, color, InputField, RowList } from '../look/index.ts';

/**
 * The cell has no size here: EmoticonItemView sets it from the emoticon's set, and the picture
 * follows with 4 left free at each edge.
 */
const emoticon = (
  <Skin>
    <Part is="ImageIcon" id="iconView" left={4} right={4} top={4} bottom={4} />
  </Skin>
);

/**
 * Words and picture share one column, as ChatLine shows one of them at a time. From 54 on, 376 of
 * the 430 are left, enough for words 370 wide.
 */
const line = (
  <Skin width={430}>
    <Part is="HeadCell" id="headCell" width={44} height={44} left={0} top={2} />
    <Group left={54} right={0} top={0} layout={rows({ gap: 2, padding: { bottom: 10 } })}>
      <Label id="nameLab" style="gold" size={17} />
      <Label id="textLab" style="text" width={370} />
      <Part is="ImageIcon" id="iconView" width={84} height={84} />
    </Group>
  </Skin>
);

/**
 * Card and emoticon panel both end 52 above the bottom, which leaves the row with input and
 * buttons free while emoticons are chosen.
 */
const panel = (
  <Skin>
    <Card left={0} right={0} top={0} bottom={52} padding={[8, 8]}>
      <RowList id="playList" itemRenderer="ChatLine" gap={0} scrollerId="chatScroller" />
    </Card>
    <Button id="emoticonBtn" kind="round" label="☺" left={0} bottom={0} />
    <InputField id="sendLab" maxChars={60} place={{ left: 50, right: 128, bottom: 2 }} />
    <Button id="sendBtn" kind="primary" labelKey="20" right={0} bottom={0} />
    <Part is="EmoticonPanel" id="emoticonGsprite" left={0} right={0} bottom={52} height={270} />
  </Skin>
);

const emoticons = (
  <Skin>
    <Rectangle fill radius={10} color={0x16202a} lineColor={color.edge} />
    <Scroller left={8} right={8} top={6} height={44} vertical="off">
      <Group layout={columns({ gap: 4 })}>
        <ToggleButton id="commonBtn" labelKey="chatEmoticon1" />
        <ToggleButton id="vipBtn" labelKey="chatEmoticon2" />
        <ToggleButton id="vipBtn4" labelKey="chatEmoticon4" />
        <ToggleButton id="celebrityBtn" labelKey="celebrity11" />
        <ToggleButton id="specBtn" labelKey="chat_own_emoticons" />
      </Group>
    </Scroller>
    <Scroller left={8} right={8} top={52} bottom={6} horizontal="off">
      <List id="itemList" itemRenderer="EmoticonItemView" />
    </Scroller>
  </Skin>
);

export const skins: Record<string, SkinData> = {
  EmoticonItemView: emoticon,
  ChatLine: line,
  ChatPanel: panel,
  EmoticonPanel: emoticons,
};
