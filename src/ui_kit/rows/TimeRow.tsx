import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { useLeftToRight } from "../text/useLeftToRight";
import { AttributeRow } from "./AttributeRow";

interface Props {
  readonly label: string;
  /**
   * Seconds since 1970. For what hasn't happened yet, such as a delivery, the backend sends nothing, 0
   * or -1.
   */
  readonly seconds: number | undefined;
}

/** A row of details with a date and time. */
export function TimeRow({ label, seconds = 0 }: Props) {
  const leftToRight = useLeftToRight();
  const time = seconds > 0 ? leftToRight(formatEpochSeconds(seconds)) : "-";
  return <AttributeRow label={label} value={time} />;
}
