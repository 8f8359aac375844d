// A sound as MP3, with a note at its head that lets players leave out the silence which every encoder adds.
import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE } from './hand/synth.mjs';

const FRAME = 1152;
/** What the encoder puts before the first sample. Decoders add 529 by themselves, and know it. */
const DELAY = 576;
const SIDE_INFO = 17;

const encoder = await createMp3Encoder();

export function encodeSound(samples, bitrate = 64) {
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate });
  // A view of the encoder's own memory: copied before the next call.
  const parts = [Buffer.from(encoder.encode([samples])), Buffer.from(encoder.finalize())];
  const sound = Buffer.concat(parts);
  return Buffer.concat([head(sound, samples.length, bitrate), sound]);
}

function head(sound, length, bitrate) {
  const size = Math.floor((144_000 * bitrate) / RATE);
  const frame = Buffer.alloc(size);
  sound.copy(frame, 0, 0, 4);
  // A frame of its own, without padding.
  frame[2] &= ~2;
  const frames = Math.round(sound.length / ((144_000 * bitrate) / RATE));
  const at = 4 + SIDE_INFO;
  frame.write('Info', at);
  frame.writeUInt32BE(3, at + 4);
  frame.writeUInt32BE(frames, at + 8);
  frame.writeUInt32BE(sound.length + size, at + 12);
  frame.write('LAME3.100', at + 16);
  const padding = frames * FRAME - DELAY - length;
  frame.writeUIntBE((DELAY << 12) | padding, at + 16 + 21, 3);
  return frame;
}
