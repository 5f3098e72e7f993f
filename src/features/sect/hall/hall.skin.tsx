/*
 * Lays out the sect hall as data: the gates for choosing a sect, the player's own sect with its
 * member list, the donation popup, and the rows of both lists. The exported record keys each
 * layout by name. The lists name their rows as strings in itemRenderer, so a renamed row has to
 * change there, in the record and in the registration of parts alike.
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
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  type FamilyName,
  Frame,
  PlaceGround,
  Popup,
  Room,
  RowList,
  Showcase,
} from '#widgets/look/index';

interface GateLook {
  /**
   * Completes the text keys and the button id: sect 2 gives martialart_name_2, sect_motto_2 and
   * joinBtn2.
   */
  sect: 1 | 2 | 3;
  family: FamilyName;
  view: string;
  /**
   * File name without folder and ending: moon is drawn from relic/moon.png.
   */
  relic: string;
}

/**
 * Shared by the group and the Showcase inside it, so that both keep the same height.
 */
const GATE = 214;

/** The way into a sect: its land, its sign, and what it is about. */
const Gate = ({ sect, family, view, relic }: GateLook): PartData => (
  <Group width={444} height={GATE} palette={family}>
    <Showcase family={family} view={view} height={GATE}>
      <Image source={`relic/${relic}.png`} width={150} height={150} right={18} top={4} touchEnabled={false} />
      <Rectangle
        left={1.5}
        right={1.5}
        bottom={1.5}
        height={62}
        radius={9}
        round="bottom"
        color={0x14101a}
        fillAlpha={0.72}
      />
      <Label textKey={`martialart_name_${sect}`} style="scene" size={34} left={16} top={96} />
      <Label
        textKey={`sect_motto_${sect}`}
        style="text"
        size={18}
        left={16}
        width={266}
        bottom={10}
        maxLines={2}
      />
      <Button id={`joinBtn${sect}`} kind="primary" labelKey="sect_join" right={12} bottom={10} width={132} />
    </Showcase>
  </Group>
);

const choice = (
  <Frame family="clan" titleKey="sect_choose" layout={rows({ gap: 10 })}>
    <Gate sect={1} family="companions" view="dawn-bamboo-pavilion-cloud-sect" relic="cloud" />
    <Gate sect={2} family="battle" view="dusk-gate-rock-sword-sect" relic="broadsword" />
    <Gate sect={3} family="realm" view="pagoda-lantern-moon-sect" relic="moon" />
  </Frame>
);

/**
 * The leader's name is placed at 30 less this height, here -166, so it moves along when the scene
 * grows or shrinks.
 */
const SCENE = 196;
/**
 * Spread into the five entry buttons to keep them alike; as const keeps the literal type 'entry'
 * instead of string.
 */
const DOOR = { kind: 'entry' } as const;
/**
 * Columns shared by the headings and the member row, so that both line up. Title and name count
 * from the left edge, power from the right. A title may be 136 wide and ends at 152, just before
 * the name at 160.
 */
const HEADINGS = { title: 16, name: 160, power: 16 };

/**
 * The blocks stand at fixed tops and do not push each other: the entries end at 126 + 66 = 192,
 * the headings run from 204 to 226, and the list begins at 230. A taller block means moving those
 * below it.
 */
const own = (
  <Frame family="clan" height={806} scene={{ view: 'mist-pagoda-pine-sect', height: SCENE }}>
    <Group left={2} top={-SCENE + 30} layout={rows({ gap: 2 })} touchEnabled={false} touchChildren={false}>
      <Label textKey="sect_leader" style="gold" size={20} stroke={3} strokeColor={0x17121f} />
      <Label id="headLab" style="scene" maxLines={1} shrinks maxWidth={240} />
    </Group>
    <Button id="otherBtn" kind="pill" left={0} top={-58} />
    <Group left={0} top={0} layout={columns({ gap: 10 })}>
      <Room id="provokeBtn" relic="swords" />
      <Room id="headBtn" relic="plaque" />
    </Group>
    <Group left={0} right={0} top={126} height={66}>
      <Group horizontalCenter={0} layout={columns({ gap: 24 })}>
        <Button id="prestigeBtn" {...DOOR} />
        <Button id="donationBtn" {...DOOR} />
        <Button id="harryBtn" {...DOOR} />
        <Button id="shopBtn" {...DOOR} />
        <Button id="taskBtn" {...DOOR} />
      </Group>
    </Group>
    <Group left={0} right={0} top={204} height={22}>
      <Label textKey="sect_title" style="quiet" size={16} left={HEADINGS.title} />
      <Label textKey="martialart135" style="quiet" size={16} left={HEADINGS.name} />
      <Label textKey="martialart137" style="quiet" size={16} right={HEADINGS.power} />
    </Group>
    <RowList id="memberList" itemRenderer="MartialArtInfoItem" gap={5} virtual top={230} />
  </Frame>
);

const member = (
  <Skin width={444} height={40}>
    <PlaceGround />
    <Label
      id="positionLab"
      style="text"
      size={17}
      left={HEADINGS.title}
      verticalCenter={0}
      maxLines={1}
      shrinks
      maxWidth={136}
    />
    <Label
      id="nameLab"
      style="text"
      size={19}
      bold
      left={HEADINGS.name}
      verticalCenter={0}
      maxLines={1}
      shrinks
      maxWidth={150}
    />
    <Label id="capLab" style="count" size={19} right={HEADINGS.power} verticalCenter={0} />
  </Skin>
);

const gifts = (
  <Popup titleKey="martialart138">
    <Image source="relic/incense.png" width={130} height={130} />
    <Group layout={columns({ gap: 8, align: 'middle' })}>
      <Label textKey="32" style="text" size={19} />
      <Image source="icons/small/star-medal.png" width={26} height={26} />
      <Label id="numLab" style="count" size={24} />
    </Group>
    <List id="giftList" itemRenderer="MartialArtDonationItem" layout={rows({ gap: 10 })} />
    <Button id="exchangeBtn" labelKey="martialart6" width={220} />
  </Popup>
);

/**
 * The gain text ends at 16 + 240 = 256 at the latest, and a button of the least width begins at
 * 392 - 14 - 104 = 274. A longer button label uses up the 18 between them.
 */
const gift = (
  <Skin width={392} height={92}>
    <Card fill />
    <Label id="gainLab" style="text" size={18} left={16} top={12} maxLines={1} shrinks maxWidth={240} />
    <Part is="CostLine" id="costLine" left={16} top={40} />
    <Label id="leftLab" style="quiet" size={15} left={16} bottom={6} />
    <Button
      id="giveBtn"
      kind="smallPrimary"
      labelKey="sect_give"
      right={14}
      verticalCenter={0}
      minWidth={104}
    />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  MartialArtFrame: choice,
  MartialArtSelfFrame: own,
  MartialArtInfoItem: member,
  MartialArtDonationFrame: gifts,
  MartialArtDonationItem: gift,
};
