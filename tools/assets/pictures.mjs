// Every picture of the app: its file under app/assets and how it is drawn. Icon names are those
// of the Phosphor set.
import {
  appIcon,
  back,
  badge,
  blue,
  brontal,
  button,
  dot,
  duo,
  emptyBox,
  green,
  grey,
  ink,
  line,
  marked,
  monogram,
  navy,
  pale,
  radio,
  red,
  sign,
  slate,
  solid,
  tickedBox,
  tirvane,
  toggle,
  white,
  yellow,
} from './draw.mjs';
import * as motion from './motion.mjs';
import {
  documentTile,
  loader,
  panel,
  rain,
  result,
  scene,
  signIn,
  splash,
  wordmark,
} from './scenes.mjs';

/**
 * The lighter blue of the brand, kept under a short name because the delivery icons and the blue
 * panel below use it next to plain colours from draw.mjs.
 */
const sky = brontal.light;
/**
 * A copy of `brontal` with four colours replaced; `brontal` itself stays as it is, and whatever
 * else it holds is carried over. The new values must come after the spread, or the old ones would
 * win. `splash` and `signIn` take their brand colours from just these four names, so none of the
 * blue brand's colours is left in the two backgrounds drawn with it. A drawing that reads a
 * further colour from its brand would still get the one of `brontal`.
 */
const island = { ...brontal, deep: '#004A5E', main: '#006E80', light: '#17989C', tint: '#E0F3F2' };
/**
 * Passed as the accent to `splash` and `signIn`, where it takes the place of the brand's light
 * colour. In the splash it fills the strip above the white ground, and in the sign-in background
 * the faint edge under the top band. The gradient of the splash still ends in the light colour of
 * `island`.
 */
const sun = '#F5B544';

/**
 * Puts the folder in front of each file name: folder('images/home', { 'audit.png': … }) gives the
 * key 'images/home/audit.png'. The drawings themselves are passed on unchanged. The result is a
 * new object that is spread into `pictures`, and the full path is what keeps equal names apart:
 * 'delivery.png' and 'takeAway.png' exist both in 'images' and in 'images/channelList'. If the
 * same path is given twice, the later drawing replaces the earlier one without an error.
 */
const folder = (name, pictures) =>
  Object.fromEntries(Object.entries(pictures).map(([file, drawn]) => [`${name}/${file}`, drawn]));

// The same drawing in each brand's colour.
const branded = (file, tirvaneFile, draw) => ({
  [file]: draw(brontal.main, brontal),
  [tirvaneFile]: draw(tirvane.main, tirvane),
});

// Icons of the bottom bar and the module grid.
const tile = (name) => duo(name, slate);
/**
 * No mark is given, so `scene` leaves out the small circle in the corner and the mark colour after
 * it has no effect; it is there only to reach the options. These are applied last to the object,
 * so the regular weight replaces the duotone that `scene` would otherwise use.
 */
const signal = scene('wifi-slash', slate, undefined, slate, { weight: 'regular' });
/**
 * Takes the icon first and returns a function that waits for the colour, which is the form
 * `branded` expects. So chosenTile('house') is called once with the main colour of `brontal` and
 * once with that of `tirvane`, giving two filled icons. `branded` also passes the whole brand as a
 * second argument, which is ignored here. The filled shape sets a chosen tab apart from the
 * two-tone slate one that `tile` draws.
 */
const chosenTile = (name) => (color) => solid(name, color);

/**
 * A key is the path below app/assets, with forward slashes, and render.mjs writes one file for
 * each. It also compares the keys with the paths named in images.ts and app.config.ts, in both
 * directions, so a picture that is added, renamed or removed here needs the same change there;
 * otherwise the run ends with an error code. The extension matters too: '.webp' leads to fewer
 * colours and a WebP file. A '.gif' key needs a movie from motion.mjs, because the value and not
 * the name decides whether a GIF is made. The `loader` used for 'new_loader.png' is the still from
 * scenes.mjs.
 */
export const pictures = {
  'icon.png': appIcon(1024),
  // Android fills the shape of a notification's icon with a colour.
  'notification.png': solid('storefront', white),
  ...folder('images', {
    'outsideLocation.webp': scene('storefront', yellow, 'map-pin'),
    'download.png': line('download-simple', blue),
    'offline.webp': signal,
    'search.png': line('magnifying-glass', slate),
    'filter_icon.png': line('funnel', ink),
    'calanderIcon.png': line('calendar-blank', slate),
    'redCircle.png': dot(red),
    'blueCircle.png': dot(blue),
    'delivery.png': duo('moped', sky),
    'takeAway.png': duo('bag', green),
    ...branded('star.png', 'star_tirvane.png', (color) => solid('star', color)),
    ...branded('starOutline.png', 'starOutline_tirvane.png', (color) => line('star', color)),
    'home_icon.png': line('house', ink),
    'header_icon2.png': duo('storefront', ink),
    'next.png': sign('caret-right', white),
    'previous.png': sign('caret-left', white),
    'splashtext.png': wordmark,
    'requestFail.png': button('x', red),
    'locationDisabled.webp': scene('map-pin', slate, 'x', red),
    'mysteryAudit.png': tile('detective'),
    'uploadImageIcon.png': duo('cloud-arrow-up', blue),
    'checklistIcon.png': tile('list-checks'),
    'csat.png': tile('smiley'),
    'helpDesk.png': tile('headset'),
    'realTimeOrders.png': tile('receipt'),
    'incentives.png': tile('trophy'),
    'olo.png': tile('shopping-cart-simple'),
    'inventory.png': tile('package'),
    'truckTracker.png': tile('truck'),
    'forwardArrowNew.png': sign('caret-right', slate),
    'blueBackground.webp': panel(brontal.deep, sky, white),
    'checklist_success.webp': result('check', green),
    'checkList_rectangle_bg.webp': panel('#E9F7EA', '#D2EED4', green),
    'time_checklist.png': duo('clock', blue),
    'locationNotFound.webp': scene('map-trifold', blue, 'question', yellow),
    'offlineMode.webp': scene('cloud', slate, 'x', red),
    'timerHourGlass.png': duo('hourglass-medium', yellow),
    ...branded('splash_screen_3x.webp', 'splash_screen_tirvane.webp', (_, brand) => splash(brand)),
    'splash_screen_srilanka.webp': splash(island, sun),
  }),

  ...folder('images/onboarding', {
    ...branded('background_brontal.webp', 'background_tirvane.webp', (_, brand) => signIn(brand)),
    'background_srilanka.webp': signIn(island, sun),
  }),

  ...folder('images/arrow', {
    'backArrow.png': back(ink),
    'down.png': sign('caret-down', slate),
    'vector.png': sign('caret-right', '#333333'),
    'loginBackArrow.png': back(navy),
    'check.png': sign('check', green),
    'forwardArrow.png': sign('caret-right', ink),
    'left.png': sign('caret-left', ink),
    'right.png': sign('caret-right', grey),
    ...branded('right_blue.png', 'right_tirvane.png', (color) => sign('caret-right', color)),
    'topArrow.png': button('arrow-up', red),
  }),
  'images/contact/contact.png': duo('phone', blue),
  'images/roundRightArrow/roundRightArrow.png': button('caret-right', blue),
  'images/searchIcon/searchIcon.png': line('magnifying-glass', grey),
  'images/noresult/noresult.webp': scene('magnifying-glass', blue, 'x', slate, { turn: 90 }),
  'images/store/Store.png': duo('storefront', slate),
  'images/hoc/png.png': sign('x', white),
  'images/forceUpgrade/archiveBox.webp': scene('device-mobile', blue, 'arrow-up', green),
  'images/truckTracker/truckTracker-blue.png': duo('truck', blue),

  ...folder('images/numberInput', {
    'plusIcon.png': sign('plus', ink),
    'minusIcon.png': sign('minus', ink),
  }),

  ...folder('images/home', {
    'audit.png': tile('clipboard-text'),
    'announcement.png': tile('megaphone'),
    ...branded(
      'announcement_selected.png',
      'announcement_selected-tirvane.png',
      chosenTile('megaphone'),
    ),
    'deliveryRestrictions.png': tile('cloud-rain'),
    'taskManagement.png': tile('kanban'),
    'animationStatus.gif': motion.pulse(green),
    'animationStatus2.gif': motion.pulse(green, 26),
    'animationPending.gif': motion.waiting,
    'animationApproved.gif': motion.approved,
    'homeDark.png': duo('storefront', '#4FB3DC'),
    'storesOffline.png': marked('storefront', slate, 'x', red),
    'requestsApproved.png': marked('file-text', slate, 'check', green),
    'pendingRequests.png': marked('file-text', slate, 'clock', yellow),
    'file.png': duo('file-text', blue),
    'fileDark.png': duo('file-text', '#4FB3DC'),
    'checkSquareOffset.png': line('check-square-offset', slate),
    'hrsTimer.png': line('timer', slate),
    'homeImg.png': scene('storefront', blue),
    'oloOffByAdmin.png': marked('shopping-cart-simple', slate, 'lock-simple', red),
    'oloOffByAdminModal.webp': scene('shopping-cart-simple', red, 'lock-simple'),
    ...branded('home_selected.png', 'home_selected_tirvane.png', chosenTile('house')),
    'home_unselected.png': tile('house'),
    ...branded('more.png', 'more_tirvane.png', chosenTile('squares-four')),
    'dailyIcon.png': tile('chart-bar'),
    ...branded('dailyIcon_selected.png', 'dailyIcon_selected-tirvane.png', chosenTile('chart-bar')),
    'currentFY.png': tile('chart-pie-slice'),
    ...branded(
      'currentFY_selected.png',
      'currentFY_selected-tirvane.png',
      chosenTile('chart-pie-slice'),
    ),
    'criticalIcon.png': duo('warning', red),
    'byCategoryIcon.png': duo('squares-four', blue),
    'threedots.png': line('dots-three-vertical', ink, { weight: 'bold' }),
    'tabs.png': line('dots-three', '#8A8A8A', { weight: 'bold' }),
  }),

  ...folder('images/setting', {
    'warningCircle.gif': motion.warning(red),
    'userSetting.png': duo('user-circle', ink),
    'userSetting2.png': duo('user-circle-gear', ink),
    'settingLock.png': duo('lock-key', slate),
    'settingSignOut.png': line('sign-out', slate),
    'settingShareFeedback.png': duo('chat-circle-dots', slate),
    'deleteAccount.png': duo('user-minus', slate),
    'deleteConfirm.webp': scene('trash', red),
  }),

  ...folder('images/fabButton', {
    ...branded('createTaskFAB.png', 'createTaskFABTirvane.png', (color) =>
      badge('clipboard-text', color),
    ),
    ...branded('announcementsFAB.png', 'announcementsFABTirvane.png', (color) =>
      badge('megaphone', color),
    ),
    'createTicketFAB.png': badge('ticket', blue),
    'inventoryFAB.png': badge('package', blue),
    ...branded('oloFAB.png', 'oloFABTirvane.png', (color) => badge('shopping-cart-simple', color)),
    'rainmodeFAB.png': badge('cloud-rain', blue),
    ...branded('storeVisitsFAB.png', 'storeVisitsFABTirvane.png', (color) =>
      badge('storefront', color),
    ),
  }),

  ...folder('images/loginFlow', {
    'eyeIcon.png': line('eye', slate),
    'eyeIconNotVisible.png': line('eye-slash', slate),
    'inputClose.png': solid('x-circle', grey),
    'errorIcon.png': solid('warning-circle', '#CE3737'),
  }),

  ...folder('images/requestCard', {
    'clock.png': line('clock', slate),
    'call.png': line('phone', slate),
  }),

  ...folder('images/buttons', {
    ...branded('checkRadio.png', 'checkRadioTirvane.png', (color) => radio(color, true)),
    'unCheckRadio.png': radio(grey, false),
    ...branded('checkBox.png', 'checkBoxTirvane.png', (color) => tickedBox(color)),
    'unCheckBox.png': emptyBox(grey),
  }),

  ...folder('images/channelList', {
    'ALL.png': badge('squares-four', slate),
    'delivery.png': badge('moped', sky),
    'dineIn.png': badge('fork-knife', yellow),
    'dnp.png': badge('car-profile', '#7A63B8'),
    'takeAway.png': badge('bag', green),
    'carryOut.png': badge('person-simple-walk', red),
    'allNew.png': duo('squares-four', slate),
  }),

  ...folder('images/inventory', {
    'cityIcon.png': line('buildings', slate),
    'landingScreenIcon.webp': scene('package', blue),
    'downArrowColor.png': sign('caret-down', blue),
    'product.png': duo('package', blue),
    'foodItems.png': duo('pizza', blue),
    'inventoryProductGrey.png': duo('package', grey),
    'inventoryItemGrey.png': duo('pizza', grey),
    'inventory_selected.png': solid('package', blue),
    'warning.png': duo('warning', yellow),
    'cancel.png': sign('x', red),
    'productsoff.png': marked('package', slate, 'x', red),
    'itemsoff.png': marked('pizza', slate, 'x', red),
  }),

  ...folder('images/sales', {
    'money.png': duo('money', blue),
    'shoppingBagOpen.png': duo('shopping-bag-open', blue),
    'bpo.png': duo('headset', blue),
    'target.png': duo('target', blue),
    'bgRightIcon.png': badge('caret-right', slate, { color: ink, weight: 'bold', fit: 0.56 }),
    'helmet.png': duo('moped', blue),
  }),

  'images/inc/increase.png': sign('arrow-up', green),
  'images/inc/decrease.png': sign('arrow-down', red),
  'images/infoIcon/info-icon.png': line('info', slate),

  ...folder('images/cancellation', {
    'cancelTop.png': duo('receipt-x', red),
  }),

  ...folder('images/rainMode', {
    'rainMode.webp': rain('moped', blue),
    'rainModeNew.webp': rain('moped', blue, 420),
    'rainModeNewGDM.webp': rain('storefront', blue, 420),
    'processing.webp': scene('hourglass-medium', yellow),
    'rainModeIcon.png': duo('cloud-rain', blue),
    'store-new.png': line('storefront', slate),
    'file-text.png': line('file-text', slate),
    'infoIcon.webp': result('exclamation-mark', yellow),
    'timer-yellow.png': line('timer', yellow),
    'details.png': line('user', slate),
    'layers.png': line('stack', slate),
    'location.png': line('map-pin', slate),
    'deliveryUnrestrictedIcon.png': marked('moped', slate, 'check', green, 'left'),
    'deliveryRestrictedIcon.png': marked('moped', slate, 'prohibit', red, 'left'),
    'rain-mode-switch-off.png': toggle(true, red, 'power'),
    'switchOffGrey.png': toggle(false, '#B4BBC4', 'power'),
    'approveTickIcon.png': sign('check', white),
    'extendUpArrow.png': sign('arrow-up', white),
    'stopIcon.png': sign('stop', white),
    ...branded('previous-blue-arrow.png', 'previous-arrow-tirvane.png', (color) =>
      sign('caret-left', color),
    ),
    'endedIcon.png': line('clock', '#595959'),
  }),

  ...folder('images/announcements', {
    'mand.png': line('megaphone', red),
    'edit.png': line('pencil-simple', blue),
    'announcements.webp': scene('megaphone', blue),
    'sliders.png': line('sliders-horizontal', ink),
    'mark.png': line('warning-circle', red),
    'del.png': line('trash', slate),
    'bin.png': line('trash', ink),
    'trashIcon.png': duo('trash', red),
    'black.png': dot(ink),
    'requestFail.webp': result('x', red),
    'attachment-bg.png': documentTile,
    'attachment-video.png': button('play', blue, { weight: 'fill' }),
    'comment.png': line('chat-circle-dots', slate),
    'attachment.png': line('paperclip', slate),
    'redBin.png': line('trash', red),
    'delBin.png': line('trash', grey),
    ...branded('newSliders.png', 'newSliders_tirvane.png', (color) =>
      line('sliders-horizontal', color),
    ),
  }),

  ...folder('images/notifications', {
    'notify.png': badge('bell', blue),
    'offer.png': badge('seal-percent', green),
    'redirect.png': badge('detective', yellow),
    'critical.png': badge('warning', red),
    'notification.png': duo('bell', ink),
  }),

  ...folder('images/taskmanager', {
    'timer.png': line('timer', red),
    ...branded('blue_timer.png', 'timer_tirvane.png', (color) => line('timer', color)),
    'PlusCircle.png': solid('plus-circle', blue),
    'filter.png': line('funnel', slate),
    'grayArrow.png': sign('caret-down', grey),
    'greenTick.png': solid('check-circle', green),
    'openArrow.png': sign('caret-up', grey),
    ...branded('filterbar.png', 'filterbar-tirvane.png', (color) => line('funnel', color)),
    ...branded('plus.png', 'plus-tirvane.png', (color) => sign('plus', color)),
  }),

  ...folder('images/storeBeat', {
    ...branded('clock-image.webp', 'clock-image-tirvane.webp', (color) => scene('clock', color)),
    'storeError.webp': scene('storefront', slate, 'x', red),
    'outsideIcon.webp': scene('map-pin-area', yellow, 'exclamation-mark'),
    ...branded('olo-icon.png', 'olo-icon-tirvane.png', (color) =>
      duo('shopping-cart-simple', color),
    ),
    ...branded('checklist-icon.png', 'checklist-icon-tirvane.png', (color) =>
      duo('list-checks', color),
    ),
    ...branded('daily-kpi-icon.png', 'daily-kpi-icon-tirvane.png', (color) =>
      duo('chart-bar', color),
    ),
    ...branded('agg-kpi-icon.png', 'agg-kpi-icon-tirvane.png', (color) =>
      duo('chart-pie-slice', color),
    ),
    'privateIcon.png': line('lock-simple', slate),
    ...branded('visit-icon.png', 'visit-icon-tirvane.png', (color) => duo('map-pin', color)),
    ...branded('store-icon.png', 'store-icon-tirvane.png', (color) => duo('storefront', color)),
    ...branded('manager-icon.png', 'manager-icon-tirvane.png', (color) => duo('user', color)),
    'noData.png': duo('clipboard', grey),
    'storeVisitLocation.webp': scene('map-pin', blue),
    'tickGreenBg.png': button('check', green),
    // Points to the right, in spite of its file name.
    'dark-arrow-left.png': sign('caret-right', navy),
  }),

  ...folder('images/csat', {
    'backArrowGrey.png': back(slate),
    'store.png': badge('storefront', slate),
    'downArrow.png': sign('caret-down', ink),
    'arrowBottomLarge.png': solid('caret-down', blue, { fit: 0.86 }),
    'feedbackIcon.png': duo('chat-circle-dots', blue),
  }),

  ...folder('images/helpDesk', {
    'white-plus-icon.png': sign('plus', white, 0.86),
    'addAttachment.png': line('paperclip', blue),
  }),

  ...folder('images/olo_revamp', {
    ...branded('refresh.png', 'refresh_tirvane.png', (color) => line('arrows-clockwise', color)),
    'statusOnline.png': toggle(true, green, 'check'),
    ...branded('timerPlus.png', 'timerPlusTirvane.png', (color) => button('plus', color)),
    ...branded('timerMinus.png', 'timerMinusTirvane.png', (color) => button('minus', color)),
    'timerDisabled.png': button('minus', pale),
    'redExclamation.webp': result('exclamation-mark', red),
    'rightChevronYellow.png': sign('caret-right', yellow),
    'rightChevronRed.png': sign('caret-right', red),
    'offline.png': line('wifi-slash', red),
    'yellowClock.png': line('clock', yellow),
    'redCross.png': line('x-circle', red),
    'brontal.png': monogram('B', blue),
    'tirvane.png': monogram('T', tirvane.main, true),
    'zomato.png': monogram('Z', '#55606E'),
    'swiggy.png': monogram('S', '#8A7560'),
    'turnOffIcon.png': line('power', red),
    'thick-cross-white.png': sign('x', white, 0.86),
    'thick-tick-white.png': sign('check', white, 0.9),
    'timerGreenIcon.png': line('timer', green),
    'timer-black-icon.png': line('timer', '#595959'),
    'blue-navigation-icon.png': badge('navigation-arrow', blue),
    'brontal-circle-icon.png': monogram('B', blue, true),
    'oloOnSwitch.png': toggle(false, red, 'power'),
    'refreshErrorIcon.webp': scene('storefront', slate, 'arrows-clockwise', red),
    'green-dot-icon.png': dot(green),
    'zomato-circle-icon.png': monogram('Z', '#55606E', true),
    'swiggy-circle-icon.png': monogram('S', '#8A7560', true),
    'disabledCheckBox.png': tickedBox(pale),
    'disabledCrossCheckBox.png': tickedBox(pale, 'x'),
  }),

  ...folder('images/incentives', {
    'incentive_logo.webp': scene('trophy', yellow),
    'explaination.webp': scene('info', blue),
    'explaination-grey.png': line('info', grey),
    'incentiveIconGreen.png': duo('hand-coins', green),
    'incentiveIconBlue.png': duo('hand-coins', blue),
    'searchBlue.png': line('magnifying-glass', blue),
    'userDetails.png': badge('user', blue),
    'searchError.webp': scene('magnifying-glass', slate, 'x', red, { turn: 90 }),
  }),

  ...folder('images/attachmentPicker', {
    'gallary.png': badge('image', blue),
    'files.png': badge('file-text', blue),
    'camera.png': badge('camera', blue),
    'close.png': sign('x', ink),
  }),

  ...folder('gif', {
    'loginSuccess.gif': motion.welcome,
    'success.gif': motion.success,
    'resumeSuccess.gif': motion.resumed,
    'loader.gif': motion.loader,
    'emptyBox.gif': motion.openingBox,
    ...branded('new_loader.png', 'new_loader_tirvane.png', (_, brand) => loader(brand)),
  }),
};
