// A browser's window has the shape that it has.

export async function lockPortrait(): Promise<void> {}

export async function allowTurning(): Promise<void> {}
