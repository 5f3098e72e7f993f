/*
 * Shows the bulletin in a card: the text is 358 wide and at least 150 high, and scrolls vertically
 * once it is taller than 460.
 */
import { Group, Label, rows, Scroller } from '#engine/skin/parts';
import { Card, Popup } from '#widgets/look/index';

const WIDTH = 358;

export default (
  <Popup family="clan" width={420}>
    <Card padding={[14, 12]} width={WIDTH + 28} layout={rows()}>
      <Scroller id="descScroller" width={WIDTH} maxHeight={460} horizontal="off">
        <Group>
          <Label id="descLab" style="text" width={WIDTH} minHeight={150} lineSpacing={6} />
        </Group>
      </Scroller>
    </Card>
  </Popup>
);
