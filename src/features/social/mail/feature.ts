/*
 * Registers mail with the rest of the game: the manager as `App.email`, the proxy, the frame with
 * its two tabs, and the button in the top bar. The red dots are all computed from `hasAnnex` and
 * name `MAIL_EVENTS` as the events that can change them.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { MailKind } from '#core/tables/MailKind';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { EmailManager } from './EmailManager.ts';
import { EmailMsgProxy } from './EmailMsgProxy.ts';
import { MAIL_EVENTS } from './mails.ts';

declare module '#core/App' {
  interface Services {
    email: EmailManager;
  }
}

/**
 * Answers a function, so `App.email` is read when the rule runs and not while this module loads.
 */
const waits = (kind: number) => () => App.email.hasAnnex(kind);

export default defineFeature({
  services: { email: EmailManager },
  proxies: [EmailMsgProxy],
  frames: { [UIConst.EMAIL]: () => import('./EmailFrame.ts') },
  tabs: {
    [UIConst.EMAIL]: [
      {
        id: 'EmailView',
        label: 'mail_house',
        view: () => import('./EmailView.ts'),
        dot: { rule: waits(MailKind.SYSTEM), events: MAIL_EVENTS },
      },
      {
        id: 'GMEmailView',
        label: 'mail_masters',
        // The same view as in the first tab; only the kind of mail differs.
        view: () => import('./EmailView.ts'),
        dot: { rule: waits(MailKind.MASTER), events: MAIL_EVENTS },
      },
    ],
  },
  rules: { checkEmailAnnex: (kind) => App.email.hasAnnex(kind) },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.EMAIL,
      label: 'mail_title',
      open: UIConst.EMAIL,
      show: () => isFrameOpen(UIConst.EMAIL),
      // One button stands for both tabs, so goods of any kind light it.
      dot: () => Object.values(MailKind).some((kind) => App.email.hasAnnex(kind)),
      events: MAIL_EVENTS,
    },
  ],
});
