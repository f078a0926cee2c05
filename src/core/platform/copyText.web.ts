/** Puts a text where the player can paste it from. */
export const copyText = (text: string): Promise<void> => navigator.clipboard.writeText(text);
