import { LoadingFrame } from '../loading/LoadingFrame.ts';
import { LoadingErrorType } from '../login/LoadingErrorType.ts';
import { LoadingManager, type RoleReply } from '../login/LoadingManager.ts';
import { askOnce } from '../login/replies.ts';
import { platform } from '../platform.ts';

/** Has the login server make a role. Answers with its code, or with nothing when the server didn't answer. */
export async function createRole(name: string, sex: number): Promise<number | undefined> {
  const manager = LoadingManager.instance;
  const reply = await askOnce<RoleReply>(manager.getCreateUrl(name, sex));
  if (reply?.c !== LoadingErrorType.TYPE_1) return reply && (reply.c ?? 0);
  manager.takeRole(reply);
  manager.isNew = true;
  manager.reportUser(name);
  return reply.c;
}

/** The way of a new role into the game. */
export function enterWithNewRole(): void {
  LoadingFrame.instance.setup();
  LoadingManager.instance.enterGame();
  platform.adjustUpload('', 'CornerCreationCompleted');
}

/** Whether the platform lets a role have this name. */
export function passesFilter(content: string): Promise<boolean> {
  return new Promise((answer) => {
    platform.checkDirty(
      { scene: 1, content },
      () => answer(true),
      () => answer(false),
    );
  });
}
