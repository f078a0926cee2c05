import type { BiometricAnswer } from "./biometrics";

// A browser recognises nobody.

export const hasBiometrics = async (): Promise<boolean> => false;

export const askForBiometrics = async (): Promise<BiometricAnswer> => "unable";
