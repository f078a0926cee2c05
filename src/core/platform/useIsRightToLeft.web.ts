import { useContext } from "react";
import { IsRightToLeftContext } from "./IsRightToLeftContext";

/** Whether the layout is mirrored. */
export const useIsRightToLeft = (): boolean => useContext(IsRightToLeftContext);
