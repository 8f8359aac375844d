import type { ReactNode } from 'react';
import type { Ref } from '../../container/ref.ts';
import type { Layer } from '../../navigation/layers.ts';
import { openLayer } from './openLayer.tsx';
import css from './showPopoverCard.module.css';

/** A card that rises in the middle of a dimmed screen. A tap beside it closes it. */
export const showPopoverCard = <Result = void>(
  ref: Pick<Ref, 'read'>,
  content: (card: Layer<Result>) => ReactNode,
  options: { readonly name?: string; readonly label?: string } = {},
): Promise<Result | undefined> =>
  openLayer<Result>(ref, {
    // What the veil covers is out of reach, for keys too.
    kind: 'popup',
    ...options,
    className: css.veil,
    content: (card) => <div className={css.card}>{content(card)}</div>,
  });
