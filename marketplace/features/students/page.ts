import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Params } from '../../core/params';
import { addGroup, courseOf, formatTime, groups, type Student, students } from '../../tables';
import { countryWithId } from '../../world/catalogue';
import type { World } from '../../world/world';
import { unreadCountOf } from '../chat';
import { isMobileNumber } from '../sign-up/formFields';
import { refusalOfGroupName } from './groups';
import { phoneOf } from './standing';

const CLASS_LOCATIONS = { ONLINE: 'ONLINE', STUDENT_HOME: 'HOME', MY_HOME: 'REGULAR' };

export const studentPage: Feature = {
  endpoints: handlers({
    STUDENT_DETAIL: signedIn(({ world, account, params }) => {
      const student = students.own(world, account, params.number('id'));
      const { person, enquiry, hasJoined } = student;
      const group = groups.find(world, account, student.groupId);
      return {
        data: {
          name: person.name,
          imageUrl: person.imageUrl,
          categoryName: courseOf(world, student).name,
          classLocPref: CLASS_LOCATIONS[student.classLocation],
          location: student.locality,
          relation: student.relation,
          accountHolderName: student.accountHolderName,
          batchName: group?.name ?? '',
          courseBatchColour: group?.colour ?? '',
          sinceDate: formatTime(account, student.since, 'D MMM YYYY'),
          platform: hasJoined ? 'WEB' : null,
          phone: phoneOf(account, student),
          isPhoneVerified: true,
          memberId: hasJoined ? person.seekerMemberId : null,
          enquiryId: enquiry?.enqId,
          unreadMessageCount: unreadCountOf(world, enquiry),
          isStudentDeleted: student.isAccountClosed,
        },
      };
    }),

    FETCH_EDIT_STUDENT_DETAILS: signedIn(({ world, account, params }) => {
      const student = students.own(world, account, params.number('attendeeId'));
      const { id, name } = courseOf(world, student);
      const group = groups.find(world, account, student.groupId);
      const showPhoneNumber = hasOpenContact(student);
      return {
        name: student.person.name,
        contactNumber: showPhoneNumber ? student.person.phone : 'XXXXXXXXXX',
        email: showPhoneNumber ? student.email : '',
        showPhoneNumber,
        countryId: student.countryId,
        location: { name: student.classLocation },
        topic: { id, name, type: 'COURSE', courseName: name },
        batchId: group?.id,
        batchName: group?.name,
      };
    }),

    SAVE_EDIT_STUDENT_INFO: signedIn(({ world, account, params }) => {
      const student = students.own(world, account, params.number('attendeeId'));
      const message = refusalOfEdit(world, student, params);
      if (message) return { success: false, message };

      student.classLocation = params.text('location') as Student['classLocation'];
      if (hasOpenContact(student)) {
        student.person.phone = params.text('phone');
        student.email = params.text('email');
        student.countryId = countryWithId(params.number('countryId'))?.id ?? student.countryId;
      }
      if (params.flag('newBatch')) {
        addGroup(world, account, { name: params.text('newBatchName'), courseId: student.courseId }, [
          student,
        ]);
      } else student.groupId = params.number('batchId') ?? student.groupId;
      return { success: true };
    }),
  }),
};

/** A student who came through the marketplace keeps phone and e-mail to themselves. */
const hasOpenContact = ({ enquiry }: Student) => enquiry === null;

function refusalOfEdit(world: World, student: Student, params: Params) {
  if (!Object.hasOwn(CLASS_LOCATIONS, params.text('location'))) return 'Please enter a location';
  if (hasOpenContact(student)) {
    const [phone, email] = [params.text('phone'), params.text('email')];
    const isReachable =
      phone === student.person.phone || isMobileNumber(phone, params.number('countryId', student.countryId));
    if (!isReachable || !/^\S+@\S+$/.test(email)) return 'Please check phone and email.';
  }
  if (params.flag('newBatch')) return refusalOfGroupName(world, student, params.text('newBatchName'));
  const group = groups.find(world, student, params.number('batchId'));
  return params.has('batchId') && group?.courseId !== student.courseId
    ? 'This group is not one of this course.'
    : undefined;
}
