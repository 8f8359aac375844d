// A drawing as the file that ships: SVG made small, or pixels, one for each unit of the 1080-wide stage.
import sharp from 'sharp';
import { optimize } from 'svgo';

const ENCODERS = {
  svg: async (drawing) => optimize(drawing, { multipass: true, floatPrecision: 1 }).data,
  webp: (drawing, width) =>
    sharp(Buffer.from(drawing))
      .resize(width)
      .webp({ quality: 84, alphaQuality: 90, effort: 6, smartSubsample: true })
      .toBuffer(),
  png: (drawing) => sharp(Buffer.from(drawing)).png({ palette: true, effort: 10 }).toBuffer(),
};

export const encodePicture = (file, drawing, width) => ENCODERS[file.split('.').pop()](drawing, width);
