/*
 * Lays out CpCopyView from top to bottom: the scene with both figures and the record, a card with
 * the story, a card with the prizes, and below them the tries and the button. Texts come by key
 * from content.ts, while the parts with an id are filled by the view.
 */
import { Button, Group, Label, Part, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { Card, color, Showcase } from '#widgets/look/index';

/**
 * Both cards hang from this height: the story begins at 384 and ends at 466, and the prizes begin
 * at 478, which leaves 12 between them.
 */
const SCENE = 372;

const view = (
  <Skin>
    <Showcase family="realm" view="bridge-lantern-magpies" height={SCENE}>
      <Label textKey="bridge_name" style="scene" left={16} top={14} />
      <Group right={14} top={14} width={110} height={66} touchEnabled={false}>
        <Rectangle fill radius={10} color={color.card} fillAlpha={0.66} />
        <Label textKey="bridge_best" style="quiet" size={14} horizontalCenter={0} top={6} />
        <Label id="recordLab" style="gold" size={28} horizontalCenter={0} top={24} />
      </Group>
      <Part is="SubjectView" id="ownView" tall={190} broad={190} x={142} y={SCENE - 30} />
      <Part is="SubjectView" id="partnerView" tall={190} broad={190} x={302} y={SCENE - 30} />
    </Showcase>
    <Card left={0} right={0} top={SCENE + 12} height={82} padding={[16, 12]}>
      <Label
        textKey="bridge_story"
        style="text"
        size={18}
        left={0}
        right={0}
        verticalCenter={0}
        textAlign="center"
        lineSpacing={5}
      />
    </Card>
    <Card left={0} right={0} top={SCENE + 106} bottom={76} padding={[16, 12]}>
      <Label textKey="bridge_brings" style="quiet" size={17} />
      <Part is="PreviewList" id="previewList" left={0} right={0} top={32} />
    </Card>
    <Part is="TriesView" id="triesView" left={4} bottom={18} />
    <Button id="enterBtn" kind="main" labelKey="bridge_enter" left={214} right={0} bottom={4} />
  </Skin>
);

/**
 * The key has to equal the id of the tab in feature.ts.
 */
export const skins: Record<string, SkinData> = { CpCopyView: view };
