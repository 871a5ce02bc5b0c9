import type { EnquiryFilterObject } from '@/services/store/types';
import type { FilterOptionsReply } from '../api';
import { chosenGroupCount, filterGroupsOf, filterOf, flattenEnquiryFilter, withTicks } from './enquiryFilter';

const branch = (branchId: number) => ({ branchId, branchName: `Branch ${branchId}` });
const locality = (localityId: number) => ({ localityId, localityName: `Locality ${localityId}` });
const state = (stateId: number) => ({ stateId, stateName: `State ${stateId}` });
const bare = { categoryList: [], branchList: [], localityList: [] };
const groupsOf = (reply: Partial<FilterOptionsReply>) => filterGroupsOf({ ...bare, ...reply }, false);

test.each<[Partial<FilterOptionsReply>, string[]]>([
  [{ branchList: [branch(1)], localityList: [locality(1)], showStudentLocation: true }, []],
  [
    { categoryList: [{ topicId: 1, topicName: 'Maths' }], branchList: [branch(1), branch(2)] },
    ['Category', 'Branches'],
  ],
  [{ localityList: [locality(1), locality(2)], stateDataList: [state(1), state(2)] }, []],
  [{ localityList: [locality(1), locality(2)], showStudentLocation: true }, ['Locality']],
  [{ stateDataList: [state(1), state(2)], showStateDropDown: true }, ['State']],
])('a group is offered only where there is something to choose: %#', (reply, titles) => {
  expect(groupsOf(reply).map(({ title }) => title)).toEqual(['Location', ...titles, 'Enquiry Type']);
});

test('a company has no homes to choose from', () => {
  expect(filterGroupsOf(bare, true)[0]?.data.map(({ label }) => label)).toEqual([
    'Institute',
    'Online Class',
  ]);
});

test('a stored choice is ticked again by name, although a group has appeared before it', () => {
  const stored: EnquiryFilterObject = [
    { classLocation: [] },
    { enquiriesFilterList: [['NEED', 'COURSE_ENQUIRY'], ['CALL']] },
  ];
  const ticked = withTicks(groupsOf({ branchList: [branch(1), branch(2)] }), stored);

  expect(ticked.map(({ count }) => count)).toEqual([0, 0, 2]);
  expect(chosenGroupCount(stored)).toBe(1);
  expect(flattenEnquiryFilter(filterOf(ticked))).toEqual({
    classLocation: [],
    branchList: [],
    enquiriesFilterList: ['NEED', 'COURSE_ENQUIRY', 'CALL'],
  });
});

test('the cleared form and a damaged stored one give no fields', () => {
  expect(flattenEnquiryFilter({ categoryList: [], classLocation: [] })).toEqual({});
  expect(flattenEnquiryFilter([null, { categoryList: 7 }] as never)).toEqual({});
});
