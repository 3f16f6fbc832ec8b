using Engine;

/// <summary>The mode of a screen, which others follow.</summary>
public sealed class ScreenSwitchReactiveProperty(ScreenMode value = ScreenMode.All) : ObservableValue<ScreenMode>(value);
