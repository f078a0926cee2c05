/** The app has a phone's screen already. */
export const showPhoneFrame = () => false;
