/*
 * Lays out the relic popup: the scene on top, then the grade and the line about the pair, then
 * what is needed to raise it. The ids equal the fields that SpecialEquipPop declares, and the two
 * must change together.
 */
import { Button, columns, Group, Label, Part, rows, type SkinData } from '#engine/skin/parts';
import { Popup, Showcase } from '#widgets/look/index';

const WIDTH = 392;

/**
 * What concerns raising sits in ownGroup, so one switch hides it all for somebody else's relic.
 */
export const skins: Record<string, SkinData> = {
  SpecialEquipPop: (
    <Popup titleKey="relics_title">
      <Showcase family="realm" view="aurora-pagoda-crystal-relics" width={WIDTH} height={200}>
        <Button id="showBtn" kind="small" labelKey="knight31" left={10} top={10} />
      </Showcase>
      <Group layout={columns({ gap: 16, align: 'middle' })}>
        <Label id="statusLab" style="heading" size={20} />
        <Label id="suitLab" style="quiet" />
      </Group>
      <Group id="ownGroup" width={WIDTH} layout={rows({ gap: 12, align: 'center' })}>
        <Part is="NowNext" id="nowNext" width={WIDTH} height={76} />
        <Part is="CostLine" id="costLine" />
        <Part is="RaiseButton" id="advanceBtn" kind="main" width={260} />
      </Group>
    </Popup>
  ),
};
