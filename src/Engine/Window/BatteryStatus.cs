/*
 * Names the charging states that Battery.Status reports, with Unknown as the default value.
 */
namespace Engine;

public enum BatteryStatus
{
    Unknown,
    Charging,
    Discharging,
    Full,
}
