/** Bonuses, bonus journeys, investments, collections and achievements. */
export const rewards: Readonly<Record<string, string>> = {
  // Bonuses
  "Free spins": "Freispiele",
  "Free bet for the derby": "Gratiswette fürs Derby",
  "The stake is on us: what you win is yours, without the stake. It's good for any game, or you turn it into money.":
    "Der Einsatz geht auf uns: Was du gewinnst, gehört dir, ohne den Einsatz. Sie gilt für jedes Spiel, oder du wandelst sie in Geld um.",
  "Welcome bonus": "Willkommensbonus",
  "Play it ten times in slots, and all that you have won with it becomes your own money.":
    "Setz ihn zehnmal an Slots ein, und alles, was du damit gewonnen hast, wird dein eigenes Geld.",
  "Free bet for combinations": "Gratiswette für Kombis",
  "For a bet on two games or more.": "Für eine Wette auf mindestens zwei Spiele.",
  "Profit boost, 20\u00a0% on any bet": "Gewinn-Boost, 20\u00a0% auf jede Wette",
  "Your bet wins a fifth more. Choose the boost in your betslip.":
    "Deine Wette gewinnt ein Fünftel mehr. Wähle den Boost auf deinem Wettschein.",
  "Second deposit, 50\u00a0%": "Zweite Einzahlung, 50\u00a0%",
  "We add half of your next deposit, up to 100 €.":
    "Wir legen die Hälfte deiner nächsten Einzahlung drauf, bis zu 100 €.",
  "Harbour Nights": "Nächte am Hafen",
  "For players whose identity we know.": "Für alle, deren Identität wir kennen.",
  "February thank-you": "Danke für den Februar",
  "It was good to have you with us.": "Schön, dass du dabei warst.",
  "Twenty spins on the house": "Zwanzig Freispiele aufs Haus",
  "What they win is yours.": "Was sie gewinnen, gehört dir.",
  "Ten spins for your birthday": "Zehn Freispiele zum Geburtstag",
  "For the game of the month. We tell you on the first which one it is.":
    "Für das Spiel des Monats. Am Ersten verraten wir dir, welches es ist.",
  "Five spins to warm up": "Fünf Freispiele zum Aufwärmen",
  "A free bet for your code": "Eine Gratiswette für deinen Code",
  "For one bet on any game.": "Für eine Wette auf ein beliebiges Spiel.",
  "Fifteen spins for your code": "Fünfzehn Freispiele für deinen Code",
  "A free bet from your scratch card": "Eine Gratiswette von deiner Rubbelkarte",
  "The bet you asked for": "Die Wette, um die du gebeten hast",
  "The casino bonus you asked for": "Der Casinobonus, um den du gebeten hast",

  // Bonus journeys
  "Three steps to your first 30 €": "Drei Schritte zu deinen ersten 30 €",
  "At your own pace: the steps stay open until the end of the season.\n":
    "In deinem Tempo: Die Schritte bleiben bis zum Ende der Saison offen.\n",
  "Settle in": "Komm an",
  "Brings 5 free spins": "Bringt 5 Freispiele",
  "Confirm your email": "Bestätige deine E-Mail-Adresse",
  "Your address is confirmed: we can write to you.":
    "Deine Adresse ist bestätigt: Wir können dir schreiben.",
  "Choose your favourite teams": "Wähle deine Lieblingsteams",
  "Their games are on a page of their own now.":
    "Ihre Spiele stehen jetzt auf einer eigenen Seite.",
  "Have a look around": "Sieh dich um",
  "Brings a free bet of 5.00 €": "Bringt eine Gratiswette über 5 €",
  "Place a bet on a live game": "Wette auf ein Livespiel",
  "You bet on a game while it was played.": "Du hast auf ein Spiel gewettet, das gerade lief.",
  "Build a combination from three games": "Stell eine Kombi aus drei Spielen zusammen",
  "Try a casino game in demo mode": "Probier ein Casinospiel im Demomodus",
  "Make it yours": "Mach es zu deinem",
  "Brings a bonus of 20.00 €": "Bringt einen Bonus von 20 €",
  "Set your own deposit limit": "Setz dir dein eigenes Einzahlungslimit",
  "Play a tournament": "Spiel ein Turnier",
  "A surprise for those who have come so far":
    "Eine Überraschung für alle, die so weit gekommen sind",
  "Something new is coming": "Bald kommt etwas Neues",
  "For those who like to know early.": "Für alle, die es gern früh wissen.",

  // Investments in houses, and collections for reward points
  "The Old Cannery, upper floors and roof garden":
    "The Old Cannery, obere Stockwerke und Dachgarten",
  Georgia: "Georgien",
  Greece: "Griechenland",
  "Copper Lane 19, the kitchen": "Copper Lane 19, die Küche",
  "Harbour Steps, a balcony": "Harbour Steps, ein Balkon",
  "Paper Lanterns, winter edition": "Paper Lanterns, Winterausgabe",
  "Glass Harbour at night, with all its boats and the lighthouse":
    "Glass Harbour bei Nacht, mit allen Booten und dem Leuchtturm",

  // Achievements
  "Off the mark": "Der Anfang ist gemacht",
  "Place a bet, whatever it is on.": "Gib eine Wette ab, egal worauf.",
  "Everybody starts somewhere. You did with this one.": "Jeder fängt mal an. Du mit dieser.",
  "Night owl": "Nachteule",
  "Follow a game that begins after midnight.": "Verfolge ein Spiel, das nach Mitternacht beginnt.",
  "The lanterns were lit, and you were still there.":
    "Die Laternen brannten, und du warst noch da.",
  "Three in a row": "Drei in Folge",
  "Win three bets, one after the other.": "Gewinn drei Wetten hintereinander.",
  "Once is luck. Three times is a good story.":
    "Einmal ist Glück. Dreimal ist eine gute Geschichte.",
  "World traveller": "Weltenbummler",
  "Bet on games in ten countries.": "Wette auf Spiele in zehn Ländern.",
  "Ten countries, and you never left the sofa.":
    "Zehn Länder, und du bist nie vom Sofa aufgestanden.",
  Builder: "Baumeister",
  "Place ten bets of your own making with the bet builder.":
    "Gib zehn eigene Wetten aus dem Wettbaukasten ab.",
  "Ten bets that nobody had thought of before you.": "Zehn Wetten, auf die vor dir niemand kam.",
  "Ten reels": "Zehn Walzen",
  "Try ten different slots, for fun or for money.":
    "Probier zehn verschiedene Slots, zum Spaß oder um Geld.",
  "Ten slots, and you know which one is yours.": "Zehn Slots, und du weißt, welcher deiner ist.",
  "Patient hand": "Ruhige Hand",
  "Keep a bet open until its last game has ended, four times.":
    "Lass viermal eine Wette laufen, bis ihr letztes Spiel vorbei ist.",
  "Four times you could have sold. Four times you waited.":
    "Viermal hättest du verkaufen können. Viermal hast du gewartet.",
  "Live from the first minute": "Live ab der ersten Minute",
  "Place ten bets on games that have just begun.":
    "Gib zehn Wetten auf Spiele ab, die gerade begonnen haben.",
  "Ten times you were there when it began.": "Zehnmal warst du von Anfang an dabei.",
  "Once more": "Noch einmal",
  "Place another bet.": "Gib noch eine Wette ab.",
  "You came back for another one.": "Du bist für eine weitere wiedergekommen.",
  Regular: "Stammgast",
  "Place five bets on one day.": "Gib fünf Wetten an einem Tag ab.",
  "Five on one day. We know your face by now.":
    "Fünf an einem Tag. Langsam kennen wir dein Gesicht.",
  "Warmed up": "Aufgewärmt",
  "Place a third bet.": "Gib eine dritte Wette ab.",
  "Ready for whatever comes.": "Bereit für alles, was kommt.",
  Champion: "Champion",
  "Win 1,000 bets.": "Gewinn 1.000 Wetten.",
  "A thousand. There is nothing left to prove.": "Tausend. Du musst niemandem mehr etwas beweisen.",
};
