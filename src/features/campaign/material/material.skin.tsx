/*
 * Lays out the tab of materials and a single row of its list. The page is stacked from the bottom
 * up: buttons, a line of notes, then the list in the space that remains. The ids are the handles
 * by which the parts are found, in the tests too, so renaming one breaks whoever looks it up.
 */
import { Button, columns, Group, Label, Part, ProgressBar, Skin, type SkinData } from '#engine/skin/parts';
import { Card, color, familyColor, RowList } from '#widgets/look/index';

/**
 * The notes reach from 66 to 90 above the bottom, so the list stops at 96 to stay clear of them.
 */
const page = (
  <Skin>
    <RowList id="itemList" itemRenderer="CampaignItemView" gap={5} virtual bottom={96} />
    <Group left={4} right={0} bottom={66} height={24} layout={columns({ gap: 14, align: 'middle' })}>
      <Label textKey="campaign4" style="quiet" />
      <Label id="shareLab" textKey="campaign9" style="quiet" />
    </Group>
    <Label id="nextLab" style="quiet" textColor={color.title} right={4} bottom={69} />
    <Group
      left={0}
      right={0}
      bottom={0}
      height={62}
      layout={columns({ gap: 12, align: 'middle', justify: 'center' })}
    >
      <Label id="privilegeLab" textKey="campaign1" style="quiet" width={220} />
      <Button id="rechargeBtn" kind="gold" labelKey="funny35" />
      <Button id="fastBuyBtn" kind="gold" labelKey="campaign81" />
      <Button id="sweepBtn" kind="main" labelKey="boss1" />
    </Group>
    <Button id="disFallBtn" kind="pill" labelKey="pboss40" right={0} bottom={61} />
  </Skin>
);

/**
 * doBtn and condLable lie in the same corner and would cover each other if both were shown. numBtn
 * sits 114 from the right, a gap of 6 beyond the 108 of doBtn, and its own 36 fills the group's
 * width of 150.
 */
const copy = (
  <Skin width={440} height={79}>
    <Card fill padding={[10, 7]}>
      <Part is="BaseItemView" id="item" width={64} height={64} verticalCenter={0} />
      <Group left={78} width={186} top={0} bottom={0}>
        <Label id="nameLab" style="heading" size={20} maxLines={1} />
        <Label id="lvLab" style="quiet" textColor={familyColor.accent} top={27} />
        <Label id="upStarLab" style="quiet" textColor={color.title} left={48} top={27} />
        <ProgressBar id="proBar" kind="family" left={0} right={0} bottom={2} />
        <Label id="proLab" style="quiet" right={0} top={27} />
      </Group>
      <Group right={0} width={150} top={0} bottom={0}>
        <Button id="doBtn" kind="smallPrimary" labelKey="213" width={108} right={0} top={-1} />
        <Label id="numLab" style="quiet" width={108} textAlign="center" right={0} bottom={0} />
        <Button id="numBtn" kind="round" label="+" width={36} height={36} right={114} top={-1} />
        <Label id="condLable" style="quiet" width={142} textAlign="right" right={0} top={6} />
      </Group>
    </Card>
  </Skin>
);

/**
 * The key CampaignItemView has to match both the itemRenderer of the page and the name used in
 * registerPart.
 */
export const skins: Record<string, SkinData> = { MaterialFrame: page, CampaignItemView: copy };
