import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { useLeftToRight } from "../text/useLeftToRight";
import { AttributeRow } from "./AttributeRow";

interface Props {
  readonly label: string;
  /** Since 1970. If the event hasn't happened yet, the backend sends nothing, 0 or -1. */
  readonly seconds: number | undefined;
}

/** A row of details with a date and time. */
export function TimeRow({ label, seconds = 0 }: Props) {
  const leftToRight = useLeftToRight();
  const time = seconds > 0 ? leftToRight(formatEpochSeconds(seconds)) : "-";
  return <AttributeRow label={label} value={time} />;
}
