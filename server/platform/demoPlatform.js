// An outside platform to play with: it takes pretend payments, and says that they are. The sample world gives this
// file to the player's browser as it stands, so it is plain JavaScript and imports nothing. Tests hand in a player of
// their own.

const DONE = { retCode: 0 };
const FAILED = { retCode: 1 };
const CANCELLED = { retCode: 2 };

/** The operations it offers. `answers` are added to them, or replace them: a channel of one's own. */
export function demoPlatform({ ask, call }, answers = {}) {
  const pretend = async (title, text, yes) => ((await ask(title, text, yes)) ? DONE : CANCELLED);
  return {
    async gamePay({ cp_orderno, object_name, total_fee }, callback, receiver) {
      const price = (total_fee / 100).toFixed(2);
      const text = `${object_name} for ${price}. This is only a game: no money is taken, and you get the goods.`;
      const result = await pretend('Pretend payment', text, 'Pretend to pay');
      const isPaid = result === DONE && (await call(`/platform/pay?order=${encodeURIComponent(cp_orderno)}`));
      callback.call(receiver, result === DONE && !isPaid ? FAILED : result);
    },

    isOpenShare: () => true,

    /** Cash envelopes are pretended, too; the sample world says who gets them. */
    getAllStatus: () => ({ redPack: true }),

    async shareMessage(callback, receiver, { shareTitle = 'Come and play with me!' } = {}) {
      const text = `“${shareTitle}” Nobody gets this message: it is only a game.`;
      callback.call(receiver, await pretend('Pretend sharing', text, 'Pretend to share'));
    },

    async playVideoAd(callback, receiver) {
      const text = 'Here a platform would show an advertisement.';
      callback.call(receiver, await pretend('Pretend video', text, 'Watched it'));
    },

    setClipboardData(text, done, failed) {
      globalThis.navigator?.clipboard?.writeText(text).then(done, failed);
    },

    ...answers,
  };
}

const STYLE = `
  dialog.platform { max-width: 320px; border: 0; border-radius: 12px; padding: 20px 24px; background: #f4f1e6;
    color: #22303c; font: 16px/1.4 sans-serif }
  dialog.platform::backdrop { background: #0008 }
  dialog.platform h3 { margin: 0 }
  dialog.platform button { font: inherit; padding: 10px 16px; margin: 0 8px 0 0; border: 0; border-radius: 8px }
  dialog.platform button[value=yes] { background: #1d6b5b; color: #fff }`;

/** The player at the page. The question lies over the game, like any platform's own window. */
export const pageHost = {
  ask(title, text, yes) {
    const make = (kind, textContent, more = {}) =>
      Object.assign(document.createElement(kind), { textContent, ...more });
    const form = make('form', '', { method: 'dialog' });
    const buttons = [make('button', yes, { value: 'yes' }), make('button', 'Cancel', { value: '' })];
    form.append(make('h3', title), make('p', text), ...buttons);
    const dialog = make('dialog', '', { className: 'platform' });
    dialog.append(make('style', STYLE), form);
    document.body.append(dialog);
    dialog.showModal();
    return new Promise((answer) => {
      dialog.onclose = () => {
        dialog.remove();
        answer(dialog.returnValue === 'yes');
      };
    });
  },

  async call(path) {
    try {
      const reply = await fetch(path);
      return reply.ok && (await reply.json()).c === 1;
    } catch {
      return false;
    }
  },
};
