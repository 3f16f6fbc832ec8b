using Brannock.ScreenManagement;

/// <summary>A picture and nothing else.</summary>
public sealed class SplashScreen : ScreenBase;
