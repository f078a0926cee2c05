import type { AccessStatus } from "./accessRights";

// Browsers ask by themselves when a permission is needed.

export const accessRightStatus = async (): Promise<AccessStatus> => "granted";

export const requestAccessRight = async (): Promise<AccessStatus> => "granted";
