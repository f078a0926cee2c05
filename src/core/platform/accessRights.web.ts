import type { AccessStatus } from "./accessRights";

// A browser asks by itself, when it comes to that.

export const accessRightStatus = async (): Promise<AccessStatus> => "granted";

export const requestAccessRight = async (): Promise<AccessStatus> => "granted";
