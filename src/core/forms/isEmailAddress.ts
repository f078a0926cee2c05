const pattern = /^[a-zA-Z0-9.!#$%&'*+,\-/=?^_`{|}~]+@[a-zA-Z0-9-]+\.[a-zA-Z]+/;

/** Checks the format only, not whether the address exists. */
export const isEmailAddress = (text: string): boolean => pattern.test(text);
