// What Tara's camera and screen would show. Drawn, so that no machine needs a camera.

const PICTURES_A_SECOND = 15;

/** A stream of what `draw` paints, again and again, with a low hum for her voice. */
function film(width, height, draw) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  const paint = () => draw(context, performance.now() / 1000);
  paint();
  setInterval(paint, 1000 / PICTURES_A_SECOND);
  return canvas.captureStream(PICTURES_A_SECOND);
}

function hum() {
  const sound = new AudioContext();
  const voice = new OscillatorNode(sound, { frequency: 140 });
  const volume = new GainNode(sound, { gain: 0.02 });
  const output = new MediaStreamAudioDestinationNode(sound);
  voice.connect(volume).connect(output);
  voice.start();
  return output.stream.getAudioTracks()[0];
}

window.drawPortrait = () => {
  const portrait = Object.assign(new Image(), { src: '/img/tara.png' });
  const picture = film(320, 320, (context, seconds) => {
    const sway = Math.sin(seconds * 1.7);
    context.fillStyle = '#cfe3e6';
    context.fillRect(0, 0, 320, 320);
    context.drawImage(portrait, 8 * sway - 10, 4 * Math.cos(seconds) - 6, 340, 340);
  });
  picture.addTrack(hum());
  return picture;
};

window.drawSlide = () =>
  film(1280, 720, (context, seconds) => {
    context.fillStyle = '#ffffff';
    context.fillRect(0, 0, 1280, 720);
    context.fillStyle = '#17405c';
    context.font = '700 64px system-ui';
    context.fillText('Three questions customers ask', 96, 170);
    context.font = '44px system-ui';
    ['How often do I change the filter?', 'Does it need electricity?', 'What does it cost a litre?'].forEach(
      (line, index) => {
        context.fillStyle = Math.floor(seconds / 2) % 3 === index ? '#11776b' : '#62717a';
        context.fillText(`${index + 1}   ${line}`, 96, 300 + index * 100);
      },
    );
  });
