import { Button, Image, Skin, type SkinData } from '#engine/skin/parts';

const door = (button: string) => (
  <Skin width={360} height={300}>
    <Image source="newbie_json.gate_png" width={200} height={200} horizontalCenter={0} top={0} />
    <Button id={button} kind="primary" horizontalCenter={0} bottom={10} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  IntoWorldFrame: door('intoWorldBtn'),
  StartWorldFrame: door('startWorldBtn'),
};
