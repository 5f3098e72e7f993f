import { LoadingAlert } from '#boot/base/LoadingAlert';
import { LoadingConst } from '#boot/LoadingConst';
import { LoadingLayer } from '#boot/LoadingLayer';
import { LoadingFrame } from '#boot/loading/LoadingFrame';
import { LoadingFullView } from '#boot/login/LoadingFullView';
import { LoadingManager } from '#boot/login/LoadingManager';
import { LoginBackView } from '#boot/login/LoginBackView';
import { setPlatform } from '#boot/platform';
import { PrivacyAlert } from '#boot/screens/PrivacyAlert';
import { tavrel } from '#boot/tavrel';
import { clock, type DisplayObject, type Label, localStore, resources, Stage } from '#engine';
import { transport } from '#engine/net/transport';
import { TavrelOpenSdk } from '#platform/facade/TavrelOpenSdk';
import { localTransport } from '#server/localTransport';
import { World } from '#server/World';
import { findPart } from './eyes.ts';

export interface LoginOptions {
  /** Parameters of the page's address. */
  params?: Record<string, string>;
  /** This browser has agreed to the privacy policy before. */
  consent?: boolean;
  /** Goes on in a world that another log-in has left. */
  world?: World;
}

/** A picture of one pixel: what they look like is nothing that tests see. */
const PICTURE = Uint8Array.from([
  0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10, 0, 0, 0, 13, 73, 72, 68, 82, 0, 0, 0, 1, 0, 0, 0, 1,
]);
const ROOT = 'resource_en_us//';
/** The constants and flags as they are when the page opens. */
const initial = { ...LoadingConst };
/** Turns of a few milliseconds, both of the clock and of real time: files may have to be made first. */
const PATIENCE = 2000;
const TURN = 5;

let last: Stage | undefined;

/** Stands where the log-in begins, with texts and backdrop, while the sample world answers in this process. */
export async function startLogin({
  params = {},
  consent = true,
  world,
}: LoginOptions = {}): Promise<TestLogin> {
  tidyUp();
  const login = new TestLogin(world ?? new World({ clock }));
  tavrel.urlParam = { openid: 'a secret of this browser', ...params };
  Object.assign(LoadingConst, { LANGUAGE: 'en_us', res_url: ROOT, res_urlS: 'resource/', IS_LANGUAGE: true });
  if (consent) localStore.set(LoadingConst.PRIVACY_KEY, 'yes');
  else localStore.remove(LoadingConst.PRIVACY_KEY);
  setPlatform(new TavrelOpenSdk());

  last = await Stage.start();
  login.stage = last;
  LoadingLayer.instance.init(last);
  LoadingManager.$stage = last;
  await resources.loadConfig(`${ROOT}loading.res1.json`, ROOT);
  await resources.loadGroup(LoadingConst.LOADING);
  LoadingFrame.instance.setup();
  return login;
}

function tidyUp(): void {
  clock.manual = true;
  clock.restart();
  if (last) {
    for (const view of [LoadingFrame, LoginBackView, LoadingAlert, LoadingFullView, LoadingManager])
      view.instance.dispose();
    PrivacyAlert.tryDispose();
    LoadingLayer.instance.dispose();
    last.dispose();
  }
  Object.assign(LoadingConst, initial);
  delete (globalThis as { loginServer?: string }).loginServer;
}

export class TestLogin {
  stage!: Stage;
  /** What the login server was asked, by the name of the endpoint. */
  readonly asked: string[] = [];

  constructor(readonly world: World) {
    const { http } = localTransport(world);
    transport.http = async (call) => {
      if (/\.(png|jpg)(\?|$)/.test(call.url)) return { status: 200, body: PICTURE };
      const [, endpoint] = /\/client\/(\w+)/.exec(call.url) ?? [];
      if (endpoint) this.asked.push(endpoint);
      return http(call);
    };
  }

  /** A part that can be seen, by its name. */
  part<T extends DisplayObject>(name: string): T | undefined {
    return findPart(this.stage, name) as T | undefined;
  }

  async find<T extends DisplayObject>(name: string): Promise<T> {
    return this.until(() => this.part<T>(name), name);
  }

  /** Taps a part once there was time to see it. */
  async tap(name: string): Promise<void> {
    await this.find(name);
    await this.advance(500);
    const part = await this.find(name);
    this.stage.tap(part);
    await this.settle();
  }

  /** What the message dialog says; empty when there is none. */
  get alert(): string {
    return this.part<Label>('contentLab')?.text ?? '';
  }

  async until<T>(found: () => T | undefined | null | false | '', what: string): Promise<T> {
    for (let turn = 0; turn < PATIENCE; turn++) {
      const value = found();
      if (value) return value;
      await this.advance(TURN);
      await new Promise((next) => setTimeout(next, 1));
    }
    throw new Error(`Waited in vain for ${what}.`);
  }

  async advance(ms: number): Promise<void> {
    const step = 100;
    for (let passed = 0; passed < ms; passed += step) {
      clock.advance(Math.min(step, ms - passed));
      await this.settle();
    }
  }

  /** Lets answers arrive, while time stands still. */
  async settle(): Promise<void> {
    for (let turn = 0; turn < 5; turn++) await new Promise((next) => setImmediate(next));
  }
}
