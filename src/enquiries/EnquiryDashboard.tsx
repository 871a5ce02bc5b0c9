import { NotBuiltYet } from '@/widgets';

export type EnquiryDashboardProps = {
  /** The home tab that holds it. */
  mountedAs: 'Enquiries' | 'Follow-up';
  /** The parameters of the home screen's own route. */
  params?: { toShowNewDashboard2?: boolean };
  /** The name of the tab to open first. */
  childNav?: string;
};

export function EnquiryDashboard(_props: EnquiryDashboardProps) {
  return <NotBuiltYet name="EnquiryDashboard" />;
}
