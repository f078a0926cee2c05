/*
 * Shows the parts of a form with several pages: step bars, phone fields, password rules and file
 * fields. Only the first phone number is live; the rest is fixed by props, so each state stays on
 * screen. The states of a file field come from which optional props are set, not from a status.
 */
import { useState } from "react";
import { View } from "react-native";
import { FileField } from "../fields/FileField";
import { PasswordRuleRow } from "../fields/PasswordRuleRow";
import { PhoneField } from "../fields/PhoneField";
import { StepBar } from "../frames/StepBar";
import { EdgeToEdge } from "./EdgeToEdge";
import { GallerySection } from "./GallerySection";

const doNothing = () => undefined;
/**
 * Spread into all four file fields, which then differ in the rest. No fileName means nothing is
 * chosen, progress 0.62 an upload at 62 %, detail a file that is there, and errorText one that was
 * refused.
 */
const file = { onChoose: doNothing, onRemove: doNothing };

/** Components for forms with several pages. */
export function FormsGallery() {
  // Holds the number without its dial code, which goes to the field separately as "+49". The
  // second phone field has neither onChanged nor onCodeTap and stays empty, to show its error.
  const [phone, setPhone] = useState("151 2345 6789");
  return (
    <>
      <GallerySection title="Steps">
        <EdgeToEdge>
          <StepBar count={3} current={1} />
          <StepBar count={5} current={3} />
        </EdgeToEdge>
      </GallerySection>
      <GallerySection title="Phone number">
        <PhoneField
          label="Mobile number"
          country="de"
          dialCode="+49"
          onCodeTap={doNothing}
          value={phone}
          onChanged={setPhone}
        />
        <PhoneField
          label="Of one country only"
          country="fr"
          dialCode="+33"
          value=""
          isValid={false}
          errorText="Enter your mobile number"
        />
      </GallerySection>
      <GallerySection title="Rules of a password">
        <View>
          <PasswordRuleRow rule="At least 8 characters" isMet />
          <PasswordRuleRow rule="A digit" isMet={false} />
        </View>
      </GallerySection>
      <GallerySection title="Files: none, on its way, there, refused">
        <FileField {...file} label="Proof of address" accepted="jpg, png, pdf, up to 10 MB" />
        <FileField {...file} label="Front side" fileName="identity-front.jpg" progress={0.62} />
        <FileField
          {...file}
          label="Back side"
          fileName="identity-card-of-anna-kestrin-back.jpg"
          detail="2.4 MB"
        />
        <FileField
          {...file}
          label="Bank statement"
          fileName="statement.heic"
          errorText="This kind of file can’t be read. Send a PDF, JPG or PNG."
        />
      </GallerySection>
    </>
  );
}
