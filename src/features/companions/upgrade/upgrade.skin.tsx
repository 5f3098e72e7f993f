/*
 * Lays out the level page, the rename popup, the list of attributes and the two kinds of list
 * items. The skins hold places, ids and text keys, and no behaviour. Other code finds the parts by
 * their ids, so an id cannot be changed here alone.
 */
import { Button, columns, Group, Label, List, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { SceneButtons } from '#widgets/growth/looks/index';
import { InputField, Popup } from '#widgets/look/index';

/**
 * Heights of the page's bands. Neighbouring bands work out their places from them, so a change
 * here moves those along.
 */
const SKILLS = 86;
const WAYS = 62;
const ACTION = 84;
const GIVES = 96;

/**
 * The page is filled from both ends. From the top, the skills reach from 16 to 102 and the row of
 * ways from 132 to 194. From the bottom, the gains stand on 84 and reach 180, and the level bar
 * follows at 192. What is left between the two halves depends on the height of the page. In the
 * lowest band the cost ends at 116, the single raise runs from 118 to 244, and the main button
 * takes the rest from 252 on.
 */
const page = (
  <Skin>
    <SceneButtons lined>
      <Button id="skinBtn" kind="entry" labelKey="companions_looks" />
      <Button id="immLifeBtn" kind="entry" labelKey="companions_bond" />
      <Button id="immGoBtn" kind="entry" labelKey="companions_study" />
      <Button id="packageBtn" kind="entry" labelKey="companions_pack" />
      <Button id="goalGiftBtn" kind="entry" labelKey="companions_goal" />
      <Part is="WarOrderButton" id="advanceBtn" />
    </SceneButtons>
    <List
      id="skillGroup"
      itemRenderer="ImmortalSkillItem"
      layout={columns({ gap: 2, justify: 'center' })}
      left={0}
      right={0}
      top={16}
      height={SKILLS}
    />
    <Group
      left={0}
      right={0}
      top={SKILLS + 46}
      height={WAYS}
      layout={columns({ gap: 14, justify: 'center' })}
    >
      <Button id="pillBtn" kind="entry" />
      <Button id="pctPillBtn" kind="entry" />
      <Button id="banBtn" kind="entry" />
      <Button id="skillDesBtn" kind="entry" labelKey="imm133" />
      <Button id="playBtn" kind="entry" labelKey="arts_play" />
      <Button id="attrBtn" kind="entry" labelKey="imm37" />
    </Group>
    <Part is="LevelBar" id="culPro" left={0} right={0} bottom={ACTION + GIVES + 12} />
    <Part is="NowNext" id="nowNext" left={0} right={0} bottom={ACTION} height={GIVES} />
    <Group left={0} right={0} bottom={0} height={62}>
      <Group left={4} width={112} verticalCenter={-2} layout={columns({ align: 'middle' })}>
        <Part is="CostLine" id="costLine" partly />
      </Group>
      <Part is="RaiseButton" id="singUpBtn" kind="plain" left={118} width={126} top={8} labelKey="imm27" />
      <Part is="RaiseButton" id="autoUpBtn" kind="main" left={252} right={0} top={0} labelKey="imm56" holds />
    </Group>
  </Skin>
);

/**
 * `titleLab` is neither drawn nor given room: the popup has its title from the same key.
 */
const rename = (
  <Popup titleKey="imm110">
    <Label id="titleLab" textKey="imm110" visible={false} includeInLayout={false} />
    <InputField id="newNameText" size={16} promptKey="pleaseInputName" place={{ width: 300 }} />
    <Button id="sureBtn" kind="primary" labelKey="confirm" />
  </Popup>
);

/**
 * One line in the list of attributes.
 */
const line = (
  <Skin>
    <Label id="nameLab" style="text" />
  </Skin>
);

const attributes = (
  <Popup titleKey="imm37" width={340}>
    <List id="attrList" itemRenderer="ImmortalSkillAttriItem" layout={rows({ gap: 6 })} width={280} />
  </Popup>
);

/**
 * One place in the row of skills: a growth cell, 62 wide.
 */
const skill = (
  <Skin width={62}>
    <Part is="GrowthCell" id="cell" />
  </Skin>
);

/**
 * The keys are the names by which skins are found. The last two are also written as `itemRenderer`
 * in the lists above, and have to be renamed together with them.
 */
export const skins: Record<string, SkinData> = {
  ImmortalView: page,
  ImmRenameView: rename,
  ImmortalAttrView: attributes,
  ImmortalSkillItem: skill,
  ImmortalSkillAttriItem: line,
};
