/** Freshchat only runs on phones. */
export const findFreshchat = () => undefined;

export const startFreshchat = () => {};

export const forgetFreshchat = () => {};
