/*
 * Lays out the popup of the next promise: a scene, a card with the goods and their name, and below
 * them one group in which the progress and the button overlap. The ids are the fields that
 * `NewPlayerAwakePopui` declares and fills, so they have to change together.
 */
import { Button, columns, Group, Label, Part, ProgressBar, type SkinData } from '#engine/skin/parts';
import { Card, Popup, Showcase } from '#widgets/look/index';

const promise = (
  <Popup family="companions" titleKey="awake_title" width={440}>
    <Showcase family="companions" view="dawn-willow-stone-awake" width={408} height={250} />
    <Card width={408} height={92} padding={[14, 15]}>
      <Group fill layout={columns({ gap: 16, align: 'middle' })}>
        <Part is="GoodsItemView" id="goodsItem" width={62} height={62} />
        <Label id="nameLab" style="text" width={290} maxLines={2} />
      </Group>
    </Card>
    <Group width={408} height={56}>
      <Group id="proGroup" fill>
        <Label textKey="awake_chapter" style="quiet" horizontalCenter={0} top={0} />
        <ProgressBar id="progressBar" kind="family" left={20} right={20} top={28} />
        <Label id="progressLab" style="count" horizontalCenter={0} top={27} />
      </Group>
      <Button id="awakeBtn" labelKey="104" kind="primary" width={260} height={54} horizontalCenter={0} />
    </Group>
  </Popup>
);

/**
 * The key is the class name of the popup that this skin belongs to.
 */
export const skins: Record<string, SkinData> = { NewPlayerAwakePopui: promise };
