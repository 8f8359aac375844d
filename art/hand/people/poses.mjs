// How the player can stand. Joints run shoulder, elbow, wrist, and hip, knee, ankle.
// `far` is the arm behind the jacket, `near` the one before it; `tilt` turns the head, `lean` the whole man.
const onHip = { joints: '98,162 56,200 88,226' };
const apart = [{ joints: '114,250 102,294 96,338', flip: true }, { joints: '148,250 166,292 168,338' }];

export const POSES = {
  stand: { mood: 'proud', tilt: -4, far: { joints: '164,162 188,200 184,238' }, near: onHip, legs: apart },
  wave: {
    mood: 'glad',
    tilt: 5,
    far: { joints: '164,162 208,158 216,112', hand: 'open' },
    near: onHip,
    legs: apart,
  },
  point: {
    mood: 'glad',
    tilt: 4,
    far: { joints: '164,162 200,184 226,148', hand: 'point' },
    near: onHip,
    legs: apart,
  },
  thumb: {
    mood: 'proud',
    tilt: 5,
    far: { joints: '164,162 188,208 220,196', hand: 'thumb' },
    near: onHip,
    legs: apart,
  },
  hold: {
    mood: 'joy',
    tilt: -6,
    far: { joints: '164,160 222,148 228,96' },
    near: onHip,
    legs: apart,
    lifts: [236, 42],
  },
  phone: {
    mood: 'busy',
    tilt: 5,
    far: { joints: '166,164 206,206 184,216' },
    near: { joints: '96,164 56,206 78,216' },
    legs: apart,
    plays: true,
  },
  shrug: {
    mood: 'shock',
    tilt: 6,
    legs: apart,
    far: { joints: '164,162 198,196 222,168', hand: 'open' },
    near: { joints: '98,162 62,196 38,168', hand: 'open', flip: true },
  },
  sad: {
    mood: 'sad',
    tilt: 9,
    drop: 8,
    far: { joints: '164,166 182,210 174,250' },
    near: { joints: '96,166 76,210 82,250' },
    legs: apart,
  },
  cheer: {
    mood: 'joy',
    tilt: -6,
    lift: 14,
    far: { joints: '164,160 210,142 214,92' },
    near: { joints: '98,160 50,142 42,92', flip: true },
    legs: [
      { joints: '114,248 72,262 74,306', foot: 22, flip: true },
      { joints: '148,248 184,272 182,318', foot: -10 },
    ],
  },
  run: {
    mood: 'keen',
    tilt: -2,
    lean: 10,
    lift: 6,
    ribbon: true,
    far: { joints: '164,164 204,196 224,158' },
    near: { joints: '98,164 46,180 60,222', flip: true },
    legs: [
      { joints: '114,248 96,300 44,306', foot: 78 },
      { joints: '148,248 206,262 202,312', foot: -14 },
    ],
  },
  // Out of something that hides his legs.
  burst: {
    mood: 'joy',
    tilt: -6,
    far: { joints: '164,160 210,142 214,92' },
    near: { joints: '98,160 50,142 42,92', flip: true },
    legs: [],
  },
  // On a step or box about 80 high, cheek in hand.
  sit: {
    mood: 'sad',
    tilt: 10,
    drop: 6,
    far: { joints: '164,164 192,206 168,250' },
    near: { joints: '98,164 66,232 100,172' },
    legs: [{ joints: '112,254 84,276 84,338', flip: true }, { joints: '150,254 178,276 178,338' }],
  },
  // At a table: his far arm is laid on it afterwards, over the napkin.
  table: {
    mood: 'joy',
    tilt: -4,
    far: { joints: '150,190 146,204 142,214' },
    near: { joints: '100,164 30,200 58,222' },
    legs: apart,
  },
  shoot: {
    mood: 'keen',
    tilt: -3,
    far: { joints: '164,164 206,196 246,180' },
    near: onHip,
    legs: apart,
  },
  // Cross-legged.
  ride: {
    mood: 'proud',
    tilt: 4,
    far: { joints: '164,162 200,184 226,148', hand: 'point' },
    near: onHip,
    legs: [
      { joints: '112,250 64,276 118,292', foot: 4 },
      { joints: '150,250 200,276 146,292', foot: -4, flip: true },
    ],
  },
  // One arm round something that stands at his side.
  hug: { mood: 'glad', tilt: 7, far: { joints: '164,162 210,184 262,176' }, near: onHip, legs: apart },
  call: {
    mood: 'joy',
    tilt: -4,
    far: { joints: '164,162 216,182 204,138' },
    near: onHip,
    legs: apart,
    lifts: [224, 104, 1.9],
  },
};
