import { mobileconfig } from 'site/config/MobileConfig';
import { type BleTest, type TestPlan, testBothSides, testOffers } from './bleTests';
import type { SummaryKind } from './testSummary';

export interface TestField {
  name: keyof TestPlan | 'ackTimeout';
  label: string;
  /** A number; without one it is for a text. */
  value?: number;
  maxlength?: number;
}

interface TestKind {
  title: string;
  note?: string;
  fields: TestField[];
  run: BleTest;
  summary: SummaryKind;
}

const usualFields: TestField[] = [
  { name: 'deviceId', label: 'Enter 2 digit unique id', maxlength: 2 },
  { name: 'iterations', label: 'Iterations (<1 for infinite)', value: 4 },
  { name: 'sleepTime', label: 'Sleep time between wagers (in milliseconds)', value: 1000 },
  {
    name: 'timeout',
    label: 'Advertising timeout value (in milliseconds)',
    value: mobileconfig.bleAdvertisementTimeout,
  },
];

const note =
  'In this test, we attempt to wager on Peripheral mode, if it takes more than 5 seconds, we cancel and switch wagering to central mode.';

export type TestMode = 'HYBRID_MODE' | 'PERIPHERAL_MODE' | 'CENTRAL_MODE' | 'OFFERS_ONLY';

export const testKinds: Record<TestMode, TestKind> = {
  HYBRID_MODE: {
    title: 'BLE Combo Mode Test',
    note,
    fields: [
      ...usualFields,
      {
        name: 'peripheralTimeout',
        label: 'Peripheral timeout value (in milliseconds, fires after terminal connect)',
        value: 5000,
      },
    ],
    run: testBothSides,
    summary: 'hybrid',
  },
  PERIPHERAL_MODE: {
    title: 'BLE Peripheral Mode Test',
    note,
    fields: usualFields,
    run: (plan, ...rest) => testBothSides({ ...plan, peripheralTimeout: plan.timeout }, ...rest),
    summary: 'hybrid',
  },
  CENTRAL_MODE: {
    title: 'BLE Central Mode Test',
    note,
    fields: usualFields,
    run: (plan, ...rest) => testBothSides({ ...plan, peripheralTimeout: 0 }, ...rest),
    summary: 'central',
  },
  OFFERS_ONLY: {
    title: 'BLE Peripheral Test',
    fields: [
      ...usualFields,
      {
        name: 'ackTimeout',
        label: 'Acknowledgement timeout value (in milliseconds, fires after terminal connect)',
        value: mobileconfig.bleAcknowledementTimout,
      },
    ],
    run: testOffers,
    summary: 'peripheral',
  },
};
