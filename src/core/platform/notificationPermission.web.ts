// The preview in the browser gets no messages.

export const areNotificationsAllowed = async (): Promise<boolean> => false;

export async function askForNotifications(): Promise<void> {}
