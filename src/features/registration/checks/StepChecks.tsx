import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";

interface Props {
  readonly step: DynamicFormStep;
}

/** What the checks have to say above the button of a step. */
export const StepChecks = (_props: Props) => null;
