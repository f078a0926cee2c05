/*
 * Shows invented games in the app's own time and scoreboard components, to compare their layouts
 * side by side. One list feeds both parts: the times stand together at the top, and a section with
 * a scoreboard follows for each sample. Every sample is turned into a game model by `sampleGame`
 * first, so a new case needs only an entry in the list.
 */
import { StyleSheet, View } from "react-native";
import { GallerySection } from "@/ui_kit/gallery/GallerySection";
import { GameTime } from "./GameTime";
import { type SampleGame, sampleGame } from "./sampleGame";
import { GameScoreboard } from "./scoreboard/GameScoreboard";

/**
 * The title is also the React key, so it must be unique among the samples.
 */
interface Titled extends SampleGame {
  readonly title: string;
}

/**
 * The samples vary in what they leave out: "Not started" has neither state nor score, "No score
 * yet" has only a state, and some have a single team. Long names test how the texts are cut.
 * Numbers should agree within a sample. In "Quarters", 24 + 27 + 12 gives the 63 of the score. In
 * "Sets and points", each side has won two of the four finished sets, and the fifth stands at 2:1.
 * In the shooter's series, the shots add up to 40.2 and 31.0, together 71.2.
 */
const samples: readonly Titled[] = [
  {
    title: "Quarters",
    sportId: 3,
    teams: ["Harbour City Kites", "Northgate Ironworks"],
    state: "set3",
    time: "27",
    score: ["63", "59"],
    sets: [
      [24, 19],
      [27, 31],
      [12, 9],
    ],
  },
  {
    title: "Sets and points",
    sportId: 4,
    teams: ["Ilse van Torenbeek-Marchetti", "Noor Adeyemi"],
    state: "set5",
    score: ["2", "2"],
    sets: [
      [6, 4],
      [3, 6],
      [7, 6],
      [2, 6],
      [2, 1],
    ],
    points: ["A", "40"],
  },
  {
    title: "Three digits",
    sportId: 3,
    teams: ["Arctic Fjordmen of Upper Saltmarsh", "Sankt Orrin 08"],
    state: "set4",
    time: "48",
    score: ["118", "121"],
    sets: [
      [34, 28],
      [27, 31],
      [29, 33],
      [28, 29],
    ],
  },
  {
    title: "One score",
    sportId: 1,
    teams: ["Northgate Rovers", "Lindholm Athletic"],
    state: "Half Time",
    score: ["2", "1"],
  },
  {
    title: "No score yet",
    sportId: 17,
    teams: ["Emberwick Wanderers", "Arctic Fjordmen of Upper Saltmarsh"],
    state: "set1",
  },
  { title: "Not started", sportId: 1, teams: ["Kestrel Vale", "Velmora United"] },
  {
    title: "Innings",
    sportId: 19,
    teams: ["Southmark Royals", "Eastmarch Chargers"],
    state: "set1",
    sets: [[245, 198]],
  },
  { title: "Participants", sportId: 25, teams: ["Grand Prix of Velmora"], state: "set12" },
  {
    title: "Attempts",
    sportId: 205,
    teams: ["Mika Lindqvist"],
    state: "set1",
    score: ["5", ""],
    info: { total_attempts: 5 },
    events: [
      { time: 1, event_value: 2, type_id: "5" },
      { time: 2, event_value: 3, type_id: "5" },
      { time: 3, event_value: 3, type_id: "6" },
    ],
  },
  {
    title: "A shooter's series",
    sportId: 38,
    teams: ["Teodora Vance"],
    state: "set2",
    score: ["71.2", ""],
    sets: [
      [40, 0],
      [31, 0],
    ],
    info: { periods_values: { 1: [10.1, 9.9, 10.4, 9.8], 2: [10.3, 10.2, 10.5] } },
  },
  {
    title: "Shooters against each other",
    sportId: 124,
    teams: ["Oda Brandvold", "Luca Ferranti"],
    state: "set2",
    score: ["2", "0"],
    sets: [
      [28, 27],
      [27, 26],
    ],
    info: { period_points_home: [10, 9, 8], period_points_away: [9, 9, 8] },
  },
];

/** For the components page: all kinds of scoreboards, and times before and during a game. */
export function ScoreboardGallery() {
  // The models are built again at each render, which is cheap enough for a short fixed list.
  return (
    <>
      <GallerySection title="Times">
        <View style={styles.times}>
          {samples.map((sample) => (
            <GameTime key={sample.title} game={sampleGame(sample)} />
          ))}
        </View>
      </GallerySection>
      {samples.map((sample) => (
        <GallerySection key={sample.title} title={sample.title}>
          <GameScoreboard game={sampleGame(sample)} />
        </GallerySection>
      ))}
    </>
  );
}

/**
 * The times wrap onto further lines, so new samples don't run off the screen.
 */
const styles = StyleSheet.create({
  times: { flexDirection: "row", flexWrap: "wrap", gap: 16, paddingHorizontal: 16 },
});
