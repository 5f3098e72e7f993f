import { ObjectUtil } from '#core/ObjectUtil';
import { MailKind } from '#core/tables/MailKind';
import type { MailMessage } from './protocol.ts';

/** A mail, with everything that the server has ever told of it. */
export interface Email extends MailMessage {
  /** Its words and goods are known. */
  requested: boolean;
}

type Emails = Record<number, Email>;

/** All mail of the player, that of game masters by itself. `App.email` */
export class EmailManager {
  allEmailDic: Emails = {};
  // The latest first
  private readonly _emailArray: Email[] = [];
  private readonly _GMEmailDic: Emails = {};
  private readonly _GMemailList: Email[] = [];

  emailArray(kind: number): readonly Email[] {
    return this.listOf(kind);
  }

  getEmailInfoByEid(eid: number): Email | undefined {
    return this.allEmailDic[eid] ?? this._GMEmailDic[eid];
  }

  addEmailInfo(email: Email): void {
    const emails = email.send_type === MailKind.MASTER ? this._GMEmailDic : this.allEmailDic;
    emails[email.eid] = email;
    const list = this.listOf(email.send_type);
    if (!list.includes(email)) list.unshift(email);
  }

  deleteEmailInfo(eid: number): Email | undefined {
    const [emails, list] =
      eid in this.allEmailDic ? [this.allEmailDic, this._emailArray] : [this._GMEmailDic, this._GMemailList];
    const email = emails[eid];
    delete emails[eid];
    if (email && list.includes(email)) list.splice(list.indexOf(email), 1);
    return email;
  }

  /** Takes what the server tells, whose last word counts. Answers whom it was about. */
  merge(messages: readonly MailMessage[], requested: boolean): number[] {
    return messages.map((message) => {
      const known = this.getEmailInfoByEid(message.eid);
      const email = known ?? ({ eid: message.eid } as Email);
      ObjectUtil.oto(message, email);
      if (!known) this.addEmailInfo(email);
      email.requested = requested;
      return message.eid;
    });
  }

  /** Whether goods wait to be claimed in mail of a kind. */
  hasAnnex(kind: number = MailKind.SYSTEM): boolean {
    return this.listOf(kind).some(({ hasannex }) => hasannex);
  }

  private listOf(kind: number): Email[] {
    return kind === MailKind.MASTER ? this._GMemailList : this._emailArray;
  }
}
