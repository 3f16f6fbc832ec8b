/// <inheritdoc/>
public sealed class Blue_button_down : Blue_button_UP;
