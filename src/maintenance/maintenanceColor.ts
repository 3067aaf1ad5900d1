export const maintenanceColor = '#ED6C02';
