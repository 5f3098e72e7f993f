/*
 * Describes the main page of the league and the seat card that it uses twice. The weapon lies on
 * the scene with a negative top; under the scene follow the two seats, a grid of four rooms and a
 * row of buttons. SCENE and ROOM carry the positions that depend on each other, so a change of
 * height is made there and not in the single parts.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartData,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, CardGround, color, Frame, familyColor, Room } from '#widgets/look/index';

const SCENE = 218;
/**
 * -(218 + 16) = -234. The weapon's group starts at -202 and, being 172 high, ends at -30, still
 * above the content.
 */
const TOP = -(SCENE + 16);
/**
 * The step from one row of rooms to the next. The grid starts at 126 - 10 = 116, which is 12 below
 * the seats of height 104, and its two rows take 252.
 */
const ROOM = 126;

/**
 * Two seats and the gap of 10 make 2 * 217 + 10 = 444, the width of the grid below. The texts
 * start at 78, 10 behind the head, and end at 210 at most.
 */
const seat = (
  <Skin width={217} height={104}>
    <Card fill />
    <Label
      id="jobName"
      style="gold"
      size={17}
      horizontalCenter={0}
      top={7}
      maxLines={1}
      shrinks
      maxWidth={200}
    />
    <Part is="HeadCell" id="headIcon" width={58} height={58} left={10} top={34} />
    <Label id="vipGrade" style="count" size={14} textColor={color.title} left={10} top={10} />
    <Group left={78} top={32} layout={rows({ gap: 2 })}>
      <Label id="nameTxt" style="text" bold maxLines={1} shrinks maxWidth={132} />
      <Label id="leagueTxt" style="quiet" maxLines={1} shrinks maxWidth={132} />
      <Label id="capTxt" style="quiet" textColor={color.text} maxLines={1} shrinks maxWidth={132} />
    </Group>
  </Skin>
);

/** Who leads there, over the picture of a room. */
const leader = (id: 'xiwuBoss' | 'kunlunBoss', left: number, top: number): PartData => (
  <Group
    id={`${id}Group`}
    left={left}
    top={top}
    width={66}
    height={66}
    touchEnabled={false}
    touchChildren={false}
  >
    <Part is="HeadCell" id={`${id}HeadIcon`} width={46} height={46} left={0} top={0} />
    {id === 'xiwuBoss' && (
      <Label
        id="xiwuBossVipGrade"
        style="count"
        size={13}
        stroke={3}
        textColor={color.title}
        left={49}
        top={2}
      />
    )}
    <Label
      id={`${id}NameTxt`}
      style="count"
      size={14}
      stroke={3}
      left={0}
      top={48}
      maxLines={1}
      shrinks
      maxWidth={70}
    />
  </Group>
);

/**
 * The time has a fixed width and is centred in it, from 100 to 220, so it doesn't shift the layout
 * as its digits change. The getBtn has no label key: its text has to come from code.
 */
const weapon = (
  <Group id="noOpenGroup" left={0} top={TOP + 32} width={226} height={172}>
    <CardGround radius={12} fillAlpha={0.66} lineColor={familyColor.accent} lineWidth={1.5} />
    <Label
      style="gold"
      textKey="league_weapon"
      horizontalCenter={0}
      top={8}
      maxLines={1}
      shrinks
      maxWidth={210}
    />
    <Part is="SubjectView" id="weaponView" tall={124} x={58} y={158} />
    <Label id="countTimeTxt" style="text" size={16} left={100} width={120} top={56} textAlign="center" />
    <Group right={10} top={82} layout={rows({ gap: 2, align: 'center' })}>
      <Button id="rankBtn" kind="pill" labelKey="league_ranks" minWidth={100} />
      <Button id="getBtn" kind="smallPrimary" minWidth={100} />
    </Group>
  </Group>
);

/**
 * Leaders, padlock and time come after the rooms so that they lie over them, and they take no
 * touches, so a tap on them still reaches the room below. The leader of the second row uses ROOM +
 * 8 to keep the same inset as the first. The countdown at the bottom does the same with the
 * buttons: it starts at 44, while their row is 54 high.
 */
const frame = (
  <Frame
    family="clan"
    titleKey="league_title"
    height={676}
    scene={{ view: 'dawn-gate-stupa-lantern-league', height: SCENE }}
  >
    {weapon}
    <Group left={0} top={0} layout={columns({ gap: 10 })}>
      <Part is="LeagueSeat" id="masterSeat" />
      <Part is="LeagueSeat" id="mateSeat" />
    </Group>
    <Group left={0} top={ROOM - 10} width={444} height={2 * ROOM}>
      <Room id="kunlunBtn" relic="pagoda" labelKey="league_tower" left={0} top={0} />
      <Room id="yuanjiBtn" relic="peach" labelKey="league_pool" right={0} top={0} />
      <Room id="xiwuBtn" relic="chest" labelKey="league_pavilion" left={0} top={ROOM} />
      <Room id="taichenBtn" relic="banners" labelKey="league_hall" right={0} top={ROOM} />
      {leader('kunlunBoss', 8, 8)}
      {leader('xiwuBoss', 8, ROOM + 8)}
      <Image
        id="kunlunLock"
        source="icons/sign/padlock.png"
        width={30}
        height={30}
        left={176}
        top={44}
        touchEnabled={false}
      />
      <Label id="timeTxt" style="count" size={15} right={237} top={8} touchEnabled={false} />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={54}
      layout={columns({ gap: 10, align: 'middle', justify: 'center' })}
    >
      <Button id="zhenbaoBtn" kind="plain" labelKey="league_shop" minWidth={217} />
      <Button id="leisureBtn" kind="plain" labelKey="league_garden" minWidth={217} />
    </Group>
    <Group right={0} bottom={44} touchEnabled={false} touchChildren={false}>
      <Rectangle
        id="countDownBg"
        width={90}
        height={24}
        radius={12}
        color={color.card}
        lineColor={color.title}
      />
      <Label id="douleCountDown" style="count" horizontalCenter={0} top={4} />
    </Group>
  </Frame>
);

/**
 * LeagueSeat is the name by which masterSeat and mateSeat refer to the card.
 */
export const skins: Record<string, SkinData> = { LingXiaoLeagueFrame: frame, LeagueSeat: seat };
