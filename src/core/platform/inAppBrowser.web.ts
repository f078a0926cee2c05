// The app is in a browser already: other pages open in a tab.

export const openInAppBrowser = undefined;

export async function closeInAppBrowser(): Promise<void> {}
