import { Notice } from './Notice.tsx';
import { RetryButton } from './RetryButton.tsx';

export default function NoInternet() {
  return (
    <Notice picture="no_internet/no_internet.svg" title="Opps!!">
      <p>
        No internet connection found
        <br />
        Check your connection
      </p>
      <RetryButton />
    </Notice>
  );
}
