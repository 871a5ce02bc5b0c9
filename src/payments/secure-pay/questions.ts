export const SECURE_PAY_FAQ = [
  {
    ques: 'What is Brivolo Secure Pay?',
    ans: 'A way to collect class fees. The student pays Brivolo, and Brivolo passes the fee on to you as you teach.',
  },
  {
    ques: 'How do I ask for a fee?',
    ans: 'Open the student and choose "Request Payment via Secure Pay". We send the student a payment link.',
  },
  {
    ques: 'Can the student pay in installments?',
    ans: 'Yes, for hourly and course fees. Choose "Partial Payment" and give each installment its hours and due date.',
  },
  {
    ques: 'What does it cost?',
    ans: 'The Brivolo Charges are shown with every request, before you send it.',
  },
  {
    ques: 'When do I get the money?',
    ans: 'Payments are processed every Tuesday and take at least 3 working days to reach your bank account.',
  },
  {
    ques: 'Why must I mark attendance?',
    ans: 'Attendance tells us which of the paid hours you have taught.',
  },
  {
    ques: 'Can I change a request?',
    ans: 'Yes, while something is still to be paid. Installments that are paid stay as they are.',
  },
];
