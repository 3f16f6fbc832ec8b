/// <summary>For a practice.</summary>
public sealed class PracticeConfirmDialog : SoloConfirmDialog;
