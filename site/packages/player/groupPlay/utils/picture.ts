import { mobileconfig } from 'site/config/MobileConfig';

/** The address of an avatar; empty where none was chosen. */
export const avatarUrl = (path?: string | null) => (path ? `${mobileconfig.cms.portalBaseUrl}/${path}` : '');
