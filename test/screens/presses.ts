import { vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { StaticData } from '#core/tables/StaticData';
import { Button, type DisplayObject, Label, TextInput, ToggleButton } from '#engine';
import { stacksOf } from '#server/core/bag';
import { canReach, nameOf, popup, visibleIn } from '../hour/eyes.ts';
import type { TestGame } from '../startGame.ts';
import { differences, factsOf, lookAt, showsOther, some, without } from './facts.ts';
import { covered } from './faultsOf.ts';
import { enter, type Page } from './pages.ts';

/** So many buttons of a page are pressed. */
const MOST = 8;
/** They only tell something, or end the page. */
const PLAIN = /close|help|desc|rule/i;
/** So much of a page may differ while it shows the same thing. */
const ASIDE = 2;
const PRICE = /([\d,]+) (Jade|Gold)\b/;
const MONEY: Readonly<Record<string, number>> = {
  Jade: StaticData.TID_JADE_ID,
  Gold: StaticData.TID_POINT_ID,
};

export const buttonsOf = (view: DisplayObject): Button[] =>
  visibleIn(view).filter(
    (part): part is Button =>
      part instanceof Button && !(part instanceof ToggleButton) && part.enabled && !PLAIN.test(nameOf(part)),
  );

/** After a claim or a choice a page that opens turns to the next thing: then all of it differs. */
export const isOther = (old: readonly string[], missing: readonly string[]): boolean =>
  Math.min(old.length, missing.length) > ASIDE || showsOther(old, missing);

/**
 * Presses the buttons of pages, and says where a page then isn't true: it shows what a page opened anew doesn't, it names
 * a price and refuses it, a main button that shines only refuses, or something has come to lie over a button.
 */
export class Presses {
  /** Many pages have the same buttons. */
  private readonly pressed = new Set<string>();
  private said: string[] = [];

  constructor(private readonly game: TestGame) {
    vi.spyOn(App.scene, 'enter').mockImplementation(() => void this.said.push('another map'));
    const show = App.msgtip.show.bind(App.msgtip);
    vi.spyOn(App.msgtip, 'show').mockImplementation((text, ...more) => {
      this.said.push(String(text));
      return show(text, ...more);
    });
  }

  async complaints({ name }: Page): Promise<string[]> {
    const found: string[] = [];
    const first = await enter(this.game, name);
    if (!first) return found;
    const names = [...new Set(buttonsOf(first).map(nameOf))].filter((one) => !this.pressed.has(one));
    for (const button of names.slice(0, MOST)) {
      this.pressed.add(button);
      for (const complaint of await this.press(name, button)) found.push(`${button}: ${complaint}`);
    }
    return found;
  }

  private async press(name: string, button: string): Promise<string[]> {
    const { game } = this;
    const open = await enter(game, name);
    const target = open && buttonsOf(open).find((part) => nameOf(part) === button);
    if (!open || !target || !canReach(game.stage, target)) return [];
    const first = factsOf(open);
    // A form asks for what is still to be filled in.
    const isForm = visibleIn(open).some((part) => part instanceof TextInput);
    const shines = !isForm && target.kind === 'main' && target.getCurrentState() === 'up';
    const books = this.books();
    const logged = game.warnings.length;
    this.said = [];
    game.tap(target);
    await game.advance(1000);
    const leadsOn = !!popup() || !open.stage || this.books() !== books;
    const found: string[] = [];
    if (shines && !leadsOn && this.said.length && !without(factsOf(open), first).length)
      found.push(`shines, and only says ${this.said.join(' / ')}`);
    found.push(...(await this.answerQuestions()), ...game.warnings.slice(logged));
    for (let over = popup(); over; over = popup()) GObj.disposeObject(over as never);
    await game.advance(2500);
    // Whoever is led to another map comes back to a page that is opened anew.
    if (!open.stage || this.said.includes('another map')) return found;
    game.stage.layoutNow();
    found.push(...covered(open, Label));
    const live = lookAt(open);
    const bag = this.bag();
    const anew = await enter(game, name);
    // What has come only now the other page couldn't know.
    if (!anew || this.bag() !== bag) return found;
    const { old, missing } = differences(live, anew);
    if (
      !isOther(old, missing) &&
      old.some((fact) => first.has(fact)) &&
      missing.some((fact) => !first.has(fact))
    )
      found.push(`still says ${some(old)} ## anew says ${some(missing)}`);
    return found;
  }

  /** Says Yes with just as much money as a question names. What else came up is put away. */
  private async answerQuestions(): Promise<string[]> {
    const found: string[] = [];
    const { game } = this;
    for (let turn = 0; turn < 4; turn++) {
      const over = popup();
      if (!over) break;
      const yes = visibleIn(over).find((part) => part instanceof Button && /yesBtn/.test(nameOf(part)));
      if (!yes) {
        GObj.disposeObject(over as never);
        await game.advance(200);
        continue;
      }
      const words = visibleIn(over)
        .map((part) => (part instanceof Label ? part.text.trim() : ''))
        .filter((text) => text.includes('?'))
        .join(' ');
      const [, amount = '', money = ''] = PRICE.exec(words) ?? [];
      const cost = Number(amount.replaceAll(',', ''));
      if (cost) await game.hold(MONEY[money], cost);
      const before = this.said.length;
      game.stage.layoutNow();
      game.tap(yes);
      await game.advance(1500);
      const left = Number(money === 'Jade' ? App.playerVo.fjade : App.playerVo.point);
      if (cost && left)
        found.push(`"${words}" took ${cost - left}, and says ${this.said.slice(before).join(' / ')}`);
    }
    return found;
  }

  private bag(): string {
    return JSON.stringify(stacksOf(this.game.player));
  }

  /** What the server knows of the player. */
  private books(): string {
    return JSON.stringify(this.game.player.record.slices);
  }
}
