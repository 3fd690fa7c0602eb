/**
 * Holds the English texts for checking lottery tickets: scanning them, typing their numbers in by
 * hand, and telling the player the result. Nothing is computed here; ticketChecking is a flat
 * object in which a text is found by its key. Several texts contain HTML for line breaks or
 * headings, so they must be inserted as HTML, since as plain text the tags would be visible. The
 * text in scannerError is shared by six of the keys in capitals, from EXCEPTION to
 * IMAGE_NOT_SAVED, so a change to it shows under all six.
 */
const scannerError =
  'Scanner Error. A solution for this issue will be deployed as soon as available. Thank you for your patience.';

/**
 * The numbers in braces are places to fill before a text is shown, and their meaning depends on
 * the key. In the texts for a prize with several free tickets {0} is the prize and {1} the number
 * of tickets: $50 and 2 give "$50 Winner" and "Plus 2 Free Tickets". In winnerFreeTickets, which
 * has no other prize, {0} is the number of tickets. The winnerHigh texts send the player to an
 * office, the winnerFullText ones to a retailer. The texts of scannerTryagain and SCAN_CANCELLED
 * are equal but separate copies, so a new wording has to go into both.
 */
export const ticketChecking = {
  barcodeScannerTitle: 'Did I Win?',
  scanMyTickets: 'Scan my tickets',
  orCheckWinningNumbers: 'Or check recent Winning Numbers by Game',
  seeIfAWinner: 'See if you are a winner',
  barcodeScannerTip: 'What kind of ticket would<br>you like to scan?',
  barcodeScannerTipManual: 'What kind of ticket would<br>you like to enter?',
  barcodeScannerTips: 'Scan the Barcode on your ticket, save it on the app, get notified if you won or not!',
  barcodeScannerBtnCaption: 'Scan my Ticket now',
  scannerTryagain: 'Your attempt to scan was cancelled or interrupted. Please try scanning again.',
  scannerCannotReadCode: 'Sorry, we were unable to scan your barcode. Please try scanning again.',
  scannerCouldNotVerifyTicket:
    "<h2 class='center'>Invalid scan.<br>Please try again<br>OR<br>Manually enter the numbers from your DO Zovevor ticket.</h2>",
  scannerCloseAreYouWinnerPopupWithSecondChance: 'No thanks, Close',
  scannerCouldNotManuallyVerifyTicket: "<h2 class='center'>Invalid serial number.</h2>",
  oldScratchersOnlyManualEntry:
    "We're sorry. This ticket cannot be scanned.  Please manually enter the unique 12-digit number from the front of the ticket and the unique 14-digit number from the back of the ticket.",
  threeDigitNumber: '3-Digit Number',
  pinReq: '3-Digit Number is required.',
  pleaseEnterPin: 'Enter the 3-digit VIRN under the latex on the front of the ticket.',
  checkMyTicketSubText: 'Ticket Number (from back of ticket)',
  checkMyTicketSecondSubText: 'Validation Number (from front of ticket)',
  enterPlayerClub: 'Enter into Players Club',
  scanEnterPlayerClub: 'Enter into<br>Players Club',
  SCAN_CANCELLED: 'Your attempt to scan was cancelled or interrupted. Please try scanning again.',
  SCAN_TIMEOUT:
    'Your attempt to scan was not successful. Please try again. If the problem persists, try manually entering the information.',
  SCAN_ERROR: 'Sorry, we were unable to verify your ticket.',
  SCAN_INIT_FAILED: 'The scanner could not be started. Please try again.',
  SCAN_DRIVERS_LICENSE_PARSE_ERROR: 'Could not parse the document data.',
  SCAN_DEVICE_NOT_SUPPORTED: 'Barcode scanner is not supported on your device.',
  SCAN_CAMERA_ACCESS_DENIED: 'Please enable Camera Access for this application in your Device Settings',
  EXCEPTION: scannerError,
  PLUGIN_NOT_INITIALIZED: scannerError,
  INVALID_CONFIG_OBJECT: scannerError,
  INVALID_PARAMETER_TYPE: scannerError,
  UNDEFINED_COMMAND: scannerError,
  IMAGE_NOT_SAVED: scannerError,
  parseError: "Couldn't parse the document data.",
  scanDrivingLicenseRegistrationBtnLabel: 'Scan Driving License',
  scanDrivingLicensePopupDescription:
    "Use the information on your driver's license to pre-populate the registration form",
  scanDrivingLicensePopopBtnLabel: 'Scan driving license now',
  winnerFreeTicket:
    'Congratulations!\u00a0<br>Free Ticket Winner <br><br>Claim your prize at any <br>DO Zovevor retailer.',
  winnerFreeTickets:
    'Congratulations!\u00a0<br>{0} Free Tickets Winner <br><br>Claim your prize at any <br>DO Zovevor retailer.',
  winnerFullText: 'Congratulations!\u00a0<br>{0} Winner <br><br>Claim your prize at any <br>DO Zovevor retailer.',
  winnerHigh: 'Congratulations!\u00a0<br>{0} Winner <br><br>Claim your prize at any <br>DO Zovevor office.',
  winnerFullTextFreeTickets:
    'Congratulations!\u00a0<br>{0} Winner <br>Plus {1} Free Tickets <br><br>Claim your prize at any <br>DO Zovevor retailer.',
  winnerHighFreeTickets:
    'Congratulations!\u00a0<br>{0} Winner <br>Plus {1} Free Tickets <br><br>Claim your prize at any <br>DO Zovevor office.',
  winnerFullTextFreeTicket:
    'Congratulations!\u00a0<br>{0} Winner <br>Plus Free Ticket <br><br>Claim your prize at any <br>DO Zovevor retailer.',
  winnerHighFreeTicket:
    'Congratulations!\u00a0<br>{0} Winner <br>Plus Free Ticket<br><br>Claim your prize at any <br>DO Zovevor office.',
  manualEntryError: 'This field is required.',
  manualEntryDrawGameLength: 'Please enter 19 digits.',
  manualEntryPart1Length: 'Please enter 3 digits.',
  manualEntryPart2Length: 'Please enter 6 digits.',
  manualEntryPart3Length: 'Please enter 3 digits.',
  manualEntryGameIdLength: 'Please enter 3 digits.',
  manualEntryOnlyDigits: 'Please enter only numbers.',
  newValidationNumberLength: 'Please enter 10 digits.',
  playerClubLength: 'Please enter 25 digits.',
  oldTicketNumber2Length: 'Please enter 7 digits.',
  oldTicketNumber3Length: 'Please enter a digit.',
  oldValidationNumberLength: 'Please enter 10 digits.',
  oldClubValidationNumberLength: 'Please enter 12 digits.',
  barcodeScanner: 'Barcode Scanner',
  scannerUnknownBarcodeType: 'We do not know this kind of barcode. Please scan the barcode of a lottery ticket.',
  scanInvalidBarcodeLength: 'This barcode is not the barcode of a ticket. Please try scanning again.',
  pin: 'PIN',
  scannerPermissionModelInfoText: 'To scan your ticket, this app needs your permission to use the camera.',
  yourDeviceDoesntSupportDocumentScanner: "Your device doesn't support the document scanner.",
  selectedDoctypeIsNotSupported: 'The selected kind of document is not supported.',
  welcomeMsgScan: 'Welcome! Scan your ticket to see if you are a winner.',
  winnerAgentCannotPay:
    'Congratulations! This prize cannot be paid by a retailer. Please claim it at a Lottery office.',
};
