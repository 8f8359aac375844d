export { howlerAudio as audio } from '../howlerAudio.ts';
