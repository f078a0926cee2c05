import type { BiometricAnswer } from "./biometrics";

// Browsers have no biometrics for this.

const recogniseNobody = async (): Promise<BiometricAnswer> => "unable";

export const hasBiometrics = async (): Promise<boolean> => false;

export const askForBiometrics = recogniseNobody;

export const trustKnownBiometrics = recogniseNobody;

export const askForTrustedBiometrics = recogniseNobody;
