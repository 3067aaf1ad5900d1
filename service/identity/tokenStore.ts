import type {Adapter, AdapterPayload} from 'oidc-provider';

type Stored = {payload: AdapterPayload; expires: number};

/** Keeps sign-ins, codes and tokens in memory, and can let them go at the controls' wish. */
export const createTokenStore = (isRefreshRefused: () => boolean) => {
  const models = new Map<string, Map<string, Stored>>();

  const recordsOf = (model: string) => {
    const records = models.get(model) ?? new Map<string, Stored>();
    models.set(model, records);
    return records;
  };

  const adapterFor = (model: string): Adapter => {
    const records = recordsOf(model);
    const find = async (id: string) => {
      const stored = records.get(id);
      if (!stored || (model === 'RefreshToken' && isRefreshRefused())) {
        return undefined;
      }
      if (stored.expires <= Date.now()) {
        records.delete(id);
        return undefined;
      }
      return stored.payload;
    };
    const findBy = async (key: 'uid' | 'userCode', value: string) =>
      [...records.values()].find(({payload}) => payload[key] === value)?.payload;
    return {
      upsert: async (id, payload, expiresIn) => {
        const expires = expiresIn ? Date.now() + expiresIn * 1000 : Number.POSITIVE_INFINITY;
        records.set(id, {payload, expires});
      },
      find,
      findByUid: uid => findBy('uid', uid),
      findByUserCode: code => findBy('userCode', code),
      consume: async id => {
        const stored = records.get(id);
        if (stored) {
          stored.payload.consumed = Math.floor(Date.now() / 1000);
        }
      },
      destroy: async id => {
        records.delete(id);
      },
      revokeByGrantId: async grantId => {
        for (const [id, {payload}] of records) {
          if (payload.grantId === grantId) {
            records.delete(id);
          }
        }
      },
    };
  };

  return {
    adapterFor,
    forget: (model: string) => recordsOf(model).clear(),
    forgetAccount: (guid: string) => {
      for (const records of models.values()) {
        for (const [id, {payload}] of records) {
          if (payload.accountId === guid) {
            records.delete(id);
          }
        }
      }
    },
    forgetEverything: () => {
      for (const records of models.values()) {
        records.clear();
      }
    },
  };
};
