/*
 * Lets one listen to the sound effects and the background music outside the game. Each effect can
 * be played as it is or with the music muted, while the music example mounts and unmounts a page
 * that has a track.
 */
import { Fragment, useState } from 'react';
import rendered from '../../art/rendered.json';
import { useProvider } from '../container/react.ts';
import { type Page, PageScope } from '../navigation/navigation.ts';
import { soundEffectServiceProvider } from '../services/sound/sound.ts';
import { type SoundEvent, soundFiles } from '../services/sound/soundFiles.ts';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import type { Examples } from '../ui/examples.ts';
import { musicVolumeProvider, useBackgroundTrack } from './backgroundTrack.ts';
import css from './Sounds.examples.module.css';

/**
 * An event whose audio file is not listed in `rendered.json` gets no row.
 */
const events = (Object.keys(soundFiles) as SoundEvent[]).filter(
  (event) => `public/assets/audio/${soundFiles[event]}` in rendered.files,
);

function Effects() {
  const { play, playWithMusicMuted } = useProvider(soundEffectServiceProvider);
  // The keys stay silent themselves, so that only the chosen effect is heard, and it can be
  // repeated quickly.
  const key = { width: 'text', playsSound: false, minIntervalMs: 0 } as const;
  return (
    <div className={css.sounds}>
      {events.map((event) => (
        <Fragment key={event}>
          {event}
          <OutlinedButton {...key} onTap={() => play(event)}>
            Play
          </OutlinedButton>
          <OutlinedButton {...key} kind="plain" onTap={() => playWithMusicMuted(event)}>
            Music muted
          </OutlinedButton>
        </Fragment>
      ))}
    </div>
  );
}

/**
 * This page is on top for as long as it is mounted and never announces a change, so mounting alone
 * decides whether the track is wanted.
 */
const page = { isOnTop: () => true, subscribe: () => () => {} } as unknown as Page;

function Track() {
  useBackgroundTrack('dozeri_game/lobby.mp3');
  return <p>Music at {useProvider(musicVolumeProvider)}</p>;
}

/**
 * Leaving unmounts `Track`, and its music stops 500 ms later. Opening the page again sooner keeps
 * the track going.
 */
function Music() {
  const [isOn, setOn] = useState(false);
  return (
    <>
      <OutlinedButton onTap={() => setOn(!isOn)}>{isOn ? 'Leave the page' : 'Open the page'}</OutlinedButton>
      {isOn && (
        <PageScope value={page}>
          <Track />
        </PageScope>
      )}
    </>
  );
}

const examples: Examples = { effects: () => <Effects />, music: () => <Music /> };
export default examples;
