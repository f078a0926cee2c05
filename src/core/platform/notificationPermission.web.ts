/** The preview in the browser gets no messages. */
export async function askForNotifications(): Promise<void> {}
