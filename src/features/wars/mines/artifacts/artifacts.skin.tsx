/*
 * Describes how the artifacts view, its cells and its two popups look. The ids are the link to the
 * code: each view declares fields of the same names and fills or listens to them, so an id renamed
 * here must be renamed there too. The exported table finds each look by the name of its class.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { RaiseLook, smallCard } from '#widgets/growth/looks/index';
import { Card, Laurels, Lineup, Popup } from '#widgets/look/index';

/**
 * Positions are fixed and depend on each other: the card of the pieces ends at 202 + 124 = 326,
 * which leaves 12 before the skill card at 338. The activation button, the feeding group and the
 * final label overlap at the bottom on purpose, as DragonArtifactsView shows only one of them at a
 * time.
 */
const view = (
  <Skin>
    <Group left={0} top={0} layout={columns({ gap: 7 })}>
      <ToggleButton id="popularBtn" kind="choice" labelKey="artifact_shared" minWidth={150} />
      <ToggleButton id="serverBtn" kind="choice" labelKey="artifact_own" minWidth={120} />
    </Group>
    <Button id="attrBtn" kind="pill" labelKey="artifact_attributes" right={0} top={2} />
    <Lineup itemRenderer="DragonArtifactItem" left={40} width={364} height={88} top={56} />
    <Label id="lvLab" style="gold" left={0} top={166} />
    <Part is="LevelBar" id="culPro" left={110} right={0} top={166} />
    <Card left={0} right={0} top={202} height={124} />
    <Label id="piecesLab" style="text" left={14} top={212} width={110} maxLines={2} />
    <List
      id="pieceList"
      itemRenderer="DragonArtifactItem"
      right={12}
      top={220}
      layout={columns({ gap: 10 })}
    />
    <Card left={0} right={0} top={338} height={92} padding={[12, 0]}>
      <Part is="GrowthCell" id="skillCell" left={0} verticalCenter={0} />
      <Group left={76} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="skillLab" style="gold" size={19} />
        <Label id="skillDescLab" style="text" size={15} width={216} maxLines={3} shrinks />
      </Group>
      <Part
        is="RaiseButton"
        id="advanBtn"
        kind="smallPrimary"
        labelKey="artifact_raise"
        right={0}
        verticalCenter={0}
        minWidth={116}
      />
    </Card>
    <Part
      is="RaiseButton"
      id="activateBtn"
      kind="main"
      labelKey="artifact_whole"
      left={52}
      right={52}
      bottom={4}
    />
    <Group id="cultivateGroup" left={0} right={0} bottom={0} height={66}>
      <Part is="CostLine" id="costLine" left={4} bottom={16} />
      <Part
        is="RaiseButton"
        id="singUpBtn"
        kind="plain"
        labelKey="artifact_feed"
        holds
        left={112}
        width={130}
        bottom={8}
      />
      <Part
        is="RaiseButton"
        id="autoUpBtn"
        kind="main"
        labelKey="artifact_all"
        left={252}
        right={0}
        bottom={2}
      />
    </Group>
    <Laurels id="maxLab" textKey="artifact_done" horizontalCenter={0} bottom={14} />
  </Skin>
);

/**
 * Only attrsLab is filled by code; the title comes from its key.
 */
const attributes = (
  <Popup titleKey="dragonartifact09" width={340}>
    <Card width={308} padding={[14, 12]}>
      <Label id="attrsLab" style="text" lineSpacing={5} />
    </Card>
  </Popup>
);

/**
 * Cells of artifacts and of pieces share one look, since both lists use the same renderer. The
 * piece popup takes its layout from RaiseLook and gives only its title and style.
 */
export const skins: Record<string, SkinData> = {
  DragonArtifactsView: view,
  DragonArtifactItem: smallCard,
  DragonArtifactsAttrPopUi: attributes,
  DragonPiecePopUi: RaiseLook({ titleKey: 'artifact_piece', family: 'forge', view: 'crystal-lantern-piece' }),
};
