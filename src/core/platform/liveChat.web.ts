/** LiveChat only runs on phones. */
export const findLiveChat = () => undefined;
