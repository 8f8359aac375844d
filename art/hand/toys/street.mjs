// A corner under a lamp, where somebody always has a table, three cards and time.
import { cutPath, fill } from '../draw.mjs';

export const wall = () => {
  const bricks = [
    [262, 30],
    [330, 58],
    [254, 86],
    [712, 34],
    [786, 62],
    [846, 118],
    [760, 146],
    [842, 204],
    [874, 34],
    [262, 150],
    [216, 58],
    [880, 90],
  ];
  return bricks.map(([x, y]) => fill(cutPath(52, 20, 4, x, y), '#8DA6C6', 'opacity=".16"')).join('');
};

// The table stands before the dealer, its top is 186 high on the page; the light lies on it where the cards are.
export const table = (x) =>
  fill(`M${x - 322} 188H${x + 322}L${x + 420} 440H${x - 420}Z`, '#2E4A5E') +
  `<ellipse cx="${x}" cy="322" rx="322" ry="104" fill="#42687E"/><ellipse cx="${x}" cy="330" rx="250" ry="74" fill="#5E8BA0"/>` +
  fill(`M${x - 322} 188H${x + 322}L${x + 325} 197H${x - 325}Z`, '#A9C9D8');
