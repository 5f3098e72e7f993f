/*
 * Lays out the tab with the reward and the popup with the questions. The ids are the field names
 * that SecureView and SecurePopUi declare, and the keys of skins are the names of those classes.
 */
import { Button, columns, Group, Label, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Card, Laurels, MainAction, Popup } from '#widgets/look/index';

const WIDTH = 444;

const view = (
  <Skin>
    <Group
      width={WIDTH}
      horizontalCenter={0}
      top={16}
      bottom={80}
      layout={rows({ gap: 20, align: 'center' })}
    >
      <Label id="noteLab" style="text" width={400} textAlign="center" />
      <Card width={WIDTH} padding={[18, 18]} layout={rows({ gap: 14, align: 'center' })}>
        <Label id="descLab" style="heading" />
        <Group layout={columns({ gap: 18, align: 'middle' })}>
          <Group width={100} height={100}>
            <Part is="GoodsItemRenderer" id="icon" scaleX={1.6} scaleY={1.6} />
          </Group>
          <Label id="numLab" style="title" size={40} />
        </Group>
      </Card>
    </Group>
    <MainAction id="getBtn" />
    <Laurels id="getImg" textKey="gift_taken" horizontalCenter={0} bottom={20} />
  </Skin>
);

/**
 * The buttons become answerBtn_0 to answerBtn_2, numbered like the places in questions.ts, and get
 * their labels with each question. The fixed heights keep the popup still while the question
 * changes and wordLab goes from empty to a verdict.
 */
const quiz = (
  <Popup family="clan" titleKey="secure_title" width={440}>
    <Label id="countLab" style="quiet" />
    <Label id="questionLab" style="heading" width={390} height={72} textAlign="center" lineSpacing={4} />
    {[0, 1, 2].map((place) => (
      <Button id={`answerBtn_${place}`} kind="small" width={390} height={50} />
    ))}
    <Label id="wordLab" style="gold" height={24} />
  </Popup>
);

export const skins: Record<string, SkinData> = { SecureView: view, SecurePopUi: quiz };
