/*
 * A framed window with one text label inside a scroller that grows from 80 to 558 high, then
 * scrolls longer text.
 */
import { Group, Label, Scroller } from '#engine/skin/parts';
import { Frame } from '#widgets/look/index';

export default (
  <Frame family="clan" scene={{ view: 'mist-pavilion-stupa-log', relic: 'scrolls' }} titleKey="log_title">
    <Scroller left={0} right={0} minHeight={80} maxHeight={558}>
      <Group>
        <Label id="descTxt" style="quiet" left={0} right={0} lineSpacing={4} />
      </Group>
    </Scroller>
  </Frame>
);
