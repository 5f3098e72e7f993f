/*
 * Declares the look of `FamilySkillView`, the id that the feature's tab carries. All heights are
 * fixed: the ring ends at 330, the texts begin at 352, the card fills 428 to 520 and the limit
 * follows at 530, so a part that grows runs into the next one.
 */
import { Group, Label, Part, rows, Skin } from '#engine/skin/parts';
import { Card, MainAction, Ring, Showcase } from '#widgets/look/index';

export const skins = {
  FamilySkillView: (
    <Skin>
      <Showcase family="clan" view="mist-pavilion-pine-lessons" height={344} />
      <Ring id="skillList" top={10} width={424} height={320} requireSelection crowned>
        <Part is="SubjectView" relic="scrolls" tall={130} x={212} y={238} />
      </Ring>
      <Group left={0} right={0} top={352} layout={rows({ gap: 4, align: 'center' })}>
        <Label id="nameLab" style="heading" size={25} />
        <Label id="descLab" style="quiet" size={17} width={420} textAlign="center" />
      </Group>
      <Card left={0} right={0} top={428} height={92}>
        <Part is="NowNext" id="nowNext" left={0} right={0} top={4} />
      </Card>
      <Label id="limitLab" style="quiet" horizontalCenter={0} top={530} />
      <MainAction is="RaiseButton" id="raiseBtn" labelKey="public008" holds>
        <Part is="CostLine" id="costLine" />
      </MainAction>
    </Skin>
  ),
};
