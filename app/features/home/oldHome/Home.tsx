/*
 * Fills the shared `HomeFrame` with the older column and a header that shows only the
 * notifications inbox and a help button.
 */
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { findDeclared } from '@/core/feature';
import { getText } from '@/core/texts';
import { getOlderHomeColumn } from '../column';
import { HomeFrame } from '../HomeFrame';
import { NewHomePageHeader } from '../NewHomePageHeader';

const GetHelp = () => {
  // Looked up while rendering; if no feature declares this door, the button is left out.
  const openHelpDesk = findDeclared('homeDoors', 'Helpdesk');
  return openHelpDesk ? (
    <OloHWButton testID="getHelp" label={getText('getHelp')} onPress={openHelpDesk} />
  ) : null;
};

const OLOHeader = () => (
  <NewHomePageHeader inboxes={['notifications']}>
    <GetHelp />
  </NewHomePageHeader>
);

/** The old home. The app has no link to it, only the route. */
export const Home = () => <HomeFrame header={<OLOHeader />} getColumn={getOlderHomeColumn} />;
