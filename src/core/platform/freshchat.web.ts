/** The company's own chat needs a phone, and a build with an account there. */
export const findFreshchat = () => undefined;

export const startFreshchat = () => {};

export const forgetFreshchat = () => {};
