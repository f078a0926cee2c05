import type { BiometricAnswer } from "./biometrics";

// The browser preview can't ask for a face or fingerprint.

const recogniseNobody = async (): Promise<BiometricAnswer> => "unable";

export const hasBiometrics = async (): Promise<boolean> => false;

export const askForBiometrics = recogniseNobody;

export const trustKnownBiometrics = recogniseNobody;

export const askForTrustedBiometrics = recogniseNobody;
