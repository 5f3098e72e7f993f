/*
 * Lays out the two panels, the frame around them and the two popups of the devil suit. The views
 * find their parts by id, so an id here has to equal the field that a view declares, such as
 * skillList or moreLab. The exported record ties each layout to the name of its class.
 */
import { Button, columns, Group, Label, List, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Popup } from '#widgets/look/index';
import { raiseWithMaster, suitBody, WAYS_TOP } from '../core/body.tsx';

/**
 * Shared by the head rows of both popups, which keeps them equally wide.
 */
const WIDTH = 368;

const view = (
  <Skin>
    {suitBody}
    <Button id="attrBtn" kind="small" labelKey="suits_attributes" right={0} top={WAYS_TOP} />
  </Skin>
);

const grades = raiseWithMaster('public008');

/**
 * The two buttons share the bottom row: the left one ends at 150 and the right one starts at 162,
 * which leaves a gap of 12. Widening one means moving the other.
 */
const evolution = (
  <Skin>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={0} height={58} />
    <List id="skillList" itemRenderer="DevilSuitSkillItem" left={4} top={64} layout={columns({ gap: 8 })} />
    <Part is="CostLine" id="costLine" right={16} top={80} />
    <Part is="RaiseAllButton" id="allBtn" labelKey="ssuit15" left={0} width={150} bottom={5} />
    <Part
      is="RaiseButton"
      id="raiseBtn"
      kind="main"
      labelKey="devil_evolve"
      left={162}
      right={0}
      bottom={-4}
    />
  </Skin>
);

const info = (
  <Popup>
    <Group width={WIDTH} layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="GrowthCell" id="cell" />
      <Part is="PowerView" id="powerView" />
      <Label id="moreLab" style="gold" />
    </Group>
    <List id="sectionList" itemRenderer="SectionItem" layout={rows({ gap: 8 })} />
  </Popup>
);

const skill = (
  <Popup>
    <Group width={WIDTH} layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="GrowthCell" id="cell" />
      <Group layout={rows({ gap: 4 })}>
        <Label id="attrLab" style="text" />
        <Label id="stateLab" style="quiet" width={280} />
      </Group>
    </Group>
    <Part is="CostLine" id="costLine" />
    <Part is="RaiseButton" id="evoBtn" kind="primary" labelKey="devil_evolve" />
  </Popup>
);

/**
 * The popup keys are also the names that popupByName is called with.
 */
export const skins: Record<string, SkinData> = {
  DevilSuitView: view,
  DevilSuitUpgradeView: grades,
  DevilSuitEvoView: evolution,
  DevilSuitInfoPopui: info,
  DevilEvoSkillPopui: skill,
};
