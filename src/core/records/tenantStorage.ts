/** One of the places where the tenant keeps the media of its sessions. */
export type TenantStorage = {
  storageGroupId: number;
  isDefault: boolean;
  name: string;
  tenantId: number;
};

export type ServerTenantStorage = {
  StorageGroupId: number;
  IsDefault: boolean;
  Name: string;
  TenantId: number;
};

export const tenantStorageMapper = (storage: ServerTenantStorage): TenantStorage => ({
  storageGroupId: storage.StorageGroupId,
  isDefault: storage.IsDefault,
  name: storage.Name,
  tenantId: storage.TenantId,
});
