/*
 * Asks SDL for the power state afresh at each read and keeps nothing in between.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

public static unsafe class Battery
{
    /// <summary>From 0 to 1. A machine without a battery counts as full.</summary>
    public static float Level
    {
        get
        {
            // SDL writes -1 here when it cannot tell the charge, which then counts as 1; 45
            // becomes 0.45.
            int percent;
            SDL_GetPowerInfo(null, &percent);
            return percent < 0 ? 1 : percent / 100f;
        }
    }

    /// <summary>
    /// A machine without a battery falls to Unknown.
    /// </summary>
    public static BatteryStatus Status => SDL_GetPowerInfo(null, null) switch
    {
        SDL_PowerState.SDL_POWERSTATE_CHARGING => BatteryStatus.Charging,
        SDL_PowerState.SDL_POWERSTATE_ON_BATTERY => BatteryStatus.Discharging,
        SDL_PowerState.SDL_POWERSTATE_CHARGED => BatteryStatus.Full,
        _ => BatteryStatus.Unknown,
    };
}
