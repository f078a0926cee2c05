import { type BrandLook, type BrandWord, brandLooks } from "./brandLooks";

type Row = readonly [partnerId: string, metaEvents?: "meta"];

// Each brand's id at the backend, and "meta" if its analytics events also go to Meta. The first brand is
// the main one. An edition for another country is a separate brand, with the country in its name.
const rows = {
  rivolo: ["4", "meta"],
  rivolo_ca: ["1104", "meta"],
  rivolo_br: ["1105"],
  rivolo_ro: ["1106"],
  rivolo_pt: ["1107"],
  pellavo: ["1120", "meta"],
  pellavo_ci: ["1121", "meta"],
  pellavo_cm: ["1122", "meta"],
  pellavo_sn: ["1123"],
  pellavo_ke: ["1124"],
  pellavo_gh: ["1125"],
  nalvori: ["1140"],
  nalvori_am: ["1141"],
  nalvori_ge: ["1142"],
  nalvori_kz: ["1143"],
  mirvanto: ["1160"],
  mirvanto_it: ["1161"],
  mirvanto_mt: ["1162"],
  dolvesca: ["1180", "meta"],
  dolvesca_es: ["1181"],
  dolvesca_pe: ["1182"],
  torbelan: ["1200"],
  torbelan_de: ["1201"],
  torbelan_at: ["1202"],
  fenquilo: ["1220"],
  fenquilo_mx: ["1221"],
  fenquilo_cl: ["1222"],
  sarvodim: ["1240"],
  sarvodim_bg: ["1241"],
  jolmareto: ["1260"],
  jolmareto_ph: ["1261"],
  jolmareto_th: ["1262"],
  kestorvi: ["1280"],
  kestorvi_sk: ["1281"],
  lumbrevo: ["1300"],
  lumbrevo_za: ["1301"],
  lumbrevo_ao: ["1302"],
  orventesk: ["1320"],
  orventesk_se: ["1321"],
  orventesk_dk: ["1322"],
  brunavelo: ["1340"],
  brunavelo_pt: ["1341"],
  cazmirado: ["1360"],
  cazmirado_tr: ["1361"],
  gildorvan: ["1380"],
  gildorvan_nl: ["1381"],
  hespruvio: ["1400"],
  hespruvio_gr: ["1401"],
  ivrandelo: ["1420"],
  nolbertiva: ["1440"],
  nolbertiva_pl: ["1441"],
  plandoviro: ["1460"],
  plandoviro_ng: ["1461"],
  quendaviro: ["1480"],
  rustevolan: ["1500"],
  rustevolan_ua: ["1501"],
  skelmorino: ["1520"],
  tavrimundo: ["1540"],
  tavrimundo_ht: ["1541"],
  umbrasteli: ["1560"],
  vostrigelo: ["1580"],
  vostrigelo_vn: ["1581"],
  wendrimaro: ["1600"],
  wendrimaro_my: ["1601"],
  yastoverni: ["1620"],
  yastoverni_az: ["1621"],
  zilmorando: ["1640"],
  zilmorando_kr: ["1641"],
} satisfies Record<string, Row>;

export type FlavorName = keyof typeof rows;

/** A brand that the app can be built as. Settings by brand use its name as the key. */
export interface Flavor {
  readonly name: FlavorName;
  /** The name that players know, whatever their country. */
  readonly word: BrandWord;
  /** The brand's id at the backend. */
  readonly partnerId: string;
  /** Whether the brand's analytics events also go to Meta. */
  readonly hasMetaAnalytics: boolean;
  readonly look: BrandLook;
}

export const flavors: readonly Flavor[] = Object.entries<Row>(rows).map(
  ([name, [partnerId, metaEvents]]) => {
    const word = name.split("_", 1)[0] as BrandWord;
    if (!(word in brandLooks)) throw new Error(`"${word}" has no row in brandLooks.ts`);
    if (!Number(partnerId)) throw new Error(`"${name}" has no number in flavors.ts`);
    return {
      name: name as FlavorName,
      word,
      partnerId,
      hasMetaAnalytics: metaEvents !== undefined,
      look: brandLooks[word],
    };
  },
);
