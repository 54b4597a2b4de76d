import { createUrl } from '@/core/utils/url';

// Paths that two names lead to.
const OLO_DURATIONS = '/v1/olo/durations';
const OLO_REASONS = '/v1/olo/reasons';
const HIERARCHY = '/v1/performance/employeeHierarchy?employeeCode={employeeCode}&role={role}';
const CANCELLATION_REASONS = '/v1/aggregated/l1/cancellations/byReason/store';
const CANCELLATION_REASONS_EMPLOYEE = '/v1/aggregated/l1/cancellations/byReason/employee';
const VISITOR_ANALYTICS = '/api/v1/store/visit/visitorid/analytics';
const STORE_STATUS = 'olo-service/v1/olo/store/{storeId}/status';

/**
 * Every server path, relative to the base URL of its service. The first segment tells the service:
 * "/auth/" authentication, "v1/" the adapter, anything else the gateway. `{name}` is filled from
 * the request.
 */
export const ROUTE = {
  AUTHENTICATION: {
    LOGIN: '/auth/login',
    SIGNUP: '/v1/auth/signup',
    CREATE_USER: '/v1/users',
    OTP_GENERATE: '/v1/auth/otp',
    VERIFY_OTP: '/v1/auth/verifyOTP',
    UPDATE_PASSWORD: '/v1/users/updatePassword',
    VERIFY_EMPLOYEE_ID: '/v1/users/validate',
    RE_SEND_OTP: '/v1/auth/resendOTP',
    DEVICE_ID_STATUS: '/v1/deviceStatus',
    REFRESHTOKEN: '/auth/refreshToken',
    CHANGE_PASSWORD: '/v1/users/changePassword',
    VALIDATE_CURRENT_PASSWORD: '/v1/users/verifyPassword',
    LOGOUT: '/auth/signout',
    DELETE_ACCOUNT: '/v1/softDeleteEmployee',
  },
  GRIEVANCE: {
    OTP_GENERATE_GRIEVANCE: '/v1/grievance/otp',
    VERIFY_OTP_GRIEVANCE: '/v1/grievance/verifyOTP',
    RE_SEND_GREVIENCE_OTP: '/v1/grievance/resendOTP',
  },
  HELP_CENTER: {
    HELP_CENTER_SUBMIT: '/v1/grievance/feedbackForm',
    SELECT_MODULES: '/v1/grievance/functionality?isLoggedIn={isLoggedIn}',
  },
  OLO: {
    REQUEST_DETAILS: 'v1/olo/oloRequest?requestId={requestId}',
    ACCESS: '/v1/olo/access?employeeId={employeeId}',
    STORES_ROLLOUT: '/v1/stores/rollout',
    DURATIONS: OLO_DURATIONS,
    REASONS: OLO_REASONS,
    SUB_REASONS: '/v1/olo/subReasons?reason={reason}',
    EXTEND: '/v1/olo/extend',
    REJECT: '/v1/olo/reject',
    PENDING_REQUEST_LIST: '/v1/olo/pendingRequestsList?storeId={storeId}',
    APPROVED_REQUEST_LIST: '/v1/olo/approvedRequestsList?storeId={storeId}',
    REPORTING: '/v1/olo/reporting',
    RESUME: '/v1/olo/resume',
    OFFLINE_STORES: '/v1/olo/offlineStores?employeeId={employeeId}',
    APPROVE: '/v1/olo/approve',
    PENDING_OLO_OFF_REQUEST: '/v1/olo/pendingOloOffRequests?employeeId={employeeId}',
    STORE_LISTING: '/v1/olo/storeListing?employeeId={empCode}',
    PREVIOUS_REQUEST: '/v1/olo/previousRequests?storeId={storeId}',
    STORE_STATUS: '/v1/olo/storeStatus?storeId={storeId}',
    STOP_OLO: '/v1/olo/stop',
    DM_ALL_CHANNEL: '/v1/olo/getUniqueChannels',
    DURATION_LIST_FILTER: '/v1/olo/filterDurations',
    OLO_INSIGHT: '/v1/olo/insights?employeeId=',
  },
  SYNC: {
    EMPLOYEE_DETAILS: '/v1/users/details?employeeId={employeeId}',
    CHANNELS: '/v1/olo/channels?storeId={storeId}',
    DURATION: OLO_DURATIONS,
    REASONS: OLO_REASONS,
  },
  CHECKLIST: {
    GET_CHECKLIST_ACCESS: 'v1/checklists/access?employeeId={employeeId}',
    GET_CHECKLIST_DETAIL:
      '/v1/checklists/master?role={role}&checklistName={checklistName}&storeId={storeId}&date={date}',
    GET_PARTIAL_CHECKLIST_DETAIL:
      '/v1/checklists/resume?role={role}&checklistName={checklistName}&storeId={storeId}&date={date}&frequency={frequency}',
    GET_CHECKLIST: '/v1/checklists/toDoList',
    POST_CHECKLIST: '/v1/checklists/save',
    POST_PARTIAL_CHECKLIST: '/v1/checklists/partialSave',
    GET_CHECKLIST_SUMMARY: '/v1/checklists/summary',
    GET_REPORTLIST: '/v1/checklists/reportList',
    GET_REPORTLIST_DETAILS: '/v1/checklists/graph',
    GET_FILLED_CHECKLIST_DETAILS:
      '/v1/checklists/filled?storeId={storeId}&role={role}&checklistName={checklistName}&date={date}&checklistType={checklistType}',
    GET_ALL_STORE_DATA: '/v1/checklists/StoreIdsWithScores',
    GET_STORE_LIST: '/v1/checklists/storeIds',
    GET_STORE_LOCATION: '/v1/geofencing/geoConfigData?role={role}&storeId={storeId}',
    SAVE_GEOFENCE_DATA_CHECKLIST: '/v1/geofencing/geoFencingData',
    UPDATE_GEOFENCE_DATA_CHECKLIST: '/v1/geofencing/update/geoFencingData',
  },
  STORE_PERFORMANCE: {
    FETCH_STORE_PERFORMANCE_ACCESS: '/v1/performance/access?employeeId={employeeId}',
    SUMMARY_DETAILS: '/v1/performance/summary',
    DASHBOARD_DETAILS: '/v1/performance/list',
    MANAGER_DETAILS: HIERARCHY,
    STORE_PERFORMANCE_STATUS: '/v1/feature/storePerformance',
    CATEGORY_SUMMARY: '/v1/performance/categorySummary?employeeCode={employeeCode}&role={role}',
    MANAGER_LIST: HIERARCHY,
  },
  INVENTORY: {
    ACCESS: 'v1/inventory/access?employeeId={employeeId}',
    CHANNELS: 'v1/inventory/channels',
    DURATIONS: 'v1/inventory/durations',
    REASONS: 'v1/inventory/reasons',
    GET_INVENTORY_OFF_NUMBERS: 'v1/inventory/storeListing?employeeId={empCode}',
    GET_INVENTORY_OFF_STORES_LIST: 'v1/inventory/getinventoryoffstoredetails',
    GET_INVENTORY_OFF_PENDING_STORES_LIST: 'v1/inventory/getpendingrequestsStoreDetails',
    GET_INVENTORY_OFF_PENDING_LIST: 'v1/inventory/getpendingrequestsLists',
    INVENTORY_INSIGHT:
      '/v1/inventory/insights?employeeId={empDetail}&fromDateTime={fromDate}&toDateTime={toDate}',
    INVENTORY_REPORTING: '/v1/inventory/report',
    STOP_INVENTORY: 'v1/inventory/stop',
    INVENTORY_DETAILS: 'v1/inventory/inventoryDetails?storeID={storeId}',
    REJECT: 'v1/inventory/reject',
    STORE_BY_STATUS:
      'v1/inventory/storeInfoByStatus?employeeId={employeeId}&inventoryRequestStatus={inventoryRequestStatus}',
    APPROVE: '/v1/inventory/approve',
    INVENTORY_DETAILS_BY_REQUEST: 'v1/inventory/inventoryDetailsByRequest?requestId={requestId}',
    INVENTORY_PREVIOUS_REQUEST: 'v1/inventory/previousRequest?storeId=',
    HOME_WIDGET: 'v1/inventory/getStoreStatus?storeId={storeId}',
    INVENTORY_EXTEND: 'v1/inventory/extend',
    INVENTORY_RESUME: 'v1/inventory/resume',
    INVENTORY_RETRY: 'v1/inventory/retry?requestId={requestId}',
    GET_FILTER_CATEGORY_LIST: 'v1/inventory/filterCategories?employeeId=',
    GET_PRODUCTS_BY_REQUEST_ID: 'v1/inventory/getProductsByRequestId/{requestId}',
  },
  FORCEUPGRADE: {
    FORCE_UPGRADE: '/v1/forceUpgrade',
  },
  MYSTERYAUDIT: {
    FETCH_AUDIT_LIST: '/document-service/v1/reports/list',
    FETCH_AUDIT_CONFIG: '/document-service/v1/reports/tabs/user',
  },
  SALES: {
    TOTAL_SALES: '/v1/sales/total/sales',
    KEY_FIGURES: '/v1/sales/daily/keyfigures',
    CANCELLATION: '/v1/sales/cancellation',
    DELIVERY: '/v1/sales/delivery',
    DISCOUNTS: '/v1/sales/discounts',
    AGGREGATED_TOTAL_SALES: '/v1/aggregated/totalSales',
    AGGREGATED_TOTAL_SALES_EMPLOYEE: '/v1/aggregated/emp/totalSales',
    AGGREGATED_KEY_FIGURES: '/v1/aggregated/keyFigures',
    SCORE_CARDS_TOTAL_SALES: '/v1/aggregated/l0/scorecard/store',
    SCORE_CARDS_TOTAL_SALES_EMPLOYEE: '/v1/aggregated/l0/scorecard/employee',
    AGGREGATED_MANAGER_SUMMARY: '/v1/performance/managerSummary',
    AGGREGATED_SALES_DETAILS: '/v1/aggregated/l1/sales',
    AGGREGATED_BPO_DETAILS: '/v1/aggregated/l1/sales/bpo',
    AGGREGATED_AWO_DETAILS: '/v1/aggregated/l1/sales/awo',
    AGGREGATED_BY_SOURCE_DETAILS: '/v1/aggregated/l1/sales/source',
    AGGREGATED_BY_CHANNEL_DETAILS: '/v1/aggregated/l1/sales/channel',
    AGGREGATED_BPO_CHANNEL: '/v1/aggregated/l2/sales/bpo/channel',
    AGGREGATED_SALES_WEEKLY_TREND: '/v1/aggregated/l2/sales/weekly/trend',
    AGGREGATED_BPO_WEEKLY_TREND: '/v1/aggregated/l2/sales/bpo/weekly/trend',
    AGGREGATED_SALES_DETAILS_EMPLOYEE: '/v1/aggregated/l1/emp/sales',
    AGGREGATED_BPO_DETAILS_EMPLOYEE: '/v1/aggregated/l1/emp/sales/bpo',
    AGGREGATED_AWO_DETAILS_EMPLOYEE: '/v1/aggregated/l1/emp/sales/awo',
    AGGREGATED_BY_SOURCE_DETAILS_EMPLOYEE: '/v1/aggregated/l1/emp/sales/source',
    AGGREGATED_BY_CHANNEL_DETAILS_EMPLOYEE: '/v1/aggregated/l1/emp/sales/channel',
    AGGREGATED_BPO_CHANNEL_EMPLOYEE: '/v1/aggregated/l2/emp/sales/bpo/channel',
    AGGREGATED_SALES_WEEKLY_TREND_EMPLOYEE: '/v1/aggregated/l2/emp/sales/weekly/trend',
    AGGREGATED_BPO_WEEKLY_TREND_EMPLOYEE: '/v1/aggregated/l2/emp/sales/bpo/weekly/trend',
    AGGREGATE_DELIVERY_DETIALS_EMLOYEE: '/v1/aggregated/l1/delivery/weekly/employee',
    AGGREGATE_DELIVERY_DETIALS: '/v1/aggregated/l1/delivery/weekly/store',
    AGGREGATE_CONCERN_DETAILS: '/v1/aggregated/l1/concerns/store',
    AGGREGATE_CONCERN_DETAILS_EMLOYEE: '/v1/aggregated/l1/concerns/employee',
    CONCERN_FOOD_EXPERIENCE_EMLOYEE: '/v1/aggregated/l1/concerns/food/employee',
    CONCERN_FOOD_EXPERIENCE: '/v1/aggregated/l1/concerns/food/store',
    CONCERN_PRE_EXPERIENCE_EMLOYEE: '/v1/aggregated/l1/concerns/postOrder/employee',
    CONCERN_PRE_EXPERIENCE: '/v1/aggregated/l1/concerns/postOrder/store',
    AGGREGATE_SGTSG_CARD_DETAILS: '/v1/aggregated/l1/sgTsg/store',
    AGGREGATE_SGTSG_CHART_DETAILS: '/v1/aggregated/l1/sgTsg/weekly/store',
    AGGREGATE_SGTSG_CARD_DETAILS_EMPLOYEE: '/v1/aggregated/l1/sgTsg/employee',
    AGGREGATE_SGTSG_CHART_DETAILS_EMPLOYEE: '/v1/aggregated/l1/sgTsg/weekly/employee',
    AGGREGATE_CANCELLATION_DETAILS: '/v1/aggregated/l1/cancellations/store',
    AGGREGATE_CANCELLATION_DETAILS_EMPLOYEE: '/v1/aggregated/l1/cancellations/employee',
    CANCELLATION_WEEKLY_TRENDS_DETAILS: '/v1/aggregated/l1/cancellations/weekly/store',
    CANCELLATION_WEEKLY_TRENDS_DETAILS_EMPLOYEE: '/v1/aggregated/l1/cancellations/weekly/employee',
    CANCELLATION_BY_SOURCE_DETAILS: '/v1/aggregated/l1/cancellations/bySource/store',
    CANCELLATION_BY_SOURCE_DETAILS_EMPLOYEE: '/v1/aggregated/l1/cancellations/bySource/employee',
    CANCELLATION_TOP_REASONS_DETAILS: CANCELLATION_REASONS,
    CANCELLATION_TOP_REASONS_DETAILS_EMPLOYEE: CANCELLATION_REASONS_EMPLOYEE,
    CANCELLATION_TOP_ALL_REASONS_DETAILS: CANCELLATION_REASONS,
    CANCELLATION_TOP_ALL_REASONS_DETAILS_EMPLOYEE: CANCELLATION_REASONS_EMPLOYEE,
  },
  APP_RATING: {
    SET_APP_RATING: '/v1/rating/submit',
    GET_APP_RATING: '/v1/rating?employeeCode={employeeCode}',
    APP_RATING_ENABLED: '/v1/appConfigurations',
  },
  SALES_DETAILS_FILTER: {
    REGION: '/v1/sales/filter/filterbyregion?employeeId={employeeId}',
    CIRCLE: '/v1/sales/filter/circle',
    CITY: '/v1/sales/filter/city',
    STORE: '/v1/sales/filter/store',
    MANAGER: '/v1/sales/filter/filterbymanager?employeeCode={employeeCode}&role={userRole}',
    TIME_SLOT: '/v1/sales/filter/timeslots',
    SALES: {
      SALES_CARD: '/v1/sales/sales/detail',
      HOURLY_TREND: '/v1/sales/hourlyTrend/details',
      By_SOURCE: '/v1/sales/bySource/details',
      BY_CHANNEL: '/v1/sales/byChannel/details',
    },
    DELIVERY: {
      DELIVERY_CARD: '/v1/sales/delivery/details',
      BY_DELIVERY_TIME: '/v1/sales/delivery/byDeliveryTime',
      By_OTHER: '/v1/sales/delivery/otherDelivery',
      BY_BULK: '/v1/sales/delivery/bulkOrders',
    },
    CANCELLATION: {
      CANCEL_CARD: '/v1/sales/cancellation/details',
      CANCEL_BY_SOURCE: '/v1/sales/cancellation/bySource',
      CANCEL_BY_REASON: '/v1/sales/cancellation/reasons',
    },
    PREDISCOUNT: {
      DISCOUNT_CARD: 'v1/sales/discount/details',
      DISCOUNT_BY_SOURCE: '/v1/sales/discount/bySource/details',
      LOYALTY_DETAILS: '/v1/sales/discount/loyalty/details',
    },
  },
  RAINMODE: {
    GET_REQUEST_LISTING_BY_EMPLOYEE:
      '/rdm-service/v1/rdm/user/{empId}/rdmRequests?status={status}&pageNo={pageNo}&pageSize={pageSize}&startDate={startDate}&endDate={endDate}',
    GET_REQUEST_LISTING_BY_STORE:
      '/rdm-service/v1/rdm/user/{empId}/store/{storeId}/rdmRequests?status={status}&pageNo={pageNo}&pageSize={pageSize}&startDate={startDate}&endDate={endDate}',
    GET_REASONS_LIST: '/rdm-service/v1/rdm/reasons',
    SUBMIT_NEW_RAIN_MODE_REQUEST: '/rdm-service/v1/rdm/user',
    APPROVE_REJECT_RAIN_MODE_REQUEST:
      '/rdm-service/v1/rdm/{requestId}/user/{empId}/status/{status}',
    GET_REQUESTS_COUNT_BY_STORE_ID:
      '/rdm-service/v1/rdm/store/{storeId}/rdmRequests/count?startDate={startDate}&endDate={endDate}',
    GET_REQUESTS_COUNT_BY_EMPLOYEE_CODE:
      '/rdm-service/v1/rdm/user/{empId}/rdmRequests/count?startDate={startDate}&endDate={endDate}',
    END_RAIN_MODE_REQUEST: '/rdm-service/v1/rdm/user/{empId}/rdmRequest/{requestId}/close',
    FETCH_RAIN_MODE_REQUEST_DETAIL_BY_ID: '/rdm-service/v1/rdm/user/{empId}/rdmRequest/{id}',
    EXTEND_REQUEST_FOR_RAIN_MODE:
      '/rdm-service/v1/rdm/rdmRequest/{id}/user/{empId}/extend/duration/{duration}',
    FETCH_RAIN_MODE_STATUS_BY_STORE_ID: '/rdm-service/v1/rdm/store/{storeId}/rdmRequest',
    FETCH_RAIN_MODE_RESTRICTION_LIST: '/rdm-service/v1/rdm/restrictions',
  },
  ANNOUNCEMENTS: {
    GET_RECEIVED_ANNOUNCEMENTS:
      '/notification-service/v1/announcement-mgmt/user/{empId}/announcements?listtype={listType}&pageNo={pageNo}&pageSize={pageSize}&search={searchText}',
    DELETE_ANNOUNCEMENT:
      '/notification-service/v1/announcement-mgmt/announcement?announcementId={announcementId}&employeeCode={employeeCode}',
    SEND_READ_ACKNOWLEDGEMENT:
      '/notification-service/v1/announcement-mgmt/user/{empId}/announcement/{announcementId}/acknowledgement/READ',
    EDIT_ANNOUNCEMENT: '/notification-service/v1/announcement-mgmt/user/{empId}/edit/announcement',
    GET_REGION: '/user-service/v1/user-service/location/user/{empId}/region-hierarchy',
    GET_ROLES: '/user-service/v1/user-service/user/{empId}/roles-hierarchy',
    CREATE_ANNOUNCEMENT: '/notification-service/v1/announcement-mgmt/announcement',
    GET_RECIPIENTS_DATA: '/user-service/v1/user-service/user/{empId}/subordinate-users',
    FETCH_STORE_ANNOUNCEMENT: '/user-service/v1/store-service/user/{empId}/stores',
    GET_ANNOUNCEMNET_COUNT:
      '/notification-service/v1/announcement-mgmt/user/{empId}/announcements/count?counttype=UNREAD',
    UPLOAD_DOC: '/document-service/v1/files/upload',
    GET_DOC: '/document-service/v1/files/getFile/{docUrl}',
    DELETE_DOC: '/document-service/v1/document/{docUrl}',
    MARK_DELIVERED:
      'notification-service/v1/announcement-mgmt/user/{empId}/announcements/acknowledgement/delivered',
  },
  NOTIFICATION: {
    GET_NOTIFICATIONS_DATA:
      '/notification-service/v1/systemnotification-mgmt/user/{empId}/systemnotifications?pageNo={pageNo}&pageSize={pageSize}&search={searchText}',
    SEND_READ_ACKNOWLEDGEMENT:
      '/notification-service/v1/systemnotification-mgmt/user/{empId}/systemnotification/{notificationId}/acknowledgement/READ',
    MARK_NOTIFICATION_DELIVERED:
      '/notification-service/v1/systemnotification-mgmt/user/{empId}/systemnotifications/acknowledgement/delivered',
    FETCH_INVENTORY_DETAILS:
      '/v1/inventory/masterInventoryDetailsByRequestId?requestId={requestId}',
    GET_NOTIFICATION_COUNT:
      '/notification-service/v1/systemnotification-mgmt/user/{empId}/systemnotification/count?counttype=UNREAD',
  },
  TASK: {
    FETCH_CATEGORY: '/notification-service/v1/task-mgmt/list/task-category',
    CREATE_TASK: '/notification-service/v1/task-mgmt/create',
    EDIT_TASK: '/notification-service/v1/task-mgmt/task/{taskId}/mark-critical/true',
    DELETE_TASK: '/notification-service/v1/task-mgmt/task/{taskId}',
    TASK_LIST:
      '/notification-service/v1/task-mgmt/user/{empId}/tasks?listtype={listType}&search={searchText}&pageNo={pageNo}&pageSize={pageSize}&sortBy={sortBy}&taskStatus={taskStatus}&isCritical={isCritical}',
    POST_TASK: '/notification-service/v1/task-mgmt/submission/{empId}/{taskId}',
    MARK_DONE:
      '/notification-service/v1/task-mgmt/user/{empId}/assignment/{assignmentId}/status/DONE',
    HOME_QUICK_VIEW: '/notification-service/v1/task-mgmt/user/{empId}/tasks/quickView?type={type}',
    GET_SUBMISSION:
      '/notification-service/v1/task-mgmt/user/{empId}/assignment/{assignmentId}/submission',
    GET_TASK_COUNT:
      '/notification-service/v1/task-mgmt/user/{empId}/tasks/count?search={searchText}&listtype={listType}',
  },
  STOREBEAT: {
    ON_GOING_STATUS: '/api/v1/store/visit/ongoing/status/visitor/{empId}',
    ON_GOING_STATUS_CBH_ABOVE: '/api/v1/store/visit/stores/covered/percentage',
    GET_NEAREST_STORE: '/api/v1/geofencing/find/nearest/store',
    START_STORE_VISIT: '/api/v1/store/visit/start',
    ABANDON_VISIT: '/api/v1/store/visit/abandon/{visitId}',
    STORE_VISIT_TASK: 'notification-service/v1/task-mgmt/create/store/{storeId}/storeVisitTask',
    SAVE_VISIT: '/api/v1/store/visit/update',
    END_VISIT: '/api/v1/store/visit/end',
    GET_TASK_DETAILS: 'notification-service/v1/task-mgmt/view/task/{taskId}/user/{empId}',
    GET_VISITS_DASHBOARD_DATA: '/api/v1/store/visit/summary/managers',
    GET_MY_VISIT_REPORT: '/api/v1/store/visit/visitorid?pageNo=0&pageSize=20',
    GET_VISIT_INFO_STORE: '/api/v1/store/visit/multiple/analytics',
    GET_VISITED_STORES_LIST:
      '/api/v1/store/visit/multiple/analytics/store-visits?pageNo={page}&pageSize={size}&search={searchText}',
    LAST_VISIT_BY_STORE: '/api/v1/store/visit/last/record',
    GET_VISIT_BY_ID: '/api/v1/store/visit/get/{visitId}',
    ANALYTICS_BY_VISITOR_ID: VISITOR_ANALYTICS,
    ANALYTICS_BY_STORE_ID: '/api/v1/store/visit/storeid/analytics',
    VISITS_LIST_BY_STORE_ID: '/api/v1/store/visit/storeid',
    VISITS_LIST_BY_VISITOR_ID: '/api/v1/store/visit/visitorid',
    ANALYTICS_BY_ID: VISITOR_ANALYTICS,
    REPORTEES_ANALYTICS: '/api/v1/store/visit/reportees/analytics',
    GET_VISITED_MANAGERS_LIST: '/api/v1/store/visit/reportees/details',
    GET_LAST_VISIT_INFO: '/api/v1/store/visit/last/record/visitorId',
    FETCH_OLO_INSIGHT: 'olo-service/v1/olo/storeVisit/store/closureInsights',
    FETCH_GDM_DATA: '/user-service/v1/user-service/stores/system/tavir/role/users',
  },
  REAL_TIME_ORDER: {
    FETCH_COMMENTS_BY_FILTER:
      '/csat-service/v1/feedback/user/{userId}/store/{storeId}/comments?filterBy={filterData}&page={page}&size={size}',
    FETCH_COMMENTS_BY_RANGE:
      '/csat-service/v1/feedback/user/{userId}/store/{storeId}/comments?fromDate={fromDate}&toDate={toDate}&page={page}&size={size}',
    FETCH_CONCERNS_BY_FILTER:
      '/csat-service/v1/feedback/user/{userId}/store/{storeId}/concerns?fromDate={filterData}&page={page}&size={size}',
    FETCH_CONCERNS_BY_DATE:
      '/csat-service/v1/feedback/user/{userId}/store/{storeId}/concerns?date={selectedDate}&page={page}&size={size}',
  },
  STORE_INCENTIVE: {
    FETCH_POLICY_DISCLAIMER_STATUS:
      '/csat-service/v1/incentives/check-visit-status?employeeId={employeeId}',
    MARK_POLICY_DISCLAIMER_STATUS: '/csat-service/v1/incentives/mark-visit?employeeId={employeeId}',
    GET_AVAILABLE_QUARETRS: '/csat-service/v1/incentives/quarters/last?count={count}',
    GET_KPIS_DETAILS: '/csat-service/v1/incentives/kpi-details',
    GET_MY_REPORTEES_DETAILS: '/csat-service/v1/incentives/my-reportees/details',
    GET_INCENTIVES_SLABS_RANGE: '/csat-service/v1/incentives/details/slabs',
    GET_USER_HIERARCHY: '/csat-service/v1/incentives/employee-details',
    GET_REGIONS: '/csat-service/v1/incentives/regions',
    GET_CLUSTERS: '/csat-service/v1/incentives/clusters',
    GET_CIRCLES: '/csat-service/v1/incentives/circles',
  },
  CSAT: {
    FETCH_ORDERS_DETAILS: '/csat-service/v1/csat/proxy/api/dashboard/c-sat/overall',
    FETCH_PRODUCT_KPI_DETAILS:
      '/csat-service/v1/csat/proxy/api/dashboard/csat/products-and-delivery/product-experience',
    FETCH_SERVICE_KPI_DETAILS:
      '/csat-service/v1/csat/proxy/api/dashboard/csat/service-delivery/rating-cards',
    FETCH_BOTTOM_RATED_PRODUCTS:
      '/csat-service/v1/csat/proxy/api/dashboard/csat/products-and-delivery/product-performance',
    FETCH_BOTTOM_RATED_STORES:
      '/csat-service/v1/csat/proxy/api/dashboard/csat/service-and-delivery/bottom-performance',
    FETCH_PRODUCT_FILTER:
      '/csat-service/v1/csat/proxy/api/dashboard/csat/products-and-delivery/product-filter',
    FETCH_PRODUCT_TAGS:
      '/csat-service/v1/csat/proxy/api/dashboard/csat/products-and-delivery/product-tags',
    FETCH_DELIVERY_TAGS: '/csat-service/v1/csat/proxy/api/dashboard/csat/service-and-delivery/tags',
    FETCH_SERVICE_TAGS_FILTER:
      '/csat-service/v1/csat/proxy/api/dashboard/csat/service-delivery/tags-filter',
    FETCH_DAILY_TRENDS: '/csat-service/v1/csat/proxy/api/dashboard/c-sat/overall/daily-trends',
    FETCH_WEEKLY_TRENDS: '/csat-service/v1/csat/proxy/api/dashboard/c-sat/overall/weekly-trends',
    FETCH_RIDER_STATS: 'csat-service/v1/csat/proxy/api/dashboard/tavir/rider-report/rider-stats',
  },
  HELP_DESK: {
    FETCH_ZEPH_TICKET_LIST:
      'helpdesk-service/v1/store/{storeId}/zeph/list?pageNo={page}&pageSize={size}&status={status}&search={searchText}&storeEmail={storeEmail}',
    FETCH_DYNAMICS_TICKET_LIST:
      'helpdesk-service/v1/store/{storeId}/user/{userId}/msd/list?pageNo={page}&pageSize={size}&search={searchText}&status={status}&storeEmail={storeEmail}',
    FETCH_ZEPH_COUNT:
      'helpdesk-service/v1/store/{storeId}/zeph/count?search={searchText}&storeEmail={storeEmail}',
    FETCH_DYNAMICS_COUNT:
      'helpdesk-service/v1/store/{storeId}/msd/count?search={searchText}&storeEmail={storeEmail}',
    CREATE_HELPDESK_TICKET: 'helpdesk-service/v1/user/{userId}/ticket',
    FETCH_HELPDESK_CATEGORY_LIST: 'helpdesk-service/v1/categories/categorymap',
    FETCH_ZEPH_CATEGORY_LIST: 'helpdesk-service/v1/user/zeph/categories',
    FETCH_MSD_ASSET_CATEGORY_LIST: 'helpdesk-service/v1/msd/asset-categories',
    FETCH_MSD_ASSET_LIST:
      'helpdesk-service/v1/msd/store/assets?storeEmailId={storeEmailId}&categoryId={assetCategoryId}',
    FETCH_MSD_ISSUE_TYPE_LIST: 'helpdesk-service/v1/msd/issue-types/category/{assetCategoryId}',
    FETCH_MSD_COMPLAINT_TYPE_LIST: 'helpdesk-service/v1/msd/fetch/complaint/types',
    FETCH_MSD_COMPLAINT_CATEGORY_LIST:
      'helpdesk-service/v1/msd/fetch/complaint/categories/complaintTypeId/{complaintTypeId}',
    FETCH_MSD_MATERIAL_LIST: 'helpdesk-service/v1/msd/store/materials?storeEmailId={storeEmailId}',
    FETCH_MSD_SUPPLIER_LIST:
      'helpdesk-service/v1/msd/store/material/suppliers?materialId={materialId}',
    FETCH_MSD_TICKET_DETAILS: 'helpdesk-service/v1/user/{userId}/MSDYNAMICS/ticket/{ticketId}',
    FETCH_ZEPH_TICKET_DETAILS: 'helpdesk-service/v1/user/{userId}/ZEPH/ticket/{ticketId}',
  },
  OLO_REVAMP: {
    FETCH_NEW_OLO_STOP_REASON_LIST: 'olo-service/v1/olo/stop/reasons',
    CREATE_NEW_OLO_STOP_REQUEST: 'olo-service/v1/olo/stop',
    FETCH_NEW_OLO_STORE_STATUS: STORE_STATUS,
    FETCH_NEW_OLO_STORES_SUMMARY_COUNT: 'olo-service/v1/olo/stores/summary?userId={userId}',
    GET_OLO_INSIGHT_DURATION: 'olo-service/v1/olo/closureInsights',
    GET_OLO_REQUEST_LIST: 'olo-service/v1/olo/requestHistory?pageNo={pageNo}&pageSize={pageSize}',
    OLO_REQUEST_APPROVED: 'olo-service/v1/olo/approval/{userId}/{requestId}/APPROVED',
    OLO_REQUEST_REJECT: 'olo-service/v1/olo/approval/{userId}/{requestId}/REJECTED',
    GET_YOUR_STORES_COUNT: 'olo-service/v1/olo/stores/summary/requests/count?userId={userId}',
    GET_OLO_YOUR_STORES:
      'olo-service/v1/olo/stores/summary/requests?userId={userId}&storeSummaryStatus={filter}',
    GET_OLO_LIVE_STATUS: 'olo-service/v1/olo/{storeId}/live/status',
    OLO_RESUME_ALL_CHANNELS:
      'olo-service/v1/olo/user/{userId}/requestId/{requestId}/manual/closure',
    OLO_RESUME_SINGLE_CHANNEL: 'olo-service/v1/olo/resume/requestId/{requestId}',
    FETCH_OLO_NEW_BULK_LIVE_STATUS:
      'olo-service/v1/olo/store/bulk/status?userId={userId}&pageNo={pageNo}&pageSize={pageSize}',
    GET_OLO_STORE_REQUEST_DATA:
      'olo-service/v1/olo/requestHistory/store?pageNo={pageNo}&pageSize={pageSize}',
    GET_OLO_INSIGHT_STORE: 'olo-service/v1/olo/closureInsights/store',
    GET_OLO_STORE_STATUS: STORE_STATUS,
    MODIFY_OLO_STOP_REQUEST: 'olo-service/v1/olo/{requestId}/extend',
    GET_OLO_STOP_REQ_DETAILS: 'olo-service/v1/olo/request/{requestId}',
    GET_STORE_ONGOING_REQ_STATUS: 'olo-service/v1/olo/{storeId}/olo/request/status',
  },
  METHOD: {
    POST: 'POST',
    GET: 'GET',
    PUT: 'PUT',
    PATCH: 'PATCH',
    DELETE: 'DELETE',
  },
  HTTP_STATUS_CODE: {
    STATUS_CODE_200: 200,
    STATUS_CODE_299: 299,
  },
  ERROR_CODE: {
    USER_ALREADY_PRESENT: 1015,
    USER_SIGN_UP_ALREADY: 1016,
    REFRESH_TOKEN_EXPIRED: 1105,
    ACCESS_DENIED: 1065,
    INTERNAL_SERVER_ERROR: 1063,
    INVALID_EMPLOYEE: 1013,
    INVALID_EMPLOYEE_CODE: 1001,
    INVALID_EMPLOYEE_REFRESH_TOKEN: 1036,
    USER_ACCESS_TOKEN_EXPIRED: 1154,
    USER_REFRESH_TOKEN_EXPIRED: 1105,
    DEPLOYMENT_ENV_DOWN: 0,
    ACCOUNT_NOT_FOUND: 1135,
  },
  ERROR_DESC: {
    ACCESS_DENIED: 'Access is denied',
    INTERNAL_SERVER_ERROR: 'Internal Server Error',
    GETWAY_ERROR: '502 Bad Gateway',
    INVALID_EMPLOYEE: 'Invalid employee ID',
  },
} as const;

/** Path of the OLO insights of an employee over a span of time. */
export const processUrlForOloInsights = (request: { requestVariables?: Record<string, unknown> }) =>
  createUrl(
    `${ROUTE.OLO.OLO_INSIGHT}{empDetail}&fromDateTime={fromDate}&toDateTime={toDate}`,
    request.requestVariables,
  );
