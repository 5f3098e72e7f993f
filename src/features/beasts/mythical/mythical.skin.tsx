/*
 * Describes how the feature's views are laid out, as data without behaviour. An id is the name
 * under which a view class reaches a child, and an "is" names a registered part. The exported
 * record ties each layout to a view by name.
 */
import { Button, CheckBox, columns, Group, Label, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { smallCard } from '#widgets/growth/looks/index';
import { Card, Frame, Laurels, Lineup, MainAction, Popup } from '#widgets/look/index';

/**
 * Height of the scene above the panel. With it TOP is -486, so the lineup reaches from -450 to
 * -362 and the wheel from -320 to -110, clear of each other.
 */
const LAND = 470;
/** From the room below the edge up to the top of the land. */
const TOP = -(LAND + 16);
/** Three places side by side, and the button below. */
const SEATS = { width: 444, height: 214 } as const;

/**
 * Children placed from TOP lie over the scene, the others in the panel below: the checkbox row
 * ends at 28, the card takes 34 to 120, and the description starts at 132. The wheelGroup has no
 * children here.
 */
const frame = (
  <Frame
    family="realm"
    scene={{ view: 'pine-stones-seasons', height: LAND }}
    titleKey="mythical_title"
    height={758}
  >
    <Lineup itemRenderer="MythicalTopItem" left={0} width={360} height={88} top={TOP + 36} />
    <Group id="wheelGroup" left={42} top={TOP + 166} width={360} height={210} />
    <Group right={-4} top={TOP + 40} layout={rows({ gap: 4 })}>
      <Button id="goBtn" kind="entry" labelKey="mythical_go" />
      <Button id="attrBtn" kind="entry" labelKey="beasts_attributes" />
      <Button id="buyBtn" kind="entry" labelKey="companions_goal" />
      <Part is="WarOrderButton" id="advanceBtn" warOrder={19} />
    </Group>
    <Group left={0} right={0} top={-2} height={30}>
      <Label id="jumpLab" style="text" left={4} verticalCenter={0} />
      <CheckBox id="stopAniBox" labelKey="mythical_still" right={0} verticalCenter={0} />
    </Group>
    <Card left={0} right={0} top={34} height={86} padding={[12, 0]}>
      <Part is="GrowthCell" id="skillBtn" left={0} verticalCenter={0} />
      <Group left={76} right={0} verticalCenter={0} layout={rows({ gap: 3 })}>
        <Label id="skillName" style="gold" size={19} />
        <Label id="skillDesc" style="text" size={16} width={334} maxLines={2} shrinks />
      </Group>
    </Card>
    <Label id="descLab" style="text" left={6} right={6} top={132} textAlign="center" maxLines={2} />
    <Laurels id="maxGrade" textKey="ma_7" horizontalCenter={0} bottom={22} />
    <MainAction is="RaiseButton" id="activeBtn" />
  </Frame>
);

/**
 * The popup is 472 wide, the 444 of the seats and 28 more. Its descLab is another one than that of
 * the frame.
 */
const go = (
  <Popup titleKey="mythical_go" family="realm" width={SEATS.width + 28}>
    <Group layout={columns({ gap: 20, align: 'middle' })}>
      <Label id="descLab" style="heading" />
      <Part is="PowerView" id="fightView" />
    </Group>
    <Part is="BattleSeats" id="battleGroup" {...SEATS} />
    <Label textKey="mythical_call" style="text" width={SEATS.width} textAlign="center" />
  </Popup>
);

/**
 * The ids cell and levelLab match the fields that MythicalPartItem declares, so they can only be
 * renamed together.
 */
export const skins: Record<string, SkinData> = {
  MythicalAniView: frame,
  MythicalTopItem: smallCard,
  MythicalPartItem: (
    <Skin>
      <Part is="GrowthCell" id="cell" horizontalCenter={0} />
      <Label
        id="levelLab"
        style="text"
        size={15}
        bold
        horizontalCenter={0}
        top={66}
        stroke={3}
        strokeColor={0x17131a}
      />
    </Skin>
  ),
  MythicalGoView: go,
};
