import type { CmsEndpoint } from 'site/config/contentEndpoints';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import type { RegisterView } from '../views/RegisterView';
import type { Ending } from './endFlow';
import type { RegistrationData } from './RegistrationData';

export interface Step {
  /** Its place in the address, behind the flow's. */
  name: string;
  Page: new (options: StartOptions) => RegisterView;
  /** What the flow's last page cannot do without. */
  asks?: readonly (keyof RegistrationData)[];
  /** Its page also prepares the flow, and has its policy accepted. */
  preparesFlow?: boolean;
  /** What follows its button; without one the next page does. */
  ending?: Ending;
}

/** One of the ways to an account, or to a better one. */
export interface Flow {
  route: string;
  /** Above the heading of each page. */
  title: string;
  /** The page that offers it; home, where there is none. */
  backUrl?: string;
  steps: readonly [Step, ...Step[]];
  presets: RegistrationData;
  /** Where players go for whom the flow is not meant. */
  elsewhere?(): string | undefined;
  /** Adds to the entries what the platform knows of the player already. */
  prepare?(entries: RegistrationData): Promise<void>;
  /** Players have an account already: the signs of progress begin with their person. */
  isUpgrade?: boolean;
  /** To be accepted before the player tells who they are; who does not accept it is led back. */
  policy?: CmsEndpoint;
}

/** The first step stands at the flow's own address. */
export const routeOf = ({ route, steps }: Flow, step: Step) => (step === steps[0] ? route : `${route}/${step.name}`);
