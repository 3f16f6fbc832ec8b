using Brannock.ScreenManagement;

/// <summary>Says something and has nothing else to do.</summary>
public sealed class NoticeScreen : ScreenBase;
