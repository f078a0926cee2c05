/*
 * Shows link rows, switches, radio choices and a general row with buttons, under section headers.
 * Link rows vary by optional props, such as a value, a count or a second line. The switches share
 * one boolean and the choices one string, so a tap on one row also redraws the others that depend
 * on it.
 */
import { useState } from "react";
import { View } from "react-native";
import { SmallButton } from "../buttons/SmallButton";
import { ChoiceRow } from "../rows/ChoiceRow";
import { LinkRow } from "../rows/LinkRow";
import { ListRow } from "../rows/ListRow";
import { SectionHeader } from "../rows/SectionHeader";
import { SwitchRow } from "../rows/SwitchRow";
import { EdgeToEdge } from "./EdgeToEdge";

/**
 * Keeps the link rows and the small buttons tappable without opening anything.
 */
const doNothing = () => undefined;

/** Rows that open something, switch something or can be selected. */
export function RowsGallery() {
  // The second switch shows the opposite of this value and turns its input around: switching it on
  // passes true, stores false, and so switches the first one off. Exactly one of these two is on
  // at a time.
  const [isOn, setOn] = useState(true);
  // Each choice row compares this with its own word, "one" or "other", so two rows can't be chosen
  // at once. The word in isChosen and the one in onChoose have to match within a row.
  const [choice, setChoice] = useState("one");
  // The choice rows sit in a View with the radiogroup role, which tells assistive technology that
  // they belong together. The section header stays outside that group.
  return (
    <EdgeToEdge>
      <SectionHeader title="Leads on" count={7} />
      <LinkRow icon="globe" title="It shows its value" value="English" onTap={doNothing} />
      <LinkRow icon="mail" title="With a count" count={12} onTap={doNothing} />
      <LinkRow
        icon="shield"
        title="With a second line"
        text="It says what the title can’t, in as many lines as that takes"
        value="Off"
        onTap={doNothing}
      />
      <LinkRow
        icon="receipt"
        title="A title that needs two lines, because no word of it can be left out at all"
        value="Always ask me first"
        onTap={doNothing}
      />
      <LinkRow icon="document" title="Busy" isBusy onTap={doNothing} />
      <LinkRow icon="lock" title="Not now" value="Off" isEnabled={false} onTap={doNothing} />
      <LinkRow icon="trash" title="Takes something away" isDestructive onTap={doNothing} />
      <SectionHeader title="Switches" link={{ text: "All off", onTap: () => setOn(false) }} />
      <SwitchRow icon="bell" title="Switched on" isOn={isOn} onChanged={setOn} />
      <SwitchRow
        icon="leaf"
        title="Switched off, explained"
        info="It saves data and battery."
        isOn={!isOn}
        onChanged={(isOff) => setOn(!isOff)}
      />
      <SwitchRow
        icon="fingerprint"
        title="Can’t be switched here"
        isOn={false}
        isEnabled={false}
        onChanged={setOn}
      />
      <SectionHeader title="Is chosen" />
      <View role="radiogroup">
        <ChoiceRow
          title="One of a few"
          isChosen={choice === "one"}
          onChoose={() => setChoice("one")}
        />
        <ChoiceRow
          title="Another, with its amount"
          value="41.30 €"
          isChosen={choice === "other"}
          onChoose={() => setChoice("other")}
        />
      </View>
      <SectionHeader title="Anything else" />
      <ListRow title="Withdrawal of 50.00 €" text="On its way since 12.03." isLast>
        <SmallButton text="Take back" onTap={doNothing} />
        <SmallButton text="Wait" isLoading onTap={doNothing} />
      </ListRow>
    </EdgeToEdge>
  );
}
