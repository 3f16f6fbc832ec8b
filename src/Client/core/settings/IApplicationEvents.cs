namespace Brannock.Settings;

/// <summary>What the player does with the whole program, told on the main thread.</summary>
public interface IApplicationEvents
{
    event Action<bool> OnApplicationFocusEvent;

    event Action<bool> OnApplicationPauseEvent;

    event Action OnApplicationQuitEvent;
}
