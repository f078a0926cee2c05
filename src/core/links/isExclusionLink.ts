/** Links in texts and chats to the page where players exclude themselves for good. */
export const isExclusionLink = (address: string): boolean =>
  /\?action=startSelfExclusion|nested=closeAccount/.test(address);
