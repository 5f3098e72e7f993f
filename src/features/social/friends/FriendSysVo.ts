import { ChatVO } from '#core/player/ChatVO';

/** Somebody in the lists of friends, suggestions and strangers: what a chat line tells of its speaker, and more. */
export class FriendSysVo extends ChatVO {
  /** The grade of the realm. */
  rgrade = 0;
  /** 1 while he has said something that the player has not read. */
  unread = 0;

  override reset(): void {
    super.reset();
    Object.assign(this, { rgrade: 0, unread: 0 });
  }
}
