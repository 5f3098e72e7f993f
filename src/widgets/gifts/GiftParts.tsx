import { Button, Group, Label, List, type PartData, type PartProps, rows, tiles } from '#engine/skin/parts';
import { Card, Laurels } from '../look/index.ts';

/** The parts of a `GiftFrame`: goods on their card, a word about them, the button. */
export function GiftParts({
  descKey,
  more = false,
  named = false,
  width = 444,
}: {
  descKey?: PartProps<'Label'>['textKey'];
  /** With a second button. */
  more?: boolean;
  /** The goods stand there with their names. */
  named?: boolean;
  width?: number;
}): PartData {
  return (
    <Group width={width} layout={rows({ gap: 14, align: 'center' })}>
      {descKey && <Label id="descLab" textKey={descKey} style="text" width={width - 24} textAlign="center" />}
      <Card width={width} padding={[12, 16]} layout={rows({ align: 'center' })}>
        <List
          id="goodsList"
          itemRenderer={named ? 'GoodsNameRenderer' : 'GoodsItemRenderer'}
          layout={tiles({ columns: 5, gap: 14, align: 'center' })}
        />
      </Card>
      <Button id="getBtn" kind="main" minWidth={260} states={{ ahead: { kind: 'small', minWidth: 160 } }} />
      <Laurels id="getImg" textKey="gift_taken" />
      {more && (
        <Button
          id="moreBtn"
          kind="small"
          minWidth={160}
          states={{ ahead: { kind: 'main', minWidth: 260 } }}
        />
      )}
    </Group>
  );
}
