using Brannock.ScreenManagement;

/// <summary>Covers what changes behind it.</summary>
public sealed class FadeScreen : ScreenBase;
