// Browser windows don't rotate.

export async function lockPortrait(): Promise<void> {}

export async function allowTurning(): Promise<void> {}
