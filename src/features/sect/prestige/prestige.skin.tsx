/*
 * Lays out the prestige view and the popup around it. The ids are the field names that
 * PrestigeView declares, so a renamed id needs the same change there. The popup embeds the view by
 * its part name, which is why PrestigePopui imports the registration in parts.ts.
 */
import { Button, Group, Label, Part, ProgressBar, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Card, MainAction, Popup, RowOfGoods } from '#widgets/look/index';

/**
 * Used for the view and for its place in the popup, so the two cannot differ. The popup's 472
 * leave 28 beside it.
 */
const WIDTH = 444;
const HEIGHT = 436;

/**
 * Everything down to descLab stands at a fixed top: the cards end at 182 and 274, the condition
 * runs from 286 to 332, and descLab begins at 342. Hiding condGroup_1 therefore leaves a gap and
 * moves nothing.
 */
const view = (
  <Skin width={WIDTH} height={HEIGHT}>
    <Group left={0} right={0} top={0} height={62}>
      <Button id="leftBtn" kind="round" label="‹" left={0} verticalCenter={0} />
      <Label
        id="nameLab"
        style="heading"
        size={28}
        horizontalCenter={0}
        top={0}
        maxLines={1}
        shrinks
        maxWidth={320}
      />
      <Label id="nameLab1" style="text" size={18} horizontalCenter={0} top={38} />
      <Button id="rightBtn" kind="round" label="›" right={0} verticalCenter={0} />
    </Group>
    <Card left={0} right={0} top={70} height={112} padding={[14, 10]}>
      <Group left={0} top={0} layout={rows({ gap: 3 })}>
        <Label id="skillNameLab" style="gold" size={18} />
        <Label id="attrTxt1" style="text" size={17} />
        <Label id="attrTxt2" style="text" size={17} />
        <Label id="attrTxt3" style="text" size={17} />
      </Group>
      <Group right={0} top={0} layout={rows({ gap: 4, align: 'right' })}>
        <Part is="PowerView" id="fightView" />
        <Label id="skillDescLab" style="quiet" size={15} maxLines={1} shrinks maxWidth={230} />
      </Group>
    </Card>
    <Card left={0} right={0} top={190} height={84} padding={[14, 8]}>
      <Label textKey="sect_salary" style="gold" size={17} left={0} top={0} />
      <Label id="nameLab2" style="quiet" size={15} left={0} top={24} />
      <RowOfGoods id="salaryList" left={104} verticalCenter={0} gap={8} itemRenderer="GoodsItemRenderer" />
      <Button id="salaryBtn" kind="smallPrimary" right={0} verticalCenter={0} minWidth={94} />
    </Card>
    <Group id="condGroup_1" left={0} right={0} top={286} height={46}>
      <Label textKey="sect_feats" style="text" size={17} left={4} top={0} />
      <Label id="condition_1_prog_txt" style="text" size={17} right={4} top={0} />
      <ProgressBar id="condition_1_prog" kind="family" left={0} right={0} top={26} />
    </Group>
    <Label
      id="descLab"
      style="quiet"
      size={16}
      horizontalCenter={0}
      top={342}
      maxLines={1}
      shrinks
      maxWidth={430}
    />
    <MainAction id="getBtn1" labelKey="martialart23">
      <Button id="getBtn2" kind="small" labelKey="renown3" />
    </MainAction>
  </Skin>
);

export const skins: Record<string, SkinData> = {
  PrestigeView: view,
  PrestigePopui: (
    <Popup titleKey="renown2" width={472} family="clan">
      <Part is="PrestigeView" width={WIDTH} height={HEIGHT} />
    </Popup>
  ),
};
