import { defineFeature } from '../contributions.ts';
import { TaskManager } from './TaskManager.ts';
import { TaskMsgProxy } from './TaskMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    task: TaskManager;
  }
}

export default defineFeature({ services: { task: TaskManager }, proxies: [TaskMsgProxy] });
