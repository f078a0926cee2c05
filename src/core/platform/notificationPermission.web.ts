// The preview in the browser gets no messages.

export const readNotificationsAllowed = (): boolean | undefined => false;

export const areNotificationsAllowed = async (): Promise<boolean> => false;

export async function askForNotifications(): Promise<void> {}
