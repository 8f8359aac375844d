import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY, type Paise } from '../../value/paise.ts';
import css from './TotalLine.module.css';

interface TotalLineProps {
  readonly total: Paise;
  readonly 'data-part': string;
}

/** What all rounds so far have brought, unless that is nothing. */
export function TotalLine({ total, ...part }: TotalLineProps) {
  const say = useText();
  return (
    total > NO_MONEY && (
      <p {...part} className={css.total}>
        {say('twist.totalWinnings')} <Money amount={total} className={text.green} />
      </p>
    )
  );
}
