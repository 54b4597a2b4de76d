import * as service from '@/platform/analytics';

const ignore = () => {};

/** Every event goes through here. Failures of the analytics service never reach the app. */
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
