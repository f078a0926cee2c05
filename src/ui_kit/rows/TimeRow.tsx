import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { useLeftToRight } from "../text/useLeftToRight";
import { AttributeRow } from "./AttributeRow";

interface Props {
  readonly label: string;
  /** Since the epoch. Where nothing has happened yet, the backend writes nothing, 0 or -1. */
  readonly seconds: number | undefined;
}

/** A line of details that tells when. */
export function TimeRow({ label, seconds = 0 }: Props) {
  const leftToRight = useLeftToRight();
  const time = seconds > 0 ? leftToRight(formatEpochSeconds(seconds)) : "-";
  return <AttributeRow label={label} value={time} />;
}
