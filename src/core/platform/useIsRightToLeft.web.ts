import { useContext } from "react";
import { IsRightToLeftContext } from "./IsRightToLeftContext";

/** Whether people read from right to left here. */
export const useIsRightToLeft = (): boolean => useContext(IsRightToLeftContext);
