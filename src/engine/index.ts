/** The engine's public face: everything above it imports from here. */
export * from './clock/index.ts';
export * from './display/index.ts';
export * from './events/index.ts';
export * from './host/index.ts';
export * from './lists/index.ts';
export * from './motion/index.ts';
export * from './net/index.ts';
export * from './resources/index.ts';
export * from './skeleton/index.ts';
export * from './sound/index.ts';
export * from './text/index.ts';
export * from './tween/index.ts';
export * from './ui/index.ts';
