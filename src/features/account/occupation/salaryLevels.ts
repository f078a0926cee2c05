import { accountValues } from "@/core/brand/accountValues";

/** A range of yearly income. */
export interface SalaryLevel {
  /** A text key. */
  readonly label: string;
  readonly minimum: number;
  readonly maximum: number;
}

const bounds = {
  MINIMAL: 0,
  LOW: 20_000,
  MODERATE: 40_000,
  INTERMEDIATE: 60_000,
  HIGH: 80_000,
  VERY_HIGH: 100_000,
  MAXIMUM: 150_000,
};

/** The ranges of yearly income to choose from. Each ends where the next one begins. */
export function salaryLevels(): readonly SalaryLevel[] {
  const highest = accountValues.extendedSalaryRange ? 1_000_000 : 500_000;
  const minimums = Object.values(bounds);
  return Object.entries(bounds).map(([name, minimum], index) => ({
    label: `SALARY_LEVEL.${name}`,
    minimum,
    maximum: minimums[index + 1] ?? highest,
  }));
}
