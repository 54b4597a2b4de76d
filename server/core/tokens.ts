import { randomBytes } from 'node:crypto';

const ACCESS_MINUTES = 60;
const REFRESH_MINUTES = 30 * 24 * 60;

type Session = { employeeId: string; ended: boolean };
type Token = { session: Session; until: number };

// Uses the real time and ignores resets, so that tests can change the clock without signing anybody
// out.
const access = new Map<string, Token>();
const refresh = new Map<string, Token>();

const issue = (tokens: Map<string, Token>, session: Session, minutes: number) => {
  const token = randomBytes(24).toString('base64url');
  tokens.set(token, { session, until: Date.now() + minutes * 60_000 });
  return token;
};

const sessionOf = (tokens: Map<string, Token>, token: string) => {
  const found = tokens.get(token);
  return found && !found.session.ended && found.until > Date.now() ? found.session : undefined;
};

const issuePair = (session: Session) => ({
  access_token: issue(access, session, ACCESS_MINUTES),
  refresh_token: issue(refresh, session, REFRESH_MINUTES),
  token_type: 'bearer',
  expires_in: ACCESS_MINUTES * 60,
  employeeId: session.employeeId,
});

export const tokens = {
  signIn: (employeeId: string) => issuePair({ employeeId, ended: false }),
  /** Returns new tokens if the refresh token is valid. */
  renew: (refreshToken: string) => {
    const session = sessionOf(refresh, refreshToken);
    return session && issuePair(session);
  },
  /** Returns the token's employee if it is valid. */
  ownerOf: (accessToken: string) => sessionOf(access, accessToken)?.employeeId,
  signOut: (accessToken: string) => {
    const session = access.get(accessToken)?.session;
    if (session) session.ended = true;
  },
  expire: (also: { refresh: boolean }) => {
    access.clear();
    if (also.refresh) refresh.clear();
  },
};
