import { Image, type PartData, type PartProps } from '#engine/skin/parts';

/** On the look that the player has chosen. */
export function InUse(props: PartProps<'Image'>): PartData {
  return (
    <Image source="unique_json.unique_in_use_png" width={55} height={20} touchEnabled={false} {...props} />
  );
}

/** Over a look that isn't owned. */
export function Lock({ size, id }: { size: number; id: string }): PartData {
  return (
    <Image
      id={id}
      source="unique_json.unique_lock_png"
      width={size}
      height={size}
      horizontalCenter={0}
      verticalCenter={0}
      touchEnabled={false}
    />
  );
}
