/*
 * Lays out the chat: its frame with the input, the settings, the tabs, the rows of their lists and
 * the popups. Nothing here acts; the ids are the names by which the views reach their labels and
 * buttons, so a changed id has to be changed there too. Small builders make the parts that several
 * tabs have in common, and the table at the end joins names with layouts. Part and itemRenderer
 * name classes by string, and these must be registered under the same string.
 */
import {
  Button,
  CheckBox,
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
  ToggleButton,
} from '#engine/skin/parts';
import { Card, color, Empty, Frame, InputField, Popup, RowList, Showcase, Talk } from '#widgets/look/index';

/**
 * Where the input field begins: it leaves room for the round button at the left edge.
 */
const INPUT = 50;

/**
 * The input group takes the lowest 104, with the buttons in its upper row and the field in the
 * lower. The settings begin at 110, just above it. The panel of pictures begins at 56, so while
 * open it lies over the upper row but leaves the field free.
 */
const frame = (
  <Frame family="clan" titleKey="chat_title" height={800} tabs>
    <Group id="inputGroup" left={0} right={0} bottom={0} height={104}>
      <Group left={0} top={0} layout={columns({ gap: 8, align: 'middle' })}>
        <ToggleButton id="installBtn" kind="choice" height={36} labelKey="chat_settings" />
        <Button id="redEnvelopesBtn" kind="small" labelKey="chat_red_bags" />
        <Button id="exclusiveBtn" kind="small" labelKey="chat_cards" />
      </Group>
      <Label id="hornLab" style="quiet" right={4} top={12} />
      <Button id="emoticonBtn" kind="round" label="☺" left={0} bottom={0} />
      <InputField
        id="sendLab"
        maxChars={60}
        promptKey="chat_type"
        place={{ left: INPUT, right: 128, bottom: 2 }}
      />
      <Button id="sendBtn" kind="primary" labelKey="20" right={0} bottom={0} />
    </Group>
    <Part is="ChatSettings" id="chatSettings" left={0} right={0} bottom={110} />
    <Part is="EmoticonPanel" id="emoticonGsprite" hasOwn left={0} right={0} bottom={56} height={300} />
  </Frame>
);

const settings = (
  <Skin>
    <Rectangle fill radius={10} color={0x1b1a2a} lineColor={color.edge} />
    <Group left={16} right={16} top={12} bottom={12} layout={rows({ gap: 12 })}>
      <CheckBox id="checkCloseVip2Btn" labelKey="chat_hide_vip" />
      <CheckBox id="checkClose200Btn" labelKey="chat_hide_level" />
      <Group layout={columns({ gap: 10 })}>
        <Button id="blacklistBtn" labelKey="chat40" />
        <Button id="gmOrderBtn" labelKey="chat_masters" />
      </Group>
    </Group>
  </Skin>
);

/**
 * The scroller fills its parent and moves up and down only. What is handed in is spread last, so
 * it wins over the layout given here. Views reach both by the ids chatScroller and chatList.
 */
const Lines = (list: PartProps<'List'> & { top?: number }): PartData => (
  <Scroller id="chatScroller" left={0} right={0} top={0} bottom={0} horizontal="off">
    <List id="chatList" layout={rows({ gap: 10, padding: { top: 8, bottom: 8 } })} {...list} />
  </Scroller>
);

/** Says who hears what is said there, until somebody has said something. */
const Silence = ({ textKey }: PartProps<'Label'>): PartData => (
  <Empty textKey={textKey} width={400} textAlign="center" />
);

/**
 * Five tabs look like this and differ in nothing but the words shown while they are empty.
 */
const talk = (quiet: PartProps<'Label'>['textKey']) => (
  <Skin>
    <Lines itemRenderer="ChatItemView" />
    <Silence textKey={quiet} />
  </Skin>
);

/**
 * The list begins at the top, under the buttons. TaleView moves it down by 52 when they are shown,
 * and so no distance is set here.
 */
const world = (
  <Skin>
    <Part is="TaleBtnView" id="taleBtnView" horizontalCenter={0} top={0} />
    <Lines itemRenderer="ChatItemView" />
    <Silence textKey="chat_quiet_world" />
  </Skin>
);

const worldButtons = (
  <Skin>
    <Group layout={columns({ gap: 12 })}>
      <Button id="announceBtn" labelKey="chat_announced" />
      <Button id="payTaskBtn" labelKey="chat_bounties" />
    </Group>
  </Skin>
);

/**
 * Measured from below: the secret news take 186, the other news end at 230, and the heading stands
 * at 194 in the 44 between them. Change one of these and the others must follow.
 */
const news = (
  <Skin>
    <Part is="SystemView" left={0} right={0} top={0} bottom={230} />
    <Label textKey="chat_secret" style="heading" left={4} bottom={194} />
    <Part is="SecretNewsView" left={0} right={0} height={186} bottom={0} />
  </Skin>
);

/**
 * Serves both lists of news, which differ in their class and not in their looks.
 */
const newsList = (
  <Skin>
    <Card fill padding={[10, 4]}>
      <Lines itemRenderer="SystemItemView" />
      <Empty textKey="chat_no_news" />
    </Card>
  </Skin>
);

/**
 * One line of talk, filled into the three places that Talk offers. The title is laid out at 150 by
 * 42 and drawn at 0.6, so about 90 by 25. The see-through rectangle gives shieldImg its full 40 by
 * 40, while the picture in it covers just 20 by 20.
 */
const line = (
  <Talk
    titles={
      <>
        <Part is="AppellIcon" id="titleImg" width={150} height={42} scaleX={0.6} scaleY={0.6} />
        <Label id="gmImg" text="GM" style="count" textColor={0xd9503f} />
      </>
    }
    marks={
      <>
        <Group id="iconGroup" layout={columns({ gap: 3, align: 'middle' })} />
        <Label id="timeLab" style="quiet" size={15} />
      </>
    }
    tools={
      <>
        <Button id="sealBtn" kind="small" labelKey="chat18" />
        <Group id="shieldImg" width={40} height={40}>
          <Rectangle fill color={0} fillAlpha={0} />
          <Image
            source="icons/chat/speaker-off.png"
            width={20}
            height={20}
            left={6}
            verticalCenter={0}
            alpha={0.4}
          />
        </Group>
      </>
    }
  />
);

/**
 * Of the 420 the words get 360, which leaves 60 for the time. There is no height, because
 * SystemItemView sets it from the text.
 */
const newsLine = (
  <Skin width={420}>
    <Label id="textLab" style="text" width={360} left={0} top={4} />
    <Label id="timeLab" style="quiet" size={15} right={0} top={6} />
  </Skin>
);

/**
 * As wide as its words: these take at most 260, and the padding adds 28.
 */
const info = (
  <Skin>
    <Rectangle fill radius={8} color={color.panel[0]} lineColor={color.edge} />
    <Group layout={columns({ padding: { left: 14, right: 14, top: 10, bottom: 10 } })}>
      <Label id="infoLab" style="text" maxWidth={260} />
    </Group>
  </Skin>
);

/**
 * The number of those blocked stands between its two captions, above the list of names.
 */
const blocked = (
  <Popup titleKey="chat40" family="clan">
    <Group percentWidth={100} height={24}>
      <Label textKey="chat41" style="quiet" left={14} />
      <Label id="countLab" style="text" horizontalCenter={0} />
      <Label textKey="chat42" style="quiet" right={14} />
    </Group>
    <Card percentWidth={100} height={330} padding={[8, 8]}>
      <RowList id="nameList" itemRenderer="blacklistItemRender" gap={4} />
      <Empty />
    </Card>
  </Popup>
);

const blockedRow = (
  <Skin width={370} height={48}>
    <Label id="nameLab" style="text" left={8} verticalCenter={0} />
    <Button id="cancelBtn" kind="small" labelKey="chat28" right={4} verticalCenter={0} />
  </Skin>
);

/**
 * Shared by both popups that show a piece, whichever of them openShow picks.
 */
const shown = (
  <Popup width={472} titleKey="chat_on_show">
    <Showcase family="realm" view="pavilion-shown" height={250} />
    <Group layout={columns({ gap: 14, align: 'middle' })}>
      <Label id="ownerLab" style="gold" />
      <Label id="gradeLab" style="text" />
    </Group>
  </Popup>
);

/**
 * Names on the left must stay as the classes and tabs are called. Several share one layout object,
 * so a change to newsList or shown is seen in both of its places.
 */
export const skins: Record<string, SkinData> = {
  ChatFrame: frame,
  ChatSettings: settings,
  TaleView: world,
  TaleBtnView: worldButtons,
  LocalChatView: talk('chat_quiet_realm'),
  ChatFamilyView: talk('chat_quiet_family'),
  ApprentView: talk('chat_quiet_mentor'),
  ChatMarryView: talk('chat_quiet_couple'),
  ChatMartialArtView: talk('chat_quiet_sect'),
  NewsView: news,
  SystemView: newsList,
  SecretNewsView: newsList,
  ChatItemView: line,
  SystemItemView: newsLine,
  ChatIconInfoView: info,
  ChatBlackListView: blocked,
  blacklistItemRender: blockedRow,
  ChatItemShow: shown,
  ChatGoddessWarShow: shown,
};
