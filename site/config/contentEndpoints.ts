/*
 * Works out, once when the module loads, where each content document is fetched from and whether
 * it is fetched ahead. The chosen deployment supplies the hosts, a table of named endpoints is
 * built from them, and the deployment's own endpoints are then laid over that table. The result
 * leaves as `cms`, so a later change to the deployment object's hosts doesn't reach addresses
 * already built. `Deployment.ts` takes `CmsEndpoint` from here as a type only, which is gone at
 * run time and so makes no import circle.
 */
import { deployment } from 'deployment';

/**
 * Only `url` is required. The two flags are independent of each other: `termsAndConditions` is
 * only preloaded, while `deviceBlackList` is also flushed at every start.
 */
export interface CmsEndpoint {
  /** Of the content service, or relative to the app; "{appVersion}" and "{locale}" are filled in. A last "/" makes it a prefix. */
  url: string;
  /** Fetched ahead when its copy is missing or old. */
  preload?: boolean;
  /** Fetched afresh at every start. */
  forceFlush?: boolean;
  /** Tried when `url` fails. */
  fallbackUrl?: string;
}

/** The app's own content files. */
const local = 'site/packages/cms/mock/en/1.0.0';
/**
 * The default for `einstants` applies only when the deployment leaves it undefined; an empty
 * string would be kept as it is. The offline deployment leaves it out and so gets its
 * `revealHostExact`, the folder of mock content. The paths below add their own "/" after these
 * values, so the values must not end with one.
 */
const { baseUrl, portalBaseUrl, einstants = deployment.hosts.revealHostExact } = deployment.content;

/**
 * `satisfies` checks each entry against `CmsEndpoint` yet keeps the exact names as keys, from
 * which the type of `cms.endPoints` is made; a plain `Record<string, CmsEndpoint>` annotation
 * would let any name through. Entries under `local` are the same in each deployment unless
 * overridden, those under `baseUrl` move with it. Offline, `howToPlayPrefix` becomes
 * "site/packages/cms/mock/en/1.0.0/qvs-cms-content/howtoplay/". Prefix entries need their last
 * "/", because the rest of the path is joined to them.
 */
const endPoints = {
  rewardsWebEntryTooltip: { url: `${local}/rewardsWebEntryTooltip.json`, preload: true },
  secondChanceTooltip: { url: `${local}/secondChanceTooltip.json`, preload: true },
  kenoHomeBanner: { url: `${local}/kenoHomeBannerContent.json`, preload: true },
  eInstantsCatalogBanner: { url: `${local}/eInstantsBannerContent.json` },
  einstantsCatalogContent: {
    url: `${einstants}/en-us/einstantgames/jcr:content/einstantscatalog-body/einstantscatalog.catalogContent.json`,
  },
  instantTicketsCatalogBanner: { url: `${local}/instantTicketsBannerContent.json`, preload: true },
  instantTicketsCatalogContent: { url: `${baseUrl}/qvs-cms-content/scratchers/` },
  promotionsCatalogContent: {
    url: `${baseUrl}/qvs-cms-content/promotions/promotionsCatalogContent.json`,
    preload: true,
  },
  threatMetrixContent: { url: `${local}/threatMetrixContent.json` },
  privacyContent: { url: `${local}/privacyContent.json` },
  termsAndConditions: { url: `${baseUrl}/qvs-cms-content/tcdetails.json`, preload: true },
  voucherUpgradePrivacyPolicy: { url: `${local}/privacyPolicy/voucherUpgradePrivacyPolicy.json` },
  lightPrivacyPolicy: { url: `${local}/privacyPolicy/lightPrivacyPolicyContent.json` },
  fullPrivacyPolicy: { url: `${local}/privacyPolicy/fullPrivacyPolicyContent.json` },
  upgradePrivacyPolicy: { url: `${local}/privacyPolicy/upgradePrivacyPolicyContent.json` },
  responsibleGamingContent: { url: `${local}/responsibleGamingContent.json` },
  howToPlayContent: { url: `${local}/howToPlayContent.json` },
  secondChanceHowToPlayContent: { url: `${local}/secondChanceHowToPlayContent.json` },
  secondChanceHowToClaimContent: { url: `${local}/secondChanceHowToClaimContent.json` },
  secondChanceFaqContent: { url: `${local}/secondChanceFaqContent.json` },
  secondChanceRulesContent: { url: `${local}/secondChanceRulesContent.json` },
  deviceBlackList: {
    url: `${baseUrl}/qvs-cms-content/barcodescanner/deviceBlackList.json`,
    preload: true,
    forceFlush: true,
  },
  barcodeScanner: {
    url: `${baseUrl}/qvs-cms-content/barcodescanner/barcodeScannerContent.json`,
    preload: true,
    forceFlush: true,
  },
  appConfigurationContentGameConfig: { url: `${baseUrl}/qvs-cms-content/override/` },
  appConfigurationContentKtsMessages: {
    url: `${baseUrl}/qvs-cms-content/override/appConfigurationContentKtsMessages.json`,
  },
  appConfigurationContentI18n: { url: `${baseUrl}/qvs-cms-content/override/appConfigurationContentI18n.json` },
  landingPageWidgets: { url: `${local}/landingPageWidgets.json` },
  appDynamicFlagConfig: { url: `${baseUrl}/qvs-cms-content/appDynamicFlagConfig.json` },
  howToPlayPrefix: { url: `${baseUrl}/qvs-cms-content/howtoplay/` },
  PayTableOddPrefix: { url: `${baseUrl}/qvs-cms-content/chancestowin/` },
  myAdWidgetContent: { url: `${local}/myAdWidget/myAdWidgetContent.json` },
  reveRadazContent: { url: `${local}/reveRadazContent.json` },
  lotoReveRadazContent: { url: `${local}/lotoReveRadazContent.json` },
  buyNowContent: { url: `${local}/BuyNow/BuyNowContent.json`, preload: true },
  secondChanceContent: { url: `${local}/SecondChanceContent.json` },
  recentWinnersPrefix: { url: `${baseUrl}/qvs-cms-content/recentwinners/` },
  featureTourContent: { url: `${local}/FeatureTourContent.json` },
  socialSharingContent: { url: `${local}/SocialSharing/SocialSharingContent.json` },
  gameCarouselOrder: { url: `${baseUrl}/qvs-cms-content/gameCarouselOrder.json` },
  newScratchers: { url: `${baseUrl}/qvs-cms-content/scratchers/newScratchers.json`, preload: true },
  invalidScratchers: { url: `${baseUrl}/qvs-cms-content/scratchers/invalidScratchers.json`, preload: true },
  groupPlayAvatar: {
    url: `${baseUrl}/content/interactive/vadorure/en/group-play/create-a-group/jcr:content/right/groupplaycreate.json?dampath=/content/dam/interactive/vadorure/images/groupplay/avatars`,
  },
  triggerReinvestAmount: { url: `${local}/triggers/reinvestAmount.json` },
  triggerJackpotLevels: { url: `${local}/triggers/jackpotLevels.json` },
  triggerPrizeLevels: { url: `${local}/triggers/prizeLevels.json` },
  faqContent: { url: `${local}/faqContent.json` },
  OfficialContent: { url: `${local}/OfficialContent.json` },
  fullRegistrationWelcomePopup: { url: `${local}/fullRegistrationWelcomePopup.json` },
  lightRegistrationWelcomePopup: { url: `${local}/lightRegistrationWelcomePopup.json` },
  upgradeWelcomePopup: { url: `${local}/upgradeWelcomePopup.json` },
  voiceCommands: { url: `${local}/voiceCommands.json` },
  kenoHowToClaim: { url: `${local}/kenoHowToClaimContent.json` },
} satisfies Record<string, CmsEndpoint>;

/**
 * In `endPoints` the later spread wins, and it replaces whole entries: a deployment that overrides
 * `termsAndConditions` with only a `url` also loses its `preload`. With offline-wagering,
 * `landingPageWidgets` points to "sellingLandingPageWidgets.json" instead of the local sample. A
 * deployment without overrides spreads undefined, which adds nothing. The cast hides misspelled
 * names from the compiler: such an override leaves the default entry in force. The addresses built
 * from `baseUrl` beside it, such as `termsAndConditionsCmsUrl`, don't follow an override.
 */
export const cms = {
  cacheTTL: 900_000,
  baseUrl,
  portalBaseUrl,
  einstants,
  instantTicketContentDomain: `${baseUrl}/qvs-cms-content/scratchers`,
  promotionsContentDomain: `${baseUrl}/qvs-cms-content/promotions`,
  termsAndConditionsCmsUrl: `${baseUrl}/qvs-cms-content/tcdetails.json`,
  endPoints: { ...endPoints, ...deployment.content.endPoints } as Record<keyof typeof endPoints, CmsEndpoint>,
};
