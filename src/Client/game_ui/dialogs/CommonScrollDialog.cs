/// <summary>A <see cref="CommonDialog"/> for long texts.</summary>
public sealed class CommonScrollDialog : CommonDialog;
