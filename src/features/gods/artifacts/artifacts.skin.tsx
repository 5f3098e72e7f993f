/*
 * Lays out the popups about artifacts and the row of their skill list. The skins at the end are
 * keyed by the names of the classes that wear them, and the ids are the names under which code
 * reaches the parts. Nothing here decides what is shown when; that is left to the classes.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { RAISE_WIDTH as ROOM } from '#widgets/growth/looks/index';
import { Card, Laurels, Popup, Showcase } from '#widgets/look/index';

/**
 * Half of the room beside a gap of 12. The two star buttons shift 40 from one to the other, so
 * their sum stays the same: with a ROOM of 400, 154 + 12 + 234 fill it exactly.
 */
const HALF = (ROOM - 12) / 2;

/**
 * Holds the parts for every phase of an artifact at once: activeBtn for the activation, the stars
 * with their two buttons, nextBtn for a full step and maxLab for the top. The tip starts hidden.
 * Its label is ROOM - 88 wide because the group stands 8 and 52 from the sides and its content
 * another 14 on both.
 */
const artifact = (
  <Popup titleKey="god_artifact1">
    <Showcase family="companions" view="mist-temple-rocks-artifact" width={ROOM} height={216}>
      <Button id="tip" kind="round" label="?" right={6} top={6} />
      <Group id="tipGroup" left={8} right={52} top={6} visible={false}>
        <Rectangle fill radius={8} color={0x17131a} fillAlpha={0.86} />
        <Group left={14} right={14} top={12} bottom={12}>
          <Label id="tipLab" style="text" width={ROOM - 88} textAlign="center" lineSpacing={4} />
        </Group>
      </Group>
    </Showcase>
    <Card id="skillCard" width={ROOM} height={82} padding={[10, 8]}>
      <Part is="GrowthCell" id="skillIcon" left={0} verticalCenter={0} />
      <Group left={76} right={0} verticalCenter={0} layout={rows({ gap: 4 })}>
        <Label id="skillName" style="gold" size={18} />
        <Label id="skillDescLab" style="text" size={16} width={276} maxLines={2} />
      </Group>
      <Label text="›" style="title" right={0} verticalCenter={0} />
    </Card>
    <Group id="starAllGroup" width={ROOM} layout={rows({ gap: 10, align: 'center' })}>
      <Part is="StarRow" id="starImageGroup" places={10} size={36} />
      <Group width={ROOM} height={24}>
        <Label id="lvLab" style="gold" left={4} verticalCenter={0} />
        <Part is="LevelBar" id="starProBar" left={76} right={0} verticalCenter={0} />
      </Group>
    </Group>
    <Part is="NowNext" id="next1Group" width={ROOM} height={92} />
    <Part is="CostLine" id="costLine" />
    <Group id="upLevelGroup" layout={columns({ gap: 12 })}>
      <Part
        is="RaiseButton"
        id="singUpBtn"
        kind="plain"
        width={HALF - 40}
        height={52}
        labelKey="gods_artifact_star"
        holds
      />
      <Part
        is="RaiseButton"
        id="autoUpBtn"
        kind="main"
        width={HALF + 40}
        height={52}
        labelKey="gods_artifact_stars"
      />
    </Group>
    <Part is="RaiseButton" id="activeBtn" kind="main" width={260} labelKey="public012" />
    <Part is="RaiseButton" id="nextBtn" kind="main" width={260} labelKey="gods_artifact_step" />
    <Laurels id="maxLab" textKey="god_artifact10" />
  </Popup>
);

/**
 * Tells of a step that was just taken, so it has neither costs nor buttons.
 */
const step = (
  <Popup titleKey="god_artifact1">
    <Showcase family="companions" view="mist-temple-rocks-artifact" width={ROOM} height={216} />
    <Part is="NowNext" id="nowNext" width={ROOM} height={92} />
    <Label id="skillLab" style="gold" size={17} width={ROOM} textAlign="center" lineSpacing={4} />
  </Popup>
);

/**
 * The list grows with its rows up to 400 and scrolls from there. Rows are 74 high with gaps of 8,
 * so four need 320 and fit, while five need 402 and scroll.
 */
const skills = (
  <Popup titleKey="god_artifact11">
    <Group width={ROOM} height={72}>
      <Part is="ImageIcon" id="skillIcon" width={64} height={64} left={0} verticalCenter={0} />
      <Group left={80} right={0} verticalCenter={0} layout={rows({ gap: 4 })}>
        <Label id="skillName" style="heading" size={22} />
        <Label id="skillType" style="text" size={16} width={300} maxLines={2} />
      </Group>
    </Group>
    <Scroller id="iconScroller" width={ROOM} maxHeight={400} horizontal="off">
      <List id="itemList" itemRenderer="GodArtifactSkillItem" layout={rows({ gap: 8 })} />
    </Scroller>
  </Popup>
);

/**
 * The text keeps 44 free on the right for the lock, which takes up 38 there: 26 of its own and a
 * margin of 12. A wider lock needs a wider margin here too.
 */
const skill = (
  <Skin width={ROOM} height={74}>
    <Group id="bg" fill>
      <Card fill />
    </Group>
    <Group left={12} width={44} verticalCenter={0} layout={rows({ gap: 2, align: 'center' })}>
      <Image id="star" source="game_json.big_star_1_png" width={28} height={28} />
      <Label id="level" style="gold" size={17} />
    </Group>
    <Group left={68} right={44} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Label id="nameLab" style="gold" size={18} />
      <Label id="desLab" style="text" size={16} width={276} maxLines={2} />
    </Group>
    <Image id="lock" source="goods_json.cell_lock_png" width={26} height={26} right={12} verticalCenter={0} />
  </Skin>
);

/**
 * GodArtifactSkillItem is also the itemRenderer of the list above, so a new name has to be set in
 * both places.
 */
export const skins: Record<string, SkinData> = {
  GodArtifactPopUI: artifact,
  GodArtifactLevelPopUI: step,
  GodArtifactSkillPopUI: skills,
  GodArtifactSkillItem: skill,
};
