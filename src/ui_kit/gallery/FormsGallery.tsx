import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { FileField } from "../fields/FileField";
import { PasswordRuleRow } from "../fields/PasswordRuleRow";
import { PhoneField } from "../fields/PhoneField";
import { PullToRefresh } from "../frames/PullToRefresh";
import { StepBar } from "../frames/StepBar";
import { AppText } from "../text/AppText";
import { EdgeToEdge } from "./EdgeToEdge";
import { GallerySection } from "./GallerySection";

const doNothing = () => undefined;
const file = { onChoose: doNothing, onRemove: doNothing };

/** Components for forms with several pages. */
export function FormsGallery() {
  const [phone, setPhone] = useState("151 2345 6789");
  const [isRefreshing, setRefreshing] = useState(false);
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
      <GallerySection title="A list that is refreshed when it's pulled down">
        <ScrollView
          style={styles.list}
          refreshControl={
            <PullToRefresh isRefreshing={isRefreshing} onRefresh={() => setRefreshing(true)} />
          }
        >
          <AppText style={styles.row}>Pull me down</AppText>
          <AppText style={styles.row} onPress={() => setRefreshing(false)}>
            Tap me when it’s done
          </AppText>
        </ScrollView>
      </GallerySection>
    </>
  );
}

const styles = StyleSheet.create({ list: { height: 160 }, row: { padding: 16 } });
