const two = (value: number) => String(value).padStart(2, "0");

/** Local date and time as in "2024-05-01 12:00:00.000123"; clocks here know milliseconds only. */
export function formatLogTime(time: Date): string {
  const date = [time.getFullYear(), two(time.getMonth() + 1), two(time.getDate())].join("-");
  const clock = [time.getHours(), time.getMinutes(), time.getSeconds()].map(two).join(":");
  return `${date} ${clock}.${String(time.getMilliseconds()).padStart(3, "0")}000`;
}
