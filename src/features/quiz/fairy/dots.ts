import { App } from '#core/App';

/** An award of a chapter waits. */
export function CheckAskFairyRedPoint(): boolean {
  const { askFairy } = App;
  return Object.keys(askFairy.buy).some((chapter) => {
    return askFairy.getIsBuy(Number(chapter)) && !askFairy.getIsGot(Number(chapter));
  });
}
