import { Group, Label, Scroller } from '#engine/skin/parts';
import { Card, Frame } from '#widgets/look/index';

export default (
  <Frame width={420} height={460}>
    <Card fill padding={[14, 12]}>
      <Scroller id="descScroller" fill horizontal="off">
        <Group>
          <Label id="descLab" style="text" width={358} lineSpacing={6} />
        </Group>
      </Scroller>
    </Card>
  </Frame>
);
