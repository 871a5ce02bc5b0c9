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

/** The reply of `GET_DASHBOARD_TAB_INFO`. */
export type EnquiryCounts = {
  data: {
    /** Unread enquiries by tab; the `TOTAL…` fields count all. */
    ALL?: number;
    NEW?: number;
    CONTACTED?: number;
    TOTALALL?: number;
    TOTALNEW?: number;
    TOTALCONTACTED?: number;
    demoUnread?: number;
    newEnquiryCount?: number;
    inboundEnquiryCount?: number;
    reducedCoinsEnqCount?: number;
    freeenquiryCount?: number;
    closedCount?: number;
    archivedCount?: number;
    assuredTopic?: string;
    isAssuredTopicFullyMigrated?: boolean;
    enableDemoAvailable?: boolean;
    showReducedCoinsEnq?: boolean;
    completedPointsForTopTutor?: number;
  };
  unreadMessageCount?: number;
  autoAppliedOn?: boolean;
  completedPointsForTutorPartner?: number;
  closedCount?: number;
};
