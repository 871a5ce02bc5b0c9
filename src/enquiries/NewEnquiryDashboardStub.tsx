import { useState } from 'react';
import { navigate } from '@/services/navigation/NavigationService';
import { Button, NotBuiltYet, WhiteButton } from '@/widgets';
import { DashboardHeaderBar } from '@/widgets/header/DashboardHeaderBar';
import { EnquiryList } from './list/EnquiryList';
import { NewEnquiryList } from './list/listSettings';

const LENT_LIST = { ...NewEnquiryList, opensAnswerFlow: true };

/** "Follow-up" holds no new enquiries, so until the newer home has its own lists it lends the classic one. */
export function NewEnquiryDashboardStub() {
  const [showsList, setShowsList] = useState(false);
  return (
    <>
      <DashboardHeaderBar />
      {showsList ? (
        <EnquiryList settings={LENT_LIST} />
      ) : (
        <NotBuiltYet name="NewEnquiryDashboard">
          <Button onPress={() => setShowsList(true)}>Answer new enquiries</Button>
          <WhiteButton onPress={() => navigate('Dashboard', { routeName: 'FOLLOWUP' })}>
            See your enquiries in Follow-up
          </WhiteButton>
        </NotBuiltYet>
      )}
    </>
  );
}
