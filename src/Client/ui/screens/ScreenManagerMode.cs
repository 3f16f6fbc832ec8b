namespace Brannock.ScreenManagement;

public enum ScreenManagerMode
{
    /// <summary>One screen at a time.</summary>
    Default = 0,

    /// <summary>Shows the dialogs of others.</summary>
    Dialog = 1,

    /// <summary>Screens stand side by side, and the player swipes between them.</summary>
    Scrolling = 2,
}
