import { defineAccountFields } from '../../world/accounts';

/** What only the transaction enquiry page knows of a provider. */
export const transactor = defineAccountFields(
  {
    userPartOfOneClick: false,
    userActivatedOneClick: false,
    coinsToIgnoreEnquiry: 1,
    /** The contact policy shows before each response until the provider has had enough of it. */
    policyScreen: false,
    showGetPaymentFromStudentsCopy: false,
    /** While the account is deactivated; from 4 on that is for good. */
    violationCount: 1,
    isNewAssuredFlowTest: false,
  },
  {
    partner: { policyScreen: true },
    newhome: { userPartOfOneClick: true, showGetPaymentFromStudentsCopy: true },
  },
);
