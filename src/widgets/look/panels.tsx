import { Card, CornerClouds, color, PanelGround } from '#boot/look/index';
import {
  Button,
  Group,
  Image,
  Label,
  type PartChildren,
  type PartData,
  type PartProps,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';

/** The look of a `ResultFrame`: title and button, and whatever stands between them. */
export function ResultPanel({ children }: { children: PartChildren }): SkinData {
  return (
    <Skin width={468}>
      <PanelGround />
      <CornerClouds />
      <Group
        left={16}
        right={16}
        top={0}
        bottom={0}
        layout={rows({ gap: 16, align: 'center', padding: { top: 20, bottom: 20 } })}
      >
        <Label id="titleLab" style="title" states={{ lost: { textColor: color.quiet } }} />
        {children}
        <Button id="confirmBtn" kind="primary" />
      </Group>
    </Skin>
  );
}

/** What a popup has to say, under a picture that says it, too. */
export function Message({
  source,
  size = 56,
  ...text
}: PartProps<'Label'> & { source: string; size?: number }): PartData {
  return (
    <Card percentWidth={100} padding={[12, 20]} layout={rows({ gap: 14, align: 'center' })}>
      <Image source={source} width={size} height={size} />
      <Label style="text" percentWidth={100} textAlign="center" lineSpacing={4} {...text} />
    </Card>
  );
}
