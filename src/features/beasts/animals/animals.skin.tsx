/*
 * Lays out the view, its two popups and its cells. The ids are the names by which the classes
 * reach their parts, and the itemRenderer names are those given to registerPart, so renaming
 * either needs a change on both sides. Parts over the landscape are placed with TOP, the growth
 * parts below it from 0 downwards.
 */
import { Button, columns, Group, Label, List, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { smallCard } from '#widgets/growth/looks/index';
import { Card, Frame, Laurels, MainAction, Popup, Showcase } from '#widgets/look/index';

/**
 * Height of the landscape; TOP is derived from it, so the parts over it move along when it
 * changes. With 400, TOP is -416 and the stars stand at -354.
 */
const LAND = 400;
/** From the room below the edge up to the top of the land. */
const TOP = -(LAND + 16);
/**
 * The line across which the beast and what surrounds it are set out. The arch begins 162 to the
 * left of it, which equals its radius of 142 and half a star of 40.
 */
const MIDDLE = 232;
/**
 * Shared by the card of one popup and the showcase of the other, so both keep the same width.
 */
const POPUP = 392;

/**
 * The arch has ten places because a level holds ten stars. The texts lvLimit and maxLab share the
 * bottom edge at 22; updateCostView shows maxLab only while lvLimit is empty.
 */
const frame = (
  <Frame
    family="companions"
    scene={{ view: 'willow-pine-stars', height: LAND }}
    titleKey="beasts_title"
    height={722}
  >
    {/* The beast, its stars above it, and all others beside it */}
    <Part is="StarArch" id="starGroup" places={10} size={40} x={MIDDLE - 162} y={TOP + 62} />
    <Part is="SubjectView" id="imgIcon" tall={186} broad={230} x={MIDDLE} y={TOP + 296} />
    <Button id="lastBtn" kind="round" label="‹" x={MIDDLE - 140} y={TOP + 232} />
    <Button id="nextBtn" kind="round" label="›" x={MIDDLE + 100} y={TOP + 232} />
    <List
      id="itemList"
      itemRenderer="AnimalsTopItem"
      requireSelection
      x={-2}
      y={TOP + 38}
      layout={rows({ gap: 6 })}
    />
    <Group right={-4} top={TOP + 38} layout={rows({ gap: 4 })}>
      <Button id="attrBtn" kind="entry" labelKey="beasts_attributes" />
      <Button id="showBtn" kind="entry" labelKey="looks_show" />
      <Button id="descBtn" kind="entry" labelKey="beasts_rules_btn" />
    </Group>
    <Label
      id="nameLab"
      style="scene"
      left={6}
      top={TOP + 320}
      maxWidth={430}
      maxLines={1}
      shrinks
      touchEnabled={false}
    />
    <Part is="LevelBar" id="upgProgress" left={0} right={0} top={0} />
    <Part is="NowNext" id="nowNext" left={0} right={0} top={30} height={74} />
    <List
      id="skillList"
      itemRenderer="AnimalsSkillItem"
      horizontalCenter={0}
      top={116}
      layout={columns({ gap: 18 })}
    />
    <Label id="lvLimit" style="gold" size={19} left={10} right={10} bottom={22} textAlign="center" />
    <Laurels id="maxLab" horizontalCenter={0} bottom={22} />
    <MainAction is="RaiseButton" id="upgradeBtn" labelKey="beasts_feed" holds>
      <Part is="ImageIcon" id="spiritIcon" width={44} height={44} />
      <Label id="ownerCount" style="number" size={22} />
    </MainAction>
  </Frame>
);

/**
 * A single label takes all that the beast gives, with room between its lines.
 */
const attributes = (
  <Popup titleKey="rune070" family="companions">
    <Card width={POPUP} padding={[16, 14]} layout={rows({ gap: 8 })}>
      <Label id="baseAttr" style="text" lineSpacing={6} />
    </Card>
  </Popup>
);

/**
 * Uses the same skill cell as the view; the entries that AnimalsShowPopui puts in make it draw
 * another player's skills.
 */
const shown = (
  <Popup titleKey="beasts_title" family="companions">
    <Showcase family="companions" view="willow-pine-stars" width={POPUP} height={230} />
    <Label id="ownerLab" style="heading" />
    <Label id="levelLab" style="text" />
    <Part is="PowerView" id="fightView" />
    <List id="skillList" itemRenderer="AnimalsSkillItem" layout={columns({ gap: 12 })} />
  </Popup>
);

/**
 * Keyed by the names of the classes that wear the skins. The skill cell is a bare GrowthCell under
 * the id cell.
 */
export const skins: Record<string, SkinData> = {
  AnimalsView: frame,
  AnimalsTopItem: smallCard,
  AnimalsSkillItem: (
    <Skin>
      <Part is="GrowthCell" id="cell" />
    </Skin>
  ),
  AnimalsAttrPopui: attributes,
  AnimalsShowPopui: shown,
};
