import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import { backButton, type DisplayObject } from '#engine';
import { Alert } from '#widgets/dialogs/Alert';
import { SceneType } from './SceneType.ts';

const story = neighbour('story', { storyInfo: { currNameId: null as string | null } });

interface Closable extends DisplayObject {
  closeBtn?: DisplayObject;
  /** It lies beside a button on the map, dims nothing, and a tap anywhere else closes it. */
  endsElsewhere?: boolean;
  __closeHandler?(): void;
}

/**
 * What the browser's "Back" does in the game. It closes what lies on top as the cross does, or a tap beside it. Where nothing
 * is open it asks before it leaves a fight, and tells that it would leave the page.
 */
export function goBack(): void {
  const screen: Closable | undefined = App.layer.screenInFront();
  if (screen) {
    if (screen.closeBtn?.visible || App.layer.topLayer.screens.includes(screen)) close(screen);
    // What stops the game keeps nobody here.
    else if (App.layer.noticeLayer.screens.includes(screen)) leavePage();
    return;
  }
  const aside = App.layer.topLayer.children.findLast((child: Closable) => child.endsElsewhere);
  if (aside) {
    close(aside);
    return;
  }
  const { scene, sceneType, isAtBoss, isLeaving } = App.scene;
  if (isLeaving || scene?.obiter?.askToLeave()) return;
  if (scene && (sceneType !== SceneType.CHAPTER || isAtBoss))
    // The words of a story would lie above it, and take the tap.
    Alert.show2({
      text: Language.getString('back_in_fight'),
      confirmCall: leavePage,
      hierarchy: story.storyInfo.currNameId ? LayerManager.STAGE_TOP : LayerManager.TOP,
    });
  else leavePage();
}

function close(screen: Closable): void {
  if (screen.__closeHandler) screen.__closeHandler();
  else GObj.disposeObject(screen);
}

/** A page can't close itself: the next "Back" does. */
function leavePage(): void {
  backButton.letGo();
  msgTip(Language.getString('back_leaves'));
}
