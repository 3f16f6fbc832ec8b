namespace Brannock.ScreenManagement;

/// <summary>Whoever holds one keeps the player from touching anything.</summary>
public interface IMaskLock
{
    /// <summary>False once all locks were dropped at once. One that was handed back stays valid.</summary>
    bool IsValid { get; }
}
