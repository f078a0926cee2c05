import type { BundledFile } from "@/core/platform/readBundledFile";
import box from "../../../assets/rives/box.riv";
import cone from "../../../assets/rives/cone.riv";
import envelope from "../../../assets/rives/envelope.riv";
import gift from "../../../assets/rives/gift.riv";
import identity from "../../../assets/rives/identity.riv";
import magnifier from "../../../assets/rives/magnifier.riv";
import person from "../../../assets/rives/person.riv";
import phone from "../../../assets/rives/phone.riv";
import pitch from "../../../assets/rives/pitch.riv";
import plug from "../../../assets/rives/plug.riv";
import receipt from "../../../assets/rives/receipt.riv";
import shaken from "../../../assets/rives/shaken.riv";
import star from "../../../assets/rives/star.riv";
import track from "../../../assets/rives/track.riv";
import wallet from "../../../assets/rives/wallet.riv";
import type { DrawingName } from "./drawings";

/** The drawings' animations. */
export const rives: Readonly<Record<DrawingName, BundledFile>> = {
  ...{ box, cone, envelope, gift, identity, magnifier, person, phone },
  ...{ pitch, plug, receipt, shaken, star, track, wallet },
};
