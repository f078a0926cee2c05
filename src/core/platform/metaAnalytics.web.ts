/** The browser preview sends nothing to Meta. */
export function sendMetaEvent(_name: string) {}
