/// <summary>For a puzzle.</summary>
public sealed class CheckruneConfirmDialog : SoloConfirmDialog;
