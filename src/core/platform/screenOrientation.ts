import { lockAsync, OrientationLock } from "expo-screen-orientation";

/** Keeps the pages upright, however the phone is held. */
export const lockPortrait = (): Promise<void> => lockAsync(OrientationLock.PORTRAIT_UP);

/** Lets the screen rotate with the phone. */
export const allowRotation = (): Promise<void> => lockAsync(OrientationLock.DEFAULT);
