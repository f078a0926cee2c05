import type { UserVerificationInfo } from "@/features/auth/UserVerificationInfo";

/** The backend's step for the check by camera, and the states in which it isn't done. */
const step = 37;
const openStates = [0, 3, 4, 5, 6, 7, 8];

/** Whether the check by camera is still pending. */
export const isIdentityCheckOpen = ({ activeStep, activeStepState }: UserVerificationInfo) =>
  activeStep === step && openStates.includes(activeStepState);
