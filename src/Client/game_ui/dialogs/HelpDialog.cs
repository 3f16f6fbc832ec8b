/// <summary>Explains something.</summary>
public sealed class HelpDialog : CommonDialog;
