/*
 * Offers both log-in managers as services; the type and the registration must use the same keys,
 * `login` and `loginPop`.
 */
import { defineFeature } from '../contributions.ts';
import { LoginManager } from './LoginManager.ts';
import { LoginPopManager } from './LoginPopManager.ts';

declare module '#core/App' {
  interface Services {
    login: LoginManager;
    loginPop: LoginPopManager;
  }
}

export default defineFeature({ services: { login: LoginManager, loginPop: LoginPopManager } });
