import type { EnquiryFilterObject, FilterGroup, FilterValue } from '@/services/store/types';
import type { FilterFields, FilterOptionsReply } from '../api';

type Option = FilterGroup['data'][number];

/** The chosen filter as the fields of a request. The cleared form gives none. */
export function flattenEnquiryFilter(filter: EnquiryFilterObject): FilterFields {
  const fields = chosenValues(filter);
  const types = fields.enquiriesFilterList;
  return types ? { ...fields, enquiriesFilterList: types.flat() } : fields;
}

/** How many groups narrow the lists. */
export function chosenGroupCount(filter: EnquiryFilterObject) {
  return Object.values(chosenValues(filter)).filter((values) => values.length > 0).length;
}

export function filterGroupsOf(reply: FilterOptionsReply, isCompany: boolean): FilterGroup[] {
  const categories = reply.categoryList.map((topic) => ({ label: topic.topicName, value: topic.topicId }));
  const branches = reply.branchList.map((branch) => ({ label: branch.branchName, value: branch.branchId }));
  const localities = reply.localityList.map((place) => ({
    label: place.localityName,
    value: place.localityId,
  }));
  const states = (reply.stateDataList ?? []).map((state) => ({
    label: state.stateName,
    value: state.stateId,
  }));

  const groups: [title: string, name: string, data: Option[], isPresent: boolean | undefined][] = [
    ['Location', 'classLocation', isCompany ? COMPANY_LOCATIONS : TUTOR_LOCATIONS, true],
    ['Category', 'categoryList', categories, categories.length > 0],
    ['Branches', 'branchList', branches, branches.length > 1],
    ['Locality', 'localityList', localities, localities.length > 1 && reply.showStudentLocation],
    ['State', 'stateList', states, states.length > 1 && reply.showStateDropDown],
    ['Enquiry Type', 'enquiriesFilterList', ENQUIRY_TYPES, true],
  ];
  return groups.flatMap(([title, name, data, isPresent]) =>
    isPresent ? [{ title, name, data, visible: false, count: 0 }] : [],
  );
}

const NEW_DASHBOARD_TITLES: Record<string, string> = {
  classLocation: 'Class Location',
  categoryList: 'Category',
  branchList: 'Branches',
  localityList: "Student's Location",
};

/** The newer dashboard offers fewer groups, under titles of its own. */
export function newDashboardGroups(groups: FilterGroup[]): FilterGroup[] {
  return groups.flatMap((group) => {
    const title = NEW_DASHBOARD_TITLES[group.name];
    return title ? [{ ...group, title }] : [];
  });
}

/** What the newer dashboard can show of a filter that was chosen in the classic one. */
export const newDashboardFilter = (filter: EnquiryFilterObject): EnquiryFilterObject =>
  Object.entries(chosenValues(filter)).flatMap(([name, values]) =>
    NEW_DASHBOARD_TITLES[name] ? [{ [name]: values }] : [],
  );

/** Ticks what the filter has chosen. Groups are matched by name, because they come and go. */
export function withTicks(groups: FilterGroup[], filter: EnquiryFilterObject): FilterGroup[] {
  const chosen = chosenValues(filter);
  return groups.map((group) => {
    const values = (chosen[group.name] ?? []).map(String);
    return withOptions(
      group,
      group.data.map((option) => ({ ...option, checked: values.includes(String(option.value)) })),
    );
  });
}

export function withOptions(group: FilterGroup, data: Option[]): FilterGroup {
  return { ...group, data, count: data.filter((option) => option.checked).length };
}

/** The ticks as a filter to apply and to store. */
export function filterOf(groups: FilterGroup[]): EnquiryFilterObject {
  return groups.map(({ name, data }) => ({
    [name]: data.filter((option) => option.checked).map((option) => option.value),
  }));
}

function chosenValues(filter: EnquiryFilterObject): Record<string, FilterValue[]> {
  const fields = Array.isArray(filter) ? filter.flatMap((entry) => Object.entries(entry ?? {})) : [];
  return Object.fromEntries(fields.filter(([, values]) => Array.isArray(values)));
}

const ONLINE = { label: 'Online Class', value: 'ONLINE' };
const COMPANY_LOCATIONS = [{ label: 'Institute', value: 'REGULAR' }, ONLINE];
const TUTOR_LOCATIONS = [
  { label: "Tutor's Home", value: 'REGULAR' },
  { label: "Student's Home", value: 'HOME' },
  ONLINE,
];

const ENQUIRY_TYPES = [
  { label: 'Enquiries', value: ['NEED', 'COURSE_ENQUIRY'] },
  { label: 'Messages', value: ['MESSAGE'] },
  { label: 'Calls', value: ['CALL'] },
  { label: 'Phone No. Viewed', value: ['NUMBER_VIEWED'] },
  { label: 'Call Back Request', value: ['REQUEST_CALL_BACK'] },
];
