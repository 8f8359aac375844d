// Money in its forms, the tabs of the home page, and the services that a player knows by name.
import { C, cutPath, fill } from '../hand/draw.mjs';
import { lettering } from '../hand/lettering.mjs';
import { picture } from '../hand/picture.mjs';
import {
  bonus,
  camera,
  coin,
  cup,
  friends,
  gameCoin,
  gift,
  horn,
  house,
  payPhone,
  pouch,
  talk,
  television,
  wallet,
} from '../hand/things.mjs';

// Plain names on equal plates: none of them is ours to draw, or to prefer. Flat, as they are no keys.
const plate = (name) => () =>
  fill(cutPath(220, 72, 14), '#1C2733') +
  lettering(name, 32, { x: 110, y: 47, anchor: 0.5, style: '800-normal', colour: C.steel });
const SERVICES = { gpay: 'GPay', phonepe: 'PhonePe', paytm: 'Paytm', upi: 'UPI' };

export default [
  picture('rewards/rupees.webp', 96, [4, 4, 57, 58], coin.art),
  picture('rewards/bonus_coin.webp', 96, [4, 4, 57, 58], bonus.art),
  picture('rewards/currency_coin.webp', 96, [4, 4, 57, 58], gameCoin.art),
  picture('svgs/bonus.svg', 98, [4, 4, 57, 58], bonus.art),
  picture('images/cash.webp', 80, [4, 4, 57, 58], coin.art),
  picture('images/upi.webp', 100, [4, 1, 59, 62], payPhone.art),
  picture('contest/money_pouch.svg', 100, [4, 4, 55.5, 58], pouch.art),
  picture('svgs/game/wallet.svg', 60, [3, 4, 59, 56], wallet.art),
  picture('nav/home.webp', 140, [2, 4, 60, 56], house.art),
  picture('nav/wallet.webp', 140, [3, 4, 59, 56], wallet.art),
  picture('nav/earn.webp', 140, [3, 4, 58, 57], gift.art),
  picture('nav/refer.webp', 140, [0, 4, 64, 58], friends.art),
  picture('nav/tournaments.webp', 140, [0.5, 4, 63, 58], cup.art),
  ...Object.entries(SERVICES).map(([file, name]) =>
    picture(`wallet/${file}.webp`, 220, [0, 0, 220, 72], plate(name)),
  ),
  picture('svgs/social_media/instagram.svg', 80, [1, 6, 62, 51], camera.art),
  picture('svgs/social_media/discord.svg', 80, [1, 4, 62, 58], talk.art),
  picture('svgs/social_media/youtube.svg', 80, [1, -1.5, 62, 66.5], television.art),
  picture('svgs/social_media/twitter.svg', 80, [0, 1.5, 61.5, 62], horn.art),
];
