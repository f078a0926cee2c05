/** The preview in the browser tells Meta nothing. */
export function sendMetaEvent(_name: string) {}
