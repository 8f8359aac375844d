import { useLayoutEffect, useRef, useState } from 'react';
import { useNavigation } from '../../navigation/navigation.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import css from './DeviceInfoPage.module.css';

/** Fixed lengths beside those that follow the screen, and how large this screen is. */
export function DeviceInfoPage() {
  const navigation = useNavigation();
  const page = useRef<HTMLElement>(null);
  const [topPadding, setTopPadding] = useState('');
  useLayoutEffect(() => {
    setTopPadding(getComputedStyle(page.current!).getPropertyValue('--safe-top').trim());
  }, []);
  const { innerWidth, innerHeight, devicePixelRatio } = window;
  const physical = [innerWidth, innerHeight].map((length) => Math.round(length * devicePixelRatio));
  return (
    <main ref={page} className={css.page}>
      <section className={css.panel}>
        <h2>Height comparison</h2>
        <div className={css.boxes}>
          <p style={{ width: 100, height: 50 }}>Box h:50</p>
          <p style={{ width: 100, height: 'calc(50 * var(--px))' }}>Box h:50.oldH</p>
        </div>
      </section>
      <section className={css.panel}>
        <h2>Width comparison</h2>
        <p style={{ width: 200, height: 20 }}>Box w:200</p>
        <p style={{ width: 'calc(200 * var(--px))', height: 20 }}>Box w:200.oldW</p>
      </section>
      <p style={{ fontSize: 20 }}>Text font size 20</p>
      <p style={{ fontSize: 'calc(20 * var(--px))' }}>Text font size 20.oldSp</p>
      <p className={css.picture}>Image fitwidth to 200</p>
      <p>Logical DPI: {devicePixelRatio}</p>
      <p>
        Logical size: {innerWidth} x {innerHeight}
      </p>
      <p>Physical size: {physical.join(' x ')}</p>
      <p>Top Padding: {topPadding}</p>
      <OutlinedButton width="wide" kind="plain" onTap={() => navigation.pop()}>
        Back
      </OutlinedButton>
    </main>
  );
}
