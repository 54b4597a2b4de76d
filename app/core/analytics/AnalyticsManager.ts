import * as service from '@/platform/analytics';

const ignore = () => {};

/** The one road to the analytics service. Its failures never reach the app. */
export class AnalyticsManager {
  private static instance?: AnalyticsManager;

  logAnalyticsEvent(name: string, params?: service.EventParams): Promise<void> {
    return service.logEvent(name, params).catch(ignore);
  }

  setUserType(userType: string): Promise<void> {
    return service.setUserProperty('user_type', userType).catch(ignore);
  }

  setUserId(id: string): Promise<void> {
    return service.setUserId(id).catch(ignore);
  }

  static getInstance(): AnalyticsManager {
    AnalyticsManager.instance ??= new AnalyticsManager();
    return AnalyticsManager.instance;
  }
}
