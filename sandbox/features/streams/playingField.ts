/** A streaming provider's page: an endless animated game with sound and full-screen mode. */
export const playingField = `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Stream</title>
<style>
html, body { height: 100%; margin: 0; overflow: hidden; background: #2e2840; }
canvas { display: block; width: 100%; height: 100%; object-fit: cover; }
nav { position: fixed; right: 8px; bottom: 8px; display: flex; gap: 16px; }
button { width: 28px; height: 28px; padding: 6px; border: 0; border-radius: 14px; background: #0b0715b3; }
svg { display: block; fill: none; stroke: #fff; stroke-width: 1.5; stroke-linecap: round; stroke-linejoin: round; }
[aria-pressed=true] .off { display: none; }
@media (max-width: 240px) { nav { display: none; } }
</style>
</head>
<body>
<canvas width="780" height="440"></canvas>
<nav>
<button id="sound" aria-label="Sound" aria-pressed="false"><svg viewBox="0 0 16 16"><path d="M2 6h3l4-3v10L5 10H2z"/><path class="off" d="M12 6l3 4M15 6l-3 4"/></svg></button>
<button id="full" aria-label="Full screen"><svg viewBox="0 0 16 16"><path d="M2 6V2h4M10 2h4v4M14 10v4h-4M6 14H2v-4"/></svg></button>
</nav>
<script>
const canvas = document.querySelector("canvas");
const pen = canvas.getContext("2d");
const isStill = matchMedia("(prefers-reduced-motion: reduce)").matches;
const players = [
  [120, 150, 0], [140, 215, 1], [225, 145, 1], [315, 235, 0], [390, 160, 0], [452, 225, 1],
  [280, 300, 1], [420, 320, 0], [525, 190, 0], [572, 120, 1], [600, 245, 1], [663, 172, 0],
];
function line(...points) {
  pen.beginPath();
  for (const [x, y] of points) pen.lineTo(x, y);
  pen.stroke();
}
function drawCrowd() {
  pen.fillStyle = "#2e2840";
  pen.fillRect(0, 0, 780, 92);
  for (let seat = 0; seat < 220; seat++) {
    pen.fillStyle = ["#e0b84f", "#6d6289", "#b0505c"][(seat * 7) % 3];
    pen.beginPath();
    pen.arc((seat * 53) % 780, 8 + ((seat * 29) % 76), 4, 0, 7);
    pen.fill();
  }
  pen.fillStyle = "#e2deee";
  pen.fillRect(0, 92, 780, 16);
}
function drawPitch() {
  for (let stripe = 0; stripe < 10; stripe++) {
    pen.fillStyle = stripe % 2 ? "#3f8b4d" : "#489b58";
    pen.beginPath();
    for (const [x, y] of [[stripe, 0], [stripe + 1, 0], [stripe + 1, 1], [stripe, 1]]) {
      pen.lineTo(390 + (x * 78 - 390) * (1 + y), 108 + y * 332);
    }
    pen.fill();
  }
  pen.strokeStyle = "#fff";
  pen.lineWidth = 4;
  line([0, 124], [780, 124]);
  line([390, 124], [384, 440]);
  line([0, 170], [92, 178], [48, 345], [0, 352]);
  line([780, 170], [688, 178], [732, 345], [780, 352]);
  pen.beginPath();
  pen.ellipse(388, 240, 108, 52, 0, 0, 7);
  pen.stroke();
}
function drawPlayer(x, y, team) {
  pen.fillStyle = "#0005";
  pen.beginPath();
  pen.ellipse(x + 4, y + 44, 16, 5, 0, 0, 7);
  pen.fill();
  pen.fillStyle = "#e5b992";
  pen.fillRect(x - 8, y + 28, 5, 16);
  pen.fillRect(x + 3, y + 28, 5, 16);
  pen.beginPath();
  pen.arc(x, y - 6, 7, 0, 7);
  pen.fill();
  pen.fillStyle = team ? "#7a4bb5" : "#f7f3e8";
  pen.fillRect(x - 11, y, 22, 28);
}
function draw(time) {
  const t = isStill ? 0 : time / 1000;
  drawCrowd();
  drawPitch();
  players.forEach(([x, y, team], index) =>
    drawPlayer(x + 26 * Math.sin(t * 0.9 + index * 2), y + 12 * Math.cos(t * 0.7 + index), team));
  pen.fillStyle = "#fff";
  pen.beginPath();
  pen.arc(448 + 190 * Math.sin(t * 0.8), 262 + 60 * Math.sin(t * 1.3), 6, 0, 7);
  pen.fill();
  if (!isStill) requestAnimationFrame(draw);
}
requestAnimationFrame(draw);

let sound;
document.getElementById("sound").onclick = ({ currentTarget: button }) => {
  const isOn = button.ariaPressed !== "true";
  button.ariaPressed = isOn;
  if (!sound) {
    // Filtered noise that sounds like a distant crowd.
    sound = new AudioContext();
    const noise = sound.createBuffer(1, sound.sampleRate * 2, sound.sampleRate);
    noise.getChannelData(0).forEach((_, at, all) => { all[at] = Math.random() * 0.1 - 0.05; });
    const crowd = new AudioBufferSourceNode(sound, { buffer: noise, loop: true });
    crowd.connect(new BiquadFilterNode(sound, { frequency: 500 })).connect(sound.destination);
    crowd.start();
  }
  if (isOn) sound.resume();
  else sound.suspend();
};
document.getElementById("full").onclick = () =>
  document.fullscreenElement ? document.exitFullscreen() : document.documentElement.requestFullscreen();
</script>
</body>
</html>`;
