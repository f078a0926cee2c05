/** Phones need no frame around the app. */
export const showPhoneFrame = () => false;
