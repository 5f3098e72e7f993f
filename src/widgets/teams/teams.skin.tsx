/*
 * Lays out the team screens: the seat, the rows for teams and guests, the panel, the page and the
 * guest popup. An `id` here has its counterpart in a `declare` field of the class that uses the
 * skin, so the two must be renamed together. Several parts lie in the same place, such as the
 * seats, the open teams and the notice in the panel; the classes choose between them with
 * `showPart`. The seat changes by state instead: PlayerSeat sets `vacant` when nobody sits there,
 * which fades the head and shows the plus sign.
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
  Rectangle,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, familyColor, GALLERY, Popup, RowList } from '../look/index.ts';

/** It stands on a panel as well as in the land. */
const seat = (
  <Skin width={84} height={132}>
    <Rectangle
      width={70}
      height={70}
      radius={35}
      horizontalCenter={0}
      top={4}
      color={familyColor.accentInk}
      lineColor={familyColor.accent}
      lineWidth={2}
      states={{ vacant: { lineAlpha: 0.6 } }}
    />
    <Part
      is="HeadCell"
      id="headCell"
      width={58}
      height={58}
      horizontalCenter={0}
      top={10}
      states={{ vacant: { alpha: 0.3 } }}
    />
    <Label
      style="title"
      text="+"
      size={34}
      textColor={familyColor.accent}
      horizontalCenter={0}
      top={19}
      showIn="vacant"
    />
    <Image
      id="captainImg"
      source="icons/seat/crown.png"
      tint={color.title}
      width={24}
      height={24}
      left={4}
      top={0}
      touchEnabled={false}
    />
    <Label id="vipLab" style="count" textColor={color.title} horizontalCenter={0} top={67} />
    <Group left={0} right={0} top={85} height={24}>
      <Rectangle fill radius={12} color={familyColor.accentInk} fillAlpha={0.86} />
      <Label
        id="nameLab"
        style="text"
        size={17}
        horizontalCenter={0}
        verticalCenter={0}
        states={{ vacant: { textColor: color.quiet } }}
      />
    </Group>
    <Label id="powerLab" style="count" horizontalCenter={0} top={110} />
  </Skin>
);

/**
 * A row is 60 high but its card only 54, which leaves 6 free below it. The name is held to one
 * line of 300 out of 436, so that a long one stays clear of the join button. Power and member
 * count share the second line: the count starts at 156, and a power text wider than that would run
 * into it.
 */
const openTeam = (
  <Skin width={436} height={60}>
    <Card left={0} right={0} top={0} height={54} padding={[14, 6]}>
      <Label id="nameLab" style="text" width={300} maxLines={1} top={-1} />
      <Label id="powerLab" style="gold" size={16} top={22} />
      <Label id="countLab" style="quiet" left={156} top={22} />
      <Button id="invitateBtn" kind="smallPrimary" labelKey="seat_join" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/** The player's seats, the teams to join, or a word that there are none: one of them shows. */
const panel = (
  <Skin>
    <Group id="seatGroup" left={0} right={0} top={0}>
      <Label id="totalLab" style="gold" horizontalCenter={0} />
      <List
        id="seatList"
        itemRenderer="PlayerSeat"
        layout={columns({ gap: 6 })}
        horizontalCenter={0}
        top={28}
      />
    </Group>
    <Group id="teamGroup" fill>
      <Label style="gold" textKey="seat_open" horizontalCenter={0} />
      <RowList id="teamList" itemRenderer="OpenTeamItem" virtual top={34} />
    </Group>
    <Label id="noTeamListLab" style="quiet" textKey="campaign60" horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/** A boss, what it brings, and the team for it; the buttons that lead there at the lower edge. */
const page = (
  <Skin>
    <Scroller id="bossScroller" left={-6} right={-6} top={-6} height={146} vertical="off">
      <List
        id="bossList"
        itemRenderer="GalleryCell"
        requireSelection
        layout={columns({ gap: GALLERY.gap, padding: 6 })}
      />
    </Scroller>
    <Group left={0} right={0} top={138} height={40} layout={columns({ gap: 8, align: 'middle' })}>
      <Label id="challengeLab" style="text" />
      <Button id="addBtn" kind="round" label="+" />
    </Group>
    <Label id="helpLab" style="text" left={228} top={148} />
    <Button id="helpBtn" kind="round" label="?" right={0} top={137} />
    <Part is="PreviewList" id="itemGroup" left={0} width={216} top={182} />
    <Part is="PreviewList" id="helpGroup" right={0} width={216} top={182} />
    <Part is="TeamPanel" id="teamPanel" left={0} right={0} top={258} bottom={96} />
    <Label
      id="needLab"
      style="text"
      width={380}
      textAlign="center"
      wordWrap
      lineSpacing={8}
      horizontalCenter={0}
      top={300}
    />
    <Button id="inviteBtn" kind="pill" labelKey="seat_invite" left={0} top={247} />
    <Button id="chatBtn" kind="pill" labelKey="seat_chat" right={0} top={247} />
    <Group left={0} right={0} bottom={62} height={40} layout={columns({ gap: 12, align: 'middle' })}>
      <CheckBox id="fullCheck" labelKey="campaign87" />
      <Label id="vipLab" style="quiet" />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={62}
      layout={columns({ gap: 10, align: 'middle', justify: 'center' })}
    >
      <Button id="leaveBtn" kind="plain" labelKey="seat_leave" />
      <Button id="creatBtn" kind="plain" labelKey="campaign11" />
      <Button id="startBtn" kind="main" labelKey="campaign12" />
      <Button id="modBtn" kind="main" labelKey="boss1" />
      <Button id="challengeBtn" kind="main" labelKey="213" />
    </Group>
  </Skin>
);

/**
 * The button and the label for an invited guest both sit at the right edge, and GuestItem shows
 * one or the other, never both. The head begins at -4 and is 46 wide, so it ends at 42 and leaves
 * 10 before the texts at 52. `noteLab` takes the power as well as the note, joined into one text
 * by GuestItem.
 */
const guest = (
  <Skin width={392} height={66}>
    <Card left={0} right={0} top={0} height={60} padding={[12, 6]}>
      <Part is="HeadCell" id="headCell" width={46} height={46} left={-4} verticalCenter={0} />
      <Label id="nameLab" style="text" left={52} top={2} />
      <Label id="noteLab" style="quiet" left={52} top={25} />
      <Button id="inviteBtn" kind="smallPrimary" labelKey="seat_invite" right={0} verticalCenter={0} />
      <Label id="invitedLab" style="gold" textKey="seat_invited" right={12} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The list is as wide as the guest row, 392, and its height of 396 is six times the row's 66; a
 * change to the row's size should be carried over here. `emptyKey` names the text for a list
 * without entries. GuestPopui doesn't set an empty list on opening when it has asked for guests,
 * but waits for the event.
 */
const guests = (
  <Popup titleKey="seat_invite">
    <RowList id="playerList" itemRenderer="GuestItem" emptyKey="team4" virtual width={392} height={396} />
  </Popup>
);

/**
 * The keys are class names, not the names of the constants above. Because the type allows any
 * string as a key, the compiler won't notice a misspelt one, nor a class that was renamed without
 * its entry here.
 */
export const skins: Record<string, SkinData> = {
  PlayerSeat: seat,
  OpenTeamItem: openTeam,
  GuestItem: guest,
  GuestPopui: guests,
  TeamPanel: panel,
  TeamPage: page,
};
