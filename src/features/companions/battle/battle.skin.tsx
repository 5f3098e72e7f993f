/*
 * Lays out the study frame, the page of a partner, a cell for her equipment and two popups. The
 * code finds parts by their id, and lists find their rows by the name of the itemRenderer, so both
 * are bound to names elsewhere. The record at the end ties each skin to the name it is asked for
 * by. Parts that take turns share a place here, and the code behind them decides which is seen.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { LAND_HEIGHT, SceneButtons, smallCard } from '#widgets/growth/looks/index';
import { Card, Frame, Laurels, Popup } from '#widgets/look/index';

/**
 * Height kept for the lineup at the top. What lies below adds its own distance to this, so the
 * tasks start at 88 + 16 = 104 and the page's cards at 88 + 14 = 102.
 */
const LINEUP = 88;
/**
 * Room at the bottom for a main button: the list of tasks ends this far above the edge and does
 * not run beneath it.
 */
const ACTION = 72;
/** Of a card: who helps stands there in small. */
const SEAT = 0.58;

/** Something that the study of a partner has brought. */
const Gift = ({ id }: { id: 'skill' | 'lesson' }) => (
  <Card width={444} height={86} padding={[14, 8]}>
    <Part is="ImageIcon" id={`${id}Icon`} width={58} height={58} left={0} verticalCenter={0} />
    <Group left={74} right={0} verticalCenter={0} layout={rows({ gap: 4 })}>
      <Label id={`${id}Name`} style="gold" size={18} />
      <Label id={`${id}Lab`} style="text" size={16} width={340} maxLines={3} />
    </Group>
  </Card>
);

/**
 * The tasks, the introduction and the finished study share the space below the lineup, and the
 * three main buttons lie on exactly the same spot. The introduction, the finished study and these
 * buttons start hidden, and two buttons shown at once would cover each other. A Gift builds its
 * ids from its own: "skill" gives skillIcon, skillName and skillLab, which must not clash with
 * other ids of the frame.
 */
const study = (
  <Frame
    family="battle"
    scene={{ view: 'dusk-pagoda-banners-study', height: LAND_HEIGHT }}
    titleKey="battle_study_title"
    height={738}
  >
    <SceneButtons>
      <Button id="skillBtn" kind="entry" labelKey="imm133" />
      <Button id="rewardBtn" kind="entry" labelKey="battle_lessons" />
    </SceneButtons>
    <Part is="LookLineup" id="battleList" left={0} right={0} top={2} />
    <Group id="taskScroller" left={0} right={0} top={LINEUP + 16} bottom={ACTION}>
      <Scroller fill horizontal="off">
        <List id="taskGroup" itemRenderer="ImmBattlerTaskItem" layout={rows({ padding: { left: 4 } })} />
      </Scroller>
    </Group>
    <Card
      id="introGroup"
      visible={false}
      left={20}
      right={20}
      top={LINEUP + 70}
      padding={[24, 22]}
      layout={rows({ gap: 14, align: 'center' })}
    >
      <Label id="descLab" style="text" size={20} width={356} textAlign="center" lineSpacing={6} />
      <Label id="introLab" style="gold" size={17} width={356} textAlign="center" lineSpacing={4} />
    </Card>
    <Group
      id="doneGroup"
      visible={false}
      left={0}
      right={0}
      top={LINEUP + 36}
      layout={rows({ gap: 28, align: 'center' })}
    >
      <Laurels textKey="battle_with_you" />
      <Group width={444} layout={rows({ gap: 8 })}>
        <Gift id="skill" />
        <Gift id="lesson" />
      </Group>
      <Label id="nextLab" style="quiet" width={400} textAlign="center" />
    </Group>
    <Button
      id="toHerBtn"
      kind="main"
      left={52}
      right={52}
      bottom={4}
      labelKey="battle_to_her"
      visible={false}
    />
    <Button id="studyBtn" kind="main" left={52} right={52} bottom={4} labelKey="imm164" visible={false} />
    <Button id="activeBtn" kind="main" left={52} right={52} bottom={4} labelKey="public012" visible={false} />
  </Frame>
);

/**
 * The cards and both buttons stand in one column, and the page shows either aidBtn or goBtn. The
 * seats of the helpers reuse the small card at 0.58 of its size. Neither their list nor its cells
 * take touches, since helpers are chosen through aidBtn.
 */
const page = (
  <Skin>
    <SceneButtons lined>
      <Button id="bigSkillBtn" kind="entry" labelKey="imm133" />
      <Button id="attrBtn" kind="entry" labelKey="imm37" />
    </SceneButtons>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <Group
      left={0}
      right={0}
      top={LINEUP + 14}
      bottom={0}
      layout={rows({ gap: 10, align: 'justify', justify: 'middle' })}
    >
      <Card height={108} padding={[14, 12]}>
        <List
          id="itemGroup"
          itemRenderer="ImmortalBattleEquiptItem"
          layout={columns({ gap: 16 })}
          left={0}
          verticalCenter={0}
          height={84}
        />
        <Button id="masterBtn" kind="entry" right={4} verticalCenter={-4} />
      </Card>
      <Card id="skillGroup" height={76} padding={[14, 6]}>
        <Button id="skillBtn" kind="entry" left={-4} verticalCenter={4} />
        <Group left={66} right={0} verticalCenter={0} layout={rows({ gap: 3 })}>
          <Label id="skillName" style="gold" size={17} />
          <Label id="skillLab" style="text" size={16} width={344} maxLines={2} />
        </Group>
      </Card>
      <Card height={64} padding={[14, 6]}>
        <Group left={0} verticalCenter={0} layout={rows({ gap: 3 })}>
          <Label style="gold" size={17} textKey="battle_aid" />
          <Label id="aidLab" style="text" size={16} width={160} maxLines={1} shrinks />
        </Group>
        <List
          id="aidList"
          itemRenderer="GalleryCell"
          itemRendererSkinName={smallCard}
          layout={columns({ gap: 8 })}
          scaleX={SEAT}
          scaleY={SEAT}
          right={0}
          verticalCenter={0}
          touchEnabled={false}
          touchChildren={false}
        />
      </Card>
      <Button id="aidBtn" kind="main" labelKey="battle_choose" />
      <Button id="goBtn" kind="main" labelKey="rewardhall5" />
    </Group>
  </Skin>
);

/**
 * With the gap of 16 in the page's list, a width of 62 puts the pieces 78 apart; four of them take
 * 4 * 62 + 3 * 16 = 296.
 */
const piece = (
  <Skin width={62}>
    <Part is="GrowthCell" id="cell" />
  </Skin>
);

/**
 * The label fills the card: 320 less a padding of 16 on both sides leaves 288. It has no limit of
 * lines, so the list of attributes can grow.
 */
const attributes = (
  <Popup titleKey="imm166" width={360}>
    <Card width={320} padding={[16, 12]}>
      <Label id="attrDesc" style="text" size={17} width={288} lineSpacing={5} />
    </Card>
  </Popup>
);

/**
 * This itemGroup is a list of helpers, while the one on the page holds equipment. The same id does
 * no harm, because each belongs to a skin of its own.
 */
const aid = (
  <Popup titleKey="battle_aid" width={472}>
    <Label style="text" width={400} textAlign="center" textKey="battle_aid_desc" lineSpacing={4} />
    <List id="itemGroup" itemRenderer="ImmWorkItem" layout={columns({ gap: 6 })} />
    <Label id="powerLab" style="gold" size={20} />
    <Button id="oneKeyBtn" kind="main" labelKey="imm187" />
  </Popup>
);

/**
 * The keys must match letter by letter, odd spellings included: ImmortalBattleEquiptItem is also
 * the name under which the row is registered and which the page's list asks for.
 */
export const skins: Record<string, SkinData> = {
  ImmBattleStudyFrame: study,
  ImmortalBattleView: page,
  ImmortalBattleEquiptItem: piece,
  ImmBattleAttrView: attributes,
  ImmBattelAidPopui: aid,
};
