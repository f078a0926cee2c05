/** With this, texts and chats lead players to where they can exclude themselves for good. */
export const isExclusionLink = (address: string): boolean =>
  /\?action=startSelfExclusion|nested=closeAccount/.test(address);
