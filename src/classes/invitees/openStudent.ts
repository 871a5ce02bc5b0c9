import { navigate } from '@/services/navigation/NavigationService';
import type { RouteParams } from '@/services/navigation/routes';

type Student = RouteParams['LiveStudentView']['enquiryItem'] & { courseName?: string };

/** One who came for a demo is no student yet, and has only an enquiry. */
export function openStudentOrEnquiry(student: Student, isDemo: boolean | undefined) {
  const { enquiryId, name, courseName } = student;
  if (isDemo && enquiryId) {
    navigate('TransactionEnquiryPage', {
      enquiryId,
      headerTitle: name,
      isArchived: false,
      itemIndex: 0,
      from: 'all',
    });
  } else {
    const headerTitle = [name, courseName].filter(Boolean).join(' - ');
    navigate('LiveStudentView', { headerTitle, enquiryItem: student });
  }
}
