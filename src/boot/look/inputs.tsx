import { Group, type PartData, type PartProps, Rectangle, TextInput } from '#engine/skin/parts';
import { color } from './tokens.ts';

type Place = Pick<
  PartProps<'Group'>,
  'left' | 'right' | 'top' | 'bottom' | 'horizontalCenter' | 'verticalCenter' | 'width' | 'percentWidth'
>;

/** A text input in its sunken field. */
export function InputField({
  place,
  height = 40,
  ...input
}: PartProps<'TextInput'> & { place?: Place; height?: number }): PartData {
  // Lines begin at the top, where a single one stands in the middle.
  const inset = input.multiline ? 9 : 0;
  return (
    <Group height={height} {...place}>
      <Rectangle fill radius={8} color={0x0d141a} lineColor={0x4a5763} />
      <TextInput
        left={12}
        right={12}
        top={inset}
        bottom={inset}
        size={18}
        textColor={color.text}
        {...input}
      />
    </Group>
  );
}
