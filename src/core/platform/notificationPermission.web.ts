// The browser preview gets no push messages.

export const readNotificationsAllowed = (): boolean | undefined => false;

export const areNotificationsAllowed = async (): Promise<boolean> => false;

export async function askForNotifications(): Promise<void> {}
