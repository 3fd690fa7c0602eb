import { mobileconfig } from 'site/config/MobileConfig';

/** The picture of a winner: documents give its address, or its path below that of the winners' documents. */
export const winnerPicture = ({ recentWinnerImg }: { recentWinnerImg: string }) =>
  /^https?:/.test(recentWinnerImg)
    ? recentWinnerImg
    : `${mobileconfig.cms.endPoints.recentWinnersPrefix.url}${recentWinnerImg}`;
