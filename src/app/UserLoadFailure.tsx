import { Notice } from './Notice.tsx';
import { RetryButton } from './RetryButton.tsx';

export default function UserLoadFailure() {
  return (
    <Notice picture="svgs/white_logomark.svg" title="Oops!!">
      <p>
        Something went wrong.
        <br />
        Please try again.
      </p>
      <RetryButton />
    </Notice>
  );
}
