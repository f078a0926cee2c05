import { buildSettings } from "./buildSettings";

/** Passwords go through sockets. Without encryption, only a developer's machine may get them. */
export const isUnsafeSocket = (url: string): boolean =>
  /^\s*(?:ws|http):/i.test(url) && !buildSettings.isForDevelopers;
