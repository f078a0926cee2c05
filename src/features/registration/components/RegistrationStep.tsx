import { StyleSheet, View } from "react-native";
import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { CmsBannerCarousel } from "@/features/content/banners/components/CmsBannerCarousel";
import { useBanners } from "@/features/content/components/useBanners";
import { StepChecks } from "./checks/StepChecks";
import { FormFieldWrapper } from "./fields/FormFieldWrapper";

interface Props {
  readonly form: RegistrationForm;
  readonly step: DynamicFormStep;
}

/** One step of the form. Fields of a group are side by side. */
export function RegistrationStep({ form, step }: Props) {
  const banners = useBanners("registration");
  return (
    <View>
      <CmsBannerCarousel banners={banners} placement="registration" />
      {step.groups.map((group, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a group has nothing but its place.
        <View key={index} style={styles.group}>
          {group.map((field, place) => (
            <FormFieldWrapper
              // biome-ignore lint/suspicious/noArrayIndexKey: neither has a field.
              key={place}
              field={field}
              form={form}
              step={step}
              style={styles.field}
            />
          ))}
        </View>
      ))}
      <StepChecks step={step} />
    </View>
  );
}

const styles = StyleSheet.create({
  group: { flexDirection: "row", gap: 8 },
  field: { flex: 1, paddingBottom: 16 },
});
