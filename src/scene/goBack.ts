import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { backButton, type DisplayObject } from '#engine';
import { Alert } from '#widgets/dialogs/Alert';
import { SceneType } from './SceneType.ts';

interface Closable extends DisplayObject {
  closeBtn?: DisplayObject;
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
    return;
  }
  const { scene, sceneType, isAtBoss, isLeaving } = App.scene;
  if (isLeaving || scene?.obiter?.askToLeave()) return;
  if (scene && (sceneType !== SceneType.CHAPTER || isAtBoss))
    Alert.show(Language.getString('back_in_fight'), null, null, leavePage);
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
