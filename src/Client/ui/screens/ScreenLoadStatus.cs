namespace Brannock.ScreenManagement;

public enum ScreenLoadStatus
{
    Loading = 0,
    Finished = 1,

    /// <summary>The manager closes the screen again.</summary>
    LoadingError = 2,
}
