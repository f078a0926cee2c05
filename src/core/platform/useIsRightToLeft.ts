import { I18nManager } from "react-native";

/** Whether the layout is mirrored. A phone decides it when the app starts. */
export const useIsRightToLeft = (): boolean => I18nManager.isRTL;
