import { type ReactNode, useEffect, useRef } from 'react';
import { useContainer } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import type { Layer } from '../../navigation/layers.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { CloseButton } from '../controls/CloseButton.tsx';
import { ErrorGuard } from '../lists/ErrorGuard.tsx';
import { useText } from '../text/useText.tsx';
import { DragDown } from './DragDown.tsx';
import { openLayer } from './openLayer.tsx';
import css from './sheets.module.css';

interface SheetOptions {
  /** Back, Escape, a tap beside it and a drag down close it. */
  readonly dismissible?: boolean;
  /** Only a sheet that can be dismissed has one. */
  readonly closeButton?: boolean;
  readonly label?: string;
  /** For those that others have to know. */
  readonly name?: string;
  /** Stands behind the sheet's upper edge. */
  readonly figure?: ReactNode;
  /** Stands beside the sheet on a phone that is held across. */
  readonly companion?: ReactNode;
}

type SheetContent<Result> = (sheet: Layer<Result>) => ReactNode;

/** A sheet that comes up from the lower edge. In a view use `useAppBottomSheet`. */
export function showAppBottomSheet<Result = void>(
  ref: Reader,
  content: SheetContent<Result>,
  { closeButton = true, figure, companion, ...options }: SheetOptions = {},
): Promise<Result | undefined> {
  const dismissible = options.dismissible ?? true;
  return openLayer<Result>(ref, {
    kind: 'sheet',
    ...options,
    className: css.place,
    content: (sheet) => (
      <DragDown
        className={classes(surface.board, surface.grown, css.sheet)}
        onDown={dismissible ? () => sheet.close() : undefined}
      >
        {figure && <div className={css.figure}>{figure}</div>}
        {companion && <div className={css.companion}>{companion}</div>}
        <div className={css.content}>
          <ErrorGuard>{content(sheet)}</ErrorGuard>
        </div>
        {dismissible && closeButton && (
          <CloseButton button="closeBottomSheet" className={css.close} onTap={() => sheet.close()} />
        )}
      </DragDown>
    ),
  });
}

/** A sheet that opens at half the screen's height and is pulled up to nine tenths of it. */
export const showScrollControlledSheet = <Result = void>(
  ref: Reader,
  content: SheetContent<Result>,
): Promise<Result | undefined> =>
  openLayer<Result>(ref, {
    kind: 'sheet',
    className: css.place,
    content: (sheet) => (
      <div className={css.track}>
        <Beside onTap={() => sheet.close()} />
        <div className={classes(surface.board, surface.grown, css.tall)}>
          <ErrorGuard>{content(sheet)}</ErrorGuard>
        </div>
      </div>
    ),
  });

function Beside({ onTap }: { onTap: () => void }) {
  const say = useText();
  return <button type="button" className={css.beside} aria-label={say.plain('kit.close')} onClick={onTap} />;
}

/** The same for a view. After it has unmounted, nothing opens. */
export function useAppBottomSheet() {
  const container = useContainer();
  const isThere = useRef(false);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  return async <Result = void>(content: SheetContent<Result>, options?: SheetOptions) =>
    isThere.current ? showAppBottomSheet(container, content, options) : undefined;
}
