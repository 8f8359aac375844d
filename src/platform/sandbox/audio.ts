/*
 * Wraps the sounds of `howlerAudio`: the real player does the work, and a note of it goes to the
 * sink beside the file's name.
 */
import type { AudioPort } from '../audio.ts';
import { howlerAudio } from '../howlerAudio.ts';
import { answerAs, record } from './phone.ts';

/** Plays sounds in the browser and records each start and end in the sink "audio". */
export const audio: AudioPort = {
  load: (address) =>
    answerAs('audio', async () => {
      // "/sounds/tap.mp3" gives "tap.mp3". Without a slash the index is -1, and the slice from 0
      // keeps the whole text.
      const file = address.slice(address.lastIndexOf('/') + 1);
      const note = (what: string, volume?: number) => record('audio', { what, file, volume });
      const sound = await howlerAudio.load(address);
      return {
        start(volume, onEnd) {
          // Noted before `onEnd` runs, so a sound that `onEnd` starts is recorded after this end.
          // A stop comes through here too.
          const playing = sound.start(volume, () => {
            note('end');
            onEnd();
          });
          // Before the first touch nothing plays, and `start` gives undefined.
          if (playing) note('start', volume);
          return playing;
        },
        loop(volume, fade) {
          const playing = sound.loop(volume, fade);
          note('loop', volume);
          return {
            setVolume(next) {
              playing.setVolume(next);
              note('volume', next);
            },
            pause() {
              playing.pause();
              note('pause');
            },
            resume() {
              playing.resume();
              note('resume');
            },
            stop() {
              playing.stop();
              note('stop');
            },
          };
        },
      };
    }),
};
