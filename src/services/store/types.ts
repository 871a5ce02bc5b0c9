/** Which enquiry lists must reload. */
export type RefreshTabs = Record<'all' | 'new' | 'contacted' | 'starred' | 'hired', boolean>;

/** A server id or code; in the group "Enquiry Type" a list of codes. */
export type FilterValue = number | string | string[];

export type FilterGroup = {
  title: string;
  name: string;
  data: { label: string; value: FilterValue; checked?: boolean }[];
  visible: boolean;
  count: number;
};

/** As applied: one record for each group, its name mapped to the chosen values. As cleared: one record. */
export type EnquiryFilterObject = Record<string, FilterValue[]>[] | Record<string, FilterValue[]>;

export type StudentFilterObject = Record<'batchList' | 'courseList' | 'statusList', unknown[]>;
