import { I18nManager } from "react-native";

/** Whether people read from right to left here. A phone decides it when the app starts. */
export const useIsRightToLeft = (): boolean => I18nManager.isRTL;
