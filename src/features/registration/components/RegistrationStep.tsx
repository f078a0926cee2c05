import { useState } from "react";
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

/** From so many on, the banners move on by themselves. */
const many = 4;

/** One step of the form. Fields of a group are side by side. */
export function RegistrationStep({ form, step }: Props) {
  const latest = useBanners("registration");
  // Banners neither come nor go while the player fills in the step: that would move its fields.
  const [banners, setBanners] = useState(latest);
  if (banners !== latest && banners.length > 0 && latest.length > 0) setBanners(latest);
  return (
    <View>
      <CmsBannerCarousel
        banners={banners}
        placement="registration"
        isStill={banners.length < many}
      />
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
