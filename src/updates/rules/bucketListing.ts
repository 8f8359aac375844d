/*
 * Reads a bucket listing in the shape that `readXml` produces, with every text under "$t", and
 * picks the packages of single versions from it. A listing that does not fit the records throws
 * instead of giving an empty list.
 */
import { inside, keyed, list, maybe, text } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';

/** A text in an XML element. */
export const Name = record('Name', () => ({ t: keyed('$t', maybe(text)) }));

/** One file of a storage bucket. */
export const Contents = record('Contents', () => ({
  key: keyed('Key', Name),
  generation: keyed('Generation', Name),
  metaGeneration: keyed('MetaGeneration', Name),
  lastModified: keyed('LastModified', Name),
  eTag: keyed('ETag', Name),
  size: keyed('Size', Name),
}));
export type Contents = RecordOf<typeof Contents>;

export const ListBucketResult = record('ListBucketResult', () => ({
  name: keyed('Name', Name),
  contents: keyed('Contents', list(Contents)),
}));

/**
 * A missing or unreadable date counts as 0, which sorts the file last; NaN would leave the order
 * undefined.
 */
const timeOf = ({ lastModified }: Contents) => Date.parse(lastModified.t ?? '') || 0;

/** The files that are packages of single versions. */
export const newestFirst = (listing: unknown): readonly Contents[] =>
  inside('ListBucketResult', ListBucketResult)
    .read(listing)
    .contents.filter(({ key }) => key.t?.startsWith('Tarvelin-v'))
    .sort((one, other) => timeOf(other) - timeOf(one));
