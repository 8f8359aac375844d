import { useNavigation } from '../navigation/navigation.ts';
import { DeveloperTestPageEntry } from './menu/DeveloperTestPageEntry.tsx';
import { StaffPage } from './StaffPage.tsx';

/** The start page for those who run the live tournaments. */
export default function TwistAdminPage() {
  const navigation = useNavigation();
  return (
    <StaffPage title="Twist Admin">
      <DeveloperTestPageEntry title="Games" onTap={() => navigation.push('gamesAdminPage')} />
    </StaffPage>
  );
}
