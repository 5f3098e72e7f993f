/**
 * Types for setup.mjs, so that TypeScript programs can import its helpers.
 */
export const root: string;
export function ensurePackages(): void;
export function ensureChromium(): string;
export function freePort(usual?: number): Promise<number>;
