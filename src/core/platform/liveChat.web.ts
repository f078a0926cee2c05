/** The company's own chat needs a phone. */
export const findLiveChat = () => undefined;
