// Browser windows don't rotate.

export async function lockPortrait(): Promise<void> {}

export async function allowRotation(): Promise<void> {}
