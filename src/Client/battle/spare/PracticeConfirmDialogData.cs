/// <summary>For a <see cref="PracticeConfirmDialog"/>.</summary>
public sealed class PracticeConfirmDialogData(PracticeData practice) : SoloConfirmDialogData(practice);
