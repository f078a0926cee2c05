import { buildSettings } from "./buildSettings";

/** Passwords are sent over this socket, so only developers' builds may use an unencrypted one. */
export const isUnsafeSocket = (url: string): boolean =>
  /^\s*(?:ws|http):/i.test(url) && !buildSettings.isForDevelopers;
