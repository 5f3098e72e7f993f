/*
 * Lays out the two store tabs for strengthening and stars. The ids are the contract with other
 * code: the lessons look up `onekeyIntensifyBtn` and `upstarBtn` by them, so renaming one here
 * means renaming it there.
 */
import { CheckBox, columns, Group, Label, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Card, NextArrow } from '#widgets/look/index';

/**
 * The single raise takes 150 from the left and the main button begins at 162, which leaves a gap
 * of 12 between them.
 */
const strengthen = (
  <Skin>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={2} height={76} />
    <Part is="CostLine" id="costLine" top={100} horizontalCenter={0} />
    <Part is="RaiseButton" id="intensifyBtn" labelKey="store001" left={0} width={150} bottom={9} />
    <Part
      is="RaiseAllButton"
      id="onekeyIntensifyBtn"
      kind="main"
      labelKey="store002"
      left={162}
      right={0}
      bottom={0}
    />
  </Skin>
);

/**
 * Rows are placed by fixed tops, so a change of height moves nothing else: the card ends at 44 +
 * 54 = 98, the cost follows at 102 and the perfect stars at 134. The main button raises one star
 * here, while in the other skin it raises all.
 */
const stars = (
  <Skin>
    <Group id="starGroup" top={-4} horizontalCenter={0} touchChildren={false} />
    <Card left={0} right={0} top={44} height={54} padding={[14, 2]}>
      <Group verticalCenter={0} horizontalCenter={0} layout={rows({ gap: 2, align: 'center' })}>
        <Group layout={columns({ gap: 8, align: 'middle' })}>
          <Label id="attrTxt" style="text" />
          <NextArrow size={16} />
          <Label id="nextAttrTxt" style="text" />
        </Group>
        <Group layout={columns({ gap: 8, align: 'middle' })}>
          <Label textKey="forge_star_chance" style="quiet" />
          <Label id="succRateTxt" style="text" />
          <Label id="upgradeSuccessRate" style="quiet" />
        </Group>
      </Group>
    </Card>
    <Group top={102} horizontalCenter={0} layout={columns({ gap: 16, align: 'middle' })}>
      <Part is="CostLine" id="needEusTxt" />
      <CheckBox id="usePointBox" />
    </Group>
    <Group id="perfectGroup" top={134} horizontalCenter={0} layout={columns({ gap: 10, align: 'middle' })}>
      <Part is="CostLine" id="countLab" />
      <Part is="RaiseButton" id="perfectBtn" kind="smallPrimary" labelKey="store028" />
    </Group>
    <Part is="RaiseAllButton" id="oneKeyBtn" labelKey="store144_1" left={0} width={150} bottom={9} />
    <Part is="RaiseButton" id="upstarBtn" kind="main" labelKey="store144" left={162} right={0} bottom={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = { IntensifyView: strengthen, UpstarView: stars };
