const pattern = /^[a-zA-Z0-9.!#$%&'*+,\-/=?^_`{|}~]+@[a-zA-Z0-9-]+\.[a-zA-Z]+/;

/** Whether a text begins as an e-mail address does. Whether it exists, only its owner can tell. */
export const isEmailAddress = (text: string): boolean => pattern.test(text);
